/*
 * Draws small scenes and compares single pixels with colours worked out by hand. A test places
 * cards in front of the stage's camera, Eye, and reads them with SeenAt, which takes a world
 * position, or takes a whole Picture and reads its pixels. Scenes grow within a test: later cards
 * and edits join what is already there, so the order of the assertions matters. Pure colours are
 * chosen so that a wrong order, side or product shows as a different colour.
 */
namespace Darodo.Engine.Tests;

public class DrawingTests : Stage
{
    static readonly Vector3 Ahead = new(0, 0, 2);

    [Fact]
    public void A_texture_is_drawn_upright_where_the_camera_says_it_is()
    {
        var material = Flat(Color.White);
        // Only the quarter with high u and v is red, so a picture flipped or mirrored puts blue at
        // the first point.
        material.Texture = Texture.Paint(8, 8, (u, v) => u > 0.5f && v > 0.5f ? Color.Red : Color.Blue);
        Card(new(2, 1, 3), material, size: 2);

        AssertColor(Color.Red, SeenAt(new(2.5f, 1.5f, 3)));
        AssertColor(Color.Blue, SeenAt(new(2.5f, 0.5f, 3)));
        AssertColor(Color.Blue, SeenAt(new(1.5f, 1.5f, 3)));
        // The card lies up and to the right, so both coordinates must exceed those of the screen's
        // middle: screen y grows upwards, and Z is the distance ahead.
        Assert.True(Eye.WorldToScreen(new(2, 1, 3)) is { X: > 960, Y: > 540, Z: 3 });
    }

    [Fact]
    public void What_is_only_drawn_leaves_memory_and_is_still_seen_in_the_next_scene()
    {
        var card = Card(Ahead, Flat(Color.White));
        card.OwnMesh.IsOnlyDrawn = true;
        var texture = card.Material.Texture = Texture.Solid(Color.Red);
        texture.IsOnlyDrawn = true;

        AssertColor(Color.Red, SeenAt(Ahead));
        // The first drawing hands the data over, after which the copies in ordinary memory are
        // dropped.
        Assert.Empty(card.Mesh!.Positions);
        Assert.False(texture.HasPixels);

        using (var loan = SdlWindow.Borrow())
            loan.Device.FreeCopies();
        AssertColor(Color.Red, SeenAt(Ahead));
        AssertColor(Color.Red, texture.GetPixel(0, 0));
    }

    /// <summary>
    /// Black means that the scene was skipped. Opacity and shift are set on the curtain's parent,
    /// so the curtain has to reckon with what it inherits.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(0.9f, 0, true)]
    [InlineData(1, 50, true)]
    public void A_curtain_spares_the_scene_only_while_it_hides_all_of_it(float alpha, float slidBy, bool drawn)
    {
        Card(Ahead, Flat(Color.Green));
        var screen = WidgetRoot
            .Create("Root")
            .Node.AddChild("Screen", new(slidBy, 0, 0))
            .With(new Widget { Alpha = alpha });
        // The backdrop is only two units wider than the design, so a shift of 50 uncovers an edge.
        screen.AddChild("Backdrop").With(new Widget { Size = new(WidgetRoot.DesignWidth + 2) }, new Curtain());
        AssertColor(drawn ? Color.Green : Color.Black, SeenAt(Ahead));
    }

    /// <summary>
    /// A scale of -1 reverses the winding on screen, and culling must allow for that; half a turn
    /// really shows the back.
    /// </summary>
    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(180, 1, false)]
    [InlineData(0, -1, true)]
    public void Only_fronts_are_drawn_even_when_mirrored(float yaw, float scaleX, bool drawn)
    {
        var card = Card(Ahead, Flat(Color.Green)).Node;
        card.LocalEuler = new(0, yaw, 0);
        card.LocalScale = new(scaleX, 1, 1);
        AssertColor(drawn ? Color.Green : Color.Black, SeenAt(Ahead));
    }

    [Fact]
    public void See_through_things_are_drawn_far_to_near_unless_queued_later()
    {
        Card(Ahead, Flat(Color.Red, Shader.AlphaBlended));
        // The far card is added last but must be drawn first, so sorting goes by distance and not
        // by order of creation.
        var far = Card(Ahead * 2, Flat(Color.Blue, Shader.AlphaBlended));
        AssertColor(Color.Red, SeenAt(Ahead));

        // The queue outranks distance: the far card is now painted over the near one.
        far.Material.Queue = DrawQueue.Overlay;
        AssertColor(Color.Blue, SeenAt(Ahead));

        // A solid card in front hides both, so the overlay queue still respects depth.
        Card(Ahead / 2, Flat(Color.Green));
        AssertColor(Color.Green, SeenAt(Ahead));
    }

    [Fact]
    public void Edits_to_a_mesh_or_texture_show_after_it_was_first_drawn()
    {
        var card = Card(Ahead, Flat(Color.White));
        card.Material.Texture = Texture.Solid(Color.Yellow);
        AssertColor(Color.Yellow, SeenAt(Ahead));

        card.Material.Texture.SetPixel(0, 0, Color.Cyan);
        // Cyan times blue is blue. If only the texture edit arrived the card would be cyan, and
        // with only the new corner colours yellow times blue would be black.
        card.OwnMesh.Colors = [Color.Blue, Color.Blue, Color.Blue, Color.Blue];
        Card(new(2, 0, 3), Flat(Color.Red));
        AssertColor(Color.Blue, SeenAt(Ahead));
        AssertColor(Color.Red, SeenAt(new(2, 0, 3)));
    }

    /// <summary>
    /// The card is 10 away. Linear fog leaves (40 - 10) / 40 = 0.75, exponential e^-0.5 = 0.61, and
    /// squared e^-0.25 = 0.78.
    /// </summary>
    [Theory]
    [InlineData(FogMode.Linear, 0.75f)]
    [InlineData(FogMode.Exponential, 0.61f)]
    [InlineData(FogMode.ExponentialSquared, 0.78f)]
    public void Sun_ambient_light_and_fog_add_up(FogMode mode, float clearness)
    {
        Lighting.Current = new Lighting
        {
            AmbientSky = new(0, 0.5f, 0),
            AmbientGround = new(0, 0.5f, 0),
            Fog = true,
            FogMode = mode,
            FogColor = Color.Blue,
            FogDensity = 0.05f,
            FogEnd = 40,
        };
        new Node("Sun").Add(new Light { Color = Color.Red });
        Card(new(0, 0, 10), Flat(Color.White, Shader.Lit));
        // Red sun plus half-green ambient light makes (1, 0.5, 0) on white; that is scaled by the
        // clearness, and the blue fog fills the rest.
        AssertColor(new(clearness, clearness / 2, 1 - clearness), SeenAt(new(0, 0, 10)));
    }

    [Fact]
    public void A_lamp_lights_what_is_in_its_reach_and_a_highlight_needs_a_shiny_material()
    {
        Lighting.Current = new()
        {
            SunDirection = Direction.Forward,
            SunColor = Color.Blue,
            AmbientSky = default,
            AmbientGround = default,
        };
        // A red surface reflects nothing of a blue sun, so before the highlight is switched on the
        // lamp alone makes the card visible.
        var material = Flat(Color.Red, Shader.Lit);
        Card(Ahead, material);
        var lamp = new Node("Lamp").Add(new Light { Kind = LightKind.Spot, Range = 50 });
        AssertColor(Color.Red, SeenAt(Ahead));

        lamp.Node.Euler = new(0, 90, 0);
        // With the lamp turned aside, only the sun's highlight remains. It keeps the light's blue
        // instead of taking on the material's red.
        material.Set("_SpecularStrength", 1);
        AssertColor(Color.Blue, SeenAt(Ahead));
    }

    [Fact]
    public void Cameras_draw_in_order_of_depth_into_their_viewports_and_targets()
    {
        var target = Texture.RenderTarget(16, 16);
        new Node("Mirror").Add(
            new Camera
            {
                Depth = -1,
                Target = target,
                Background = Color.Red,
                SeenLayers = 0,
            }
        );
        new Node("Inset").Add(
            new Camera
            {
                Depth = 1,
                Viewport = new(0, 0, 0.25f, 0.25f),
                Background = Color.Green,
                SeenLayers = 0,
            }
        );
        Card(Ahead, Flat(Color.White), size: 20).Material.Texture = target;

        var picture = Picture();
        AssertColor(Color.Green, picture.GetPixel(5, 5));
        // Above the inset's quarter of the picture, so Eye's view is seen here.
        AssertColor(Color.Red, picture.GetPixel(5, 100));
        AssertColor(Color.Red, target.GetPixel(3, 3));
    }

    [Fact]
    public void A_window_of_another_shape_gets_black_bars()
    {
        Eye.Background = Color.White;
        var picture = Snapshot.OfWorld(160, 160);
        // A 16:9 picture 160 wide is 90 high, which leaves (160 - 90) / 2 = 35 rows of black at
        // either end: rows 0 to 34 below.
        AssertColor(Color.Black, picture.GetPixel(80, 34));
        AssertColor(Color.White, picture.GetPixel(80, 35));
    }

    [Fact]
    public void The_overlay_is_drawn_last_from_the_top_left_in_order_and_clipped()
    {
        Card(Ahead, Flat(Color.Green), size: 20);
        // Scale comes first, then the move; the other way round, the offset would be scaled as
        // well, to 80000.
        var place = Matrix4x4.CreateScale(400) * Matrix4x4.CreateTranslation(200, 200, 0);
        RenderWorld.Current.Overlay += list =>
        {
            list.Add(Square, Flat(Color.Red, Shader.Interface), place);
            // The clip is in the square's own units, before place is applied: it keeps x from 0
            // up, so red remains visible on the left.
            list.Add(Square, Flat(Color.Blue, Shader.Interface), place, clip: new Rect(0, -1, 1, 2));
        };

        var picture = Picture();
        AssertColor(Color.Red, picture.GetPixel(10, 100));
        AssertColor(Color.Blue, picture.GetPixel(30, 100));
        AssertColor(Color.Green, picture.GetPixel(30, 10));
    }

    [Fact]
    public void A_picture_of_a_tree_shows_only_that_tree_as_it_was()
    {
        Card(Ahead / 2, Flat(Color.Green), size: 20);
        var card = Card(Ahead, Flat(Color.Red));
        Eye.Background = Color.Clear;
        var picture = Snapshot.OfTree(card.Node, Eye, 32, 32);
        // Changing and destroying the card after the snapshot shows that the picture holds
        // finished pixels and no link to the scene.
        card.SharedMaterial!.Color = Color.Blue;
        card.Node.DestroyNow();

        // Stands at z = 0.5, in front of the green card, which the snapshot had to leave out.
        var frame = Card(Ahead / 4, Flat(Color.White), size: 0.2f);
        frame.Material.Texture = picture;
        AssertColor(Color.Red, SeenAt(Ahead));
        Assert.Equal(0, picture.GetPixel(1, 1).A);
    }

    [Fact]
    public void Lights_glow_only_in_a_polished_picture()
    {
        Eye.Bloom = 1;
        Card(Ahead, Flat(Color.Red));
        var beside = new Vector3(0.65f, 0, 2);
        Assert.Equal(0, SeenAt(beside).R);
        Assert.InRange(SeenAt(beside, polished: true).R, 0.05f, 0.9f);
    }

    [Fact]
    public void Every_built_in_shader_draws()
    {
        var card = Card(Ahead, Flat(Color.White));
        // Finds the shaders by reflection, so a new public static property is tested without a
        // change here. An instance property of this type would fail, as GetValue gets no object.
        foreach (
            var shader in typeof(Shader).GetProperties().Where(each => each.PropertyType == typeof(Shader))
        )
        {
            card.Material.Shader = (Shader)shader.GetValue(null)!;
            Assert.True(SeenAt(Ahead).G > 0.3f, shader.Name);
        }
    }
}
