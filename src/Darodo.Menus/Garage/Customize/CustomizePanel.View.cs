/*
 * Frames the part being customized and steers the front wheels to suit. TakeWheels runs when the
 * screen opens, before PlaceCamera, because it finds the wheel to aim at and stores the rest
 * angles that ReleaseWheels puts back on closing. PlaceCamera sets a shot once, while OnFrame
 * keeps easing the wheels.
 */
namespace Darodo.Menus;

// The camera, and the front wheels that turn to face it.
public sealed partial class CustomizePanel
{
    const float SteerDegrees = 20;

    Node? wheelFL;
    Node? wheelFR;
    Vector3 rotInitFL;
    Vector3 rotInitFR;

    bool ShowsRims => partToCustomize is CustomParts.Wheel or CustomParts.WheelModel;

    protected override void OnFrame()
    {
        // The left wheel turns for the two rim tabs, the right one the other way for the body;
        // otherwise each returns to rest.
        Steer(wheelFL, rotInitFL, ShowsRims ? SteerDegrees : 0);
        Steer(wheelFR, rotInitFR, partToCustomize == CustomParts.Case ? -SteerDegrees : 0);
    }

    static void Steer(Node? wheel, Vector3 rest, float degrees)
    {
        // Each frame covers a share of the remaining angle, 6% at 0.02 seconds, so the turn slows
        // as it nears its end.
        if (wheel.IsAlive())
            wheel.LocalRotation = Rotations.Slerp(
                wheel.LocalRotation,
                Rotations.FromEuler(rest + Direction.Up * degrees),
                3 * Clock.Delta
            );
    }

    void TakeWheels()
    {
        var wheels = ShownCar?.wheel_colliders;
        (wheelFL, wheelFR) = (wheels?.Child("WheelFL"), wheels?.Child("WheelFR"));
        (rotInitFL, rotInitFR) = (wheelFL?.LocalEuler ?? default, wheelFR?.LocalEuler ?? default);
    }

    void ReleaseWheels()
    {
        wheelFL.IfAlive()?.LocalEuler = rotInitFL;
        wheelFR.IfAlive()?.LocalEuler = rotInitFR;
    }

    void PlaceCamera()
    {
        if (CamMouseOrbit.Instance is not { } orbit)
            return;
        bool body = partToCustomize == CustomParts.Case;
        orbit.SetActivityDomain(
            170,
            partToCustomize == CustomParts.Window ? 250 : 190,
            Screen.Width - (body ? 420 : 170),
            Screen.Height - 300
        );
        // One shot for the body, one for the windows and a close-up of the left wheel for the
        // rims. Without that wheel the camera keeps its last aim.
        if (body)
            Aim(null, fov: 50, aside: 0.64f, yaw: -46, pitch: 15, roll: 12, distance: 5);
        else if (!ShowsRims)
            Aim(null, fov: 52, aside: -0.2f, yaw: -132, pitch: 35, roll: 14, distance: 4);
        else if (wheelFL is not null)
            Aim(wheelFL, fov: 45, aside: 0.08f, yaw: -150, pitch: 5, roll: -10, distance: 1.9f);

        void Aim(Node? target, float fov, float aside, float yaw, float pitch, float roll, float distance)
        {
            orbit.SetNewTarget(target);
            orbit.SetFOV(fov, aside);
            orbit.SetCamRotation(yaw, pitch);
            orbit.SetCamRotZ(roll);
            orbit.SetCamDistance(distance);
            orbit.SetCameraType(CamMouseOrbit.MotionTypes.PartialSwipe);
        }
    }
}
