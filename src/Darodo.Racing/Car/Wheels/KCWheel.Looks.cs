/*
 * Moves a wheel's model with steering, suspension and spin, and turns tyre slip into skid marks,
 * smoke and dust. SetUpLooks has to run first: it finds the shared mark mesh and the emitter and
 * measures the model's scale and facing. The model is moved once a frame by CalcWheelMovement.
 * LeaveTraces derives the slip speeds from the wheel's motion, then passes them to CalcSkidmarks
 * and CalcSkidSmoke. The trail is carried from call to call in lastSkid.
 */
namespace Darodo.Racing;

// What is seen of a wheel: its model, skid marks and smoke.
public sealed partial class KCWheel
{
    const float SlowestDust = 8; // m/s
    const float DustShare = 0.8f; // of the road's speed, against that of a slipping tread
    const float DustPull = 6; // how much better dust follows the car than smoke does
    const float DustChance = 0.5f; // in each step

    public Node? model;

    /// <summary>Steers and springs with the wheel, but does not spin.</summary>
    public Node? caliperModel;

    /// <summary>For a model of another size than the simulated tyre; it is kept on the ground all the same.</summary>
    public float? modelRadius;
    public bool showForces;
    public bool isSkidSmoke = true;
    public bool isSkidMark = true;
    public float slipVeloThreshold = 4;

    // How fast the tread slides over the road.
    public float slipVelo;
    public float slipVeloSmoke; // all but ignores sliding sideways
    public float lateralSlipVelo;

    public float rotation; // radians

    KCSkidmarks? skidmarks;
    ParticleEmitter? skidSmoke;
    LineStrip? suspensionLineRenderer;
    /// <summary>
    /// Index of the trail's last mark; -1 makes the next mark begin a new trail.
    /// </summary>
    int lastSkid = -1;
    /// <summary>
    /// An alpha of 0 means that the ground gives no dust.
    /// </summary>
    Color dust;
    float localScale;
    bool isInversed;

    /// <summary>The wheel's centre. Worked out rather than read from the model, which moves only once a frame.</summary>
    Vector3 modelPosition => Node.Position + Node.Up * (compression - suspensionTravel);

    protected override void OnFrame() => CalcWheelMovement();

    void SetUpLooks()
    {
        // Converts suspension distances into the wheel node's local units: a combined scale of 2
        // gives 0.5.
        localScale = 1 / (cardynamics.Node.LocalScale.Y * Node.LocalScale.Y);
        if (model == null)
        {
            // An empty node stands in so that movement and the caliper still work.
            model = Node.AddChild("temp_model");
            TqDebug.LogWarning(
                $"KestleCar: wheel model in {wheelPos} is missing. Using empty object ({cardynamics.Node.Name})"
            );
        }
        // A model turned by more than 100 degrees about its upright axis faces the other way, so
        // its half turn is kept and its spin reversed.
        isInversed = MathF.Abs(Maths.TurnBetween(0, model.LocalEuler.Y)) > 100;
        skidmarks = cardynamics.skidmarks;
        // The emitter is looked for below the marks' node, so a car without skid marks has no
        // smoke either.
        skidSmoke = skidmarks?.Node.GetBelow<ParticleEmitter>();
    }

    void CalcWheelMovement()
    {
        if (!model.IsAlive())
            return;
        // The subtraction comes before the ??, so a wheel without modelRadius gets 0. A model of
        // 0.4 on a loaded radius of 0.35 is raised by 0.05.
        float lift = modelRadius - radiusLoaded ?? 0;
        // A larger model turns more slowly, to cover the same ground: radius 0.3 under a model of
        // 0.4 turns at 0.75 of the speed. FiniteOrZero matters because the angle builds on itself,
        // so one NaN would otherwise stay for good.
        rotation =
            FiniteOrZero(rotation + angularVelocity * (radius / modelRadius ?? 1) * Clock.Delta) % MathF.Tau;
        var stance = Rotations.FromEuler(
            0,
            (isInversed ? 180 : 0) + maxSteeringAngle * steering,
            camber + steering * caster
        );
        var spin = Quaternion.CreateFromAxisAngle(Direction.Right, isInversed ? -rotation : rotation);
        // Full compression puts the model at the node, and a fully extended spring puts it
        // suspensionTravel below, before the lift.
        model.LocalPosition = new Vector3(0, (compression - suspensionTravel + lift) * localScale, 0);
        // The spin is applied first, about the model's own axle, and then the stance tilts and
        // steers the result. In the other order the axle would swing round with the spin.
        model.LocalRotation = stance * spin;
        if (caliperModel.IsAlive())
            (caliperModel.LocalPosition, caliperModel.LocalRotation) = (model.LocalPosition, stance);
    }

    void LeaveTraces()
    {
        // Positive when the tread outruns the road, as in wheelspin, and negative when it lags, as
        // in braking.
        float along = wheelTireVelo - wheelRoadVelo;
        lateralSlipVelo = wheelRoadVeloLat;
        // With 2 along and 3 sideways this is about 3.6, too little for a mark at the default
        // threshold, while the smoke's value is about 2.
        slipVelo = new Vector2(along, wheelRoadVeloLat).Length();
        slipVeloSmoke = MathF.Sqrt(along * along + 0.001f * MathF.Abs(wheelRoadVeloLat));
        if (skidmarks.IsAlive())
            CalcSkidmarks(skidmarks);
        if (!skidSmoke.IsAlive())
            return;
        // Smoke comes before dust, so a wheel that slips enough emits no dust in that step.
        if (isSkidSmoke && slipVeloSmoke > slipVeloThreshold)
            CalcSkidSmoke(skidSmoke, slipVeloSmoke, wheelVelo - Node.Forward * wheelTireVelo);
        else if (dust.A > 0 && MathF.Abs(wheelRoadVelo) > SlowestDust && Rng.Fraction() < DustChance)
            CalcSkidSmoke(skidSmoke, MathF.Abs(wheelRoadVelo) * DustShare, wheelVelo * DustPull);
    }

    void CalcSkidmarks(KCSkidmarks marks)
    {
        // Dropping lastSkid ends the trail; otherwise the next slide would be joined to this one
        // by a long stretched mark.
        if (slipVelo <= slipVeloThreshold || !isSkidMark)
        {
            lastSkid = -1;
            return;
        }
        // The marks object is shared by the wheels and reads its width while adding, so this has
        // to be set just before.
        marks.markWidth = width;
        // Intensity is the slip beyond the threshold: 9 gives 0.5, and from 14 up the mark is at
        // its full 1.
        lastSkid = marks.AddSkidMark(
            hitDown.Point,
            hitDown.Normal,
            (slipVelo - slipVeloThreshold) / 10,
            lastSkid
        );
    }

    /// <summary>
    /// Emits one particle near the contact point. Size grows with strength: with a threshold of 4,
    /// a strength of 19 gives factor 1, and the limits are 0.1 and 2. Visible dust colours the
    /// smoke of a slipping tyre as well.
    /// </summary>
    void CalcSkidSmoke(ParticleEmitter smoke, float strength, Vector3 draught) =>
        smoke.Emit(
            new Particle
            {
                Position =
                    hitDown.Point + 0.1f * new Vector3(Rng.Float(-1, 1), Rng.Float(-1, 1), Rng.Float(-1, 1)),
                Velocity = draught * smoke.Speed.Draw() * 0.05f,
                Lifetime = Rng.Float(0.7f, 1.3f) * smoke.Lifetime.Draw(),
                Size =
                    Rng.Float(0.6f, 1.4f)
                    * smoke.Size.Draw()
                    * Maths.Clamp((strength - slipVeloThreshold) / 15, 0.1f, 2),
                Angle = Rng.Int(0, 360),
                Spin = Rng.Int(-50, 50),
                Color = dust.A > 0 ? dust : Color.White,
                Variety = Rng.Fraction(),
            }
        );

    void ShowSuspensionForce()
    {
        // Comes before the return so that a strip made earlier is hidden once showForces is
        // switched off.
        suspensionLineRenderer?.Enabled = showForces && suspensionForce > 0;
        if (!showForces)
            return;
        // Made the first time forces are shown, then reused.
        suspensionLineRenderer ??= Node.Add(
            new LineStrip
            {
                SharedMaterial = new Material(Shader.Unlit) { Color = Color.Yellow },
                InWorldSpace = false,
                StartWidth = 0.01f,
                EndWidth = 0.1f,
            }
        );
        // Sets the strip's far end in the node's local space: a force of 4000 draws it 2 units
        // long.
        suspensionLineRenderer.Points[1] = Direction.Up * suspensionForce * 0.0005f;
    }
}
