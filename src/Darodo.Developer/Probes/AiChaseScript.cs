/*
 * Drives a car by a small state machine run once per physics step. With no manoeuvre under way,
 * rays ahead decide between heading for the target and beginning a way round; otherwise
 * KeepTurning or KeepBacking carries on until its own rays end it. These steps leave their
 * decision in _accel, _steer and MovetToTarget, which Drive then turns into wheel torque, and Show
 * moves the visible wheels last. Contacts wear down HP, and the node is destroyed once none is
 * left.
 */
namespace Darodo.Developer;

/// <summary>A prototype driver: steers straight at its target, and works its way round what its rays find ahead.</summary>
public sealed class AiChaseScript : Component
{
    public enum Manoeuvre
    {
        None,
        RightManeuvr30, // forwards
        LeftManeuvr30,
        RightManeuvr, // in reverse
        LeftManeuvr,
        BackManeuvr,
    }

    // How far the rays look, in metres.
    const float Touching = 3;
    const float Near = 5;
    const float Far = 10;

    public Node target = null!;
    /// <summary>
    /// Must be set above zero before the first physics step, or the node is destroyed there. Each
    /// contact takes off its relative speed: 10 less an impact of 4 leaves 6.
    /// </summary>
    public float HP;
    public Manoeuvre manoeuvre;
    public bool MovetToTarget;
    public RayWheel[] WColForward = [];
    public RayWheel[] WColBack = [];
    public Node[] wheelsF = [];
    public Node[] wheelsB = [];
    public float wheelOffset = 0.1f;
    public float wheelRadius = 0.13f;
    public float maxSteer = 30;
    public float maxAccel = 25;
    public float maxBrake = 50;
    /// <summary>
    /// Shares of maxAccel and maxSteer from -1 to 1, where a negative _accel means reverse.
    /// </summary>
    public float _accel;
    public float _steer;

    WheelData[] wheels = [];

    // Where the rays start. The outer two lie along the world's z, however the car is turned.
    Vector3 A => C + Direction.Back * 2;
    Vector3 B => C + Direction.Forward * 2;
    Vector3 C => Node.Position + Direction.Up * 2;

    protected override void OnStart()
    {
        Node.Require<RigidBody>().CentreOfMass += new Vector3(0, -0.75f, 0.25f);
        // Wheels and their looks are paired by position in the arrays, and a surplus on either
        // side gets no pair.
        wheels =
        [
            .. WColForward
                .Zip(wheelsF)
                .Concat(WColBack.Zip(wheelsB))
                .Select(pair => new WheelData(pair.First, pair.Second)),
        ];
    }

    protected override void OnPhysicsStep()
    {
        if (HP <= 0)
            Node.Destroy();
        Guides.Ray(Node.Position, Node.Forward * 20, Color.Blue, Clock.StepLength);
        // Cleared in each step, so that Drive aims at the target only if a branch below asks for
        // it.
        MovetToTarget = false;
        if (manoeuvre == Manoeuvre.BackManeuvr)
            KeepBacking();
        else if (manoeuvre != Manoeuvre.None)
            KeepTurning();
        else if (AnyRayHits(Node.Forward, Near))
            Begin(WayRound());
        else
            MovetToTarget = true;
        Drive();
        foreach (var wheel in wheels)
            Show(wheel);
    }

    protected override void OnContactBegan(Contact contact)
    {
        for (int i = 0; i < contact.PointCount; i++)
            Guides.Ray(contact[i].Position, contact[i].Normal, Color.White, Clock.StepLength);
        HP -= contact.RelativeVelocity.Length();
    }

    static bool Hits(Vector3 from, Vector3 direction, float reach) => Physics.CastRay(from, direction, reach);

    bool AnyRayHits(Vector3 direction, float reach) =>
        Hits(A, direction, reach) || Hits(B, direction, reach) || Hits(C, direction, reach);

    Vector3 Aslant(float degrees) => Rotations.About(Node.Up, degrees).Apply(Node.Forward);

    /// <summary>
    /// The order sets the preference: the forward turns are tried first, and reversing is
    /// considered only when none of them fits.
    /// </summary>
    Manoeuvre WayRound()
    {
        bool middleHits = Hits(C, Node.Forward, Near);
        bool rightIsFree = !Hits(C, Aslant(25), Near);
        if (Hits(A, Node.Forward, Near) && rightIsFree)
            return Manoeuvre.RightManeuvr30;
        if (Hits(B, Node.Forward, Near) && !Hits(C, Aslant(-25), Near))
            return Manoeuvre.LeftManeuvr30;
        if (middleHits && rightIsFree)
            return Manoeuvre.RightManeuvr30;
        if (!Hits(A, -Node.Right, Near))
            return Manoeuvre.LeftManeuvr;
        if (!Hits(B, Node.Right, Near))
            return Manoeuvre.RightManeuvr;
        return middleHits ? Manoeuvre.None : Manoeuvre.BackManeuvr;
    }

    /// <summary>
    /// Sets throttle and steering for a manoeuvre. BackManeuvr mirrors the present steering, so
    /// beginning it twice would undo the mirroring; KeepTurning may repeat Begin in each step
    /// because it never runs for that one. None changes nothing.
    /// </summary>
    void Begin(Manoeuvre next)
    {
        manoeuvre = next;
        (_accel, _steer) = next switch
        {
            Manoeuvre.RightManeuvr30 => (1, 1),
            Manoeuvre.LeftManeuvr30 => (1, -1),
            Manoeuvre.RightManeuvr => (-1, -1),
            Manoeuvre.LeftManeuvr => (-1, 1),
            Manoeuvre.BackManeuvr => (-1, -_steer),
            _ => (_accel, _steer),
        };
        if (next != Manoeuvre.None)
            Steer(maxSteer * _steer);
    }

    void KeepTurning()
    {
        Begin(manoeuvre);
        // Something within 3 metres ahead turns the manoeuvre into backing with mirrored steering.
        // Only the state changes here; KeepBacking applies the new angle and the reverse throttle
        // in the next step.
        if (AnyRayHits(Node.Forward, Touching))
        {
            manoeuvre = Manoeuvre.BackManeuvr;
            _steer = -_steer;
        }
        else if (
            !Hits(A, Node.Forward, Far) && !(manoeuvre == Manoeuvre.RightManeuvr30 && Hits(C, Aslant(25), Far))
        )
            manoeuvre = Manoeuvre.None;
    }

    void KeepBacking()
    {
        _accel = -1;
        Steer(maxSteer * _steer);
        // Backing ends when something is close behind or the middle ray ahead is clear for 10
        // metres. In the first case Drive heads for the target within this same step.
        MovetToTarget = AnyRayHits(-Node.Forward, Touching);
        if (MovetToTarget || !Hits(C, Node.Forward, Far))
            manoeuvre = Manoeuvre.None;
    }

    void Steer(float degrees)
    {
        foreach (var wheel in WColForward)
            wheel.SteerDegrees = degrees;
    }

    void Drive()
    {
        if (MovetToTarget)
        {
            var aim = Node.PointToLocal(target.Position);
            // A target at local x 5 and z 5 lies at 45 degrees and is cut to maxSteer, 30 by
            // default. This replaces whatever angle a manoeuvre has set.
            Steer(Maths.Clamp(MathF.Atan2(aim.X, aim.Z) * Maths.RadiansToDegrees, -maxSteer, maxSteer));
            _accel = 1;
        }
        foreach (var wheel in WColBack)
        {
            wheel.MotorTorque = maxAccel * _accel;
            // The brake acts only at zero throttle, so it never works against the motor.
            wheel.BrakeTorque = _accel == 0 ? maxBrake : 0;
        }
    }

    void Show(WheelData wheel)
    {
        var look = wheel.wheelTransform;
        // On the ground, the look is lowered by its gap to the contact point: a centre 0.2 above
        // it with a radius of 0.13 goes down by 0.07. In the air it hangs wheelOffset below its
        // starting height.
        float height = wheel.col.Ground is { } ground
            ? look.LocalPosition.Y - (Vector3.Dot(look.Position - ground.Point, Node.Up) - wheelRadius)
            : wheel.wheelStartPos.Y - wheelOffset;
        // One turn a minute is 360 / 60 = 6 degrees a second, so 60 rpm over a step of 0.02 adds
        // 7.2 degrees.
        wheel.rotation = Maths.Wrap(wheel.rotation + Clock.StepLength * wheel.col.Rpm * 6, 360);
        look.LocalPosition = look.LocalPosition with { Y = height };
        look.LocalEuler = new(wheel.rotation, wheel.col.SteerDegrees, 90);
    }

    sealed record WheelData(RayWheel col, Node wheelTransform)
    {
        /// <summary>
        /// Taken when the pair is made in OnStart, before Show first moves the wheel.
        /// </summary>
        public readonly Vector3 wheelStartPos = wheelTransform.LocalPosition;
        public float rotation;
    }
}
