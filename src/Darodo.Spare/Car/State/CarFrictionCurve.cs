namespace Darodo.Spare;

/// <summary>One friction curve of a simple wheel: its peak, and what is left of it in a slide.</summary>
public sealed class CarFrictionCurve
{
    public float grip = 800;
    public float gripRange = 5;
    public float drift = 150;
    public float driftSlope;
}
