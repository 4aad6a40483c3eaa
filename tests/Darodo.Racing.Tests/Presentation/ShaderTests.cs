/*
 * Compiles the game's shaders ahead of play and checks that lower presets reach those that depend
 * on detail. Shaders enter Shader.All when they are created, so the first two tests call
 * DefineAllThatStaticsHold before they read that list. Compile faults arrive through TakeErrors
 * rather than as exceptions.
 */
using System.Reflection;
using Darodo.Content;

namespace Darodo.Racing.Tests.Presentation;

/// <summary>A shader is compiled when it is first drawn, so a fault in a rare one would otherwise wait for a player.</summary>
public sealed class ShaderTests : GameTest
{
    [Fact]
    public void Every_shader_compiles_in_every_variant_at_both_details()
    {
        DefineAllThatStaticsHold();
        // Texts without a "#vertex" part are left out, as they are not complete shaders.
        foreach (string path in ContentFiles.All.Paths.Where(path => path.EndsWith(".glsl")))
            if (ContentFiles.All.ReadText(path) is var text && text.Contains("#vertex"))
                Shader.Define(path, text);

        // Guards the gathering itself: with shaders missing from the list, the loop below would
        // pass without having checked them.
        Assert.Superset(
            new HashSet<string> { "Bloom", "Burnt car", "Shield burst", "Track/Cutout", "Weapons/Burst" },
            Shader.All.Select(shader => shader.Name).ToHashSet()
        );
        // A shader that ignores detail needs one pass. For the others 300 comes last, so they are
        // left at the higher detail.
        foreach (var shader in Shader.All)
        foreach (int detail in shader.ReadsDetail ? [200, 300] : new[] { 300 })
        {
            shader.MaxDetail = detail;
            shader.Check();
        }
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_lower_preset_reaches_every_shader_that_heeds_it()
    {
        DefineAllThatStaticsHold();
        var lowered = DeviceSetup.Node().Get<PerformanceAnalyzer>()!.shaderList;
        Assert.DoesNotContain(
            Shader
                .All.Where(shader => shader.ReadsDetail && !lowered.Contains(shader))
                .Select(shader => shader.Name),
            name => !name.EndsWith(".glsl") // as the test above defines them
        );
    }

    [Fact]
    public void A_fault_that_only_one_variant_has_is_found()
    {
        // The broken line is seen by the compiler just when LAMPS is set, so Check has to go
        // through the variants to find it.
        string text = ContentFiles.All.ReadText("Shaders/embers.glsl") + "\n#if LAMPS\nnonsense\n#endif";
        new Shader("Faulty", text).Check();
        Assert.Contains("\"Faulty\" does not compile", Assert.Single(TakeErrors()));
    }

    static void DefineAllThatStaticsHold()
    {
        const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        static bool HoldsShader(Type type) => type == typeof(Shader) || type == typeof(Material);

        foreach (
            var type in GameCode
                .RulesAndContent.Append(typeof(Shader).Assembly)
                .SelectMany(each => each.GetTypes())
        )
        {
            // The value is thrown away: reading a static field makes its type's initializer run,
            // and that creates the shader. Properties need the same, as their getters may create
            // one on demand.
            foreach (var field in type.GetFields(Statics).Where(field => HoldsShader(field.FieldType)))
                field.GetValue(null);
            foreach (var property in type.GetProperties(Statics).Where(each => HoldsShader(each.PropertyType)))
                property.GetValue(null);
        }
    }
}
