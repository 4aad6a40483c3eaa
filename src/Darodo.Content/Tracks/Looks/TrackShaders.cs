namespace Darodo.Content;

/// <summary>The shaders of "Shaders/Tracks".</summary>
static class TrackShaders
{
    static TrackShaders()
    {
        Shader.DefineInclude("haze.glsl", ShaderFiles.Text("Tracks/haze"));
        Sky = ShaderFiles.Define("Track/Sky", "Tracks/sky");
        Scenery = ShaderFiles.Define("Track/Scenery", "Tracks/scenery");
        Cutout = ShaderFiles.Define("Track/Cutout", "Tracks/scenery", "CUTOUT");
        Ground = ShaderFiles.Define("Track/Ground", "Tracks/ground");
        Water = ShaderFiles.Define("Track/Water", "Tracks/water");
        Halo = ShaderFiles.Define("Track/Halo", "Tracks/sprite", "HALO");
        Smoke = ShaderFiles.Define("Track/Smoke", "Tracks/sprite", "SMOKE");
        Mist = ShaderFiles.Define("Track/Mist", "Tracks/sprite", "MIST");
        Reflection = ShaderFiles.Define("Track/Reflection", "Tracks/sprite", "REFLECTION");
        Screen = ShaderFiles.Define("Track/Screen", "Tracks/screen");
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
}
