namespace Darodo.Engine;

/// <summary>Landmarks in the order of drawing: a camera draws lower queues first.</summary>
public static class DrawQueue
{
    public const int Opaque = 2000;
    public const int Cutout = 2450;

    /// <summary>From here on, things within one queue are drawn from far to near.</summary>
    public const int Marks = 2600;
    public const int Transparent = 3000;
    public const int Overlay = 4000;
}
