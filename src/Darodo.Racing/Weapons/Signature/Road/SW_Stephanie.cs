namespace Darodo.Racing;

/// <summary>Sends a runner down the road, to raise a wall across the car's own side of it.</summary>
public sealed class SW_Stephanie : SignatureWeapon
{
    const float PathPerRange = 1.5f;

    public Template myProjectile = null!;
    public Node muzzlePositions = null!;
    public float wallLifeTime = 10;

    protected override bool HasAmmo => true;

    AIDriverController Driver => carInfo.carHandler.aiDriverController;

    /// <summary>1 for a position on or to the left of the line, as seen from above; else -1.</summary>
    public static float GetLineRelativeDistance(Vector3 point, Vector3 dir, Vector3 position) =>
        Maths.Sign(Vector3.Cross(position - point, dir).Y);

    protected override void Act()
    {
        if (
            myProjectile.Instantiate(muzzlePositions.Position, muzzlePositions.Rotation).Get<StephanieBullet>()
            is not { } runner
        )
            return;
        bool forward = DetectIfCarRoadCooriented();
        runner.ownerCar = carInfo.carInfoIndex;
        runner.isRightWall = DetectRoadRelativePosition() == forward;
        runner.wallLifeTime = wallLifeTime;
        runner.myRange = gunInfo.projectileRange;
        runner.mySpeed = gunInfo.projectileSpeed;
        runner.SetOrientirs(Driver.GetRoadCenterPoints(gunInfo.projectileRange * PathPerRange, forward));
        runner.isActive = true;
    }

    public bool DetectIfCarRoadCooriented() =>
        Vector3.Dot(carInfo.Node.Forward, Driver.RoadLocalDirection()) >= 0;

    /// <summary>Whether the car is right of the centre line, as seen along the road.</summary>
    public bool DetectRoadRelativePosition() =>
        GetLineRelativeDistance(
            Driver.GetCurrentWPTransform().Position,
            Driver.RoadLocalDirection(),
            Node.Position
        ) < 0;
}
