namespace Darodo.Racing;

/// <summary>A shell on an arc that ends where its target will be. The blast hurts every car near it, the shooter's too.</summary>
public sealed class MortarProjectileMotion : Projectile
{
    const float LeastSteeringDot = 0.5f; // 60 degrees

    /// <summary>A child whose forward axis is the way of travel: along the slope that the shooter was on.</summary>
    public Node aimSystem = null!;
    public Template? myExplosion;
    public float dispertion = 5; // metres added to the predicted flight
    public bool considerDispersion = true;
    public float farHeight = 10;
    public float nearHeight = 10;

    AudioController? flySound;
    BaseInfo? targetInfo;
    bool canSteer;
    float traiectoryDistortion;
    Arc arc;

    public Node? Target { get; set; }
    public bool EnableFlySound { get; set; }

    protected override float RestSeconds => 0.5f;

    float Speed => OwnerGunInfo.projectileSpeed;
    float DefaultDistance => OwnerGunInfo.maxAimingDistance + Arc.NearDistance;

    /// <param name="distortion">Metres to the right of the target, and the drift that way in m/s.</param>
    public void Init(float distortion)
    {
        traiectoryDistortion = distortion;
        targetInfo = Target?.Get<BaseInfo>();
        canSteer = Target is not null;
        float length = GetFutureMaxDistance();
        arc = new(length, GetParabolaHeight(length));

        var heading = Node.Forward;
        var carUp = Hits.RaceCars.ElementAtOrDefault(OwnerCar)?.Node.Up ?? Direction.Up;
        Node.Rotation = Rotations.Facing(heading.Flat());
        aimSystem.Rotation = Rotations.Facing(heading.Across(carUp));

        flySound = EnableFlySound ? CombatSound.Follow("MT_ACT", Node) : null;
        BeginFlight();
    }

    /// <summary>How far the shell flies to catch up with a target that keeps its speed.</summary>
    public float GetFutureMaxDistance() =>
        Target?.Get<RigidBody>()?.Velocity.Length() is { } targetSpeed && targetSpeed < Speed
            ? dispertion + Speed * Vector3.Distance(Node.Position, Target.Position) / (Speed - targetSpeed)
            : DefaultDistance;

    public float GetParabolaHeight(float distance) =>
        Arc.ApexFor(distance, nearHeight, farHeight, DefaultDistance);

    protected override void Fly()
    {
        Node.Position += Node.Up * arc.GetY(DistanceFlown) + Node.Right * traiectoryDistortion * Clock.Delta;
        if (!Advance(aimSystem.Forward, Speed))
        {
            Explode(Node.Position);
            return;
        }

        if (canSteer)
            Steer();
        if (Sweep(out var hit))
            CheckCollision(hit.Point);
    }

    void Steer()
    {
        if (!Target.IsAlive() || targetInfo is { IsImmortal: true })
        {
            canSteer = false;
            return;
        }

        var way = (Target.Position + Target.Right * traiectoryDistortion - Node.Position).Unit();
        canSteer = Vector3.Dot(way, Node.Forward) > LeastSteeringDot;
        if (canSteer)
            Node.Rotation = Rotations.Facing(way.Flat());
        else if (!considerDispersion)
            Node.Rotation = Rotations.Facing(way);
    }

    void CheckCollision(Vector3 point)
    {
        Explode(point);
        foreach (var car in Hits.RaceCars)
            ApplyDamage(car, point);
        if (targetInfo is not CarInfo)
            ApplyDamage(targetInfo, point);
    }

    void ApplyDamage(BaseInfo? victim, Vector3 point)
    {
        if (!victim.IsAlive())
            return;
        float area = OwnerGunInfo.damageArea > 0 ? OwnerGunInfo.damageArea : 1;
        float distance = Vector3.Distance(victim.Node.Position, point);
        if (distance < area)
            Hits.Strike(
                victim,
                OwnerGunInfo,
                OwnerCar,
                point,
                WeaponType.Mortar,
                share: 1 - 0.5f * distance / area
            );
    }

    void Explode(Vector3 point)
    {
        flySound?.Stop();
        CombatSound.PlayAt("MT_DMG", point);
        CameraSight.Show(myExplosion, point);
        EndFlight();
    }
}
