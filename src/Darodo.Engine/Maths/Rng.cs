namespace Darodo.Engine;

/// <summary>
/// The world's seeded random source. Art that is built once and shared must use a <see cref="Random"/> of its own:
/// drawing from this one would make a race depend on what happened to be cached.
/// </summary>
public static class Rng
{
    static Random Source => World.Current.Random;

    /// <summary>0..1, both included.</summary>
    public static float Fraction() => Source.Next((1 << 24) + 1) / (float)(1 << 24);

    /// <summary>Both ends are included.</summary>
    public static float Float(float min, float max) => min + (max - min) * Fraction();

    /// <summary>Never gives <paramref name="end"/>, unless that equals <paramref name="first"/>.</summary>
    public static int Int(int first, int end) =>
        first <= end ? Source.Next(first, end) : Source.Next(end, first) + 1;

    public static T Pick<T>(IReadOnlyList<T> choices) => choices[Int(0, choices.Count)];

    public static Vector3 InSphere()
    {
        while (true)
        {
            var point = new Vector3(Float(-1, 1), Float(-1, 1), Float(-1, 1));
            if (point.LengthSquared() is > 1e-6f and <= 1)
                return point;
        }
    }

    public static Vector3 OnSphere() => InSphere().Unit();

    public static Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(Float(0, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(Fraction());
    }
}
