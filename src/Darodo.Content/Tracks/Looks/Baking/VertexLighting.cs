namespace Darodo.Content;

/// <summary>Bakes light into one shape, and cuts its triangles smaller wherever a lamp's pool or a shadow would fall between their corners.</summary>
/// <param name="seenFrom">The road whose nearer walls are worth cutting; none to leave the shape as it is.</param>
sealed class VertexLighting(Func<ShapeVertex, Vector3> lightAt, Course? seenFrom)
{
    const int MostCuts = 6;
    const float Tolerance = 0.16f;
    const float FinestEdge = 8;
    const float LeastArea = 12;
    const float FarthestCut = 42; // metres from the centre line

    readonly Shape lit = new();
    readonly List<Vector3> lights = [];
    readonly Dictionary<(int, int), int?> middles = [];

    public Shape Bake(Shape shape)
    {
        lit.Vertices.AddRange(shape.Vertices);
        lights.AddRange(shape.Vertices.Select(lightAt));
        for (int i = 0; i < shape.Indices.Count; i += 3)
        {
            var (a, b, c) = (shape.Indices[i], shape.Indices[i + 1], shape.Indices[i + 2]);
            Add(
                a,
                b,
                c,
                IsLargeInView(shape.Vertices[a], shape.Vertices[b].Position, shape.Vertices[c].Position)
                    ? MostCuts
                    : 0
            );
        }
        for (int i = 0; i < lights.Count; i++)
            lit.Vertices[i] = lit.Vertices[i] with
            {
                Color = lit.Vertices[i].Color * Color.FromVector(new(lights[i], 1)),
            };
        return lit;
    }

    bool IsLargeInView(ShapeVertex a, Vector3 b, Vector3 c)
    {
        if (
            seenFrom is null
            || a.Normal.Y > 0.7f
            || Vector3.Cross(b - a.Position, c - a.Position).Length() < 2 * LeastArea
        )
            return false;
        var centre = (a.Position + b + c) / 3;
        var (distance, gap) = seenFrom.Nearest(centre);
        return gap < FarthestCut && Vector3.Dot(a.Normal, (seenFrom.PointAt(distance) - centre).Unit()) > -0.5f;
    }

    void Add(int a, int b, int c, int cuts)
    {
        // Beginning with the longest edge keeps the triangles stout.
        while (Length(a, b) < MathF.Max(Length(b, c), Length(c, a)))
            (a, b, c) = (b, c, a);
        for (int edge = 0; edge < 3 && cuts > 0; edge++, (a, b, c) = (b, c, a))
            if (Length(a, b) > FinestEdge && Middle(a, b) is { } middle)
            {
                Add(a, middle, c, cuts - 1);
                Add(middle, b, c, cuts - 1);
                return;
            }
        lit.Indices.AddRange(a, b, c);
    }

    /// <summary>A new vertex halfway along an edge, or none if its ends already give the light there.</summary>
    int? Middle(int a, int b)
    {
        var edge = (Math.Min(a, b), Math.Max(a, b));
        if (middles.TryGetValue(edge, out int? known))
            return known;

        var (from, to) = (lit.Vertices[a], lit.Vertices[b]);
        var middle = new ShapeVertex(
            (from.Position + to.Position) / 2,
            (from.Normal + to.Normal).Unit(),
            (from.Uv + to.Uv) / 2,
            Color.Lerp(from.Color, to.Color, 0.5f)
        );
        var light = lightAt(middle);
        if (Vector3.Distance(light, (lights[a] + lights[b]) / 2) < Tolerance)
            return middles[edge] = null;
        lit.Vertices.Add(middle);
        lights.Add(light);
        return middles[edge] = lights.Count - 1;
    }

    float Length(int a, int b) => Vector3.Distance(lit.Vertices[a].Position, lit.Vertices[b].Position);
}
