/*
 * Adds up hard contacts while isActive is set, and calls the subclass's Explode once they reach
 * resistance.
 */
namespace Darodo.Game;

/// <summary>A barrel that goes off after enough hard knocks.</summary>
public abstract class ExplosiveBarrel : Component
{
    const float HardHitSpeed = 10;
    const float DoubleHitSpeed = 30;

    public int resistance = 3; // knocks

    protected int hitCounter;
    protected bool isActive;

    public abstract void Explode();

    protected override void OnContactBegan(Contact contact)
    {
        float speed = contact.RelativeVelocity.Length();
        if (!isActive || speed <= HardHitSpeed)
            return;
        // A hit at 12 adds 1 and one at 30 adds 2, which together reach the default resistance of
        // 3.
        hitCounter += speed >= DoubleHitSpeed ? 2 : 1;
        if (hitCounter >= resistance)
            Explode();
    }
}
