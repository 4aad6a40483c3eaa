namespace Darodo.Engine;

/// <summary>A plain sprung wheel for simple vehicles: one ray, one spring, and grip up to a friction limit.</summary>
public sealed class RayWheel : Component
{
    const float SpinDecay = 0.2f; // share per second, in the air

    RigidBody? body;
    float spin; // radians per second

    public Vector3 Centre { get; set; }
    public float Radius { get; set; } = 0.35f;
    public float Travel { get; set; } = 0.3f;
    public float SpringRate { get; set; } = 35000;
    public float DamperRate { get; set; } = 3500;
    public float Friction { get; set; } = 1;
    public float SpinInertia { get; set; } = 2;

    public float SteerDegrees { get; set; }
    public float MotorTorque { get; set; }
    public float BrakeTorque { get; set; }

    public float Rpm => spin * 60 / MathF.Tau;

    /// <summary>What the wheel stood on in the last step; none in the air.</summary>
    public RayHit? Ground { get; private set; }

    /// <summary>Metres per second to the right, over the ground.</summary>
    public float SidewaysSlip { get; private set; }

    protected override void OnStart() => body = Node.GetAbove<RigidBody>();

    protected override void OnPhysicsStep()
    {
        Ground = null;
        SidewaysSlip = 0;
        if (
            body != null
            && Physics.CastRay(Node.PointToWorld(Centre), -Node.Up, out var hit, Travel + Radius)
            && hit.Body != body
        )
        {
            Ground = hit;
            Roll(body, hit);
            return;
        }
        float braking = (BrakeTorque / SpinInertia + MathF.Abs(spin) * SpinDecay) * Clock.StepLength;
        spin += MotorTorque / SpinInertia * Clock.StepLength;
        spin -= Math.Clamp(spin, -braking, braking);
    }

    void Roll(RigidBody carrier, RayHit hit)
    {
        var velocity = carrier.VelocityAt(hit.Point);
        float compression = Travel + Radius - hit.Distance;
        float load = MathF.Max(0, compression * SpringRate - Vector3.Dot(velocity, Node.Up) * DamperRate);

        var steering = Quaternion.CreateFromAxisAngle(Node.Up, float.DegreesToRadians(SteerDegrees));
        var forward = Vector3.Cross(Vector3.Transform(Node.Right, steering), hit.Normal).Unit();
        var right = Vector3.Cross(hit.Normal, forward);
        float speed = Vector3.Dot(velocity, forward);
        SidewaysSlip = Vector3.Dot(velocity, right);
        spin = speed / Radius;

        // An eighth of the mass: four wheels then halve a slide in each step, and cannot overshoot.
        float stopping = carrier.Mass / 8 / Clock.StepLength;
        float brake = MathF.Abs(BrakeTorque) / Radius;
        var grip =
            forward * (MotorTorque / Radius - Math.Clamp(speed * stopping, -brake, brake))
            - right * (SidewaysSlip * stopping);
        float limit = load * Friction;
        if (grip.Length() > limit)
            grip *= limit / grip.Length();
        carrier.PushAt(hit.Normal * load + grip, hit.Point);
    }
}
