/*
 * Takes a shader's text apart once, in the constructor, into a shared, a vertex and a fragment
 * part, gathering draw state, queue, options and declared uniforms on the way. Read goes line by
 * line: TrackConditions follows the #if nesting, Obey acts on directives, Declare records
 * uniforms, and what remains goes to the builder that section points to. Include calls Read again,
 * so an included text shares the same section and condition stack. Afterwards VariantFor turns a
 * material into option bits, and Text assembles one stage's source for such bits.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Darodo.Engine;

/// <summary>A shader's text taken apart: its two stages, its draw state and the values it declares.</summary>
sealed partial class ShaderSource
{
    public static readonly ConcurrentDictionary<string, string> Includes = new();

    static readonly string Prelude = BuiltInText("prelude.glsl")!;

    readonly string name;
    /// <summary>
    /// The constructor's names plus every #define that counts; #ifdef and #ifndef are settled by
    /// these.
    /// </summary>
    readonly HashSet<string> defines;
    readonly HashSet<string> included = [];
    readonly StringBuilder shared = new(),
        vertex = new(),
        fragment = new();
    readonly List<ShaderValue> values = [];

    // The first is the frame's: whether it has lamps. The others are the text's own.
    readonly List<(string Name, string[] Values)> options = [("LAMPS", [])];

    // One entry for each open #if: whether its lines count. None where only the compiler can tell.
    readonly Stack<bool?> conditions = new();
    StringBuilder section;
    int? queue;

    public ShaderSource(string name, string text, string[] defines)
    {
        this.name = name;
        this.defines = [.. defines];
        section = shared;
        foreach (string define in defines)
            shared.AppendLine($"#define {define}");
        Read(text);
        if (vertex.Length == 0 || fragment.Length == 0)
            throw Fault("it needs a #vertex and a #fragment section");
        Values = [.. values];
        // A plain search of the kept text, without the prelude. When it finds nothing,
        // Shader.Detail stays at full whatever MaxDetail is, so one program serves every detail.
        ReadsDetail = $"{shared}{vertex}{fragment}".Contains("DETAIL");
    }

    public DrawState State { get; private set; } = new(BlendMode.Opaque, CullFaces.Back, true, true);
    public int Queue => queue ?? (State.Blend == BlendMode.Opaque ? DrawQueue.Opaque : DrawQueue.Transparent);
    public ShaderValue[] Values { get; }
    public bool ReadsDetail { get; }
    /// <summary>
    /// Every combination of the options: LAMPS and two of the text's own make 1 &lt;&lt; 3 = 8,
    /// numbered 0 to 7.
    /// </summary>
    public int VariantCount => 1 << options.Count;

    /// <summary>
    /// Null when the assembly has no such resource, which lets Include go on to its own error.
    /// </summary>
    public static string? BuiltInText(string file)
    {
        using var stream = typeof(ShaderSource).Assembly.GetManifestResourceStream(file);
        return stream == null ? null : new StreamReader(stream).ReadToEnd();
    }

    public ShaderValue? Find(string valueName)
    {
        foreach (var value in values)
            if (value.Name == valueName)
                return value;
        return null;
    }

    /// <summary>Which of the options hold for a draw, a bit each.</summary>
    public int VariantFor(Material material, bool hasLamps)
    {
        // Bit 0 comes from the caller alone, as LAMPS lists no value names. Any other option holds
        // when at least one of its values is above 0: with lamps and only the option at index 1
        // holding, the result is 1 | 2 = 3.
        int variant = hasLamps ? 1 : 0;
        for (int i = 0; i < options.Count; i++)
            foreach (string valueName in options[i].Values)
                variant |= material.GetFloat(valueName) > 0 ? 1 << i : 0;
        return variant;
    }

    public string Text(bool ofVertices, int detail, int variant, bool anisotropic)
    {
        // GLSL wants #version before all else, and the defines precede the prelude so that it can
        // test them too.
        var text = new StringBuilder("#version 330 core\n")
            .AppendLine(ofVertices ? "#define VERTEX" : "#define FRAGMENT")
            .AppendLine($"#define DETAIL {detail}")
            .AppendLine(anisotropic ? "#define SHARPENING 0.2" : "#define SHARPENING 1.0");
        // Options are always defined, as 0 or 1, so GLSL must test them with #if. Variant 2 gives
        // LAMPS 0 and the next option 1.
        foreach (var (bit, option) in options.Select(option => option.Name).Index())
            text.AppendLine($"#define {option} {variant >> bit & 1}");
        return text.AppendLine(Prelude).Append(shared).Append(ofVertices ? vertex : fragment).ToString();
    }

    void Read(string text)
    {
        foreach (string line in text.ReplaceLineEndings("\n").Split('\n'))
        {
            // Cutting comments first lets a directive with a remark behind it still match, and
            // keeps remarks out of the search for DETAIL.
            string code = line.Split("//")[0];
            string[] words = code.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
            TrackConditions(words);
            bool counts = !conditions.Contains(false);
            if (counts && Obey(words))
                continue;
            if (counts && words is ["uniform", ..])
                code = Declare(code);
            // Ruled-out lines are still passed on, since the #ifdef around them is too and the
            // compiler skips them itself. Only our own directives must go.
            if (counts || words is [not ("#include" or "#pragma"), ..])
                section.AppendLine(code);
        }
    }

    void TrackConditions(string[] words)
    {
        switch (words)
        {
            case ["#define", var define, ..] when !conditions.Contains(false):
                defines.Add(define);
                break;
            // Must precede the general #ifdef case: shared text serves both stages, so VERTEX and
            // FRAGMENT have no single answer here.
            case ["#ifdef" or "#ifndef", "VERTEX" or "FRAGMENT"] or ["#if", ..]:
                conditions.Push(null);
                break;
            case ["#ifdef" or "#ifndef", var define]:
                conditions.Push(defines.Contains(define) == (words[0] == "#ifdef"));
                break;
            case ["#else" or "#elif" or "#endif", ..]:
                if (!conditions.TryPop(out bool? held))
                    throw Fault($"{words[0]} has no #if");
                // Negating null gives null, so the other branch of an unknown condition stays
                // unknown.
                if (words[0] != "#endif")
                    conditions.Push(!held);
                break;
        }
    }

    /// <summary>Acts on a directive of ours; false for a line meant for the compiler.</summary>
    bool Obey(string[] words)
    {
        switch (words)
        {
            case ["#vertex" or "#fragment"]:
                section = words[0] == "#vertex" ? vertex : fragment;
                return true;
            case ["#include", var file]:
                Include(file.Trim('"'));
                return true;
            case ["#pragma", "queue", var number]:
                queue = int.TryParse(number, out int parsed)
                    ? parsed
                    : throw Fault($"\"{number}\" is not a queue number");
                return true;
            case ["#pragma", "option", var option, .. var valueNames]:
                options.Add((option, valueNames));
                return true;
            case ["#pragma", ..]:
                State = Changed(State, words[1..]);
                return true;
            default:
                return false;
        }
    }

    DrawState Changed(DrawState state, string[] words) =>
        words switch
        {
            ["blend", var mode] when Enum.TryParse(mode, true, out BlendMode blend) => state with
            {
                Blend = blend,
                WriteDepth = blend == BlendMode.Opaque,
            },
            ["cull", var side] when Enum.TryParse(side, true, out CullFaces cull) => state with { Cull = cull },
            ["depth", "write"] => state with { TestDepth = true, WriteDepth = true },
            ["depth", "test"] => state with { TestDepth = true, WriteDepth = false },
            ["depth", "none"] => state with { TestDepth = false, WriteDepth = false },
            ["surface"] => state with { OnSurface = true },
            _ => throw Fault($"\"#pragma {string.Join(' ', words)}\" means nothing"),
        };

    void Include(string file)
    {
        // Texts given through Shader.DefineInclude come first and so can replace a built-in file
        // of the same name.
        string text =
            Includes.GetValueOrDefault(file)
            ?? BuiltInText(file)
            ?? throw Fault($"there is no include \"{file}\"");
        string stage =
            section == vertex ? "vertex "
            : section == fragment ? "fragment "
            : "";
        // A file goes once into the shared part, which both stages see, or else once into each
        // stage. It is noted before it is read, so a file that includes itself does not recurse
        // for ever.
        if (!included.Contains(file) && included.Add(stage + file))
            Read(text);
    }

    /// <summary>Notes a uniform and returns its line without the default, which is ours to apply.</summary>
    string Declare(string line)
    {
        var match = Uniform().Match(line);
        if (!match.Success || !Enum.TryParse(match.Groups[1].Value, true, out ShaderValue.Kinds kind))
            throw Fault($"\"{line.Trim()}\" must declare one float, vec2, vec3, vec4, mat4 or sampler2D");
        string valueName = match.Groups[2].Value;
        string initial = match.Groups[3].Value.Trim();
        // Both stages may declare the same uniform; the first declaration fixes its kind and
        // default, yet each line is still written out.
        if (Find(valueName) == null)
            values.Add(
                kind == ShaderValue.Kinds.Sampler2D
                    ? new ShaderValue(valueName, kind, default, DefaultTexture(initial))
                    : new ShaderValue(valueName, kind, DefaultVector(initial), null)
            );
        return $"uniform {match.Groups[1].Value} {valueName};";
    }

    Texture DefaultTexture(string initial) =>
        initial switch
        {
            "" or "white" => Texture.White,
            "black" => Texture.Black,
            "transparent" => Texture.Transparent,
            _ => throw Fault($"a texture's default is white, black or transparent, not \"{initial}\""),
        };

    Vector4 DefaultVector(string initial)
    {
        // Without a bracket IndexOf gives -1, so the slice starts at 0 and "0.5" is read whole;
        // "vec3(1, 2, 3)" leaves "1, 2, 3".
        string[] numbers = initial[(initial.IndexOf('(') + 1)..]
            .TrimEnd(')')
            .Split(',', StringSplitOptions.RemoveEmptyEntries);
        Vector4 vector = default;
        for (int i = 0; i < numbers.Length; i++)
            vector[i % 4] = float.TryParse(numbers[i], CultureInfo.InvariantCulture, out float number)
                ? number
                : throw Fault($"the default \"{initial}\" must be plain numbers");
        // A single number fills all four components, as GLSL does for vec3(0.5). No default gives
        // zeros, and three numbers leave W at 0.
        return numbers.Length == 1 ? new Vector4(vector.X) : vector;
    }

    FormatException Fault(string what) => new($"Shader \"{name}\": {what}.");

    /// <summary>
    /// Takes one name per line, with no array or precision word; the third group is empty when
    /// there is no default.
    /// </summary>
    [GeneratedRegex(@"^\s*uniform\s+(\w+)\s+(\w+)\s*(?:=([^;]+))?;\s*$")]
    private static partial Regex Uniform();
}
