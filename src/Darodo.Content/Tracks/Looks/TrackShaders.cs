/*
 * Defines the track shaders once, when a member of the class is first used, and hands them out as
 * shared properties. Several are variants of one source text, told apart by the keywords passed
 * with it. InHaze then sets the air's glow on a material made with one of them.
 */
namespace Darodo.Content;

/// <summary>The shaders of "Shaders/Tracks".</summary>
static class TrackShaders
{
    /// <summary>
    /// An exception in here makes every later use of the class fail too, not just the first.
    /// </summary>
    static TrackShaders()
    {
        // The includes come first, so that they are known before any source that may name them.
        Shader.DefineInclude("haze.glsl", Text("haze"));
        Shader.DefineInclude("mirrored.glsl", Text("mirrored"));
        Sky = Shader.Define("Track/Sky", Text("sky"));
        Scenery = Shader.Define("Track/Scenery", Text("scenery"));
        Cutout = Shader.Define("Track/Cutout", Text("scenery"), "CUTOUT");
        Ground = Shader.Define("Track/Ground", Text("ground"));
        Water = Shader.Define("Track/Water", Text("water"));
        Halo = Shader.Define("Track/Halo", Text("sprite"), "HALO");
        Smoke = Shader.Define("Track/Smoke", Text("sprite"), "SMOKE");
        Mist = Shader.Define("Track/Mist", Text("sprite"), "MIST");
        Reflection = Shader.Define("Track/Reflection", Text("sprite"), "REFLECTION");
        Beam = Shader.Define("Track/Beam", Text("sprite"), "BEAM");
        Screen = Shader.Define("Track/Screen", Text("screen"));
        // The shaders above serve as keys, so they must be assigned before this: a null key
        // throws. Only these three have a mirrored twin, and indexing with another, such as Smoke,
        // throws as well.
        Mirrored = new()
        {
            [Scenery] = Shader.Define("Track/Scenery mirrored", Text("scenery"), "MIRRORED"),
            [Cutout] = Shader.Define("Track/Cutout mirrored", Text("scenery"), "CUTOUT", "MIRRORED"),
            [Halo] = Shader.Define("Track/Halo mirrored", Text("sprite"), "HALO", "MIRRORED"),
        };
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
    public static Shader Beam { get; }
    public static Shader Screen { get; }

    /// <summary>By shader, another that draws the same as its image in the road.</summary>
    public static Dictionary<Shader, Shader> Mirrored { get; }

    /// <summary>Gives a material the glow that the air has towards the sun.</summary>
    public static Material InHaze(Material material, Atmosphere air) =>
        material.Set("_Glow", air.Glow).Set("_TowardsGlow", air.TowardsSun);

    static string Text(string name) => ShaderFiles.Text($"Tracks/{name}");
}
