namespace Darodo.Content;

/// <summary>The shaders of "Shaders/Tracks".</summary>
static class TrackShaders
{
    static TrackShaders()
    {
        Shader.DefineInclude("haze.glsl", Text("haze"));
        Sky = Shader.Define("Track/Sky", Text("sky"));
    }

    public static Shader Sky { get; }

    /// <summary>Gives a material the glow that the air has towards the sun.</summary>
    public static Material InHaze(Material material, Atmosphere air) =>
        material.Set("_Glow", air.Glow).Set("_TowardsGlow", air.TowardsSun);

    static string Text(string name)
    {
        using var reader = new StreamReader(
            typeof(TrackShaders).Assembly.GetManifestResourceStream($"Shaders/Tracks/{name}.glsl")!
        );
        return reader.ReadToEnd();
    }
}
