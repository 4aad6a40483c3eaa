/*
 * Covers what a camera sees and what it costs to find out. The tests place cards before the camera
 * that the base class sets at the origin, then read their visibility directly or through the event
 * that running frames raises. Two further tests take a point to the screen and back, and count
 * allocations and camera events over half a second with and without a device.
 */
namespace Darodo.Engine.Tests;

public class VisibilityTests : Stage
{
    [Fact]
    public void Coming_into_view_and_leaving_it_are_told_once_though_nothing_is_drawn()
    {
        List<bool> told = [];
        var card = Card(new(0, 0, -5), Flat(Color.White));
        card.VisibilityChanged += told.Add;
        World.Run(0.1f);
        Assert.Empty(told);

        // The card starts behind the camera. From here each change gets several frames to itself,
        // so a notice repeated in each frame would lengthen the list.
        Eye.Node.Face(card.Node.Position);
        World.Run(0.1f);
        card.Enabled = false;
        World.Run(0.1f);
        card.Enabled = true;
        World.Run(0.1f);
        Eye.Enabled = false;
        World.Run(0.1f);
        Assert.Equal([true, false, true, false], told);
    }

    [Theory]
    [InlineData(0, 50, Layers.Default, true)]
    [InlineData(0, 1001, Layers.Default, false)]
    [InlineData(18.1f, 10, Layers.Default, true)] // only its edge is in view
    [InlineData(18.5f, 10, Layers.Default, false)]
    [InlineData(0, 50, Layers.Sky, false)]
    [InlineData(0, 39, Layers.SmallProps, true)]
    [InlineData(0, 41, Layers.SmallProps, false)]
    public void The_frustum_the_mask_and_layer_distances_cull(float x, float z, int layer, bool visible)
    {
        Eye.SeenLayers = ~Layers.Mask(Layers.Sky);
        // Zero sets no limit of its own: the entry for the default layer stays 0, and a card at 50
        // is still seen.
        Eye.LayerDistances = new float[32];
        Eye.LayerDistances[Layers.SmallProps] = 40;
        // At depth 10 a 90° view of 16:9 reaches 17.8 sideways. A card at 18.1 begins at 17.6 and
        // is in view; one at 18.5 begins at 18.0 and is not.
        var card = Card(new(x, 0, z), Flat(Color.White));
        card.Node.Layer = layer;
        Assert.Equal(visible, card.IsVisible);
    }

    [Theory]
    [InlineData(5, true, false)]
    [InlineData(20, false, true)]
    [InlineData(60, false, false)]
    public void A_group_shows_one_level_of_detail(float distance, bool fineShown, bool coarseShown)
    {
        var root = new Node("Car") { Position = new(0, 0, distance) };
        var fine = Card(default, Flat(Color.White), parent: root);
        var coarse = Card(default, Flat(Color.White), parent: root);
        // Each number is the distance up to which its level shows: 5 picks the fine card, 20 the
        // coarse one, and 60 is past both.
        root.Add(new DetailLevels { Levels = [new(10, fine), new(50, coarse)] });
        Assert.Equal((fineShown, coarseShown), (fine.IsVisible, coarse.IsVisible));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_screen_point_leads_back_to_its_place_in_the_world(bool orthographic)
    {
        Eye.Orthographic = orthographic;
        Eye.HalfHeight = 7;
        // The partial viewport, the tilted pose and the tiny node scale would each shift the
        // result if one direction of the conversion left it out.
        Eye.Viewport = new(0.5f, 0.1f, 0.4f, 0.6f);
        (Eye.Node.Position, Eye.Node.Euler, Eye.Node.LocalScale) = (new(3, 4, 5), new(20, 130, 10), new(0.01f));
        var place = Eye.Node.Position + Eye.Node.Forward * 12 + Eye.Node.Right * 2;

        var point = Eye.WorldToScreen(place);
        var ray = Eye.RayThrough(point.AsVector2());
        Assert.InRange(Vector3.Distance(place, Eye.ScreenToWorld(point)), 0, 1e-3f);
        // A ray carries no depth, so only the distance of the place sideways from it can be
        // checked.
        Assert.InRange((place - ray.Origin).Across(ray.Direction).Length(), 0, 1e-3f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_frame_allocates_nothing_and_raises_the_cameras_notices_drawn_or_not(bool drawn)
    {
        using var loan = SdlWindow.Borrow();
        RenderWorld.Current.Device = drawn ? loan.Device : null;
        var node = Card(new(0, 0, 5), Flat(Color.White, Shader.Lit)).Node;
        node.With(
            new ParticleEmitter { Rate = 100 },
            new LineStrip { Points = [default, Vector3.One] },
            new Flare(),
            new Light { Kind = LightKind.Point }
        );
        node.Require<DrawnMesh>().VisibilityChanged += _ => { };
        // Lets first-time allocations happen before the count begins.
        World.Run(1.5f);
        int notices = 0;
        Eye.BeforeCulling += () => notices++;
        Eye.BeforeDrawing += () => notices++;
        Eye.AfterDrawing += () => notices++;

        long before = GC.GetAllocatedBytesForCurrentThread();
        World.Run(0.5f);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 256);
        // Half a second makes 30 frames, and each raises the three events once.
        Assert.Equal(90, notices);
    }
}
