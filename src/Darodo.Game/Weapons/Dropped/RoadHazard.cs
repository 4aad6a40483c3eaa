namespace Darodo.Game;

/// <summary>Something that lies on the road, and may tell the computer drivers so that they steer round it.</summary>
public abstract class RoadHazard : Component
{
    float deviation; // metres to the right of the road's line
    float distance;

    public GunInfo OwnerGunInfo { get; set; } = null!;

    /// <summary>-1 for a hazard that belongs to the track.</summary>
    public int OwnerCar { get; set; }

    /// <summary>The computer drivers know of it.</summary>
    public bool detectorOn { get; private set; }

    public void DangerDetector(int carIndex) => DriverOf(carIndex)?.DetectHazard(deviation, distance);

    /// <summary>A hazard without an owner gives no warning.</summary>
    protected void WarnDrivers()
    {
        if (DriverOf(OwnerCar)?.currentWayPoint is not { } near)
            return;
        var fromLine = Node.Position - near.Position;
        WarnDrivers(Vector3.Cross(near.GetWayPointDirection(), fromLine).Y, near.DistanceOf(Node.Position));
    }

    protected void WarnDrivers(float deviation, float distance)
    {
        (this.deviation, this.distance) = (deviation, distance);
        if (!detectorOn)
            AIDriverController.ExternalDangerDetection += DangerDetector;
        detectorOn = true;
    }

    protected override void OnDestroyed() => AIDriverController.ExternalDangerDetection -= DangerDetector;

    static AIDriverController? DriverOf(int carIndex) =>
        SceneManager.Instance?.cars.ElementAtOrDefault(carIndex)?.aiDriverController;
}
