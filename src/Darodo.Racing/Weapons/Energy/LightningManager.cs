/*
 * Keeps a draining link between two cars and reports its end once. The fields must be set and
 * OnFinishEvent subscribed to before Generate, which makes the rays and starts the clocks; OnFrame
 * then hurts the target at each tick. The link ends through CorrectDestroy when its time is up,
 * the target is gone, either car is immortal, the main ray loses the target or the node is
 * disabled.
 */
namespace Darodo.Racing;

/// <summary>One link of the drain gun: its rays, its damage and its end.</summary>
public sealed class LightningManager : Component
{
    public delegate void OnFinish();

    const float ExtraReach = 20;
    const float ExtraAngle = 7;

    public Template? lightPrefab;
    public int totalLights = 1;
    public Node? target;
    public BaseInfo? ownerCarInfo;

    AudioController? damageSound;
    BaseInfo? targetCarInfo;
    bool isCharging;
    float actTimer;
    Interval damageInterval;
    float sharePerTick;

    public event OnFinish? OnFinishEvent;

    public GunInfo OwnerGunInfo { get; set; } = null!;

    /// <summary>Makes the link. One that cannot be made ends at once, so that the gun does not stay locked.</summary>
    public void Generate(float actionTime)
    {
        // Set before the checks, because DestroyRelations raises OnFinishEvent only while this is
        // true, and a link that fails here must still report its end.
        isCharging = true;
        targetCarInfo = target?.Root.Get<BaseInfo>();
        if (ownerCarInfo is null || targetCarInfo is null || MakeRay(isMain: true) is not { } mainLightScript)
        {
            CorrectDestroy();
            return;
        }
        // Counts from 1 because the main ray exists already: a total of 5 adds four. These extra
        // rays do not end the link.
        for (int i = 1; i < totalLights; i++)
            MakeRay(isMain: false);

        mainLightScript.FinishedRay += CorrectDestroy;
        sharePerTick = Hits.SharePerSecond(actionTime) * Hits.TickSeconds;
        actTimer = Clock.Now + actionTime;
        damageInterval.Restart(Hits.TickSeconds);
        damageSound = CombatSound.Follow("DG_DMG", target!);
    }

    public void CorrectDestroy()
    {
        DestroyRelations();
        Node.Destroy();
    }

    public void DestroyRelations()
    {
        // Destroying the node can lead back here through OnDisabled. The flag is cleared before
        // the event is raised, so listeners hear of the end once.
        if (!isCharging)
            return;
        isCharging = false;
        damageSound?.Stop();
        OnFinishEvent?.Invoke();
    }

    protected override void OnFrame()
    {
        if (!isCharging)
            return;
        // ownerCarInfo cannot be null here, since Generate clears isCharging when it has no owner.
        if (targetCarInfo.IfAlive() is not { IsImmortal: false } victim || ownerCarInfo!.IsImmortal)
        {
            CorrectDestroy();
            return;
        }
        if (damageInterval.HasPassed(Hits.TickSeconds))
            Hits.Hurt(
                victim,
                OwnerGunInfo,
                ownerCarInfo.carInfoIndex,
                victim.Node.Position,
                WeaponType.DrainGun,
                sharePerTick
            );
        if (Clock.Now > actTimer)
            CorrectDestroy();
    }

    /// <summary>The gun is put away at every pick-up. The link's hum and the target lock must not outlive that.</summary>
    protected override void OnDisabled() => CorrectDestroy();

    LightningRay? MakeRay(bool isMain)
    {
        if (lightPrefab?.Instantiate(Node.Position, Node.Rotation, Node).Get<LightningRay>() is not { } ray)
            return null;
        ray.target = target;
        ray.MainRay = isMain;
        // The link holds a little beyond the aiming limits, so that a target locked at their edge
        // is not lost at once: an aiming angle of 10 degrees gives 17.
        ray.maxHitDistance = OwnerGunInfo.maxAimingDistance + ExtraReach;
        ray.maxAngle = OwnerGunInfo.aimingAngle + ExtraAngle;
        // Fire builds the first path from the target and the reach, so it must come after they are
        // set.
        ray.Fire();
        return ray;
    }
}
