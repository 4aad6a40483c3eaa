namespace Darodo.Game;

/// <summary>A wall that falls to pieces when the player drives into it.</summary>
public sealed class dinamicWallRock : Component
{
    const float RubbleSeconds = 5;
    const float Aside = 0.6f; // share of the push away from the car
    const float SpeedKept = 0.95f;
    const float Brush = 0.2f; // sine of the angle up to which a car runs along the wall and not into it

    public List<Node> _rockFragments = [];
    public bool isExplode;
    public ParticleEmitter? dust;

    /// <summary>The end of the wall that does not give way, until the rest does.</summary>
    public Node? jamb;

    protected override void OnContactBegan(Contact contact)
    {
        if (isExplode || !contact.Other.IsPlayers() || !IsDrivenInto(contact))
            return;
        isExplode = true;
        Node.Get<RigidBody>()?.Destroy();
        if (Node.Get<Collider>() is { } collider)
        {
            collider.Enabled = false;
            collider.Destroy();
        }
        jamb?.Active = false;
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

    /// <summary>Who only runs wide is led round the bend, as by any other wall.</summary>
    static bool IsDrivenInto(Contact contact) =>
        Vector3.Dot(contact.RelativeVelocity.Unit(), contact.Normal) > Brush;

    /// <summary>To everybody else the wall is solid, and the player's car has just bounced off it, too.</summary>
    static void LetThrough(RigidBody car, Vector3 velocity)
    {
        var bounce = car.AngularVelocity;
        float turned = bounce.Length() * Clock.StepLength * Maths.RadiansToDegrees;
        car.TurnTo(Rotations.About(-bounce.Unit(), turned) * car.Node.Rotation);
        (car.Velocity, car.AngularVelocity) = (velocity * SpeedKept, Vector3.Zero);
    }
}
