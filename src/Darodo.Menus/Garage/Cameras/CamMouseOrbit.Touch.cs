/*
 * Turns finger drags and device tilt into changes of hAngle and vAngle, which the rest of the
 * class then limits and eases towards.
 */
namespace Darodo.Menus;

public sealed partial class CamMouseOrbit
{
    public float gyroRate = 0.1f;

    Vector3 lastAcceleration;
    Vector3 currentAccel;

    void DeviceController()
    {
        // The drag is measured in inches and capped at one per axis, so that screen density does
        // not change the turn.
        if (
            Handheld.Touches is [{ Stage: TouchStage.Moved } touch, ..]
            && activityRectangle.Contains(touch.Position)
        )
            Swipe(Vector2.Clamp(touch.Delta / Screen.Dpi, -Vector2.One, Vector2.One) * SwipeRate * Clock.Delta);
    }

    /// <summary>Turns while the device is being tilted, and stops when it is held still.</summary>
    void FollowTilt()
    {
        var reading = Handheld.Acceleration;
        // Strong readings weigh more: 0.5 becomes 0.525 and 1 becomes 1.1.
        var scaled = reading * (Vector3.Abs(reading) * 0.1f + Vector3.One);
        currentAccel = Maths.Lerp(
            currentAccel,
            (scaled - lastAcceleration) * gyroRate,
            Maths.Saturate(3 * Clock.Delta)
        );
        lastAcceleration = scaled;

        var limit = new Vector3(SwipeRate * Clock.Delta);
        Vector3 turn = Vector3.Clamp(currentAccel * Maths.RadiansToDegrees, -limit, limit);
        hAngle -= turn.X;
        vAngle = ClampAngle(vAngle + turn.Y, yMinLimit, yMaxLimit);
    }
}
