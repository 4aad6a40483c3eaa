namespace Darodo.Content;

/// <summary>
/// The pieces that every screen is made of. Each function returns a node; <see cref="Modifiers"/> adjust it and hand its
/// widgets to the game's components. Sizes are in root units: the screen is 2731 by 1536.
/// </summary>
public static partial class Theme
{
    public const int Margin = 72;
    public const int Spacing = 24;
    public const int TopBarHeight = 150;
    public const int ButtonHeight = 124;

    /// <summary>The panel depth of popups. Screens are at 0.</summary>
    public const int PopupDepth = 100;
    public const string ClickSound = "UiSounds/click";

    /// <summary>The plates and shapes of "Art/Ui" and the icons of "Art/Icons".</summary>
    public static Atlas Art { get; } = Atlas.FromSvgFiles("Interface", ContentFiles.All, "Art/Ui", "Art/Icons");

    /// <summary>Lays children over one another, centred unless pinned. It is as large as the largest.</summary>
    public static Node Group(params IEnumerable<Node> children)
    {
        Node[] members = [.. children];
        var size = members.Aggregate(
            Vector2.Zero,
            (largest, child) =>
                Vector2.Max(
                    largest,
                    child.Get<Anchor>() is null ? child.Get<Widget>()?.Size ?? default : default
                )
        );
        return Make("Group", new Widget { Size = size }, members);
    }

    /// <summary>An empty rectangle in which children lie centred or pinned.</summary>
    public static Node Box(int width, int height, params IEnumerable<Node> children) =>
        Make("Box", new Widget { Width = width, Height = height }, children);

    public static Node FullScreen(string name, params IEnumerable<Node> children) =>
        Box(WidgetRoot.DesignWidth, WidgetRoot.DesignHeight, children).Named(name);

    /// <summary>Children side by side. It closes up when one is hidden, and follows texts that change.</summary>
    public static Node Row(params IEnumerable<Node> children) =>
        Line("Row", new Widget(), Axis.Horizontal, default, children);

    public static Node Column(params IEnumerable<Node> children) =>
        Line("Column", new Widget(), Axis.Vertical, default, children);

    /// <summary>Takes the room left in a row or column of a set size, pushing its neighbours apart.</summary>
    public static Node Spacer() => Box(0, 0).Named("Spacer").Grow();

    /// <summary>A centred block of equal cells, filled row by row, with room for <paramref name="rows"/> rows.</summary>
    public static Node Grid(
        int columns,
        int rows,
        int cellWidth,
        int cellHeight,
        params IEnumerable<Node> cells
    )
    {
        var grid = new CellGrid
        {
            CellWidth = cellWidth,
            CellHeight = cellHeight,
            CellsPerLine = columns,
            Pivot = Pivot.Centre,
        };
        var node = Box(columns * cellWidth, rows * cellHeight, cells).Named("Grid").With(grid);
        grid.Arrange();
        return node;
    }

    /// <summary>A column on the standard panel.</summary>
    public static Node Plate(params IEnumerable<Node> children) =>
        Line("Plate", Sliced("plate"), Axis.Vertical, new(44, 36), children);

    /// <summary>A row in a dark well, for read-outs.</summary>
    public static Node Inset(params IEnumerable<Node> children) =>
        Line("Inset", Sliced("plate_inset"), Axis.Horizontal, new(28, 14), children).Gap(14);

    /// <summary>A picture of <see cref="Art"/> over a rectangle: sliced if it has a border, else stretched.</summary>
    public static Node Shape(string sprite, int width, int height) =>
        Make(sprite, Sliced(sprite), []).Size(width, height);

    /// <summary>A picture of any atlas, fitted into a rectangle in its own proportions.</summary>
    public static Node Image(Atlas atlas, string sprite, int width, int height) =>
        Make(
            "Image",
            new Sprite
            {
                Atlas = atlas,
                SpriteName = sprite,
                Mode = SpriteMode.Fitted,
                Width = width,
                Height = height,
            },
            []
        );

    public static Node Icon(string name, int size = 72) => Image(Art, name, size, size).Named("Icon");

    /// <summary>A thin line across a column.</summary>
    public static Node Divider() => Shape("fade_sides", 100, 3).Tinted(Palette.Steel).Stretch();

    public static Node Glow(Color color, int size) => Shape("glow", size, size).Tinted(color);

    /// <summary>Slowly turning beams, to put behind a prize.</summary>
    public static Node Rays(Color color, int size) =>
        Group(Glow(color, size * 3 / 4), Shape("rays", size, size).Tinted(color).Spinning(24));

    /// <summary>A six-sided badge with a rim of colour, behind an emblem.</summary>
    public static Node Medallion(Color accent, int size, params IEnumerable<Node> emblem) =>
        Group([Shape("medallion", size, size).Tinted(accent), .. emblem]);

    /// <summary>A white icon on a <see cref="Medallion"/>, to head a notice.</summary>
    public static Node Emblem(string icon, Color accent, int size = 230) =>
        Medallion(accent, size, Icon(icon, size * 9 / 20));

    /// <summary>Shows that the game is waiting.</summary>
    public static Node Spinner(int size = 140) =>
        Group(
            Shape("ring", size, size).Tinted(Palette.Steel),
            Shape("ring", size, size).Tinted(Palette.Cyan).Filled(SpriteMode.FillRadial, 0.3f).Spinning(1)
        );

    static Sprite Sliced(string name) =>
        new()
        {
            Atlas = Art,
            SpriteName = name,
            Mode = Art.Find(name)?.Border is { Total: not { X: 0, Y: 0 } }
                ? SpriteMode.Sliced
                : SpriteMode.Stretched,
        };

    static Node Make(string name, Widget widget, IEnumerable<Node> children) =>
        new Node(name).With(widget).With(children).Settled();

    static Node Line(string name, Widget widget, Axis axis, Edges padding, IEnumerable<Node> children)
    {
        widget.HugsWidth = widget.HugsHeight = true;
        return Make(name, widget, children)
            .With(
                new Flow
                {
                    Axis = axis,
                    Gap = Spacing,
                    Padding = padding,
                }
            )
            .Settled();
    }
}
