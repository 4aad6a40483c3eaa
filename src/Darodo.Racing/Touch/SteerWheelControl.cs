/*
 * Turns the drag that DraggedControl tracks into a steering value, and rotates the drawn wheel to
 * match. LayOut must set the zone before Steer runs, since Deflection divides by its width.
 */
namespace Darodo.Racing;

/// <summary>Steers by an on-screen wheel, whose upper part is dragged sideways.</summary>
public sealed class SteerWheelControl : DraggedControl
{
    const float TouchedShare = 0.65f; // of the wheel's height

    public Node sController = null!;
    public float steerSpeed = 6;
    public float steerReleaseSpeed = 40;

    Vector2 jCtrlInitPos; // where the wheel is drawn

    protected override Node[] Graphics => [sController];
    protected override float? SteerTime => 0.1f;

    protected override float LayOut()
    {
        var size = SizeInPixels(sController);
        SetZone(size with { Y = TouchedShare * size.Y });
        // For a wheel 200 pixels high the zone is 130 high, and the wheel's centre lies 5 below
        // the zone's bottom edge.
        jCtrlInitPos = jActiveZone.Centre - new Vector2(0, (1 - TouchedShare) * size.Y);
        return 0.72f * jActiveZone.Max.Y;
    }

    protected override void Steer()
    {
        TrackFinger();
        float target = isMovingFinger ? Deflection : 0;
        // Easing off counts as returning: 0.8 to 0.3 runs at steerReleaseSpeed, 0.3 to 0.8 at
        // steerSpeed.
        bool isReturning = !isMovingFinger || MathF.Abs(target) < MathF.Abs(CarControlData.steerValue);
        SteerTowards(target, isReturning ? steerReleaseSpeed : steerSpeed);
        sController.LocalEuler = new Vector3(0, 0, -90 * CarControlData.steerValue);
        ResetObjPos(jCtrlInitPos, sController);
    }
}
