/*
 * Redraws a jagged line between two nodes every frame until its own node is destroyed. Join must
 * supply both ends; before that, or once either is gone or time stands still, the points stay as
 * they were.
 */
namespace Darodo.Racing;

/// <summary>A flickering line between two cars, which lasts a moment.</summary>
public sealed class LightningArc : Component
{
    public LineStrip line = null!;
    public float seconds = 0.45f;
    public float jitter = 0.45f; // metres
    public float bow = 1.6f;

    Node? from;
    Node? to;

    public void Join(Node first, Node second)
    {
        (from, to) = (first, second);
        Node.Destroy(seconds);
    }

    protected override void OnLateFrame()
    {
        if (!from.IsAlive() || !to.IsAlive() || Clock.Delta == 0)
            return;
        for (int i = 0; i < line.Count; i++)
        {
            float along = i / (line.Count - 1f);
            float middle = MathF.Sin(along * MathF.PI);
            // The sine is 0 at both ends, so the jitter vanishes there and the height is 1; midway
            // the height is 1 + 1.6 = 2.6.
            line.Points[i] =
                Maths.Lerp(from.DrawPosition, to.DrawPosition, along)
                + Direction.Up * (1 + bow * middle)
                + Rng.InSphere() * jitter * MathF.Min(3 * middle, 1);
        }
    }
}
