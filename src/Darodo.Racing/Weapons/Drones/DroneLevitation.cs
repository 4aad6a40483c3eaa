/*
 * Animates a model around its resting pose. Setting IsActive restores that pose, and after a still
 * spell OnFrame draws the model from one random point to the next. DroneController calls
 * WingAndCorpusRotation in free flight to tilt and bank it, and a strong bank lights the jet on
 * one side.
 */
namespace Darodo.Racing;

/// <summary>Lets a flying machine's model drift about, tilt into its motion and bank.</summary>
public sealed partial class DroneLevitation : Component
{
    const float StillSeconds = 3;
    const float TurnRate = 3;
    const float JetAngle = 7;

    public Vector3 levAmplitude = new(0.2f, 0.3f, 0.2f);
    public float dump = 1.5f;

    Vector3 initialPosition;
    Quaternion initialRotation;
    Vector3 newPosition;
    MarauderJetGlow? jetGlow;
    float timer;
    float totalAngle;
    float wAngle; // bank
    float iAngle; // tilt

    public bool IsActive
    {
        get;
        set
        {
            field = value;
            Initialize();
            // An angle of 0 puts out both side jets, on switching on as well as off.
            JetActivityCheck(0, JetAngle);
            jetGlow?.glowGo.Active = value;
        }
    }

    /// <summary>A step towards a goal that never overshoots, however hard the pull.</summary>
    public static Vector3 Drawn(Vector3 position, Vector3 goal, float pull) =>
        (position + goal * pull) / (1 + pull);

    public void Initialize()
    {
        (Node.LocalPosition, Node.LocalRotation) = (initialPosition, initialRotation);
        totalAngle = 0;
        timer = Clock.Now + StillSeconds;
    }

    public void Levitate(float alpha) => Node.LocalPosition = Drawn(Node.LocalPosition, newPosition, alpha);

    /// <param name="rotor">The axis of the tilt, in the world; its length is the angle.</param>
    public void WingAndCorpusRotation(Vector3 rotor, float wingAngle)
    {
        // Both angles are eased from their last values, so a sudden change of course doesn't make
        // the model jump.
        iAngle = Maths.LerpAngle(iAngle, rotor.Length(), TurnRate * Clock.Delta);
        wAngle = Maths.LerpAngle(wAngle, wingAngle, TurnRate * Clock.Delta);
        // Built up from the resting rotation each time, so tilt and bank replace the previous ones
        // and do not add up.
        Node.LocalRotation = initialRotation;
        // A drone already in place gives an axis of no length, about which nothing can turn.
        if (rotor.Unit() != Vector3.Zero)
            Node.Orbit(Node.Position, rotor.Unit(), iAngle);
        Node.Turn(Direction.Forward, wAngle);
        JetActivityCheck(wAngle, JetAngle);
    }

    public void JetActivityCheck(float angle, float comparer)
    {
        // With a comparer of 7, a bank of 10 lights the right jet and -10 the left; from -7 to 7
        // both are dark.
        jetGlow?.jetRight.Active = angle > comparer;
        jetGlow?.jetLeft.Active = angle < -comparer;
    }

    protected override void OnCreated()
    {
        initialPosition = Node.LocalPosition;
        initialRotation = Node.LocalRotation;
        jetGlow = Node.GetBelow<MarauderJetGlow>();
    }

    protected override void OnFrame()
    {
        if (!IsActive || Clock.Now <= timer)
            return;
        // Once close to the old point it picks a new one, within levAmplitude either way of the
        // local origin.
        if (Vector3.Distance(Node.LocalPosition, newPosition) < 0.05f)
            newPosition = levAmplitude * new Vector3(Rng.Float(-1, 1), Rng.Float(-1, 1), Rng.Float(-1, 1));
        // At 0.02 seconds a frame and a dump of 1.5 the pull is 0.03, about 3% of the remaining
        // way.
        Levitate(Clock.Delta * dump);
    }
}
