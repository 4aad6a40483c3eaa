/*
 * Turns touches in the two strips into a steering value. After TouchControl.Init has waited for
 * the end of a frame, LayOut sets the strips in CarControlData, places the buttons and sets
 * active; from then on Steer runs on each frame until Hide. KCMobileCarController reads the value
 * that SteerTowards leaves in CarControlData.
 */
namespace Darodo.Racing;

/// <summary>Steers by a left and a right button, each with a touch strip along the bottom of the screen.</summary>
public sealed class ButtonsControl : TouchControl
{
    public static float steerSpeed = 6;

    public Node controlButtonLeft = null!;
    public Node controlButtonRight = null!;
    public float steerReleaseSpeed = 20;
    public float widthOffset = 0.01f;

    /// <summary>Scales the steering speed by how far the wheels are turned already.</summary>
    public Curve lerpCurve = Curve.Constant(1);

    protected override Node[] Graphics => [controlButtonLeft, controlButtonRight];
    protected override float? SteerTime => 0.15f;

    protected override float LayOut()
    {
        float margin = widthOffset * Screen.Width;
        // On a screen 1000 pixels wide with the default offset the margin is 10: the left strip
        // spans 10 to 500, the right one 500 to 990.
        var left = new Rect(margin, 0, Screen.Width / 2f - margin, 2 * SizeInPixels(controlButtonLeft).Y);
        var right = left with { X = Screen.Width - margin - left.Width };
        (CarControlData.activeZoneLeft, CarControlData.activeZoneRight) = (left, right);
        ResetObjPos(new(left.X + 0.75f * SizeInUnits(controlButtonLeft).X, left.Centre.Y), controlButtonLeft);
        ResetObjPos(
            new(right.Max.X - 0.75f * SizeInUnits(controlButtonRight).X, left.Centre.Y),
            controlButtonRight
        );
        active = true;
        return left.Max.Y;
    }

    protected override void Steer()
    {
        int direction = 0;
        for (int i = 0; i < Handheld.Touches.Count; i++)
        {
            var point = Handheld.Touches[i].Position;
            // A touch outside both strips keeps the direction found so far, so with several
            // touches the last one inside a strip decides.
            direction =
                CarControlData.activeZoneLeft.Contains(point) ? -1
                : CarControlData.activeZoneRight.Contains(point) ? 1
                : direction;
        }
        SteerTowards(
            direction,
            direction == 0
                ? steerReleaseSpeed
                : steerSpeed * lerpCurve.At(MathF.Abs(CarControlData.wheelsOutput))
        );
    }
}
