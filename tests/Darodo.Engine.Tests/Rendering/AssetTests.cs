/*
 * Checks the life of assets: how cached values, materials, shaders, textures and meshes are made,
 * shared, edited, refused and freed. Some tests need only the objects themselves; others place a
 * Card, draw it through Picture or SeenAt and compare colours. Shader texts are put together
 * around Stages, which supplies the vertex part and opens the fragment part. Tests that look at
 * device state borrow the window and hold the loan while they do.
 */
using System.Runtime.CompilerServices;

namespace Darodo.Engine.Tests;

public class AssetTests : Stage
{
    /// <summary>
    /// Ends right after #fragment with no line break, so users add one and then write the fragment
    /// shader's main. Declarations meant for both stages go in front.
    /// </summary>
    const string Stages = """
        #vertex
        void main() { gl_Position = viewProjection * vec4(worldPosition(), 1); }
        #fragment
        """;

    [Fact]
    public void A_cached_thing_is_let_go_once_enough_scenes_have_passed_without_it()
    {
        int made = 0;
        var cached = new Cached<string>(() => $"Copy {++made}", outlasts: 1);
        // Each read starts the count of scenes afresh: two single changes with a read between them
        // keep the first copy, while two changes in a row exceed the one it outlasts.
        foreach (
            var (sceneChanges, expected) in new[] { (0, "Copy 1"), (1, "Copy 1"), (1, "Copy 1"), (2, "Copy 2") }
        )
        {
            for (int i = 0; i < sceneChanges; i++)
                ProcessMemory.ReleaseScene();
            Assert.Equal(expected, cached.Value);
        }
    }

    [Fact]
    public void A_material_has_what_its_shader_declares_and_keeps_its_values_for_the_next()
    {
        // Lit does not declare _Cutoff, so Has denies it, but the value must be kept until a
        // shader that declares it comes along.
        var material = new Material(Shader.Lit).Set("_Cutoff", 0.9f);
        Assert.False(material.Has("_Cutoff"));
        Assert.Equal(40, material.GetFloat("_Gloss"));
        Assert.Equal(DrawQueue.Opaque, material.Queue);

        material.Shader = Shader.Cutout;
        Assert.True(material.Has("_Cutoff"));
        // Queue and culling were not set on the material, so they follow the new shader.
        Assert.Equal(
            (0.9f, DrawQueue.Cutout, CullFaces.None),
            (material.GetFloat("_Cutoff"), material.Queue, material.State.Cull)
        );
    }

    [Fact]
    public void A_renderer_copies_its_material_once_and_leaves_the_shared_one_alone()
    {
        var shared = new Material(Shader.Lit, "Paint") { Color = Color.Red };
        var card = Card(default, shared);
        // The first use of Material makes the copy and puts it in SharedMaterial's place; later
        // uses must return that same copy.
        card.Material.Color = Color.Blue;

        Assert.Equal(Color.Red, shared.Color);
        Assert.Same(card.Material, card.SharedMaterial);
        Assert.Equal(("Paint (Own copy)", Color.Blue), (card.Material.Name, card.Material.Color));
    }

    [Fact]
    public void Includes_defaults_matrices_and_the_detail_level_reach_a_shader()
    {
        Shader.DefineInclude("test-red", "uniform vec3 _Base = vec3(1, 0, 0);");
        // With two dollar signs only double braces are filled in, so the shader's own braces can
        // stay single.
        var shader = new Shader(
            "Test",
            $$"""
            #include "test-red"
            uniform mat4 _Rows;
            {{Stages}}
            void main() { outColor = vec4(DETAIL > 200 ? _Base + _Rows[3].xyz : vec3(0, 1, 0), 1); }
            """
        );
        // The translation is in the fourth row of a Matrix4x4, and the shader must find it in
        // _Rows[3]. Red from the include's default plus (0, 0, 1) gives magenta, so a lost default
        // or a transposed matrix shows as another colour.
        Card(new(0, 0, 2), new Material(shader).Set("_Rows", Matrix4x4.CreateTranslation(0, 0, 1)));
        AssertColor(Color.Magenta, SeenAt(new(0, 0, 2)));

        // DETAIL is no longer above 200, so the shader has to be built again, although it has
        // already been drawn.
        shader.MaxDetail = 200;
        AssertColor(Color.Green, SeenAt(new(0, 0, 2)));
    }

    [Theory]
    [InlineData("#pragma blend sideways")]
    [InlineData("#include \"nowhere\"")]
    [InlineData("uniform float a, b;")]
    [InlineData("uniform float a = 1.0 / 3.0;")]
    public void A_shader_text_that_cannot_be_understood_is_refused(string line) =>
        Assert.Throws<FormatException>(() => new Shader("Test", $"{line}\n{Stages}\nvoid main() {{}}"));

    [Fact]
    public void A_broken_shader_or_mesh_is_reported_once_and_the_rest_is_drawn()
    {
        // The constructor accepts this text, since its directives are sound; the error appears
        // only when the shader is compiled for drawing.
        Card(new(0, 0, 1), new Material(new Shader("Broken", $"{Stages}\nvoid main() {{ nonsense; }}")));
        // A card has four corners, numbered 0 to 3, so index 4 points past the end.
        Card(new(0, 0, 1), Flat(Color.Red)).OwnMesh.Indices = [0, 1, 4];
        Card(new(0, 0, 2), Flat(Color.Green));

        Picture();
        AssertColor(Color.Green, SeenAt(new(0, 0, 2)));
        // Both faulty cards are still there for the second drawing, yet each may be reported only
        // once.
        Assert.Equal(2, TakeErrors().Length);
    }

    [Fact]
    public void A_rehearsal_compiles_even_what_a_component_only_keeps_for_later()
    {
        var disguise = Plain();
        var shot = Plain();
        Card(new(0, 0, 2), Flat(Color.Red))
            .Node.Add(
                new Changeling
                {
                    disguise = new(disguise),
                    thrown = [new(() => new Node("Shot").With(new Flare { SharedMaterial = new(shot) }))],
                }
            );
        using var loan = SdlWindow.Borrow();
        RenderWorld.Current.Device = loan.Device;
        // Rehearse does its work as it is enumerated, so the empty loop is what drives it.
        foreach (var _ in RenderWorld.Current.Rehearse()) { }
        Assert.All([disguise, shot], shader => Assert.Single(shader.Programs));

        static Shader Plain() => new("Plain", $"{Stages}\nvoid main() {{ outColor = vec4(1); }}");
    }

    [Fact]
    public void A_texture_can_be_edited_after_it_has_been_made_smaller()
    {
        var texture = Texture.Paint(8, 8, (_, _) => Color.Red);
        texture.Resize(2, 2);
        texture.SetPixel(0, 0, Color.Blue);
        Assert.Equal((Color.Blue, Color.Red), (texture.GetPixel(0, 0), texture.GetPixel(1, 1)));
    }

    [Fact]
    public void A_png_file_keeps_pixels_and_is_upright()
    {
        // Red is the upper half, which must become the bitmap's first row. The alpha of 0.4 checks
        // that half-transparent pixels survive the round trip unchanged.
        var texture = Texture.Paint(2, 2, (_, v) => v > 0.5f ? Color.Red : new Color(0, 0, 1, 0.4f));
        Assert.Equal(texture.Pixels, Texture.Decode(texture.EncodePng())!.Pixels);
        Assert.Equal(SkiaSharp.SKColors.Red, texture.ToBitmap().GetPixel(0, 0));
        Assert.Null(Texture.Decode([1, 2, 3]));
    }

    [Fact]
    public void The_graphics_memory_of_a_dropped_mesh_is_freed()
    {
        var gpu = DrawAndDropMesh();
        World.RunFrame();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        using var loan = SdlWindow.Borrow();
        var buffers = (GpuMesh)gpu.Target!;
        // The finaliser has run, but the buffers still belong to the device; they are released
        // with the next picture.
        Assert.True(buffers.BelongsTo(loan.Device));

        Picture();
        Assert.False(buffers.BelongsTo(loan.Device));
    }

    /// <summary>
    /// Without inlining, the card and mesh locals end with this method, so no leftover reference in
    /// the caller's frame keeps the mesh alive through the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference DrawAndDropMesh()
    {
        var card = Card(new(0, 0, 2), Flat(Color.Red));
        var mesh = card.OwnMesh;
        Picture();
        card.Node.DestroyNow();
        // Tracking resurrection keeps Target readable after the finaliser has run; a short weak
        // reference would already be null.
        return new WeakReference(mesh.Gpu, trackResurrection: true);
    }

    sealed class Changeling : Component
    {
        public Material? disguise;
        public Template[] thrown = [];
    }
}
