namespace Darodo.Content;

/// <summary>Meshes for the glow shader: soft lights that always face the camera.</summary>
static class Haloes
{
    /// <param name="shining">The way the lights point. From the other side they are not seen.</param>
    public static Mesh Of(IEnumerable<(Vector3 Position, float Size, Color Color)> lights, Vector3 shining)
    {
        // The shader spreads the corners; the little square only gives the mesh triangles and bounds.
        var mesh = new Shape(
            lights.Select(light =>
                Shapes
                    .Quad(0.002f, 0.002f)
                    .Moved(light.Position)
                    .With(v => v with { Normal = shining, Color = light.Color.WithAlpha(light.Size) })
            )
        ).ToMesh("Haloes");
        mesh.Bounds = mesh.Bounds.Grown(1);
        return mesh;
    }
}
