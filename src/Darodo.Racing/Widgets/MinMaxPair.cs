namespace Darodo.Racing;

/// <summary>The range of one parameter of a font material.</summary>
public sealed class MinMaxPair : Component
{
    public float max;
    public float min;
}
