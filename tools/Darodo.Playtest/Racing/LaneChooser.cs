/*
 * Weighs what lies ahead of the player's car against the cost of leaving the racing line, and
 * returns a sideways offset to steer for. Choose is the way in: at intervals of GlanceSeconds it
 * has Glance refill the list of things ahead, then BestLane scores the whole-metre lanes against
 * it. Between glances the decision is kept in chosen and isOffLine, so calls have to come from one
 * car's drive in sequence.
 */
namespace Darodo.Playtest;

/// <summary>Picks the autopilot's place across the road: the racing line, unless there is something to collect or to dodge.</summary>
/// <param name="detour">Metres from which something to collect may draw the car off the line.</param>
sealed class LaneChooser(SceneManager hub, float detour)
{
    const float Sight = 110; // metres
    const float CarWidth = 3;
    const float GlanceSeconds = 0.1f;

    /// <summary>What lies ahead: its lane, and what driving over it is worth in metres off the line.</summary>
    readonly List<(float Lane, float Worth)> ahead = [];
    /// <summary>
    /// Gathered once, inactive ones included, so that a pad switched on later is still known; Note
    /// skips those inactive at the time.
    /// </summary>
    readonly List<RechargeModule> pads = Everywhere<RechargeModule>();
    readonly List<WeaponModule> modules = Everywhere<WeaponModule>();

    float nextGlance;
    float chosen;
    bool isOffLine;

    /// <summary>The lane to be in at the point <paramref name="aim"/>, for a car at the point <paramref name="index"/>.</summary>
    public float Choose(RacingLine line, int index, int aim, bool fights)
    {
        if (Clock.Now >= nextGlance)
        {
            nextGlance = Clock.Now + GlanceSeconds;
            Glance(line, index, fights && hub.cars.Count > 1);
            float ideal = line.LaneAt(aim);
            chosen = BestLane(ideal, line.LaneOf(hub.PlayerCar.Position, index), (int)line[aim].Room);
            isOffLine = chosen != ideal;
        }
        // Off the line the chosen lane is held until the next glance; on it the lane is read
        // afresh, since aim moves on with the car.
        return isOffLine ? chosen : line.LaneAt(aim);
    }

    static List<T> Everywhere<T>()
        where T : Component =>
        [.. World.Current.Roots.SelectMany(root => root.GetAllBelow<T>(includeInactive: true))];

    float BestLane(float ideal, float present, int room)
    {
        // Starting from the ideal with a strict comparison means that a tie keeps the car on the
        // line.
        float best = ideal;
        for (int lane = -room; lane <= room; lane++)
            if (Appeal(lane) > Appeal(best))
                best = lane;
        return best;

        // With ideal and present lane 0 and a single pad worth 20 at lane 4, lane 4 scores 20 - 4
        // - 2 = 14 and lane 3 about 13.3 - 3 - 1.5 = 8.8. The half-weight term discourages
        // swerving.
        float Appeal(float lane) => WorthOf(lane) - MathF.Abs(lane - ideal) - 0.5f * MathF.Abs(lane - present);
    }

    float WorthOf(float lane)
    {
        double sum = 0;
        // A pick-up's worth fades evenly from its centre to 3 metres aside, so 20 counts as 10 at
        // 1.5 metres. An obstacle keeps its full penalty at 2 metres and loses it by 3.
        foreach (var thing in ahead)
            sum +=
                thing.Worth
                * Maths.Unlerp(CarWidth, thing.Worth > 0 ? 0 : CarWidth - 1, MathF.Abs(lane - thing.Lane));
        return (float)sum;
    }

    void Glance(RacingLine line, int index, bool fights)
    {
        ahead.Clear();
        var player = hub.playerCarHandler;
        // The reach grows with closing speed: 10 m/s faster than a rival gives 23 metres. A rival
        // 6 m/s faster than the player gives -1, so it is ignored.
        foreach (var car in hub.cars)
            if (car != player && car.Node.Active)
                Note(line, car.Node, index, worth: -25, reach: 8 + 1.5f * (player.GetSpeed() - car.GetSpeed()));
        if (
            fights
            && hub.modeManager is HuntManager { cBoss: { } boss }
            && SlotFor(WeaponType.Machinegun).GetAmmo() > 0
        )
            Note(line, boss.Node, index, worth: 12);
        var roots = World.Current.Roots;
        for (int i = 0; i < roots.Count; i++)
            if (roots[i].Get<RoadHazard>() is { } hazard)
                Note(line, hazard.Node, index, worth: -40, reach: 60);
        foreach (var pad in pads)
            if (IsWanted(pad, fights))
                Note(line, pad.Node, index, worth: 20, reach: detour);
        foreach (var module in modules)
            if (fights && SlotFor(module.weaponType).GetAmmo() <= 0)
                Note(
                    line,
                    module.Node,
                    index,
                    worth: EnumHandler.WeaponIsFront(module.weaponType) ? 22 : 14,
                    reach: detour
                );
    }

    /// <summary>
    /// Tells only front from back; the weapon mounted there may be of another type than the one
    /// asked for.
    /// </summary>
    WeaponFunctionality SlotFor(WeaponType weapon)
    {
        var weapons = hub.PlayerCar.Require<CarWeapon>();
        return EnumHandler.WeaponIsFront(weapon) ? weapons.FrontWeapon : weapons.BackWeapon;
    }

    bool IsWanted(RechargeModule pad, bool fights) =>
        pad.moduleType switch
        {
            ModuleType.Nitro => hub.PlayerCar.Require<CarNitro>().UsedNitroRatio() < 0.8f,
            ModuleType.Health => hub.carsInfo[0].health < 0.6f * hub.carsInfo[0].maxHealth,
            _ => fights && SlotFor(WeaponType.Machinegun).GetAmmo() == 0,
        };

    void Note(RacingLine line, Node thing, int index, float worth, float reach = Sight)
    {
        if (!thing.ActiveInTree || Vector3.Distance(thing.Position, hub.PlayerCar.Position) > reach)
            return;
        // The search starts one point behind the car, so a thing just passed can match there and
        // be dropped by the check below.
        int at = line.Nearest(thing.Position, index - 1, (int)(Sight / line.Spacing));
        if (at >= index)
            ahead.Add((line.LaneOf(thing.Position, at), worth));
    }
}
