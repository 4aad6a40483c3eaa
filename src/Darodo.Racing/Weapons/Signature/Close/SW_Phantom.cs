namespace Darodo.Racing;

/// <summary>Makes the car a phantom that drives through others and drains them. Its damage is per second.</summary>
public sealed class SW_Phantom : SignatureWeapon
{
    const float DrainDistance = 4;
    const float RoomToMaterialize = 5;

    public Material phantomMaterial = null!;
    public float effectTime = 10;
    public ParticleEmitter? aura;

    float endTime;

    public bool effectOn { get; private set; }

    bool tryToMaterialize => Clock.Now >= endTime;

    protected override void Act()
    {
        ActivateEffect(true);
        StopEffectAfter(effectTime);
    }

    public void ActivateEffect(bool flag)
    {
        var carVisuals = carInfo.Node.Require<CarVisual>();
        carVisuals.SetConservingMaterial(phantomMaterial, flag);
        // A car that was taken out of the race meanwhile must not become solid.
        bool isOut =
            carInfo.RespawnRestricted || (carInfo.ImmortalFilter && carInfo.carHandler.NonActiveFilter);
        if (flag || !isOut)
            carVisuals.ActivatePseudoTrigger(flag);
        if (flag)
            aura?.Play();
        else
            aura?.Stop();
        effectOn = flag;
    }

    protected override void OnStart()
    {
        base.OnStart();
        timeBtwnShots = MathF.Max(timeBtwnShots, effectTime);
    }

    protected override void OnPhysicsStep()
    {
        if (!effectOn)
            return;
        bool hasRoom = true;
        foreach (var car in Hits.RaceCars)
        {
            if (IsRivalWithin(car, DrainDistance))
                Hurt(car, gunInfo.damage * Clock.Delta);
            hasRoom &= !IsRivalWithin(car, RoomToMaterialize);
        }
        // A wreck and a respawning car have looks and a layer of their own, which must run their course first.
        if (tryToMaterialize && hasRoom && carInfo.CanBeRespawned())
            ActivateEffect(false);
    }

    /// <summary>Not a routine, which would be lost if the car were hidden meanwhile.</summary>
    void StopEffectAfter(float waitTime) => endTime = Clock.Now + waitTime;
}
