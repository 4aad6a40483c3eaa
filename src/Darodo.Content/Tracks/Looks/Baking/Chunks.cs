using System.Collections.Concurrent;

namespace Darodo.Content;

/// <summary>Gathers finished shapes into one mesh for each material, square of the map and distance from which they are seen.</summary>
sealed class Chunks
{
    /// <summary>The reaches, in metres. They are few, since each makes chunks and draw calls of its own.</summary>
    public const float Near = 170,
        Short = 270,
        Middle = 400,
        Long = 660,
        Far = Track.ViewDistance;

    readonly ConcurrentDictionary<
        (Material Material, float Reach, int X, int Z),
        ConcurrentQueue<Shape>
    > groups = [];

    /// <summary>Safe on any thread.</summary>
    public void Add(Material material, Shape shape, Vector3 centre, float reach)
    {
        float cell = CellFor(reach);
        if (shape.TriangleCount > 0)
            groups
                .GetOrAdd(
                    (material, reach, Maths.Floor(centre.X / cell), Maths.Floor(centre.Z / cell)),
                    _ => []
                )
                .Enqueue(shape);
    }

    /// <summary>A chunk is seen from beyond its reach, since that is measured to its middle.</summary>
    public Chunk[] Merge() =>
        [
            .. groups
                .AsParallel()
                .Select(group => new Chunk(
                    new Shape(group.Value).ToMesh(group.Key.Material.Name, onlyDrawn: true),
                    group.Key.Reach + CellFor(group.Key.Reach) * 0.4f,
                    group.Key.Material
                )),
        ];

    static float CellFor(float reach) => Math.Clamp(reach * 0.36f, 70, 210);
}
