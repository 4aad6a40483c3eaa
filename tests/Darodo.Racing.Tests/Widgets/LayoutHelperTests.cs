/*
 * Checks layout and tap helpers by placing them under a widget root, letting simulated time pass
 * and comparing the resulting sizes, positions or states. Pieces hang on children of the root, so
 * areas and positions are compared in its units, with zero at the screen's centre. Taps go through
 * the input feed, whose pointer must first be moved over the widget.
 */
using Darodo.Menus;

namespace Darodo.Racing.Tests.Widgets;

/// <summary>The screen is 2730 whole units wide.</summary>
public class LayoutHelperTests : GameTest
{
    readonly WidgetRoot root;

    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees the pieces of another.
    /// </summary>
    public LayoutHelperTests() => root = WidgetRoot.Create("Root", depth: 3);

    T Place<T>(T widget, float x = 0)
        where T : Widget => root.Node.AddChild("Piece", new(x, 0, 0)).Add(widget);

    [Fact]
    public void Grid_cells_take_their_share_of_the_screen()
    {
        var panel = Place(new Panel());
        var grid = Place(new Widget()).Node.Add<CellGrid>();
        Sprite[] cells = [grid.Node.AddChild("A").Add<Sprite>(), grid.Node.AddChild("B").Add<Sprite>()];
        grid.Node.Add(new AutoSizeGrid { pPanel = panel });
        Run(0.1f);

        // A cell's pitch is a fifth of the screen, 2730 / 5 = 546, and the cell is 20 narrower,
        // which leaves the gap.
        Assert.Equal((2730, 526), (panel.Width, cells[1].Width));
        Assert.Equal(546, cells[1].Node.LocalPosition.X - cells[0].Node.LocalPosition.X);
    }

    [Fact]
    public void A_widget_anchors_itself_to_the_screen_at_start()
    {
        var widget = Place(new Widget());
        widget.Node.Add(
            new AnchorInRealTime
            {
                left2Target = AnchorInRealTime.HorizontalSides.Center,
                left = -100,
                right2Target = AnchorInRealTime.HorizontalSides.Center,
                right = 300,
                bottom = 68,
                top2Target = AnchorInRealTime.VerticalSides.Top,
                top = -168,
            }
        );
        Run(0.1f);

        // The screen reaches from -768 to 768 in height. The bottom is measured from its lower
        // edge, -768 + 68 = -700, and the top from its upper edge, 768 - 168 = 600.
        Assert.Equal(new Edges(-100, -700, 300, 600), widget.AreaIn(root.Node));
    }

    [Fact]
    public void Scalers_follow_the_screens_width_and_a_blocker_its_reference()
    {
        // The scaler is made from the node because one kind must be told which node to scale. It
        // gets a short run to do its work before the scale is read.
        Node Scaled(Func<Node, Component> scaler)
        {
            var node = root.Node.AddChild("Scaled");
            node.Add(scaler(node));
            Run(0.1f);
            return node;
        }

        Assert.Equal(4 / 3f, Scaled(node => new ScaleInitializer { ObjToScale = node }).LocalScale.X, 0.001f);
        // 2730 / 1365 = 2. A design wider than the screen, such as 4000 below, leaves the scale at
        // one instead of shrinking it.
        Assert.Equal(2, Scaled(_ => new ScaleToScreenWidth { designWidth = 1365 }).LocalScale.Y, 0.002f);
        Assert.Equal(Vector3.One, Scaled(_ => new ScaleToScreenWidth { designWidth = 4000 }).LocalScale);

        // The root is two units high in the world.
        var half = Place(new Widget { Size = new(1536, 768) }).Node;
        // The root's 1536 units of height are two world units, so a reference of 1536 by 768 must
        // give a scale of 2 by 1.
        var blocker = Scaled(_ => new BlockScreenResize { sizeReferenceObj = half }).LocalScale;
        Assert.Equal(0, Vector2.Distance(new(2, 1), blocker.AsVector2()), 0.01f);
    }

    [Fact]
    public void Two_labels_make_one_centred_line()
    {
        Label Word(string text) => Place(new Label { Text = text, Pivot = Pivot.Left });
        var (first, second) = (Word("Win"), Word("three more races"));
        root.Node.Add(new ArrangeText { l_yellow_text = first, l_text = second });

        var (left, right) = (first.AreaIn(root.Node), second.AreaIn(root.Node));
        // No frame runs between adding the component and measuring, so the labels must be arranged
        // by then: 20 apart, with the outer edges equally far from the centre.
        Assert.Equal(20, right.Left - left.Right, 0.1f);
        Assert.Equal(-left.Left, right.Right, 0.1f);
    }

    [Fact]
    public void A_currency_icon_makes_room_for_a_longer_amount()
    {
        var amount = Place(new Label(), x: 50);
        var icon = Place(new Sprite { Size = new(40) });
        root.Node.Add(new MoneyCenter { label = amount, sprite = icon });
        foreach (string text in new[] { "5", "1250000" })
        {
            amount.Text = text;
            Run(0.1f);
            // Measured again after each text, so the icon must follow the label's left edge as the
            // amount grows.
            Assert.Equal(amount.AreaIn(root.Node).Left - 40, icon.Node.LocalPosition.X, 0.1f);
        }
    }

    [Fact]
    public void A_tap_toggles_a_panel_and_switches_elements()
    {
        var toggle = root.Node.Add(new PanelToggle { panel = Place(new Widget()).Node });
        var hint = Place(new Widget()).Node;
        Place(new Widget { Size = new(200) })
            .Node.With(
                new HitBox(),
                new TapControl { clickDelegate = toggle.Clicked },
                new SwitchElements(),
                new SwitchUIElements { deactivateUI = [hint] }
            );
        InputFeed.MovePointer(root.ToScreen(default, root.Node));
        // The first tap hides the panel and the second shows it again, while the hint stays hidden
        // because its component only deactivates.
        foreach (bool shown in new[] { false, true })
        {
            InputFeed.Tap(Key.MouseLeft);
            Run(0.1f);
            Assert.Equal((shown, false), (toggle.panel.Active, hint.Active));
        }
    }

    [Fact]
    public void Only_the_second_of_two_quick_clicks_runs_a_double_tap()
    {
        int runs = 0;
        Place(new Widget { Size = new(200) })
            .Node.With(new HitBox(), new DoubleTapControl { evtDelegate = () => runs++ });
        InputFeed.MovePointer(root.ToScreen(default, root.Node));
        // The second tap comes a second after the first, too late to pair with it. The third
        // follows after 0.1 seconds and completes the pair.
        foreach (var (wait, expected) in new[] { (1, 0), (1, 0), (0.1f, 1) })
        {
            Run(wait);
            InputFeed.Tap(Key.MouseLeft);
            RunFrames(2);
            Assert.Equal(expected, runs);
        }
    }
}
