/*
 * Wraps one weapon, or none, so that callers need not check for an empty slot. SetAimList names
 * the owner and the candidates, and has to come before GetTarget can find anything. GetTarget
 * picks a candidate, hands it to the weapon and keeps the aim timer, on which the lane methods
 * depend. Fire uses what the last search left behind and does not search again.
 */
namespace Darodo.Racing;

/// <summary>One weapon slot: fires its weapon and chooses its target. An empty slot ignores every command.</summary>
public sealed partial class WeaponFunctionality
{
    /// <summary>
    /// Only these layers hide a target; whatever lies on others does not interrupt the line of
    /// sight.
    /// </summary>
    static readonly int SightBlockers = Layers.Mask(Layers.Default, Layers.Road);

    // Shared by all slots, and gone with the race's camera.
    static AudioController? aimWarningSound;
    static AudioController? fireWarningSound;
    static AudioController? emptyShellSound;

    public readonly WeaponClass? weapon;

    /// <summary>
    /// False for an empty slot and for a StaticAim weapon. It decides how Choose picks, whether
    /// warnings sound, and whether a shot counts as a front one.
    /// </summary>
    readonly bool dynamicAim;
    readonly AimTimer aTimer = new();
    List<BaseInfo> aimList = [];
    BaseInfo? carInfo;
    bool playWarning;
    bool isAimPlayer;
    bool playNoShell;

    public WeaponFunctionality(WeaponClass? weapon = null)
    {
        this.weapon = weapon;
        weapon?.Init();
        dynamicAim = weapon is { mode: not WeaponClass.WeaponMode.StaticAim };
    }

    /// <summary>
    /// Null without a weapon, which turns the settings below into no-ops for an empty slot.
    /// </summary>
    GunInfo? Gun => weapon?.WeaponGunInfo;

    static bool IsOnline => EnumHandler.IsMultiplayer(SeasonController.eventType);

    public bool WeaponPresent() => weapon != null;

    public WeaponType GetWeaponType() => weapon?.type ?? WeaponType.None;

    public bool IsReady() => weapon?.IsReady() ?? false;

    /// <summary>-1 for an empty slot.</summary>
    public int GetAmmo() => Gun?.ammoQuantity ?? -1;

    public float GetTimeBetweenShots() => Gun?.timeBetweenShots ?? 0;

    public int Recharge(bool full) => weapon?.Recharge(full) ?? 0;

    public void Reset() => weapon?.Reset();

    public void SetActivity(bool b)
    {
        weapon?.SetActiveWeapon(b);
        // Done on switching on as well as off, so no candidate keeps a lane marked from before.
        RemoveAimedLanes();
    }

    public void SetUsageProbability(int probability) => Gun?.usageProbability = probability;

    public void ResetAimDistance(float distance) => weapon?.ResetMinDistance(distance);

    public void ResetDamage(float dmg) => Gun?.damage = dmg;

    public void MaximizeBodyDmg() => Gun?.damageBodyPercent = 1;

    public void ResetShellCount(int num)
    {
        // Sets capacity and current load together, so the weapon ends up full. The sign is
        // dropped: -5 gives 5 of 5.
        if (Gun is { } gun)
            gun.maxAmmo = gun.ammoQuantity = Math.Abs(num);
    }

    public void SetBulletFiredListener(WeaponClass.FiredBullet listener) => weapon?.firedBullet += listener;

    public void UnsetBulletFiredListener(WeaponClass.FiredBullet listener) => weapon?.firedBullet -= listener;

    public void SetAimList(BaseInfo owner, IEnumerable<BaseInfo> list)
    {
        if (weapon == null)
            return;
        carInfo = owner;
        // Slot and weapon share this one list, so cars added or removed later change for both. The
        // copy keeps the caller's sequence out of it.
        weapon.aimList = aimList = [.. list];
        // True for the player's own car only; Fire also uses it to decide whose shots enter the
        // statistics.
        playNoShell = owner.IsPlayer;
        // Warnings tell the player of a computer car's aim, so the player's own slots never give
        // them, nor do machine guns.
        playWarning = !owner.IsPlayer && dynamicAim && weapon.type != WeaponType.Machinegun;
    }

    public void AddCarToAimList(BaseInfo target)
    {
        if (weapon != null && !aimList.Contains(target))
            aimList.Add(target);
    }

    public void RemoveCarFromAimList(BaseInfo target) => aimList.Remove(target);

    /// <summary>Searches anew. A weapon with a fixed target answers that one, whatever the search finds.</summary>
    public Node? GetTarget()
    {
        if (weapon == null || carInfo == null)
            return null;
        // An owner that is immortal or out of ammunition loses its target, and the timer is
        // cleared so that FixedAimTime reports -1.
        if (carInfo.IsImmortal || GetAmmo() <= 0)
        {
            weapon.Target = null;
            aTimer.Reset(null);
            return null;
        }
        var chosen = Choose(weapon, carInfo.Node);
        isAimPlayer = dynamicAim && chosen is { IsPlayer: true };
        weapon.Target = chosen?.Node;
        // The timer restarts only for a different living car; finding the same one again lets the
        // time run on.
        aTimer.Reset(chosen);
        if (playWarning && isAimPlayer)
            Play(ref aimWarningSound, "AIM_WRN");
        // Read back from the weapon instead of using the choice, because a weapon may hold on to a
        // target of its own.
        return weapon.Target.IfAlive();
    }

    /// <summary>The trigger: pressed or released. Answers whether a shot was fired.</summary>
    public bool Fire(bool b)
    {
        if (weapon == null)
            return false;
        if (b && playWarning && isAimPlayer)
            Play(ref fireWarningSound, "FIRE_WRN");
        // Checked before firing, as the shot may use up the last shell: pressing with one left
        // fires without the empty sound.
        if (b && playNoShell && GetAmmo() <= 0)
            Play(ref emptyShellSound, "SHELL_EMPT");
        bool fired = weapon.Fire(b);
        if (fired && playNoShell)
            PlayerStatistics.Instance.CountShot(front: dynamicAim, aimed: weapon.Target.IsAlive());
        return fired;
    }

    /// <summary>
    /// The time is -1 without a living target, so a comparison with a positive limit fails by
    /// itself.
    /// </summary>
    public float FixedAimTime(out BaseInfo? aimedCar)
    {
        aimedCar = aTimer.carInfo;
        return aTimer.GetTime();
    }

    public void RemoveAimedLanes()
    {
        if (!IsOnline)
            return;
        foreach (var candidate in aimList)
            candidate.IfAlive()?.ClearLanes();
    }

    /// <summary>Online, a computer car that has been in the sights for long enough leaves the attacker's lane.</summary>
    public void ConsiderAimedLanes(float considerTime)
    {
        if (IsOnline && FixedAimTime(out var aimed) > considerTime && aimed is { IsPlayer: false })
            aimed.DefineLaneAsAimed(carInfo);
    }

    /// <summary>
    /// Not a plain query: GetTarget searches again and may change the weapon's target and timer. A
    /// target implies ammunition and so a gun, which is why Gun cannot be null there.
    /// </summary>
    public float GetUsagePriority() => IsReady() && GetTarget() != null ? Gun!.usagePriority : 0;

    /// <summary>Throws the dice for a computer driver: above 0 means fire.</summary>
    public float GetUsageProbability()
    {
        // The draw must lie below the probability: at 30, a draw of 29 goes on and 30 does not. A
        // probability of 0 is turned down without a draw.
        if (!IsReady() || Gun is not { usageProbability: > 0 } gun || Rng.Int(0, 101) >= gun.usageProbability)
            return 0;
        // A priority of 0 or less is returned without a search and means no shot; a positive one
        // needs a target.
        return gun.usagePriority <= 0 || GetTarget() != null ? gun.usagePriority : 0;
    }

    static void Play(ref AudioController? sound, string name)
    {
        // Attaches a new sound when the shared one has gone with its camera, and otherwise reuses
        // it for all slots.
        sound = sound.IfAlive() ?? AudioFactory.Attach(name, Camera.Main?.Node);
        sound?.Play();
    }

    /// <summary>
    /// Both ends are raised by Direction.Up, so that the line does not start and end at the nodes'
    /// own height.
    /// </summary>
    static bool Sees(Node from, Node to) =>
        !Physics.CastLine(from.Position + Direction.Up, to.Position + Direction.Up, out _, SightBlockers);

    /// <summary>
    /// Lower values win. Of three candidates with 8, 5 and 6, where the second is hidden, the third
    /// is chosen. Null means that nobody qualified.
    /// </summary>
    BaseInfo? Choose(WeaponClass mounted, Node owner)
    {
        BaseInfo? best = null;
        float bestValue = float.PositiveInfinity;
        foreach (var candidate in aimList)
        {
            if (
                !candidate.IsAlive()
                || candidate.IsImmortal
                || !mounted.SmartTargetCheck(candidate.Node, out float value)
            )
                continue;
            // Without dynamic aim the first valid candidate in list order is taken, with neither a
            // comparison nor a sight test.
            if (!dynamicAim)
                return candidate;
            // The value is compared first, so a line is cast only for a candidate that would beat
            // the best so far.
            if (value < bestValue && Sees(owner, candidate.Node))
                (best, bestValue) = (candidate, value);
        }
        return best;
    }
}
