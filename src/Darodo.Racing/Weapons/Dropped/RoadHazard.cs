namespace Darodo.Racing;

/// <summary>Something that lies in a lane, and may tell the computer drivers so that they steer round it.</summary>
public abstract class RoadHazard : Component
{
    int laneIndx;
    float distance;

    public GunInfo OwnerGunInfo { get; set; } = null!;

    /// <summary>-1 for a hazard that belongs to the track.</summary>
    public int OwnerCar { get; set; }

    /// <summary>The computer drivers know of it.</summary>
    public bool detectorOn { get; private set; }

    public void DangerDetector(int carIndex) => DriverOf(carIndex)?.DetectForwardDangers(laneIndx, distance, 0);

    /// <summary>Warns of the place where the owner is now. A hazard without an owner gives no warning.</summary>
    protected void WarnDrivers()
    {
        if (DriverOf(OwnerCar) is { } driver)
            WarnDrivers(driver.LaneIndx, SceneManager.Instance!.GetCarUniformDistance(OwnerCar));
    }

    protected void WarnDrivers(int lane, float lapDistance)
    {
        laneIndx = lane;
        distance = lapDistance;
        if (!detectorOn)
            AIDriverController.ExternalDangerDetection += DangerDetector;
        detectorOn = true;
    }

    protected override void OnDestroyed() => AIDriverController.ExternalDangerDetection -= DangerDetector;

    static AIDriverController? DriverOf(int carIndex) =>
        SceneManager.Instance?.cars.ElementAtOrDefault(carIndex)?.aiDriverController;
}
