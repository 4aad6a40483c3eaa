namespace Darodo.Content;

/// <summary>The gantry over the lap line.</summary>
static class StartGate
{
    public static Material[] Materials(Track track) => [new(Shader.Lit), new(Shader.Unlit)];

    public static Node Build(Track track)
    {
        float half = track.Course.WallAt(0) + 1.5f;
        var frame =
            Shapes.Box(1.5f, 10, 1.5f).Moved(half, 5, 0).Mirrored() + Shapes.Box(2 * half, 2, 1).Moved(0, 9, 0);
        var gate = new Node("Gate");
        gate.AddChild("Starting_Gate").Add(new MeshRenderer(frame.ToMesh(), Materials(track)));
        return gate;
    }
}
