using System.Collections.Concurrent;

namespace Darodo.Engine;

/// <summary>A GLSL program with its declared values and draw state. It is compiled when first drawn.</summary>
/// <remarks>
/// The text holds what both stages share, then "#vertex" and "#fragment", each followed by a main().
/// Rendering/Shaders/prelude.glsl lists the inputs and helpers that every shader has, and the directives.
/// </remarks>
public sealed class Shader
{
    static readonly ConcurrentDictionary<string, Shader> Defined = new();
    const int FullDetail = 300;

    static int count;

    /// <param name="defines">Names to #define, so that one text can make several shaders.</param>
    public Shader(string name, string text, params string[] defines)
    {
        Name = name;
        Source = new ShaderSource(name, text, defines);
    }

    /// <summary>Texture x vertex colour x "_Color" under sun, ambient light, lamps and fog. See lit.glsl.</summary>
    public static Shader Lit { get; } = BuiltIn("Lit", "lit");

    /// <summary>Lit, two-sided, and open where alpha is below "_Cutoff": leaves, fences.</summary>
    public static Shader Cutout { get; } = BuiltIn("Cutout", "lit", "CUTOUT");

    /// <summary>Lit and see-through, with reflections at full strength.</summary>
    public static Shader Glass { get; } = BuiltIn("Glass", "lit", "GLASS");

    /// <summary>Texture x vertex colour x "_Color" in fog. The cheapest: for scenery with baked light.</summary>
    public static Shader Unlit { get; } = BuiltIn("Unlit", "unlit");

    public static Shader UnlitCutout { get; } = BuiltIn("UnlitCutout", "unlit", "CUTOUT");

    /// <summary>Unlit, two-sided, adding light: fire, sparks, beams. Also multiplied by "_TintColor".</summary>
    public static Shader Additive { get; } = BuiltIn("Additive", "unlit", "EFFECT", "ADDITIVE");

    /// <summary>Unlit, two-sided and see-through: smoke, dust. Also multiplied by "_TintColor".</summary>
    public static Shader AlphaBlended { get; } = BuiltIn("AlphaBlended", "unlit", "EFFECT");

    /// <summary>As <see cref="AlphaBlended"/>, for what lies flat on a surface: skid marks, shadows, stains.</summary>
    public static Shader Mark { get; } = BuiltIn("Mark", "unlit", "EFFECT", "MARK");

    /// <summary>For 2D: blended, no depth, no fog, and cut to the draw's clip rectangle.</summary>
    public static Shader Interface { get; } = BuiltIn("Interface", "interface");

    public static IEnumerable<Shader> All => Defined.Values;

    public string Name { get; }
    public DrawState State => Source.State;
    public int Queue => Source.Queue;

    /// <summary>Reaches the text as DETAIL, so that it can leave out dear work: 200 is medium, 300 full.</summary>
    public int MaxDetail { get; set; } = FullDetail;

    /// <summary>Whether the text differs from one <see cref="MaxDetail"/> to another.</summary>
    public bool ReadsDetail => Source.ReadsDetail;

    internal int Detail => ReadsDetail ? MaxDetail : FullDetail;
    internal int Id { get; } = System.Threading.Interlocked.Increment(ref count);
    internal ShaderSource Source { get; }
    internal Dictionary<(int Detail, int Variant), GpuProgram> Programs { get; } = [];

    /// <summary>Makes a shader and lists it in <see cref="All"/>.</summary>
    public static Shader Define(string name, string text, params string[] defines) =>
        Defined[name] = new Shader(name, text, defines);

    /// <summary>Offers a text to <c>#include "name"</c> in shaders made from now on.</summary>
    public static void DefineInclude(string name, string text) => ShaderSource.Includes[name] = text;

    public bool Declares(string valueName) => Source.Find(valueName) != null;

    /// <summary>Compiles every variant at the present detail and discards it. Each that fails is logged as an error.</summary>
    public void Check()
    {
        using var loan = SdlWindow.Borrow();
        for (int variant = 0; variant < Source.VariantCount; variant++)
            new GpuProgram(loan.Device, this, variant).Free();
    }

    internal static Shader BuiltIn(string name, string file, params string[] defines) =>
        Define(name, ShaderSource.BuiltInText(file + ".glsl")!, defines);
}
