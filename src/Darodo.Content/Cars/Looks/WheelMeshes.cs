namespace Darodo.Content;

/// <summary>The wheels' meshes: a single wheel for the showroom, a pack of four for a race.</summary>
static class WheelMeshes
{
    static readonly Cache<(int Rim, CarDetail Detail), Mesh> Made = new(key => Model(key.Rim, key.Detail));

    public static Mesh Of(int rim, CarDetail detail) => Made[(rim, detail)];

    static Mesh Model(int rim, CarDetail detail) =>
        (detail == CarDetail.Showroom ? WheelShapes.Single(rim, detail) : WheelShapes.Pack(rim, detail)).ToMesh(
            $"Wheel {rim} {detail}"
        );
}
