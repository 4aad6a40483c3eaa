/*
 * Turns the motion of the player's car into small shifts and turns of the camera. Physics steps
 * measure the car's acceleration and spin, and each frame eases the local pose towards them. Hits
 * on the player's car and its explosion arrive as CarInfo events and start a shake of three
 * swings, which takes over from the lag until all three have run out.
 */
namespace Darodo.Racing;

/// <summary>Makes the view lag, tremble and reel with the player's car. It moves only the camera's local pose, below the rig.</summary>
public sealed class CameraEffects : Component
{
    /// <summary>One axis of a shake: it swings to and fro, weaker each time.</summary>
    struct Swing(Vector3 size, int count, float interval, float decay)
    {
        float next;

        public Vector3 Offset { get; private set; } = size;
        public readonly bool IsOver => count < 0;

        /// <summary>
        /// The first call acts at once, since next starts at 0, so the full size is not shown.
        /// Count 3, decay 0.7 and size 1 give -0.7, 0.49, -0.343, then zero.
        /// </summary>
        public void Advance()
        {
            if (IsOver || Clock.Now < next)
                return;
            count--;
            Offset = IsOver ? Vector3.Zero : Offset * -decay;
            next = Clock.Now + interval;
        }
    }

    const float FullJitterSpeed = 30; // m/s
    const float JitterInterval = 0.05f;

    CarHandler playerCarHandler = null!;
    CarInfo? playerCarInfo;
    RigidBody playerBody = null!;
    Vector3 prevVelocity;
    Vector3 acceleration; // in the camera's axes, scaled down
    Vector3 angularVelo;
    Vector3 rotorAxes;
    Vector3 inertDeviation;
    Vector3 accelDeviation;
    Vector3 jitter;
    float timer;
    /// <summary>
    /// The swings must not be readonly: Advance would then change a copy, and the shake would never
    /// end.
    /// </summary>
    Swing devAxes1; // sideways
    Swing devAxes2; // up and down
    Swing devAxes3; // along the view

    /// <summary>A shake is running.</summary>
    public bool expFlag { get; private set; }

    /// <summary>
    /// With a comparer of 0.3, 0.2 gives 0, 0.4 gives 0.8 and -0.4 stays as it is.
    /// </summary>
    public static float Amplify(float amplitude, float comparer) =>
        MathF.Abs(amplitude) < comparer ? 0
        : amplitude > 0 ? 2 * amplitude
        : amplitude;

    /// <summary>
    /// Both limits are given as positive sizes. The 0.001 avoids dividing by zero and keeps the
    /// result just inside: 1 limited to 0.5 gives 0.4995.
    /// </summary>
    public static float ClampMagnitude(float val, float low, float high) =>
        val * MathF.Min(1, (val >= 0 ? high : low) / (MathF.Abs(val) + 0.001f));

    public void HitEffect(WeaponType weaponType, float dmgPercent)
    {
        // Hits during a shake are dropped, whereas ExplosionEffect replaces whatever is running.
        if (expFlag)
            return;
        float strength = Strength(weaponType, dmgPercent);
        float Size() => Rng.Float(0.4f, 0.8f) * strength;
        Shake(new(Size(), Size(), Size()), sidewaysSwings: 5, verticalSwings: 10, interval: 0.05f);
    }

    public void ExplosionEffect()
    {
        Vector3 size = new(Rng.Float(1.3f, 1.5f), Rng.Float(1.3f, 1.5f), Rng.Float(2, 2.2f));
        Shake(size, sidewaysSwings: 9, verticalSwings: 13, interval: 0.2f);
    }

    /// <summary>How much of the speed jitter there is: it peaks at a middling speed and calms a little above.</summary>
    public float Multipler()
    {
        float speed = playerCarHandler.GetSpeed();
        // 15 m/s gives 0.25 and 30 gives 1. Above that it falls to 0.7 at 30% of the way to
        // MaxSpeed and stays there.
        return speed < FullJitterSpeed
            ? speed * speed / (FullJitterSpeed * FullJitterSpeed)
            : MathF.Max(0.7f, 1 - Maths.Unlerp(FullJitterSpeed, playerCarHandler.MaxSpeed, speed));
    }

    protected override void OnStart()
    {
        playerCarHandler = SceneManager.Instance!.playerCarHandler;
        playerBody = playerCarHandler.Node.Require<RigidBody>();
        playerCarInfo = playerCarHandler.carInfo;
        playerCarInfo.CamAffected += HitEffect;
        // This event is static, so without the removal in OnDestroyed it would go on calling a
        // destroyed component.
        CarInfo.carExploded += CarExploded;
    }

    protected override void OnDestroyed()
    {
        playerCarInfo?.CamAffected -= HitEffect;
        CarInfo.carExploded -= CarExploded;
    }

    protected override void OnPhysicsStep()
    {
        if (!playerCarHandler.IsActive)
        {
            acceleration = prevVelocity = angularVelo = Vector3.Zero;
            return;
        }

        // Change of velocity per second, divided by 50: 10 m/s² gives 0.2.
        var felt = Node.DirectionToLocal((playerBody.Velocity - prevVelocity) / Clock.StepLength * 0.02f);
        prevVelocity = playerBody.Velocity;
        angularVelo = playerBody.AngularVelocity;
        acceleration = new(Maths.Clamp(felt.X, -0.3f, 0.3f), Amplify(felt.Y, 0.3f), Maths.Clamp(felt.Z, -1, 2));
        // The cross product gives a level axis at right angles to the acceleration, so speeding up
        // or braking pitches the view.
        rotorAxes = Vector3.Cross(acceleration, Node.DirectionToLocal(Direction.Up));
    }

    protected override void OnFrame()
    {
        if (expFlag)
            Reel();
        // Checked again because Reel may have just ended the shake. The offsets are cleared, so
        // the lag then builds from nothing.
        if (expFlag || !playerCarHandler.IsActive)
        {
            Node.LocalPosition = inertDeviation = accelDeviation = Vector3.Zero;
            return;
        }

        FakeAccelerationBehavior();
        Lag();
        Node.LocalPosition = inertDeviation + accelDeviation;
        TurnTowards(rotorAxes with { Z = angularVelo.Z });
    }

    static int RandomSign() => Rng.Int(1, 10) % 2 == 1 ? -1 : 1;

    /// <summary>
    /// Hit gives 1.19 to 1.7 by damage; other weapons take a fixed value from the roster, or 0 if
    /// not found.
    /// </summary>
    static float Strength(WeaponType weapon, float damageShare) =>
        weapon == WeaponType.Hit
            ? 1.7f * Maths.Clamp(damageShare, 0.7f, 1)
            : WeaponRoster.Find(weapon)?.CameraShake ?? 0;

    void CarExploded(CarInfo ciCar)
    {
        if (ciCar == playerCarInfo)
            ExplosionEffect();
    }

    void Shake(Vector3 size, int sidewaysSwings, int verticalSwings, float interval)
    {
        devAxes1 = new(Direction.Right * size.X * RandomSign(), sidewaysSwings, interval, decay: 0.8f);
        devAxes2 = new(Direction.Down * size.Y, verticalSwings, interval, decay: 0.8f);
        devAxes3 = new(Direction.Forward * size.Z, count: 3, interval * 2, decay: 0.7f);
        expFlag = true;
    }

    void Reel()
    {
        expFlag = !(devAxes1.IsOver && devAxes2.IsOver && devAxes3.IsOver);
        devAxes1.Advance();
        devAxes2.Advance();
        devAxes3.Advance();
        // The offsets become angles here: along the view pitches, sideways rolls, and up and down
        // yaws, to a side drawn anew each frame.
        TurnTowards(
            12 * Vector3.Cross(Node.DirectionToLocal(Direction.Up), devAxes3.Offset)
                + 10 * devAxes1.Offset.X * Direction.Forward
                + 10 * RandomSign() * devAxes2.Offset
        );
    }

    void FakeAccelerationBehavior()
    {
        if (Clock.Now > timer)
        {
            jitter = Direction.Up * RandomSign() * 0.01f * Multipler();
            timer = Clock.Now + JitterInterval;
        }
        accelDeviation = Maths.Lerp(accelDeviation, jitter, 7 * Clock.Delta);
    }

    void Lag()
    {
        // Taken before the next line overwrites Y, since height follows faster, at 1.7 against
        // 0.3, and has its own limit.
        float lift = Maths.Lerp(inertDeviation.Y, -acceleration.Y, 1.7f * Clock.Delta);
        inertDeviation = Maths.Lerp(inertDeviation, -acceleration, 0.3f * Clock.Delta);
        inertDeviation.Y = ClampMagnitude(lift, 0.5f, 0.5f);
    }

    void TurnTowards(Vector3 degrees)
    {
        // LerpAngle goes the short way round, so 359 to 1 degree crosses 0 instead of swinging
        // back through 180.
        var now = Node.LocalEuler;
        float factor = 3 * Clock.Delta;
        Node.LocalEuler = new(
            Maths.LerpAngle(now.X, degrees.X, factor),
            Maths.LerpAngle(now.Y, degrees.Y, factor),
            Maths.LerpAngle(now.Z, degrees.Z, factor)
        );
    }
}
