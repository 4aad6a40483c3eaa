/*
 * Blends along the bottom and top edges, then between the two; a single colour is four equal
 * corners over an empty area.
 */
namespace Darodo.Engine;

/// <summary>One colour, or four corner colours blended over a rectangle.</summary>
public readonly struct Tint(Edges area, Color bottomLeft, Color topLeft, Color topRight, Color bottomRight)
{
    public static implicit operator Tint(Color color) => new(default, color, color, color, color);

    public Color At(Vector2 point)
    {
        // Avoids dividing by zero below; a single colour always returns here.
        if (area.Size is { X: 0 } or { Y: 0 })
            return topLeft;
        var share = (point - area.Min) / area.Size;
        return Color.Lerp(
            Color.Lerp(bottomLeft, bottomRight, share.X),
            Color.Lerp(topLeft, topRight, share.X),
            share.Y
        );
    }
}
