namespace Darodo.Racing;

/// <summary>A hover bike's pulsing exhaust, which hangs down at rest and trails at speed, and its strobe lights.</summary>
public sealed class MarauderJetGlow : Component
{
    public Node glowGo = null!;
    public Node streamGo = null!;
    public Node jetRight = null!;
    public Node jetLeft = null!;
    public Node strobeRed = null!;
    public Node strobeBlu = null!;
    public Node streamDownXf = null!;
    public float bikeSpeed = 20; // m/s at which the stream trails fully
    public Vector3 waveFrequency = new(5, 12, 26);
    public float glowAmplitude = 0.1f;
    public float streamAplitude = 0.1f;
    public float strobeFrequency = 1;
    public float strobePause = 0.1f;

    Vector3 glowScale;
    Vector3 streamScale;
    Vector3 bikeLastPos;
    Quaternion streamTrailing;

    public bool IsStrobeEnabled
    {
        get;
        set => strobeRed.Active = strobeBlu.Active = field = value;
    } = true;

    public bool IsStrobeBlinking
    {
        get;
        set
        {
            field = value;
            ShowStrobes(red: true, blue: true);
        }
    } = true;

    protected override void OnStart()
    {
        glowScale = glowGo.LocalScale;
        streamScale = streamGo.LocalScale;
        bikeLastPos = glowGo.Position;
        streamTrailing = streamGo.LocalRotation;
        jetRight.Active = jetLeft.Active = false;
    }

    protected override void OnFrame()
    {
        if (Clock.Delta == 0)
            return;
        Pulse();
        float swing = MathF.Sin(Clock.Now * strobeFrequency);
        if (IsStrobeEnabled && IsStrobeBlinking)
            ShowStrobes(red: swing <= -strobePause, blue: swing >= strobePause);
        float droneVelocity = Vector3.Distance(bikeLastPos, glowGo.Position) / Clock.Delta;
        bikeLastPos = glowGo.Position;
        streamGo.LocalRotation = Rotations.Slerp(
            streamDownXf.LocalRotation,
            streamTrailing,
            droneVelocity / bikeSpeed
        );
    }

    void Pulse()
    {
        var w = Vector3.Sin(waveFrequency * Clock.Now).Unit();
        float dip = MathF.Abs(w.X * w.Y + w.Y * w.Z + w.Z * w.X) - 1;
        glowGo.LocalScale = glowScale * (1 + dip * glowAmplitude);
        streamGo.LocalScale = streamScale * (1 + dip * streamAplitude);
    }

    void ShowStrobes(bool red, bool blue)
    {
        strobeRed.Require<Renderer>().Enabled = red;
        strobeBlu.Require<Renderer>().Enabled = blue;
    }
}
