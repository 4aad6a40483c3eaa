/*
 * On each Steer call the knob's position is settled first, from the finger or by easing back, and
 * only then used for steering and for placing the knob.
 */
namespace Darodo.Spare;

/// <summary>Steers by a knob that is dragged sideways on its base.</summary>
public sealed class JoystickControl : DraggedControl
{
    public Node jBack = null!;
    public Node jController = null!;
    public float steerSpeed = 5;
    public float steerReleaseSpeed = 30;

    protected override Node[] Graphics => [jBack, jController];
    protected override float? SteerTime => null;

    protected override float LayOut()
    {
        SetZone(SizeInPixels(jBack));
        return jActiveZone.Max.Y;
    }

    protected override void Steer()
    {
        TrackFinger();
        // Closes a share of the remaining gap. At a release speed of 30 and a 1/60 s step, that is
        // half.
        if (!isMovingFinger)
            jCtrlCurPos = Maths.Lerp(jCtrlCurPos, jActiveZone.Centre.X, steerReleaseSpeed * Clock.Delta);
        SteerTowards(Deflection, steerSpeed);
        ResetObjPos(new Vector2(jCtrlCurPos, jActiveZone.Centre.Y), jController);
    }
}
