namespace Darodo.Racing;

/// <summary>A wall that throws back every car but its owner's, once each.</summary>
public sealed class SmartTrigger : Component
{
    public int exceptionCarID = -1;

    /// <summary>Without it the wall does no damage.</summary>
    public GunInfo? _gunInfo;
    public float backVelocity = 10;
    public Template? hitEffect;
    public string? hitSoundName;

    readonly HashSet<int> contactList = [];

    protected override void OnTriggerBegan(Collider other)
    {
        // A driver's feelers reach the wall long before the car does.
        if (other.IsTrigger || Hits.MortalCarOf(other.Node) is not { } car)
            return;
        if (car.carInfoIndex == exceptionCarID || !contactList.Add(car.carInfoIndex))
            return;
        var body = car.Node.Require<RigidBody>();
        float side = Maths.Sign(Vector3.Dot(car.Node.Position - Node.Position, Node.Forward));
        (body.Velocity, body.AngularVelocity) = (Node.Forward * side * backVelocity, Vector3.Zero);
        if (_gunInfo is not null)
            Hits.Hurt(car, _gunInfo, exceptionCarID, Vector3.Zero, WeaponType.Special);
        CameraSight.Show(hitEffect, Node.Position + (car.Node.Position - Node.Position).Along(Node.Right));
        if (hitSoundName is not null)
            CombatSound.PlayAt(hitSoundName, car.Node.Position);
    }
}
