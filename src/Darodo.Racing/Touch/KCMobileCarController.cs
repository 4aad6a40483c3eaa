/*
 * Feeds the car's steering from CarControlData or from the tilt. OnEnabled loads the offset that
 * CalibrateAccelerometer stored; GetInput applies it to the acceleration and clamps the steering
 * to -1 to 1.
 */
namespace Darodo.Racing;

/// <summary>Steers by tilt or by the touch controls.</summary>
public sealed partial class KCMobileCarController : PlayerCarController
{
    public Vector3 fixedAcceleration;

    Quaternion accelerOffset = Quaternion.Identity;
    Rect brakeButton;

    protected override void OnEnabled()
    {
        // All four parts are needed; with one missing, the offset stays as it is.
        if (!CalibrateAccelerometer.OffsetKeys.All(LocalSettings.Has))
            return;
        float[] stored = Array.ConvertAll(CalibrateAccelerometer.OffsetKeys, key => LocalSettings.Float(key));
        var offset = new Quaternion(stored[0], stored[1], stored[2], stored[3]);
        // Four zeros make no rotation, so they count as no offset.
        accelerOffset = offset == default ? Quaternion.Identity : offset;
    }

    protected override DriverInput GetInput()
    {
        steerTime = CarControlData.steerTime;
        bool isTouch = CarControlData.controlType is ControlsType.Joystick or ControlsType.Buttons;
        if (!isTouch)
            fixedAcceleration = accelerOffset.Apply(Handheld.Acceleration);
        return Steered(Maths.Clamp(isTouch ? CarControlData.steerValue : fixedAcceleration.X, -1, 1));
    }
}
