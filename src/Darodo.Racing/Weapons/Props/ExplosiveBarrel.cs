/*
 * Adds up hard contacts until they reach the resistance, then calls the subclass's Explode. Burst,
 * which is there for Explode to call, clears isActive so that later contacts no longer count.
 */
namespace Darodo.Racing;

/// <summary>A barrel that goes off after enough hard knocks.</summary>
public abstract class ExplosiveBarrel : Component
{
    const float HardHitSpeed = 10;
    const float DoubleHitSpeed = 30;

    public int resistance = 3; // knocks
    public ParticleEmitter? explosion;
    public float upImpulse = 10;
    public float angularImpulse = 3;

    protected int hitCounter;
    protected bool isActive;

    public abstract void Explode();

    /// <summary>The blast as it is seen and heard: the barrel leaps up, spinning.</summary>
    protected void Burst(string soundName)
    {
        isActive = false;
        CombatSound.PlayAt(soundName, Node.Position);
        explosion?.Play();
        if (Node.Get<RigidBody>() is not { } body)
            return;
        body.Push(Direction.Up * upImpulse, PushKind.VelocityChange);
        body.AngularVelocity = new Vector3(Rng.Float(-1, 1), 0, Rng.Float(-1, 1)) * angularImpulse;
    }

    protected override void OnContactBegan(Contact contact)
    {
        float speed = contact.RelativeVelocity.Length();
        if (!isActive || speed <= HardHitSpeed)
            return;
        // With a resistance of 3, a knock at 30 counts 2 and one at 15 counts 1, which together
        // set it off; one at exactly 10 counts nothing.
        hitCounter += speed >= DoubleHitSpeed ? 2 : 1;
        if (hitCounter >= resistance)
            Explode();
    }
}
