namespace Darodo.Racing;

/// <summary>Shoots off all the car's spikes at once. A touch of another car sets it off as well.</summary>
public sealed class SW_Prikly : SignatureWeapon
{
    const float SpikeHeight = 0.5f;

    public Template myProjectile = null!;

    /// <summary>Its children are the muzzles.</summary>
    public Node muzzlePositions = null!;

    /// <summary>The spikes as they sit on the car.</summary>
    public Node prickers = null!;

    protected override void Act()
    {
        foreach (var muzzle in muzzlePositions.Children)
        {
            var spike = Load<NecrolancerSmart>(myProjectile, muzzle, target: null);
            spike?._groundHeight = SpikeHeight;
            spike?.Activate();
        }
        prickers.Active = false;
    }

    public void HitDamage(CarInfo enemyCarInfo, CarHandler.CarZone carZone) => Fire(true);

    protected override void OnFrame() => prickers.Active = Readiness >= 1;

    protected override void OnEnabled() => carInfo.carHandler.HitOccured += HitDamage;

    protected override void OnDisabled() => carInfo.carHandler.HitOccured -= HitDamage;
}
