using System.Runtime.InteropServices;

namespace Darodo.Content;

/// <summary>Has a road with puddles mirror what stands on it and beside it.</summary>
static class RoadMirror
{
    const float Margin = 60; // metres beyond the road that its mirror reaches
    const float Texel = 3;

    /// <summary>In the track's node, what holds things that stand on the road.</summary>
    static readonly string[] Holders = ["Turn signs", "Pick-ups/Weapon modules"];

    /// <summary>Adds what makes the mirrors work to the node that holds all looks of the track.</summary>
    public static void AddTo(Node looks)
    {
        var renderers = looks.GetAllBelow<Renderer>();
        looks
            .AddChild("Mirrors")
            .With(
                new ReflectObjectsController
                {
                    MaterialWithReflect =
                    [
                        .. renderers.Select(renderer => renderer.SharedMaterial!).Where(IsWet).Distinct(),
                    ],
                    paintedReflections =
                    [
                        .. renderers.Where(renderer =>
                            renderer.SharedMaterial!.Shader == TrackShaders.Reflection
                        ),
                    ],
                },
                new RoadReflections
                {
                    holders = [.. Holders.Select(name => looks.Parent?.Child(name)).OfType<Node>()],
                }
            );
    }

    /// <summary>The images of what stands still. It also readies the road, whose shader is another with mirrors.</summary>
    public static Chunk[] ImagesOf(Track track, Chunk[] scenery)
    {
        foreach (var material in scenery.SelectMany(chunk => chunk.Materials).Where(IsWet))
            material.Set("_IsGlossy", 1);
        var solid = scenery.Where(chunk =>
            chunk.Mover is null && TrackShaders.Mirrored.ContainsKey(chunk.Materials[0].Shader)
        );
        var addLevels = LevelsOf(track.Course);
        var materials = solid
            .Select(chunk => chunk.Materials[0])
            .Distinct()
            .ToDictionary(
                material => material,
                material =>
                {
                    var image = new Material(TrackShaders.Mirrored[material.Shader], material.Name);
                    image.CopyValuesFrom(material);
                    addLevels(image);
                    return image;
                }
            );
        return
        [
            .. solid.Select(chunk =>
                chunk with
                {
                    Materials = [materials[chunk.Materials[0]]],
                    ImageLift =
                        2 * (LevelAt(track.Course, chunk.Mesh.Bounds.Centre) - chunk.Mesh.Bounds.Centre.Y),
                }
            ),
        ];
    }

    static bool IsWet(Material material) => material.GetFloat("_Puddles") > 0;

    /// <summary>Tells a material the height of the road, or of the nearest road for what stands beside it.</summary>
    static Action<Material> LevelsOf(Course road)
    {
        var area = road.Extent.Grown(Margin);
        var (columns, rows) = ((int)(area.Size.X / Texel) + 2, (int)(area.Size.Z / Texel) + 2);
        byte[] pixels = new byte[columns * rows * 4];
        Parallel.For(
            0,
            rows,
            row =>
            {
                var line = MemoryMarshal.Cast<byte, ushort>(pixels.AsSpan(row * columns * 4, columns * 4));
                for (int column = 0; column < columns; column++)
                {
                    float level = LevelAt(road, area.Min + new Vector3(column, 0, row) * Texel);
                    line[column * 2] = (ushort)(Maths.Unlerp(area.Min.Y, area.Max.Y, level) * ushort.MaxValue);
                }
            }
        );
        var levels = new Texture(columns, rows, pixels)
        {
            Name = "Road levels",
            Filter = TextureFilter.Nearest,
            IsOnlyDrawn = true,
        };
        return material =>
            material
                .Set("_RoadLevels", levels)
                .Set("_RoadCorner", area.Min)
                .Set("_RoadScale", new Vector4(Texel, area.Size.Y, 0, 0));
    }

    static float LevelAt(Course road, Vector3 point)
    {
        float distance = road.Nearest(point).Distance;
        var frame = road.FrameAt(distance);
        float wall = road.WallAt(distance);
        return frame.Point(new(Math.Clamp(Vector3.Dot(point - frame.Position, frame.Right), -wall, wall), 0)).Y;
    }
}
