/*
 * Splits the opponents into three groups at the start, then sets each car's motor power in every
 * physics step from its lead over car 0. Draw gives each car a skill and a cool-down distance that
 * it keeps from then on, and Pace turns them and the lead into a multiplier for the car's
 * CarExteriorModifier. The preset is filled in OnCreated, because OnStart already draws from it.
 * Pacing waits for the start delay and an active scene manager.
 */
namespace Darodo.Racing;

/// <summary>Keeps the field near the player: a computer car eases off when ahead, and is boosted when far behind.</summary>
public sealed class AIGlobalManager : Component
{
    const float StartDelay = 17; // seconds

    readonly AIModification.AISettings preset = new();

    /// <summary>Slow, middle and fast; the fast group starts at the front.</summary>
    AIGroup[] aiGroup = [];
    float actBeginTime;

    static SceneManager? carInput => SceneManager.Instance;

    public void UpdateAIBehavior(SceneManager hub)
    {
        float player = hub.GetCurrentCarDistance(0);
        foreach (var group in aiGroup)
        foreach (var car in group.Cars)
            Pace(group, car, hub.GetCurrentCarDistance(car.carID) - player);
    }

    protected override void OnCreated()
    {
        // With no chosen settings the preset keeps its own defaults.
        if (ResourcesClass.instance?.AISettings is { } chosen)
            preset.Assign(chosen);
    }

    protected override void OnStart()
    {
        // Without a scene manager the count is null and the comparison false, so the component
        // switches off.
        Enabled = carInput?.carsInfo.Count >= 2;
        if (Enabled)
            Initialize(CarInfoComparer.Opponents(carInput!));
        actBeginTime = Clock.Now + StartDelay;
    }

    protected override void OnPhysicsStep()
    {
        if (carInput is { IsActive: true } hub && Clock.Now >= actBeginTime)
            UpdateAIBehavior(hub);
    }

    void Initialize(List<CarInfo> cars)
    {
        // Cars that do not divide by three go to the faster groups.
        int fast = (cars.Count + 2) / 3;
        // Seven opponents give 3 fast, 2 middle and 2 slow; a single one is fast, and the other
        // groups stay empty.
        int middle = (cars.Count + 1) / 3;
        // Each range starts where the slower group's ends. The slow range has no width, so all its
        // cars get sgSkillMax.
        aiGroup =
        [
            new(
                preset.sgSkillMin,
                preset.sgCheatDistance,
                Draw(cars[(fast + middle)..], 0, preset.sgSkillMax, preset.sgSkillMax, 0)
            ),
            new(
                preset.mgSkillMin,
                preset.mgCheatDistance,
                Draw(cars.Slice(fast, middle), 1, preset.sgSkillMax, preset.mgSkillMax, 0.85f)
            ),
            new(
                preset.fgSkillMin,
                preset.fgCheatDistance,
                Draw(cars[..fast], 2, preset.mgSkillMax, preset.fgSkillMax, 0.92f)
            ),
        ];
    }

    /// <param name="leaderShare">The group's first car is drawn from this far up the range.</param>
    PacedCar[] Draw(List<CarInfo> cars, int group, float lowest, float highest, float leaderShare) =>
        [
            .. cars.Select(
                (car, place) =>
                    new PacedCar(
                        car.carInfoIndex,
                        car.Node.Get<CarExteriorModifier>(),
                        preset.coolDownDistance + preset.distBtwnGroups * Rng.Float(group, group + 1),
                        Maths.Lerp(lowest, highest, Rng.Float(place == 0 ? leaderShare : 0, 1))
                    )
            ),
        ];

    void Pace(AIGroup group, PacedCar car, float lead)
    {
        // With a cheatDistance of 200, a car 201 m behind is boosted and one 200 m behind is not.
        bool isFarBehind = lead < -group.cheatDistance;
        // Level with the player a car has its full skill, and at coolDownDistance the group's
        // minimum. From 1.2 down to 0.8 over 100 m, a lead of 50 m gives 1.0.
        float multiplier = isFarBehind
            ? car.skillMax + preset.additionalCheatSkill
            : Maths.Lerp(car.skillMax, group.skillMin, Maths.Unlerp(0, car.coolDownDistance, lead));
        // Sent in every step, false included, so a car that has caught up is told that the boost
        // is over.
        car.carModifier?.CheatMode(isFarBehind, preset.extraVelo);
        // The slow group's minimum is the nitro limit for every group; a slow car that has cooled
        // off fully just fails it.
        car.carModifier?.ResetMotorPowerMultiplier(multiplier, allowNitro: multiplier > preset.sgSkillMin);
    }

    readonly record struct AIGroup(float skillMin, float cheatDistance, PacedCar[] Cars);

    readonly record struct PacedCar(
        int carID,
        CarExteriorModifier? carModifier,
        float coolDownDistance,
        float skillMax
    );
}
