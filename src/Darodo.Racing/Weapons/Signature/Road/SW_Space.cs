/*
 * Act plans a smoothed path along the road, loosens the camera's settings from their usual values,
 * makes the car pass through things and creates the trail. OnFrame then puts the car on the next
 * path point each frame and lays a section of trail, until myRange is covered or the points run
 * out. Land lights the trail and undoes what Act changed. IsJumping marks the time between the
 * two.
 */
namespace Darodo.Racing;

/// <summary>Carries the car along the road in a flash, through whatever is there, and leaves the road burning.</summary>
public sealed class SW_Space : SignatureWeapon
{
    const float Clearance = 0.2f;
    const float RigidDamping = 100;
    /// <summary>
    /// The path is planned longer than the range, so that the range normally ends the jump before
    /// the points do.
    /// </summary>
    const float PathPerRange = 1.5f;
    const int PointsPerWaypoint = 3;
    static readonly Vector3 TrailOffset = new(-0.01f, 0.5f, -1.5f);

    public float myRange;
    public float fireActivityTime;
    public float damagePerSec = 1;
    public int _layerMaskForFixedHeight = Hits.RoadMask;
    public Template? fireSkidmarks;
    public float fireMarksWidth = 10;

    List<Collider> carColliders = []; // the solid ones
    List<Vector3> orientir = [];
    FireSkidmarks? m_skidmarks;
    float camHeightDamping;
    float camRotationDamping;
    int lastSkidmark;
    int indx;
    float myDist;
    float conservedSpeed;

    public bool IsJumping { get; private set; }

    Node Car => carInfo.Node;
    RigidBody Body => field ??= Car.Require<RigidBody>();
    AIDriverController Driver => carInfo.carHandler.aiDriverController;
    CamSmoothFollow? ChaseCamera => carInfo.IsPlayer ? CamSmoothFollow.instance.IfAlive() : null;

    /// <summary>
    /// Only the burning is scaled, since the trail is what deals this weapon's damage.
    /// </summary>
    public override void ScaleDamage(float factor) => damagePerSec *= factor;

    protected override void Act()
    {
        // A second start in mid-jump would save RigidDamping as the camera's own setting, and Land
        // would then restore the wrong values.
        if (IsJumping)
            return;
        var centre = Driver.GetRoadCenterPoints(myRange * PathPerRange, forward: true);
        // From where the car is: the first waypoint alone may be half the range away.
        centre.Insert(0, Car.Position);
        orientir = PolyLine.SmoothPolyLine(centre, PointsPerWaypoint * centre.Count);
        myDist = 0;
        indx = 0;
        // Kept because OnFrame sets the velocity anew each frame, along the car's new heading, so
        // that it lands as fast as it took off.
        conservedSpeed = Body.Velocity.Length();
        if (ChaseCamera is { } camera)
        {
            camHeightDamping = camera.heightDamping;
            camRotationDamping = camera.rotationDamping;
            camera.heightDamping = camera.rotationDamping = RigidDamping;
        }
        Driver.wayVariability = false;
        TriggersOn();
        BeginTrail();
    }

    protected override void OnFrame()
    {
        // It moves by the frame, and so would go on through a pause.
        if (!IsJumping || Clock.Delta == 0)
            return;
        // Done before the move, so the section lies where the last frame left the car.
        CheckHeightRaycas();
        var point = orientir[indx++];
        // Must be measured before the car is moved, or the step would count as nearly nothing.
        myDist += Vector3.Distance(Car.Position, point);
        Car.Position = point + Direction.Up * Clearance;
        if (indx < orientir.Count)
            Car.Face(orientir[indx] + Direction.Up * Clearance);
        (Body.Velocity, Body.AngularVelocity) = (Car.Forward * conservedSpeed, Vector3.Zero);
        // The second test also keeps the next frame from reading past the last point.
        if (myDist > myRange || indx == orientir.Count)
            Land();
    }

    void BeginTrail()
    {
        // The new trail has its own ring, so a number from an earlier one must not be carried
        // over.
        lastSkidmark = -1;
        // The trail stands unturned at the origin because its sections are given in world
        // positions. Without a trail the jump still takes place, but nothing burns.
        if (
            (m_skidmarks = fireSkidmarks?.Instantiate(Vector3.Zero, Quaternion.Identity).Get<FireSkidmarks>())
            is not { } trail
        )
            return;
        trail.ownerCarID = carInfo.carInfoIndex;
        trail.damagePerSec = damagePerSec;
        trail.damageBodyPercent = gunInfo.damageBodyPercent;
        trail.damageShieldPercent = gunInfo.damageShieldPercent;
    }

    void Land()
    {
        // The last section must be laid before FireOn, which fixes the outline of the fire.
        CheckHeightRaycas();
        m_skidmarks?.FireOn(fireActivityTime);
        if (ChaseCamera is { } camera)
        {
            camera.heightDamping = camHeightDamping;
            camera.rotationDamping = camRotationDamping;
        }
        Driver.wayVariability = true;
        TriggersOff();
    }

    void TriggersOn()
    {
        // The driver's feelers are triggers already, and must still be after the landing.
        carColliders = Car.GetAllBelow<Collider>().FindAll(collider => !collider.IsTrigger);
        SetJumping(true);
    }

    void TriggersOff() => SetJumping(false);

    /// <summary>
    /// Gravity, the respawn behaviour and the solid colliders are switched together, so take-off
    /// and landing stay exact opposites. Colliders may have gone during the jump, hence the check
    /// on each.
    /// </summary>
    void SetJumping(bool jumping)
    {
        IsJumping = jumping;
        Body.UsesGravity = !jumping;
        carInfo.respawnBehaviour?.Enabled = !jumping;
        foreach (var collider in carColliders)
            collider.IfAlive()?.IsTrigger = jumping;
    }

    /// <summary>
    /// Casts from half a metre above and 1.5 m behind the car, 2.5 m down, to set the car's height
    /// and add a section there. If no road is found, both are left alone, and the next section
    /// joins up with the last one laid.
    /// </summary>
    void CheckHeightRaycas()
    {
        if (
            !Physics.CastRay(
                Car.PointToWorld(TrailOffset),
                -Car.Up,
                out var ground,
                2 + TrailOffset.Y,
                _layerMaskForFixedHeight
            )
        )
            return;
        Car.Position = Car.Position with { Y = ground.Point.Y + Clearance };
        if (m_skidmarks is not null)
            lastSkidmark = m_skidmarks.AddSkidMark(
                ground.Point,
                ground.Normal,
                1,
                fireMarksWidth,
                lastSkidmark
            );
    }
}
