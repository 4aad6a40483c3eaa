namespace Darodo.Engine;

/// <summary>A direction on the screen. The value is the index into a vector.</summary>
public enum Axis
{
    Horizontal,
    Vertical,
}
