namespace Darodo.Developer;

/// <summary>Makes a flying thing weave about its path, and keeps it above what lies under it.</summary>
public sealed class MissileHarmonic2 : Component
{
    const int RampFrames = 30;

    public int _layerMaskForFixedHeight = Layers.Everything;
    public float _groundHeight = 1;
    public float amplitude = 1;
    public float frequency = 1; // radians a second
    public float initialAngle; // radians

    float unwarpAmplitude;
    Vector3 oscillateDir;
    Vector3 collectiveDeltaPos;

    /// <summary>Setting it starts a new wobble, in a new direction.</summary>
    public bool IsActive
    {
        get;
        set
        {
            field = value;
            if (!value)
                return;
            oscillateDir = Node.DirectionToWorld(new(Rng.Float(-1, 1), Rng.Float(-1, 1), 0)).Unit();
            unwarpAmplitude = 0;
            collectiveDeltaPos = Vector3.Zero;
        }
    }

    public void FormNewPosition(float radius)
    {
        var offset =
            oscillateDir.Across(Node.Forward) * radius * MathF.Cos(frequency * Clock.Now + initialAngle);
        Node.Position += offset - collectiveDeltaPos;
        collectiveDeltaPos = offset;
    }

    public void CheckHeightRaycas() =>
        Hits.CheckHeightRaycas(Node, _groundHeight, _groundHeight, _layerMaskForFixedHeight);

    protected override void OnFrame()
    {
        if (!IsActive)
            return;
        FormNewPosition(unwarpAmplitude);
        CheckHeightRaycas();
        unwarpAmplitude = MathF.Min(amplitude, unwarpAmplitude + amplitude / RampFrames);
    }
}
