namespace Darodo.Racing;

/// <summary>A bolt that strikes its target and then jumps from car to car, weaker each time.</summary>
public sealed class LightningSmart : SignatureShot
{
    public float damageCoolPersentage = 0.85f;
    public float slowPercentage = 0.9f;
    public float reflectionRadius = 30;
    public float reflectionsCount = 3;

    /// <summary>Left between the last two things that the bolt touched.</summary>
    public Template? arc;

    List<CarInfo> carInfoList = []; // the cars it may still jump to
    Node? source;
    int reflections;
    float distanceToTarget;

    public void Generate()
    {
        source = Hits.RaceCars.ElementAtOrDefault(ownerCar)?.Node;
        carInfoList = Hits.RaceCars.FindAll(car => car.Node != source && car.Node != myTarget?.Root);
        BeginFlight();
        if (myTarget.IsAlive())
            HeadFor(myTarget);
    }

    public bool CheckPosibilityForReflection()
    {
        (CarInfo? Car, float Distance) best = (null, reflectionRadius);
        foreach (var car in carInfoList)
        {
            float distance = Vector3.Distance(Node.Position, car.Node.Position);
            if (!car.IsImmortal && distance < best.Distance && Sees(car))
                best = (car, distance);
        }
        if (best.Car is null)
            return false;
        myTarget = best.Car.Node;
        return carInfoList.Remove(best.Car);
    }

    protected override void Fly()
    {
        Advance(Node.Forward);
        if (myDist >= myRange)
            EndFlight();
        if (!myTarget.IsAlive() || myDist <= distanceToTarget)
            return;
        Strike(myTarget);
        if (++reflections < reflectionsCount && CheckPosibilityForReflection())
            HeadFor(myTarget);
        else
            EndFlight();
    }

    void HeadFor(Node target)
    {
        distanceToTarget += Vector3.Distance(Node.Position, AimPoint(target));
        Node.Face(AimPoint(target));
    }

    void Strike(Node target)
    {
        // The last step overshoots, perhaps into the road, from where no other car could be seen.
        Node.Position -= Node.Forward * (myDist - distanceToTarget);
        myDist = distanceToTarget;
        if (source.IsAlive())
            arc?.Instantiate().Get<LightningArc>()?.Join(source, target);
        source = target;
        if (target.Root.Get<CarInfo>() is not { } car)
            return;
        TakeDamage(car);
        damage *= damageCoolPersentage;
        SlowDownCar(car);
        ApplyPushingForce(car);
        ShowBlast(AimPoint(target));
    }

    void SlowDownCar(CarInfo car) => car.Node.Require<RigidBody>().Velocity *= slowPercentage;

    void ApplyPushingForce(CarInfo car) => car.ApplyForce(damageForce, Node.Position, damageRadius);

    /// <summary>Only the track's road and walls hide a car.</summary>
    bool Sees(CarInfo car) =>
        !Physics.CastLine(Node.Position, AimPoint(car.Node), out var hit) || hit.Node.Tag != Hits.TrackTag;
}
