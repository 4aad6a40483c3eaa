/*
 * Turns a view number into settings of the KCCarCameras on the same node, which then does the
 * moving. SetCamera clears the fixed-camera flags, measures the target from its colliders and
 * hands over to Chase, Orbit, SitOn or Fix, where SitOn finds a marker and passes it to Fix.
 * OnFrame steps through views 0 to 6, unless the rig is a map or text is being typed.
 */
namespace Darodo.Developer;

/// <summary>The preset views of a <see cref="KCCarCameras"/>. C goes through them.</summary>
public sealed class KCCarCamerasController : Component
{
    /// <summary>
    /// Lies outside the cycle: the key handler takes the remainder by 7, so view 6 is followed by
    /// 0.
    /// </summary>
    public const int MapView = 7;

    const float NearestChase = 4;

    public float sizex;
    public float sizey;
    public float sizez;
    public float externalSizex;
    public float externalSizey;
    public float externalSizez;

    /// <summary>The current view.</summary>
    public int i;

    public KCCarCameras carCameras => field ??= Node.Require<KCCarCameras>();

    public void SetCamera(int view, Node? target, bool newTarget)
    {
        var rig = carCameras;
        i = view;
        if (newTarget)
            rig.mtarget = target;
        // Cleared before the null test, so a null target still drops these flags while the rig
        // keeps its mode and target.
        rig.dampFixedCamera = rig.mouseOrbitFixedCamera = rig.driverView = false;
        if (target == null)
            return;
        float size = FindMaxBoundingSize(target.GetAllBelow<Collider>());
        // A size of 4.5 gives 6.75 here; Chase then sets height 3.375 and pitchAngle -2.25, so
        // view 0 looks at a point 1.125 above the target.
        float near = MathF.Max(size * 1.5f, NearestChase);
        float reach = MathF.Max(size, NearestChase);
        switch (view)
        {
            case 0:
                Chase(target, near, yaw: 0, lookDown: 1 / 1.5f, heightDamping: 100);
                break;
            case 1:
                SitOn("Fixed_Camera_Driver_View");
                // FollowMouse adds to what x and y hold, so they are zeroed for the driver to
                // start looking straight ahead.
                rig.x = rig.y = 0;
                rig.dampFixedCamera = rig.mouseOrbitFixedCamera = rig.driverView = true;
                break;
            case 2:
                Chase(target, reach * 2, yaw: 0, lookDown: 1 / 2.5f, heightDamping: 100);
                break;
            case 3 or 4:
                // Views 3 and 4 look for Fixed_Camera_1 and Fixed_Camera_2.
                SitOn($"Fixed_Camera_{view - 2}");
                break;
            case 5:
                Chase(target, reach, yaw: 90, lookDown: 1, heightDamping: 50);
                break;
            case 6:
                Orbit(target);
                break;
            case MapView:
                Fix(KCCarCameras.Cameras.Map, target);
                break;
        }
    }

    public float FindMaxBoundingSize(IEnumerable<Collider> colliders)
    {
        var size = KCCarDynamics.BoundingSize(colliders);
        (sizex, sizey, sizez) = (size.X, size.Y, size.Z);
        return MathF.Max(sizex + externalSizex, MathF.Max(sizey + externalSizey, sizez + externalSizez));
    }

    // A rig that has been made the map by now stays the map.
    protected override void OnStart() =>
        SetCamera(i == MapView ? MapView : 0, carCameras.mtarget, newTarget: false);

    protected override void OnFrame()
    {
        if (carCameras.mycamera != KCCarCameras.Cameras.Map && Keyboard.Pressed(Key.C) && !Gui.IsTyping)
            SetCamera((i + 1) % MapView, carCameras.mtarget, newTarget: false);
    }

    void Chase(Node target, float distance, float yaw, float lookDown, float heightDamping)
    {
        var rig = carCameras;
        rig.mycamera = KCCarCameras.Cameras.SmoothLookAt;
        rig.target = target;
        rig.rotationDamping = 3;
        rig.heightDamping = heightDamping;
        rig.distance = distance;
        rig.height = distance / 2;
        rig.yawAngle = yaw;
        rig.pitchAngle = -distance / 2 * lookDown;
    }

    void Orbit(Node target)
    {
        var rig = carCameras;
        rig.mycamera = KCCarCameras.Cameras.MouseOrbit;
        rig.target = target;
        rig.x = Node.Euler.Y;
        rig.y = Maths.TurnBetween(0, Node.Euler.X);
        // A fixed view leaves distance at 0, outside the orbit's default range of 4 to 30, so it
        // becomes 5; a chase distance within the range is kept.
        if (rig.distance < rig.distanceMin || rig.distance > rig.distanceMax)
            rig.distance = 5;
    }

    /// <summary>
    /// The last active node that matches by tag or name wins; without one the rig keeps the target
    /// it has.
    /// </summary>
    void SitOn(string marker) =>
        Fix(
            KCCarCameras.Cameras.FixedTo,
            carCameras
                .mtarget?.Tree()
                .FindLast(node => node.ActiveInTree && (node.Tag == marker || node.Name == marker))
                ?? carCameras.target
        );

    void Fix(KCCarCameras.Cameras mode, Node? target)
    {
        var rig = carCameras;
        rig.mycamera = mode;
        rig.target = target;
        // With no offsets the fixed mode puts the camera right at the marker, apart from the sway.
        rig.distance = rig.height = rig.yawAngle = rig.pitchAngle = 0;
    }
}
