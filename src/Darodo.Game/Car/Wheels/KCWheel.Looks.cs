namespace Darodo.Game;

// What is seen of a wheel: its model, skid marks and smoke.
public sealed partial class KCWheel
{
    public Node? model;

    /// <summary>Steers and springs with the wheel, but does not spin.</summary>
    public Node? caliperModel;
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
    int lastSkid = -1;
    float localScale;
    bool isInversed;

    /// <summary>The wheel's centre. Worked out rather than read from the model, which moves only once a frame.</summary>
    Vector3 Hub => Node.Position + Node.Up * (compression - suspensionTravel);

    protected override void OnFrame() => CalcWheelMovement();

    void SetUpLooks()
    {
        localScale = 1 / (cardynamics.Node.LocalScale.Y * Node.LocalScale.Y);
        if (model == null)
        {
            model = Node.AddChild("temp_model");
            TqDebug.LogWarning($"KestleCar: wheel model in {wheelPos} is missing. Using empty object ({cardynamics.Node.Name})");
        }
        isInversed = MathF.Abs(Maths.TurnBetween(0, model.LocalEuler.Y)) > 100;
        skidmarks = cardynamics.skidmarks;
    }

    void CalcWheelMovement()
    {
        if (!model.IsAlive())
            return;
        rotation = FiniteOrZero(rotation + angularVelocity * Clock.Delta) % MathF.Tau;
        var stance = Rotations.FromEuler(0, (isInversed ? 180 : 0) + maxSteeringAngle * steering, camber + steering * caster);
        var spin = Quaternion.CreateFromAxisAngle(Direction.Right, isInversed ? -rotation : rotation);
        model.LocalPosition = new Vector3(0, (compression - suspensionTravel) * localScale, 0);
        model.LocalRotation = stance * spin;
        if (caliperModel.IsAlive())
            (caliperModel.LocalPosition, caliperModel.LocalRotation) = (model.LocalPosition, stance);
    }

    void LeaveTraces()
    {
        var along = wheelTireVelo - wheelRoadVelo;
        lateralSlipVelo = wheelRoadVeloLat;
        slipVelo = new Vector2(along, wheelRoadVeloLat).Length();
        slipVeloSmoke = MathF.Sqrt(along * along + 0.001f * MathF.Abs(wheelRoadVeloLat));
        if (skidmarks.IsAlive())
            CalcSkidmarks(skidmarks);
        CalcSkidSmoke();
    }

    void CalcSkidmarks(KCSkidmarks marks)
    {
        if (slipVelo <= slipVeloThreshold || !isSkidMark)
        {
            lastSkid = -1;
            return;
        }
        marks.markWidth = width;
        lastSkid = marks.AddSkidMark(hitDown.Point, hitDown.Normal, (slipVelo - slipVeloThreshold) / 10, lastSkid);
    }

    void CalcSkidSmoke() { } // TODO

    void ShowSuspensionForce() { } // TODO
}
