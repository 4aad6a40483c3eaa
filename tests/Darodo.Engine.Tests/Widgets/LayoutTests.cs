/*
 * Checks the rules that place widgets: Flow lines up children, Pin holds a node to a side of the
 * root, and Anchor ties one widget to the edges of another. Areas are compared in root units, as
 * left, bottom, right and top. Frames must run before the check, since the rules act on the layout
 * over time.
 */
namespace Darodo.Engine.Tests;

public class LayoutTests : WidgetTest
{
    [Fact]
    public void A_row_closes_up_and_its_pin_and_anchors_follow()
    {
        var row = Place("Row", new Widget { HugsWidth = true, HugsHeight = true });
        Node[] cells =
        [
            .. Enumerable
                .Range(0, 3)
                .Select(_ => Place("Cell", new Widget { Size = new(100, 50) }, parent: row)),
        ];
        row.With(new Flow { Gap = 10, Padding = new(5) }, new Pin { Side = Pivot.TopRight });
        var shadow = Place("Shadow", new Widget(), parent: Place("Other panel", new Panel(), 300, 300))
            .With(Anchor.Covering(new(-1), cells[0]));

        cells[1].Active = false;
        World.Run(0.1f);

        // Two cells remain, so the row is 100 + 10 + 100 + 2 * 5 = 220 wide and 50 + 2 * 5 = 60
        // high. The shadow is the first cell grown by 1 on each side, although it has another
        // parent.
        Assert.Equal(new Edges(1145.5f, 708, 1365.5f, 768), row.Require<Widget>().AreaIn(Root.Node));
        Assert.Equal(new Edges(1149.5f, 712, 1251.5f, 764), shadow.Require<Widget>().AreaIn(Root.Node));
    }

    [Fact]
    public void A_rule_leaves_alone_what_a_tween_has_moved()
    {
        var node = Place("Banner", new Widget())
            .With(new Pin { Side = Pivot.Top }, new PositionTween { To = new(7, 7, 0) });
        World.Run(2);
        Assert.Equal(new(7, 7, 0), node.LocalPosition);
    }
}
