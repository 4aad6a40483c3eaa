namespace Darodo.Content;

/// <summary>The wheels' meshes, each made once: a single wheel for the showroom, a pack of four for a race.</summary>
static class WheelMeshes
{
    static readonly Dictionary<(int, CarDetail), Mesh> Made = [];

    public static Mesh Of(int rim, CarDetail detail) =>
        Made.TryGetValue((rim, detail), out var mesh)
            ? mesh
            : Made[(rim, detail)] = (
                detail == CarDetail.Showroom ? WheelShapes.Single(rim, detail) : WheelShapes.Pack(rim, detail)
            ).ToMesh($"Wheel {rim} {detail}");
}
