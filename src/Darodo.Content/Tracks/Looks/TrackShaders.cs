namespace Darodo.Content;

/// <summary>The shaders of "Shaders/Tracks".</summary>
static class TrackShaders
{
    static TrackShaders()
    {
        Shader.DefineInclude("haze.glsl", Text("haze"));
        Sky = new Shader("Track/Sky", Text("sky"));
        Scenery = new Shader("Track/Scenery", Text("scenery"));
        Cutout = new Shader("Track/Cutout", Text("scenery"), "CUTOUT");
        Ground = new Shader("Track/Ground", Text("ground"));
        Water = new Shader("Track/Water", Text("water"));
        Halo = new Shader("Track/Halo", Text("sprite"), "HALO");
        Smoke = new Shader("Track/Smoke", Text("sprite"), "SMOKE");
        Mist = new Shader("Track/Mist", Text("sprite"), "MIST");
        Reflection = new Shader("Track/Reflection", Text("sprite"), "REFLECTION");
        Screen = new Shader("Track/Screen", Text("screen"));
    }

    public static Shader Sky { get; }
    public static Shader Scenery { get; }
    public static Shader Cutout { get; }
    public static Shader Ground { get; }
    public static Shader Water { get; }
    public static Shader Halo { get; }
    public static Shader Smoke { get; }
    public static Shader Mist { get; }
    public static Shader Reflection { get; }
    public static Shader Screen { get; }

    /// <summary>Gives a material the glow that the air has towards the sun.</summary>
    public static Material InHaze(Material material, Atmosphere air) =>
        material.Set("_Glow", air.Glow).Set("_TowardsGlow", air.TowardsSun);

    static string Text(string name) => ShaderFiles.Text($"Tracks/{name}");
}
