namespace Darodo.Racing;

public static partial class PolyLine
{
    /// <summary>A random zigzag of <paramref name="n"/> points along +z from the origin, as long as the way from A to B.</summary>
    public static List<Vector3> RoughPolyLine(Vector3 A, Vector3 B, int n, float radius, bool freeEnd)
    {
        if (n < 2 || Vector3.DistanceSquared(A, B) < 1e-10f)
            return [];
        float length = Vector3.Distance(A, B);
        float Stray() => Rng.Float(-radius, radius);
        List<Vector3> points = [Vector3.Zero];
        for (int i = 1; i < n - 1; i++)
            points.Add(new(y: Stray(), x: Stray(), z: length / (n - 1) * i));
        points.Add(freeEnd ? new(Stray(), Stray(), length) : new(0, 0, length));
        return points;
    }
}
