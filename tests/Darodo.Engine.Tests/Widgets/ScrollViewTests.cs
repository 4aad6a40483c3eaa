/*
 * Checks scrolling by drag, flick, wheel and code, and how a list settles afterwards. List builds
 * a clipped panel with a grid of named buttons, so a click tells which child has come under a
 * point. The view shows three children of 200, and ten of them leave 2000 - 600 = 1400 to scroll.
 * World.Run gives springs and coasting time to finish before a position is checked.
 */
namespace Darodo.Engine.Tests;

public class ScrollViewTests : WidgetTest
{
    /// <summary>Ten buttons of 200 in a view of 600.</summary>
    ScrollView List(Axis axis, int count = 10)
    {
        var panel = Place("List", new Panel { Size = new(600), Clips = true });
        var grid = panel.AddChild("Grid").Add(new CellGrid { Axis = axis });
        for (int i = 0; i < count; i++)
            PlaceButton($"{i}", parent: grid.Node);
        // The buttons are placed on top of one another. They must be spread out before
        // ScrollToStart can find where the content begins.
        grid.Arrange();
        var view = panel.Add(new ScrollView { Axis = axis });
        view.ScrollToStart();
        return view;
    }

    [Theory]
    [InlineData(Axis.Horizontal, -1, 0)]
    [InlineData(Axis.Vertical, 0, 1)]
    public void Dragging_a_child_scrolls_without_clicking_and_the_ends_spring_back(Axis axis, float x, float y)
    {
        List(axis);
        Assert.Equal("1", Click(0, 0));

        Clicked.Clear();
        // Moving by 400 passes two children, so the centre goes from "1" to "3". Drag rests before
        // it lets go, so nothing coasts on.
        Drag(default, new Vector2(x, y) * 400);
        World.Run(2);
        Assert.Empty(Clicked);
        Assert.Equal("3", Click(0, 0));

        Drag(default, new Vector2(x, y) * -1200);
        World.Run(2);
        // The drag went far past the start. Once sprung back, "0" lies at the edge again, and 295
        // is just inside the view's 300.
        Assert.Equal("0", Click(x * 295, y * 295));
    }

    [Fact]
    public void A_flick_coasts_and_the_wheel_stops_at_the_end()
    {
        var view = List(Axis.Vertical);
        // Letting go without a rest keeps the speed, and the list travels well beyond the
        // pointer's 200.
        Drag(default, new(0, 200), restBeforeRelease: 0);
        World.Run(3);
        Assert.InRange(-view.Panel.Offset.Y - 200, 400, 700);

        PointAt(0, 0);
        InputFeed.TurnWheel(-40);
        World.Run(2);
        Assert.Equal("9", Click(0, -295));
        // Scrolling moves the content only; the visible window stays where it was.
        Assert.Equal(
            Vector2.Zero,
            view.Panel.AreaIn(Root.Node).Centre,
            (a, b) => Vector2.Distance(a, b) < 0.1f
        );
    }

    [Theory]
    [InlineData(2, 1, 0)]
    [InlineData(10, 1, 0)]
    [InlineData(10, 5, 800)]
    [InlineData(10, 9, 1400)]
    public void A_child_is_centred_as_far_as_the_ends_allow(int count, int child, float scrolled)
    {
        // Child 5 needs 5 * 200 - 200 = 800 to reach the centre. Child 9 would need 1600 but stops
        // at 1400, and two children fit without scrolling.
        var view = List(Axis.Horizontal, count);
        var grid = view.Node.Children[0];
        float start = view.Panel.Offset.X;
        grid.Add<ChildCentring>().CentreOn(grid.Children[child]);
        World.Run(2);
        Assert.Equal(scrolled, view.Panel.Offset.X - start, 0.5f);
    }

    [Fact]
    public void A_list_that_is_hidden_while_it_is_pulled_out_comes_back_in_place()
    {
        var view = List(Axis.Vertical);
        float start = view.Panel.Offset.Y;
        PointAt(0, 0);
        InputFeed.Press(Key.MouseLeft);
        World.RunFrame();
        PointAt(0, -500);
        World.RunFrame();
        // Hiding the list while it is held 500 past its start means that it sees neither the
        // release nor the spring back.
        view.Node.Active = false;
        InputFeed.Release(Key.MouseLeft);
        World.RunFrame();

        view.Node.Active = true;
        World.Run(2);
        Assert.Equal(start, view.Panel.Offset.Y, 1f);
    }

    [Fact]
    public void Centring_snaps_to_the_nearest_child()
    {
        var grid = List(Axis.Horizontal).Node.Children[0];
        var centring = grid.Add<ChildCentring>();
        // After 330, child 2 is 130 from the centre and child 3 only 70, so the list moves on to
        // "3".
        Drag(default, new(-330, 0));
        World.Run(2);

        Assert.Equal("3", centring.Centred!.Name);
        Assert.Equal(0, Root.Node.PointToLocal(centring.Centred.Position).X, 0.5f);
    }
}
