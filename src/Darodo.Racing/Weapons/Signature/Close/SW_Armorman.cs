/*
 * Each shot plays the sound wave and at once hurts and pushes the rivals within
 * gunInfo.damageArea. The damage is collectedDamage, which starts at gunInfo.damage and which
 * CollectDamage can raise up to maximumDamage.
 */
namespace Darodo.Racing;

/// <summary>A wave of sound that hurts and pushes away every car near by.</summary>
public sealed partial class SW_Armorman : SignatureWeapon
{
    public Template soundWavePrefab = null!;
    public Node muzzlePositions = null!;
    public float singleWaveTime = 0.5f;
    public float maximumDamage = 50;

    SoundWaveGenerator? swGeneratorScript;
    float collectedDamage; // of the next wave

    protected override void Act()
    {
        // The wave must go out before the reset, or the collected charge would be lost unused.
        GenerateHellSound();
        collectedDamage = gunInfo.damage;
    }

    public override void ScaleDamage(float factor)
    {
        base.ScaleDamage(factor);
        // The charge and its cap grow by the same factor, so the share that GetChargePercentege
        // gives stays as it was.
        collectedDamage *= factor;
        maximumDamage *= factor;
    }

    protected override void OnStart()
    {
        base.OnStart();
        collectedDamage = gunInfo.damage;
        swGeneratorScript = soundWavePrefab
            .Instantiate(muzzlePositions.Position, muzzlePositions.Rotation, Node)
            .Get<SoundWaveGenerator>();
        swGeneratorScript?.singleWaveTime = singleWaveTime;
    }

    void GenerateHellSound()
    {
        swGeneratorScript?.RocknRoll();
        EnergyDispersion();
    }

    void EnergyDispersion()
    {
        foreach (var car in Hits.RaceCars)
            if (IsRivalWithin(car, gunInfo.damageArea))
                ApplyPushingForceAndDamage(car);
    }

    void ApplyPushingForceAndDamage(CarInfo car)
    {
        car.ApplyForce(gunInfo.hitForce, Node.Position, gunInfo.damageArea);
        Hurt(car, collectedDamage);
    }
}
