/*
 * Checks which widget receives the pointer and what a press, drag or release then does to it.
 * Tests build overlapping nodes, aim in root units with the helpers of WidgetTest, and compare the
 * names noted in Clicked. Depth, clipping, rotation and developer windows decide the target;
 * buttons, sliders and text fields show the outcome. Trigger records the press state it is told
 * of, and LeftHalfWindow covers half the screen.
 */
namespace Darodo.Engine.Tests;

public class PointerTests : WidgetTest
{
    [Fact]
    public void The_topmost_enabled_hit_box_takes_the_click_even_when_invisible()
    {
        var popup = Place("Popup", new Panel { Depth = 1 });
        var blocker = Place("Blocker", new Widget { Size = new(3000), Alpha = 0 }, parent: popup)
            .With(new HitBox());
        // The widget's depth of 50 counts only within its own panel, so it does not lift the
        // button above the popup of depth 1. It does beat "later", which overlaps it from 0 to
        // 100.
        PlaceButton("raised").Require<Widget>().Depth = 50;
        PlaceButton("later", x: 100);

        Assert.Equal("", Click(50, 0));
        Assert.Null(WidgetProbe.ClickPoint(WidgetProbe.FindControl("RAISED")!));

        blocker.Require<HitBox>().Enabled = false;
        Assert.Equal("raised", Click(50, 0));
        Assert.Equal("later", Click(150, 0));
        Assert.Equal(["raised", "later"], WidgetProbe.Clickable().Select(node => node.Name));
    }

    [Fact]
    public void A_developer_window_keeps_clicks_from_the_widgets_under_it()
    {
        PlaceButton("wide", x: 0).Require<Widget>().Size = new(1000);
        new Node("Tool").Add<LeftHalfWindow>();
        World.RunFrame();

        Assert.Equal("", Click(-50, 0));
        Assert.Equal("wide", Click(50, 0));
    }

    [Fact]
    public void Clips_cut_off_input_also_when_nested()
    {
        var outer = Place("Outer", new Panel { Size = new(400), Clips = true });
        var inner = Place("Inner", new Panel { Size = new(2000), Clips = true }, parent: outer);
        // The button spans 100 to 300 and the inner clip reaches 1000, but the outer one ends at
        // 200. The point at 210 is therefore cut off.
        PlaceButton("edge", x: 200, parent: inner);

        Assert.Equal("edge", Click(190, 0));
        Assert.Equal("", Click(210, 0));
    }

    [Fact]
    public void A_turned_button_under_a_perspective_root_in_front_is_hit_where_it_is_seen()
    {
        PlaceButton("behind", 900, 500);
        WidgetRoot front = WidgetRoot.Create("Front", depth: 1, fieldOfView: 50);
        PlaceButton("turned", 900, 500, front.Node).LocalEuler = new(0, 0, 45);

        // The point is 130 right of the centre: outside an upright square, which reaches 100, but
        // inside the turned one, whose corner reaches about 141. The next point is off by 90 both
        // ways, so it misses the turned button and hits the upright one behind.
        Assert.Equal("turned", Click(1030, 500));
        Assert.Equal("behind", Click(990, 590));
    }

    [Fact]
    public void A_slip_is_still_a_click_but_a_drag_or_a_release_elsewhere_is_not()
    {
        // Buttons must work while the game is paused.
        Clock.Scale = 0;
        PlaceButton("button");
        // The first drag ends on the button, which reaches 100, but is too long for a click. The
        // second is only 10 long and ends outside.
        Drag(default, new(60, 0));
        Drag(new(95, 0), new(105, 0));
        Assert.Empty(Clicked);

        Drag(default, new(8, 0));
        Assert.Single(Clicked);
    }

    [Fact]
    public void A_button_that_closes_its_screen_finishes_the_click_and_comes_back_unlit()
    {
        var node = PlaceButton("first");
        var button = node.Require<Button>();
        button.Clicks.Add(() => node.Active = false);
        // Emptying the list while it is being run, on a node already hidden, must not stop the
        // second Button on the same node from being called.
        button.Clicks.Add(button.Clicks.Clear);
        node.Add(new Button { Clicks = { () => Clicked.Add("second") } });

        Assert.Equal("first,second", Click(0, 0));
        // The pointer leaves while the button is hidden, so the button gets no chance to notice.
        // It must still not come back highlighted.
        PointAt(500, 0);
        World.RunFrame();
        node.Active = true;
        Assert.Equal(ButtonState.Normal, button.State);

        button.Usable = false;
        // The second Button still has its handler, so the empty result shows that making the first
        // unusable silences the whole node. The click is made before the state is read.
        Assert.Equal(("", ButtonState.Disabled), (Click(0, 0), button.State));
    }

    [Fact]
    public void Whatever_was_pressed_hears_of_the_release_even_if_it_has_been_hidden_since()
    {
        var trigger = PlaceButton("trigger").Add<Trigger>();
        PointAt(0, 0);
        InputFeed.Press(Key.MouseLeft);
        World.RunFrame();
        Assert.True(trigger.IsHeld);

        trigger.Node.Active = false;
        InputFeed.Release(Key.MouseLeft);
        World.RunFrame();
        Assert.False(trigger.IsHeld);
        Assert.Empty(Clicked);
    }

    [Fact]
    public void A_slider_follows_the_pointer_past_its_ends()
    {
        var node = Place("Slider", new Sprite { Size = new(400, 50) }).With(new HitBox());
        var slider = node.Add(new Slider { Foreground = node.Require<Sprite>() });

        Click(-100, 0);
        // The slider spans -200 to 200, so -100 lies a quarter of the way along.
        Assert.Equal(0.25f, slider.Foreground!.FillAmount, 0.01f);
        // The pointer ends far outside the hit box in both directions; the drag keeps hold of the
        // slider and the value stops at 1.
        Drag(default, new(900, 300));
        Assert.Equal(1, slider.Value);
    }

    [Fact]
    public void A_text_field_takes_typing_between_a_click_and_enter()
    {
        var node = Place("Name", new Widget()).With(new HitBox());
        List<string> submitted = [];
        var field = node.Add(
            new TextField { Label = Place("Text", new Label(), parent: node).Require<Label>(), MaxLength = 4 }
        );
        field.Submitted.Add(() => submitted.Add(field.Text));

        // A frame follows each step, so the input is handled in this order. The "x" comes before
        // the field has focus and is lost, "Гонщик" is cut to 4 letters, Backspace leaves "Гон",
        // Return submits it, and "y" comes too late.
        foreach (
            var step in new Action[]
            {
                () => InputFeed.Type("x"),
                () => Click(0, 0),
                () => InputFeed.Type("Гонщик"),
                () => InputFeed.Tap(Key.Backspace),
                () => InputFeed.Tap(Key.Return),
                () => InputFeed.Type("y"),
            }
        )
        {
            step();
            World.RunFrame();
        }
        Assert.Equal(["Гон"], submitted);
        Assert.Equal("Гон", field.Text);
    }

    sealed class Trigger : Component
    {
        public bool IsHeld { get; private set; }

        protected internal override void OnPressed(bool down) => IsHeld = down;
    }

    sealed class LeftHalfWindow : Component
    {
        protected override void OnDebugGui() =>
            Gui.Window(new(0, 0, Screen.Width / 2, Screen.Height), "", () => { });
    }
}
