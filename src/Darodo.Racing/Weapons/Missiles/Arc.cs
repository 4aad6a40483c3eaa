namespace Darodo.Racing;

/// <summary>The height of a lobbed shell over the distance that it has flown.</summary>
public struct Arc
{
    /// <summary>A flight of this length has the low apex.</summary>
    public const float NearDistance = 30;

    float A;
    float B;
    float C;
    float heightStep;

    public Arc(float length, float apex)
    {
        // A target at arm's length must not collapse the three points into one.
        length = MathF.Max(length, 1);
        FindParabolaCoefficients(Vector2.Zero, new(length / 2, apex), new(length, 0));
    }

    /// <summary>The apex grows evenly with the length, also beyond the two given.</summary>
    public static float ApexFor(float length, float nearHeight, float farHeight, float farDistance) =>
        farDistance == NearDistance
            ? nearHeight
            : nearHeight + (length - NearDistance) * (farHeight - nearHeight) / (farDistance - NearDistance);

    public void FindParabolaCoefficients(Vector2 p1, Vector2 p2, Vector2 p3)
    {
        float slope = (p2.Y - p1.Y) / (p2.X - p1.X);
        A = ((p3.Y - p2.Y) / (p3.X - p2.X) - slope) / (p3.X - p1.X);
        B = slope - A * (p1.X + p2.X);
        C = p1.Y - (A * p1.X + B) * p1.X;
    }

    public readonly float HeightAt(float x) => (A * x + B) * x + C;

    /// <summary>The rise since the last call.</summary>
    public float GetY(float x)
    {
        float before = heightStep;
        heightStep = HeightAt(x);
        return heightStep - before;
    }
}
