/*
 * Waits unarmed until activationTime after Init, then strikes the first mortal car that touches it
 * and explodes. Both trigger events lead to SmartCheck, and the end of the scene sets off an armed
 * mine as well.
 */
namespace Darodo.Racing;

/// <summary>A mine. It spares the car that laid it only until that car has driven off it.</summary>
public sealed partial class MineScript : RoadHazard
{
    public Template? myExplosion;
    public float activationTime = 0.5f;

    /// <summary>
    /// Infinity means unarmed: before Init, and again once the mine has gone off.
    /// </summary>
    float armedAfter = float.PositiveInfinity;

    bool mineActive => Clock.Now > armedAfter;

    public void Init(bool asDetector)
    {
        armedAfter = Clock.Now + activationTime;
        if (asDetector)
            WarnDrivers();
    }

    public void SmartCheck(Collider other, bool excludeOwner)
    {
        if (!mineActive || other.IsTrigger || Hits.MortalCarOf(other.Node) is not { } car)
            return;
        if (excludeOwner && car.carInfoIndex == OwnerCar)
            return;
        Hits.Strike(car, OwnerGunInfo, OwnerCar, Node.Position, WeaponType.Mine);
        Explode();
    }

    public void Explode()
    {
        if (!mineActive)
            return;
        // Disarmed first, so a second touch or the end of the race cannot set it off twice.
        armedAfter = float.PositiveInfinity;
        CombatSound.PlayAt("MN_DMG", Node.Position);
        CameraSight.Show(myExplosion, Node.Position);
        Node.Destroy();
    }

    public void RaceFinished() => Explode();

    protected override void OnStart() => ModeManager.SceneStuffEnd += RaceFinished;

    protected override void OnTriggerBegan(Collider other) => SmartCheck(other, excludeOwner: false);

    /// <summary>
    /// An owner still over the mine when it arms is spared here; if it leaves and comes back,
    /// OnTriggerBegan strikes it.
    /// </summary>
    protected override void OnTriggerHeld(Collider other) => SmartCheck(other, excludeOwner: true);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Otherwise the event would hold on to the destroyed mine and still call it.
        ModeManager.SceneStuffEnd -= RaceFinished;
    }
}
