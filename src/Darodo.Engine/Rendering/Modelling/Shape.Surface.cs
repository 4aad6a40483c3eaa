using System.Runtime.InteropServices;

namespace Darodo.Engine;

public sealed partial class Shape
{
    const float WeldsPerMetre = 5000;

    /// <summary>New normals: faces that meet at less than the crease angle blend, sharper edges stay hard.</summary>
    public Shape Smoothed(float creaseDegrees = 180)
    {
        float limit = MathF.Cos(float.DegreesToRadians(creaseDegrees)) - 1e-4f;
        var faceNormals = new Vector3[TriangleCount];
        float[] weights = new float[Indices.Count];
        for (int triangle = 0; triangle < TriangleCount; triangle++)
        {
            faceNormals[triangle] = Unit(AreaNormal(triangle));
            for (int corner = 0; corner < 3; corner++)
                weights[triangle * 3 + corner] = CornerAngle(triangle, corner);
        }

        int[] nextAtSamePlace = LinkCornersByPlace();
        var result = new Shape();
        var made = new Dictionary<(int, Vector3), int>(Vertices.Count);
        for (int corner = 0; corner < Indices.Count; corner++)
        {
            var sum = faceNormals[corner / 3] * weights[corner];
            for (int other = nextAtSamePlace[corner]; other != corner; other = nextAtSamePlace[other])
                if (Vector3.Dot(faceNormals[other / 3], faceNormals[corner / 3]) >= limit)
                    sum += faceNormals[other / 3] * weights[other];
            var normal = Unit(sum);
            var key = (Indices[corner], Vector3.Round(normal * 1000));
            if (made.TryAdd(key, result.Vertices.Count))
                result.Vertices.Add(Vertices[Indices[corner]] with { Normal = normal });
            result.Indices.Add(made[key]);
        }
        return result;
    }

    public Shape Painted(Color color) => With(v => v with { Color = color });

    public Shape Painted(Func<ShapeVertex, Color> color) => With(v => v with { Color = color(v) });

    /// <summary>Multiplies the colours that the shape already has.</summary>
    public Shape Tinted(Color tint) => Painted(v => v.Color * tint);

    /// <summary>Multiplies each vertex's red, green and blue by a brightness.</summary>
    public Shape Shaded(Func<ShapeVertex, float> brightness) => Painted(v => v.Color.Shaded(brightness(v)));

    /// <summary>Darkens corners and crevices by how much of the sky this shape, or <paramref name="blockers"/>, hides within reach.</summary>
    public Shape Occluded(float reach, float darkest = 0.3f, int rays = 16, TriangleTree? blockers = null)
    {
        var tree = blockers ?? new TriangleTree(this);
        var result = new Shape(this);
        Parallel.For(
            0,
            Vertices.Count,
            i =>
            {
                var v = Vertices[i];
                float light = float.Lerp(darkest, 1, tree.Openness(v.Position, v.Normal, reach, rays));
                CollectionsMarshal.AsSpan(result.Vertices)[i] = v with { Color = v.Color.Shaded(light) };
            }
        );
        return result;
    }

    public Shape Mapped(Func<ShapeVertex, Vector2> uv) => With(v => v with { Uv = uv(v) });

    /// <summary>Squeezes the coordinates 0..1 into one part of a texture.</summary>
    public Shape MappedInto(Vector2 corner, Vector2 size) => Mapped(v => corner + v.Uv * size);

    /// <summary>Projects the texture straight down, one tile every so many metres.</summary>
    public Shape MappedFromAbove(float tile) => Mapped(v => new Vector2(v.Position.X, v.Position.Z) / tile);

    /// <summary>Projects the texture on each face along the axis that it faces most, one tile every so many metres.</summary>
    public Shape BoxMapped(float tile)
    {
        var result = new Shape();
        var made = new Dictionary<(int, Vector3), int>(Vertices.Count);
        for (int corner = 0; corner < Indices.Count; corner++)
        {
            var normal = AreaNormal(corner / 3);
            var size = Vector3.Abs(normal);
            var (across, up) =
                size.Y >= size.X && size.Y >= size.Z ? (Vector3.UnitX, Vector3.UnitZ)
                : size.X >= size.Z ? (Vector3.UnitZ * MathF.Sign(normal.X), Vector3.UnitY)
                : (Vector3.UnitX * -MathF.Sign(normal.Z), Vector3.UnitY);
            var vertex = Vertices[Indices[corner]];
            var uv = new Vector2(Vector3.Dot(vertex.Position, across), Vector3.Dot(vertex.Position, up)) / tile;
            var key = (Indices[corner], across + up);
            if (made.TryAdd(key, result.Vertices.Count))
                result.Vertices.Add(vertex with { Uv = uv });
            result.Indices.Add(made[key]);
        }
        return result;
    }

    float CornerAngle(int triangle, int corner)
    {
        var tip = Corner(triangle, corner);
        float cosine = Vector3.Dot(
            Unit(Corner(triangle, (corner + 1) % 3) - tip),
            Unit(Corner(triangle, (corner + 2) % 3) - tip)
        );
        return MathF.Acos(Math.Clamp(cosine, -1, 1));
    }

    /// <summary>Chains the triangle corners that share a position into rings.</summary>
    int[] LinkCornersByPlace()
    {
        int[] next = new int[Indices.Count];
        var firstAt = new Dictionary<Vector3, int>(Vertices.Count);
        for (int corner = 0; corner < Indices.Count; corner++)
        {
            var place = Vector3.Round(Vertices[Indices[corner]].Position * WeldsPerMetre);
            if (firstAt.TryAdd(place, corner))
                next[corner] = corner;
            else
                (next[corner], next[firstAt[place]]) = (next[firstAt[place]], corner);
        }
        return next;
    }
}
