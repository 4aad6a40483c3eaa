/*
 * Checks the paging, carousel and scroll helpers on a horizontal list of square cells. Most tests
 * build a list with one behaviour on its grid, drag it with a simulated mouse and read where cells
 * come to rest. A default list shows three cells, centred at -200, 0 and 200 in the root's units,
 * so a first cell at -200 means that the list is at its start.
 */
using Darodo.Menus;

namespace Darodo.Racing.Tests.Widgets;

public class PagedScrollerTests : GameTest
{
    const int Cell = 200;

    readonly WidgetRoot root;

    public PagedScrollerTests() => root = WidgetRoot.Create("Root", depth: 3);

    /// <summary>
    /// Without a given behaviour the grid gets MoraqCenterOnChild. The behaviour is added inside
    /// the template, so it is there when the list is instantiated, and a second of running lets the
    /// list settle. The grid returned is one found below the root, so a test should build a single
    /// list.
    /// </summary>
    CellGrid List(int count, int width = 3 * Cell, int rows = 1, Component? behaviour = null)
    {
        new Template(() =>
        {
            var scroller = Theme.ScrollGrid(
                Axis.Horizontal,
                width,
                rows * Cell + 150,
                Cell,
                Cell,
                withBar: false,
                Enumerable.Range(0, count).Select(_ => Theme.Box(Cell, Cell))
            );
            scroller.Child("Scroll view/Grid")!.Add(behaviour ?? new MoraqCenterOnChild());
            return scroller;
        }).Instantiate(root.Node);
        Run(1);
        return root.Node.GetBelow<CellGrid>()!;
    }

    /// <summary>
    /// The button stays down from the centre to the given distance and is released only there.
    /// Negative distances drag left, towards later cells. The two seconds afterwards let the list
    /// come to rest.
    /// </summary>
    void Swipe(float distance)
    {
        foreach (float x in new[] { 0, distance })
        {
            InputFeed.MovePointer(root.ToScreen(new(x, 0), root.Node));
            InputFeed.Press(Key.MouseLeft);
            Run(0.5f);
        }
        InputFeed.Release(Key.MouseLeft);
        Run(2);
    }

    /// <summary>
    /// Rounds to whole units, which is why some expectations allow a difference of one.
    /// </summary>
    int XOf(Node node) => Maths.Round(root.Node.PointToLocal(node.Position).X);

    [Fact]
    public void Each_swipe_turns_one_page_and_the_last_page_aligns_right()
    {
        var pager = List(10).Node.Require<MoraqCenterOnChild>();
        List<int> announced = [];
        // The steps run on one list, each from where the last ended. Item 9 is alone on its page,
        // so the view shows 7 to 9 with it on the right. Going back keeps that alignment, showing
        // 4 to 6 and then 1 to 3, until page 0 aligns left again.
        MoraqCenterOnChild.pageSet += announced.Add;

        (float Swipe, int Item, int X)[] steps =
        [
            (-100, 3, -Cell),
            (-30, 3, -Cell),
            (-900, 6, -Cell),
            (-100, 9, Cell),
            (100, 6, Cell),
            (100, 3, Cell),
            (100, 0, -Cell),
        ];
        foreach (var (swipe, item, x) in steps)
        {
            Swipe(swipe);
            Assert.Equal((item, x), (pager.currentItem, XOf(pager.centeredObject!)));
        }
        // Seven swipes give six announcements, as the drag of 30 turns no page.
        Assert.Equal([1, 2, 3, 2, 1, 0], announced);

        // The argument is a child's index, not a page: child 7 is on page 7 / 3 = 2, whose first
        // item is 6. The count stays at six, so this call announces nothing.
        pager.ChangePageTo(7);
        Assert.Equal((2, 6, 6), (pager.CurrentPage, pager.currentItem, announced.Count));
    }

    [Fact]
    public void A_short_drag_on_a_list_of_two_rows_keeps_the_page_and_a_reset_aligns_left()
    {
        var pager = List(18, rows: 2).Node.Require<MoraqCenterOnChild>();
        Swipe(-100);
        Swipe(30);
        Assert.Equal(1, pager.CurrentPage);

        // Moves on from page 1 first, so that the reset has a way to go back.
        Swipe(-100);
        pager.ResetPosition();
        Run(2);
        Assert.Equal((0, -Cell), (pager.CurrentPage, XOf(pager.Node.Children[0])));
    }

    /// <summary>
    /// The index 99 is brought down to the last child, 3. A panel of 150 is narrower than a cell
    /// but still counts as one cell a page, and an empty list stays at item 0.
    /// </summary>
    [Theory]
    [InlineData(0, 600, 0)]
    [InlineData(4, 150, 3)]
    [InlineData(4, 600, 3)]
    public void An_empty_list_a_narrow_panel_or_a_child_out_of_range_does_no_harm(
        int count,
        int width,
        int item
    )
    {
        var pager = List(count, width).Node.Require<MoraqCenterOnChild>();
        pager.ChangePageTo(99);
        Assert.Equal(item, pager.currentItem);
    }

    /// <summary>
    /// Pages start at cells 0, 3 and 6, or 600 units apart. A drag of 200 is nearer to the first
    /// and one of 400 nearer to the second. A page starting at 9 would show one cell, so the
    /// longest drag stops at 6.
    /// </summary>
    [Theory]
    [InlineData(-200, 0)]
    [InlineData(-400, 3)]
    [InlineData(-2500, 6)]
    public void The_nearest_page_is_shown_but_never_one_past_the_last_full_view(float swipe, int first)
    {
        var grid = List(10, behaviour: new PelkinCenterOnChild { useDefault = false });
        Swipe(swipe);
        Assert.Equal(-199, XOf(grid.Node.Children[first]), 1f);
    }

    /// <summary>
    /// Five cells at three a page make two pages, and three cells in a panel for one make three. A
    /// single page shows no dots and hides the marker too.
    /// </summary>
    [Theory]
    [InlineData(5, 600, 2)]
    [InlineData(3, 600, 0)]
    [InlineData(3, 150, 3)]
    public void There_is_a_dot_a_page_unless_there_is_only_one(int count, int width, int dots)
    {
        var grid = List(count, width);
        root.Node.With(Theme.PageDots().Into(out DotScrollBar bar));
        bar.UpdateDotList(grid);
        Swipe(-100);

        Assert.Equal(dots, bar.Node.Children.Count(dot => dot.ActiveInTree));
        Assert.Equal(dots > 0, bar.dotController.Node.Active);
        // The swipe has turned to the second page, so the marker must stand on the second dot.
        if (dots > 0)
            Assert.Equal(XOf(bar.Node.Children[1]), XOf(bar.dotController.Node));
    }

    [Fact]
    public void A_carousel_moves_its_last_item_to_the_front_without_a_jump()
    {
        var grid = List(8, behaviour: new EnabledStatus());
        var view = grid.Node.GetAbove<ScrollView>()!;
        // Lets the list be dragged right beyond its start, where the last item has to fill the
        // gap.
        view.Bounded = false;
        grid.Node.Add(new GridCarousel { scrollView = view });
        Run(0.1f);
        var (first, last) = (grid.Node.Children[0], grid.Node.Children[^1]);
        int before = XOf(first);

        Swipe(250);

        Assert.Same(last, grid.Node.Children[0]);
        // The first cell moves by just the drag's 250, so reordering the children has not shifted
        // it as well.
        Assert.Equal(before + 250, XOf(first), 1f);
    }

    [Fact]
    public void A_widget_is_moved_just_into_view_and_a_screen_switch_resets_the_list()
    {
        var grid = List(10, behaviour: new EnabledStatus());
        var view = grid.Node.Parent!.With(new MoveToVisible(), new UIResetScrollView());
        int XAfterShowing(int index)
        {
            view.Require<MoveToVisible>().Move(grid.Node.Children[index].Require<Widget>());
            Run(2);
            return XOf(grid.Node.Children[index]);
        }

        // Cell 1 is in view already, so nothing moves. Cell 6 is brought in only as far as the
        // right side, and MoveToBeginning takes it to the left.
        Assert.Equal(0, XAfterShowing(1));
        Assert.Equal(197.5f, XAfterShowing(6), 1f);
        view.Require<MoveToVisible>().MoveToBeginning(grid.Node.Children[6].Require<Widget>());
        Run(2);
        Assert.Equal(-197.5f, XOf(grid.Node.Children[6]), 1f);

        root.Node.Add<SwitchUIPanel>().Activate();
        Run(0.1f);
        Assert.Equal(-Cell, XOf(grid.Node.Children[0]));
    }

    [Fact]
    public void A_list_is_nudged_when_shown_again_and_can_be_locked_at_its_start()
    {
        var grid = List(10, behaviour: new UIResetGrid());
        var view = grid.Node.Parent!.With(new ScrollTheView { scrollAmount = -1 });
        Run(1);
        Assert.Equal(-Cell, XOf(grid.Node.Children[0]));

        // Showing the view for the first time did not move it; only hiding and showing it again
        // gives the nudge to the left.
        view.Active = false;
        view.Active = true;
        Run(1);
        Assert.True(XOf(grid.Node.Children[0]) < -Cell);

        view.Add(new ResetScrollPosition { stopScroll = true });
        Run(1);
        Swipe(-300);
        Assert.Equal(-Cell, XOf(grid.Node.Children[0]));

        // With the first cell hidden, the reset must lay the grid out again, so that the second
        // cell takes its place.
        grid.Node.Children[0].Active = false;
        root.Node.Add<SwitchUIPanel>().Activate();
        Run(0.1f);
        Assert.Equal(-Cell, XOf(grid.Node.Children[1]));
    }

    [Fact]
    public void Dragging_the_scroll_bar_to_its_end_shows_the_last_cell()
    {
        new Template(() =>
            Theme.ScrollGrid(
                Axis.Horizontal,
                3 * Cell,
                Cell + 150,
                Cell,
                Cell,
                withBar: true,
                Enumerable.Range(0, 10).Select(_ => Theme.Box(Cell, Cell))
            )
        ).Instantiate(root.Node);
        Run(1);
        var bar = root.Node.GetBelow<ScrollBar>()!;
        // The second point is 900 right of the handle, farther than the list's width of 600, so
        // the drag reaches the bar's end.
        foreach (float x in new[] { 0, 900 })
        {
            InputFeed.MovePointer(root.ToScreen(new(x, 0), bar.Handle.Node));
            InputFeed.Press(Key.MouseLeft);
            Run(0.5f);
        }

        Assert.Equal(Cell, XOf(root.Node.GetBelow<CellGrid>()!.Node.Children[^1]), 1f);
    }

    [Fact]
    public void A_carousel_gets_two_spare_buttons_an_end_and_pages_are_left_in_reverse_order()
    {
        var carousel = root.Node.Add(new UICarousel { buttonTemplate = new(() => new Node("Spare")) });
        Run(0.1f);
        Node[] spares = [.. carousel.startBufElement.Union(carousel.endBufElement)];
        // Union drops duplicates, so four nodes mean that the two ends share none.
        Assert.Equal(4, spares.Count(spare => spare.Parent == root.Node));

        var pages = root.Node.Add<PageSystem>();
        // The second argument is the page being left. Going back returns these last first, and
        // null once none remain.
        pages.GoToPage(spares[1], spares[0]);
        pages.GoToPage(spares[2], spares[1]);
        Assert.Equal([spares[1], spares[0], null], [pages.GoBack(), pages.GoBack(), pages.GoBack()]);
    }

    [Fact]
    public void A_flick_past_the_threshold_moves_on_although_the_same_child_is_nearest()
    {
        // A drag of 25 stays short of the threshold and springs back. One of 60 passes it and
        // moves on by one cell, though cell 0, being 200 wide, is still the nearest.
        var grid = List(10, behaviour: new PelkinCenterOnChild { nextPageThreshold = -30 });
        Swipe(-25);
        Assert.Equal(-Cell, XOf(grid.Node.Children[0]));
        Swipe(-60);
        Assert.Equal(-198, XOf(grid.Node.Children[1]));
    }
}
