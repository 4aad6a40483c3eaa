namespace Darodo.Engine;

/// <summary>A value for each side of a rectangle: its coordinates, a border or a margin.</summary>
public readonly record struct Edges(float Left, float Bottom, float Right, float Top)
{
    public Edges(float all)
        : this(all, all, all, all) { }

    public Edges(float sides, float topAndBottom)
        : this(sides, topAndBottom, sides, topAndBottom) { }

    public Vector2 Min => new(Left, Bottom);
    public Vector2 Max => new(Right, Top);
    public Vector2 Size => Max - Min;
    public Vector2 Centre => (Min + Max) / 2;

    /// <summary>For a border or margin: what it takes of the width and of the height.</summary>
    public Vector2 Total => Min + Max;

    public static Edges Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X, max.Y);

    /// <summary>A cell of the grid whose vertical and horizontal lines pass through the given points.</summary>
    public static Edges Cell(ReadOnlySpan<Vector2> lines, int x, int y) =>
        new(lines[x].X, lines[y].Y, lines[x + 1].X, lines[y + 1].Y);

    public bool Contains(Vector2 point) =>
        point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    public Edges Including(Vector2 point) => Between(Vector2.Min(Min, point), Vector2.Max(Max, point));

    public Edges Moved(Vector2 offset) => Between(Min + offset, Max + offset);

    /// <summary>Has a negative width or height when the two do not meet.</summary>
    public Edges Intersection(Edges other) => Between(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    /// <summary>The part between shares (0..1) of the width and height.</summary>
    public Edges Part(Edges shares) => Between(At(shares.Min), At(shares.Max));

    /// <summary>The smallest upright rectangle round the transformed corners.</summary>
    public Edges Transformed(in Matrix4x4 matrix)
    {
        Vector2 first = Vector2.Transform(Min, matrix);
        var bounds = Between(first, first);
        for (int corner = 1; corner < 4; corner++)
            bounds = bounds.Including(Vector2.Transform(Corner(corner), matrix));
        return bounds;
    }

    public Edges Inset(Edges margin) => Between(Min + margin.Min, Max - margin.Max);

    /// <summary>The point at a share (0..1) of the width and height.</summary>
    public Vector2 At(Vector2 share) => Min + Size * share;

    /// <summary>Corners 0 to 3 are bottom left, top left, top right and bottom right.</summary>
    public Vector2 Corner(int index) => new(index < 2 ? Left : Right, index is 0 or 3 ? Bottom : Top);
}
