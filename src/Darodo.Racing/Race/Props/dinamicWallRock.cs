/*
 * Handles the first contact by the player's car: isExplode shuts out later ones, the wall's body
 * and collider go, and LetThrough undoes the bounce. Sound and dust follow, then each fragment
 * gets a body of its own and a push. The fragments and the wall's node stay for RubbleSeconds
 * before they are removed.
 */
namespace Darodo.Racing;

/// <summary>A wall that falls to pieces when the player touches it.</summary>
public sealed class dinamicWallRock : Component
{
    const float RubbleSeconds = 5;
    const float SpeedKept = 0.95f;

    public List<Node> _rockFragments = [];
    public bool isExplode;
    public ParticleEmitter? dust;

    protected override void OnContactBegan(Contact contact)
    {
        if (isExplode || !contact.Other.IsPlayers())
            return;
        isExplode = true;
        Node.Get<RigidBody>()?.Destroy();
        if (Node.Get<Collider>() is { } collider)
        {
            collider.Enabled = false;
            collider.Destroy();
        }
        if (contact.OtherBody is { } car)
            LetThrough(car, contact.RelativeVelocity);

        CombatSound.PlayAt("WB_CRASH", Node.Position);
        dust?.Node.Position = contact.Point;
        dust?.Play();
        var away = contact.OtherNode.Position.Z > Node.Position.Z ? Direction.Back : Direction.Forward;
        // A speed of 20 gives a force of 200; below 10 or above 30 it is held at 100 or 300.
        float force = Maths.Clamp(GlobalClass.Instance.speed * 10, 100, 300);
        foreach (var fragment in _rockFragments)
        {
            fragment.Add(new RigidBody { Mass = Rng.Int(1, 5) / 10f + 0.1f }).Push(away * force);
            fragment.Destroy(RubbleSeconds);
        }
        Node.Destroy(RubbleSeconds);
    }

    /// <summary>To everybody else the wall is solid, and the player's car has just bounced off it, too.</summary>
    static void LetThrough(RigidBody car, Vector3 velocity)
    {
        var bounce = car.AngularVelocity;
        // One physics step's worth of spin: at 2 radians a second and a 0.02 s step, the car is
        // turned back about 2.3 degrees.
        float turned = bounce.Length() * Clock.StepLength * Maths.RadiansToDegrees;
        car.TurnTo(Rotations.About(-bounce.Unit(), turned) * car.Node.Rotation);
        (car.Velocity, car.AngularVelocity) = (velocity * SpeedKept, Vector3.Zero);
    }
}
