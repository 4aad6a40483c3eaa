/*
 * Builds the gauges and input controls of the theme as node trees. A builder makes its shapes
 * first, catches those that will change through Into, and hands them to the component that drives
 * them. Bars and sliders share BarFill, switches and tick boxes share Toggling, and ScrollGrid
 * places its cells before it passes them to Scroller. The builders keep no state of their own.
 */
namespace Darodo.Content;

public static partial class Theme
{
    /// <summary>A <see cref="FillBar"/>; its sprite is the child "Fill".</summary>
    public static Node Bar(Color color, int width = 400, int height = 28, float value = 0) =>
        Track(new FillBar(), color, width, height, value);

    /// <summary>An icon, a name and a number (the child "Top/Value") over a <see cref="Bar"/>.</summary>
    public static Node StatBar(string icon, string key, int width = 620, float value = 0, string number = "") =>
        Column(
                Row(
                        Icon(icon, 52).Tinted(Palette.Cyan),
                        Caption(key).Aligned(Pivot.Left).Grow(),
                        Value(number).FontSize(44)
                    )
                    .Gap(14)
                    .Stretch()
                    .Size(width, 54)
                    .Named("Top"),
                Bar(Palette.Cyan, width, 26, value).Stretch()
            )
            .Gap(6)
            .Wide(width)
            .Named(key);

    /// <summary>A <see cref="Slider"/>.</summary>
    public static Node SliderBar(int width = 700, float value = 0.5f)
    {
        var thumb = Shape("knob", 56, 80);
        var track = Shape("bar_track", width, 32).With(BarFill(Palette.Amber).Into(out Sprite fill)).Settled();
        // The box is one thumb width (56) wider than the track, so that the thumb can overhang
        // either end by half of itself, 28.
        return Box(width + 56, 100, track.At(Pivot.Centre), thumb)
            .Named("Slider")
            .With(
                new HitBox(),
                new Button
                {
                    TintTarget = thumb.Require<Sprite>(),
                    HoverColor = Palette.Cyan,
                    PressedColor = Palette.Amber,
                },
                new Slider
                {
                    Foreground = fill,
                    Thumb = thumb,
                    Value = value,
                }
            );
    }

    /// <summary>An on and off <see cref="Toggle"/>.</summary>
    public static Node Switch(bool on = false)
    {
        // The sheen has the size of the ink slant that it covers. The knob, 64 wide and 52 from
        // the centre, reaches 84 of the 85 that half the slant measures.
        var lit = Group(
            Shape("slant_sheen", 170, 64).Tinted(Palette.Cyan),
            Shape("knob", 64, 84).Offset(52, 0),
            Icon("check", 40).Tinted(Palette.Ink).Offset(-26, 0)
        );
        var unlit = Shape("knob", 64, 84).Tinted(Palette.Muted).Offset(-52, 0);
        // The ink slant is 12 narrower and 8 lower than the one behind it. The edge left over, 6
        // at the sides and 4 above and below, is the rim that Toggling tints.
        var node = Box(
            190,
            100,
            Shape("slant", 182, 72).Into(out Widget rim),
            Shape("slant", 170, 64).Tinted(Palette.Ink),
            unlit,
            lit
        );
        return Toggling(node, rim, lit, unlit, on).Named("Switch");
    }

    /// <summary>A <see cref="Toggle"/> with a tick box and a caption.</summary>
    public static Node CheckBox(string key, bool on = false)
    {
        var box = Group(
            Shape("plate_inset", 76, 76),
            Shape("frame_thin", 76, 76).Into(out Widget frame),
            Icon("check", 52).Tinted(Palette.Amber).Into(out Node tick)
        );
        // The whole row becomes the button, not just the box. There is no off look: an unticked
        // box only lacks its tick.
        return Toggling(Row(box, Caption(key)), frame, tick, null, on).Named(key);
    }

    /// <summary>A caption on the left and a control on the right, across a column.</summary>
    public static Node SettingRow(string key, Node control) =>
        Row(Caption(key).Aligned(Pivot.Left).Grow(), control).Stretch();

    /// <summary>A <see cref="TextField"/>, which shows the hint while it is empty.</summary>
    public static Node TextBox(string hintKey, int width = 800, int maxLength = 24)
    {
        // The icon takes 76 on the right, being 48 wide and 28 in, so text that stops at 96 keeps
        // a gap of 20. Label and hint share this room, so that one stands where the other did.
        var room = new Edges(32, 8, 96, 8);
        var node = Shape("plate_inset", width, 108)
            .With(
                Value("", TextStyle.Body with { Color = Palette.White })
                    .Aligned(Pivot.Left)
                    .Cover(room)
                    .Into(out Label label),
                Text(hintKey, TextStyle.Body with { Color = Palette.Disabled })
                    .Aligned(Pivot.Left)
                    .Cover(room)
                    .Into(out Node hint),
                Shape("solid", 4, 56).Tinted(Palette.Amber).Into(out Widget caret),
                Icon("edit", 48).Tinted(Palette.Cyan).At(Pivot.Right, -28)
            );
        label.ReadsMarkup = false;
        return node.Clickable()
            .Named(hintKey)
            .With(
                new TextField
                {
                    Label = label,
                    Placeholder = hint,
                    Caret = caret,
                    MaxLength = maxLength,
                }
            );
    }

    /// <summary>A row of stars, the first <paramref name="lit"/> of them gold.</summary>
    public static Node Stars(int lit, int count = 5, int size = 56) =>
        Row(
                Enumerable
                    .Range(0, count)
                    .Select(i => i < lit ? Icon("star_gold", size) : Icon("star", size).Tinted(Palette.Steel))
            )
            .Gap(4)
            .Named("Stars");

    /// <summary>A <see cref="ScrollView"/> with a bar, round one piece of any length, such as a column.</summary>
    public static Node Scroller(Axis axis, int width, int height, Node content, bool withBar = true)
    {
        var view = new ScrollView { Axis = axis };
        var panel = Make(
                "Scroll view",
                new Panel
                {
                    Width = width,
                    Height = height,
                    Clips = true,
                },
                [content]
            )
            .With(new HitBox(), view);
        view.ScrollToStart();
        // The bar lies beyond the view's edge, so it is a sibling of the panel; as a child it
        // would be clipped away.
        return Box(
                width,
                height,
                withBar ? [panel, ScrollBarOf(view, axis == Axis.Horizontal ? width : height)] : [panel]
            )
            .Named("Scroller");
    }

    /// <summary>
    /// A <see cref="ScrollView"/> whose child "Grid" is a <see cref="CellGrid"/>, with as many cells across as fit. Code may
    /// fill it later.
    /// </summary>
    public static Node ScrollGrid(
        Axis axis,
        int width,
        int height,
        int cellWidth,
        int cellHeight,
        bool withBar = true,
        params IEnumerable<Node> cells
    )
    {
        bool sideways = axis == Axis.Horizontal;
        // Counts whole cells only: a width of 1000 with cells of 300 gives 3. At least 1 remains
        // where a cell is larger than the view. A cell size of zero throws.
        int across = Math.Max(sideways ? height / cellHeight : width / cellWidth, 1);
        var grid = new CellGrid
        {
            CellWidth = cellWidth,
            CellHeight = cellHeight,
            CellsPerLine = across,
            Axis = sideways ? Axis.Vertical : Axis.Horizontal,
        };
        var content = new Node("Grid").With(grid).With(cells);
        grid.Arrange();
        // Puts the first cell at the start of the view, measured from its centre. In a vertical
        // view of 1000 by 600 with 3 cells of 300 by 200 across, that is (-300, 200): the cell's
        // top meets the view's top at 300, and the line spans -450 to 450. The number of cells
        // plays no part, so an empty grid is placed right for later filling.
        content.Offset(
            sideways ? (cellWidth - width) / 2f : (1 - across) * cellWidth / 2f,
            sideways ? (across - 1) * cellHeight / 2f : (height - cellHeight) / 2f
        );
        return Scroller(axis, width, height, content, withBar);
    }

    static Node ScrollBarOf(ScrollView view, int length)
    {
        const int Thickness = 12,
            Grip = 36;
        var (width, height, side) =
            view.Axis == Axis.Horizontal ? (length, Thickness, Pivot.Bottom) : (Thickness, length, Pivot.Right);
        var handle = Shape("solid", width, height).Tinted(Palette.Cyan);
        view.Bar = new ScrollBar { Axis = view.Axis, Handle = handle.Require<Widget>() };
        // Moves the bar outwards by (36 + 12) / 2 = 24. A vertical bar then spans 12 to 24 beyond
        // the view's edge, and its hit box, 36 wide about the same centre, spans 0 to 36, clear of
        // the content.
        var outwards = (side.Share() * 2 - Vector2.One) * (Grip + Thickness) / 2;
        return Shape("solid", width, height)
            .Tinted(Palette.Ink)
            .Faded(0)
            .Named("Scroll bar")
            .With(handle)
            .With(new HitBox { Size = Vector2.Max(new(width, height), new(Grip)) }, view.Bar)
            .At(side, outwards.X, outwards.Y);
    }

    static Node Track(FillBar bar, Color color, int width, int height, float value)
    {
        var node = Shape("bar_track", width, height).Named("Bar").With(BarFill(color).Into(out Sprite fill));
        bar.Foreground = fill;
        bar.Value = value;
        return node.With(bar).Settled();
    }

    /// <summary>
    /// Cover replaces the size of 0 by 0 with the parent's, less the margin: a bar of 400 by 28
    /// gets a fill of 390 by 20. There is no parent yet at this point, so callers must settle the
    /// track once the fill is on it.
    /// </summary>
    static Node BarFill(Color color) => Shape("bar_fill", 0, 0).Tinted(color).Cover(new(5, 4)).Named("Fill");

    static Node Toggling(Node node, Widget rim, Node onLook, Node? offLook, bool on)
    {
        var button = AddButton(node, null, [], null);
        button.TintTarget = rim;
        button.NormalColor = Palette.Steel;
        button.PressedColor = Palette.Cyan;
        button.DisabledColor = Palette.Ink;
        // AddButton has set this state already, but before the button had a tint target or these
        // colours. Setting it again colours the rim at once.
        button.SetState(ButtonState.Normal, instant: true);
        return node.With(
            new Toggle
            {
                OnLook = onLook,
                OffLook = offLook,
                IsOn = on,
            }
        );
    }
}
