namespace Darodo.Game;

/// <summary>A wall that falls to pieces when the player drives into it.</summary>
public sealed class dinamicWallRock : Component
{
    const float RubbleSeconds = 5;
    const float Aside = 0.6f; // share of the push away from the car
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

        var away = contact.OtherNode.Position.Z > Node.Position.Z ? Direction.Back : Direction.Forward;
        float force = Maths.Clamp(contact.RelativeVelocity.Length() * 10, 100, 300);
        CombatSound.PlayAt("WB_CRASH", Node.Position);
        dust?.Node.Position = contact.Point;
        dust?.Play();
        foreach (var fragment in _rockFragments)
        {
            // Sideways and up as well, or they would hang before the camera of a car that is faster than they are.
            var aside = ((fragment.Position - contact.Point).Unit() + Direction.Up) * Aside;
            fragment
                .Add(new RigidBody { Mass = Rng.Int(1, 5) / 10f + 0.1f })
                .PushAt((away + aside) * force, contact.Point);
            fragment.Destroy(RubbleSeconds);
        }
        Node.Destroy(RubbleSeconds);
    }

    /// <summary>To everybody else the wall is solid, and the player's car has just bounced off it, too.</summary>
    static void LetThrough(RigidBody car, Vector3 velocity)
    {
        var bounce = car.AngularVelocity;
        float turned = bounce.Length() * Clock.StepLength * Maths.RadiansToDegrees;
        car.TurnTo(Rotations.About(-bounce.Unit(), turned) * car.Node.Rotation);
        (car.Velocity, car.AngularVelocity) = (velocity * SpeedKept, Vector3.Zero);
    }
}
