/*
 * A shot loads a LightningSmart and sets it going. Apart from that, while the component is enabled
 * it listens to the car's HitOccured event, and a touch costs the other car hitDamage if the
 * weapon is active.
 */
namespace Darodo.Racing;

/// <summary>Launches chain lightning, and shocks every car that touches its own.</summary>
public sealed class SW_Lightning : AimedSignatureWeapon
{
    public float hitDamage = 50;

    protected override void Act() => Load<LightningSmart>()?.Generate();

    public override void ScaleDamage(float factor)
    {
        base.ScaleDamage(factor);
        hitDamage *= factor;
    }

    public void HitDamage(CarInfo enemyCarInfo, CarHandler.CarZone carZone)
    {
        if (isActive)
            Hurt(enemyCarInfo, hitDamage);
    }

    protected override void OnEnabled() => carInfo.carHandler.HitOccured += HitDamage;

    protected override void OnDisabled() => carInfo.carHandler.HitOccured -= HitDamage;
}
