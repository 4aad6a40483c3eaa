/*
 * Collects a car's wheels from its axles and manages changes of grip that wear off. SetWheels runs
 * at creation and fills the arrays that other code reads. TemporaryFrictionChange stores the
 * normal grips, lowers or raises them and starts a timer; OnFrame then moves the grip each frame
 * until the time is up and puts the stored values back. Each change goes through SetFriction,
 * which writes the front and rear axles and then has the car's dynamics set the wheels'
 * parameters.
 */
namespace Darodo.Racing;

/// <summary>A car's axles, and the passing loss of grip from a standing start, oil or an explosion.</summary>
public sealed class KCAxles : Component
{
    public Axle frontAxle = new();
    public Axle rearAxle = new();
    public Axle[] otherAxles = [];

    public KCWheel[] otherWheels = [];
    public KCWheel[] allWheels = [];
    /// <summary>
    /// True while a passing change runs; the stored grips must not be overwritten meanwhile.
    /// </summary>
    public bool isSliding;

    // The grips that a passing change returns to.
    float frontSideFriction;
    float rearSideFriction;
    float frontForwFriction;
    float rearForwFriction;

    /// <summary>
    /// The moving value before ChangeFriction limits it.
    /// </summary>
    float gripFactor;
    /// <summary>
    /// Grip per second, negative when the change began above the normal grip.
    /// </summary>
    float restoreSpeed;
    /// <summary>
    /// The Clock.Now time at which the change ends.
    /// </summary>
    float timer;

    /// <summary>Front, rear, then the others.</summary>
    public Axle[] All { get; private set; } = [];

    /// <summary>0 without wheels.</summary>
    public static float Mean(KCWheel[] wheels, Func<KCWheel, float> value)
    {
        float sum = 0f;
        foreach (var wheel in wheels)
            sum += value(wheel);
        // Dividing by at least 1 makes the mean of no wheels 0 rather than NaN.
        return sum / Math.Max(wheels.Length, 1);
    }

    /// <summary>
    /// Has to be called again after an axle's wheels are exchanged, or the arrays keep the old
    /// ones.
    /// </summary>
    public void SetWheels()
    {
        foreach (var (wheel, place, _) in MainWheels())
            wheel?.wheelPos = place;
        All = [frontAxle, rearAxle, .. otherAxles];
        // Assemble builds each axle's array, so it must come before the two collections below.
        foreach (var axle in All)
            axle.Assemble();
        otherWheels = [.. otherAxles.SelectMany(axle => axle.wheels)];
        allWheels = [.. All.SelectMany(axle => axle.wheels)];
    }

    /// <summary>Sets the grip at once, lets it climb back over the period, and then restores it exactly.</summary>
    public void TemporaryFrictionChange(float gripFactor, float period)
    {
        // A second change during the first would otherwise store the altered grip as the normal
        // one.
        if (!isSliding)
            RememberFriction();
        this.gripFactor = gripFactor;
        ChangeFriction(gripFactor);
        // From 0.4 back to 1 over 2 seconds is 0.6 / 2.01, or about 0.3 a second. The 0.01 avoids
        // dividing by 0 when the period is 0.
        restoreSpeed = (MathF.Max(frontSideFriction, rearSideFriction) - gripFactor) / (period + 0.01f);
        isSliding = true;
        timer = Clock.Now + period;
    }

    public void ChangeFriction(float gripFactor)
    {
        // Kept above 0 and given to both directions of both main axles, whatever their own
        // settings were.
        float grip = Maths.Clamp(gripFactor, 0.01f, 10);
        SetFriction(grip, grip, grip, grip);
    }

    /// <summary>
    /// Needs grips stored by RememberFriction, without which it would set them to 0.
    /// </summary>
    public void ResetFriction() =>
        SetFriction(frontSideFriction, frontForwFriction, rearSideFriction, rearForwFriction);

    protected override void OnCreated() => SetWheels();

    protected override void OnStart()
    {
        CheckWheels();
        // A change begun before the start has already stored the normal grips.
        if (!isSliding)
            RememberFriction();
    }

    protected override void OnFrame()
    {
        if (!isSliding)
            return;
        gripFactor += restoreSpeed * Clock.Delta;
        // Once the time is up the stored grips are written back, which also restores differences
        // between front and rear that the shared value had levelled.
        isSliding = Clock.Now <= timer;
        if (isSliding)
            ChangeFriction(gripFactor);
        else
            ResetFriction();
    }

    void CheckWheels()
    {
        foreach (var (wheel, _, name) in MainWheels())
            if (wheel == null)
                TqDebug.LogWarning($"KestleCar: {name} wheel not assigned  ({Node.Name})");
    }

    (KCWheel?, WheelPos, string)[] MainWheels() =>
        [
            (frontAxle.leftWheel, WheelPos.FRONT_LEFT, "front left"),
            (frontAxle.rightWheel, WheelPos.FRONT_RIGHT, "front right"),
            (rearAxle.leftWheel, WheelPos.REAR_LEFT, "rear left"),
            (rearAxle.rightWheel, WheelPos.REAR_RIGHT, "rear right"),
        ];

    void RememberFriction()
    {
        (frontSideFriction, frontForwFriction) = (frontAxle.sidewaysGripFactor, frontAxle.forwardGripFactor);
        (rearSideFriction, rearForwFriction) = (rearAxle.sidewaysGripFactor, rearAxle.forwardGripFactor);
    }

    void SetFriction(float frontSide, float frontForward, float rearSide, float rearForward)
    {
        (frontAxle.sidewaysGripFactor, frontAxle.forwardGripFactor) = (frontSide, frontForward);
        (rearAxle.sidewaysGripFactor, rearAxle.forwardGripFactor) = (rearSide, rearForward);
        // The wheels hold their own copies of the grips, so writing to the axles alone would not
        // reach their force curves.
        Node.Require<KCCarDynamics>().SetWheelsParams();
    }
}
