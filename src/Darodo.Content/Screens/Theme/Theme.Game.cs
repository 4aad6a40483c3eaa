namespace Darodo.Content;

// Pieces that come with one of the game's own components, already wired.
public static partial class Theme
{
    /// <summary>A <see cref="WidgetRoot"/> with its camera, for a scene's screens. Higher depths are in front.</summary>
    public static Node Root(string name, int depth = 0, float fieldOfView = 0)
    {
        var root = WidgetRoot.Create(name, depth, fieldOfView).Node;
        return root.With(
            new FontsInitializer
            {
                materials = [WidgetShader.FontMaterial],
                softnessDatas = [root.Add(new MinMaxPair { min = 0.8f, max = 1 })],
                delateDatas = [root.Add(new MinMaxPair { min = 0.5f, max = 0.2f })],
            }
        );
    }

    /// <summary>A <see cref="PriceView"/>: up to two prices, centred.</summary>
    public static Node Prices(int size = 50, Color? color = null)
    {
        var view = new PriceView();
        return Box(
                size * 9,
                size * 3 / 2,
                Price(Coin("cash").Into(out view.s_dollar), Coin("xp").Hidden().Into(out view.s_xp))
                    .Into(out view.l_dollar_price),
                Price(Coin("credits").Into(out view.s_credits)).Into(out view.l_credits_price)
            )
            .Named("Prices")
            .With(view)
            .Set<PriceView>(prices => prices.SetPrice(0, 0));

        Node Coin(string icon) =>
            Icon(icon, size * 5 / 4)
                .With(
                    new Pin
                    {
                        Side = Pivot.Left,
                        Own = Pivot.Right,
                        Offset = new(-5, 0),
                    }
                );
        Node Price(params Node[] coins) =>
            Value("0").FontSize(size).Aligned(Pivot.Left).Tinted(color ?? Palette.White).With(coins).Settled();
    }

    /// <summary>A <see cref="DotScrollBar"/> with its highlight. Call <c>UpdateDotList</c> once the list is filled.</summary>
    public static Node PageDots()
    {
        const int Step = 52;
        var dots = new CellGrid { CellWidth = Step };
        var highlight = new DotController { gridOfDots = dots };
        var bar = new DotScrollBar
        {
            dotController = highlight,
            dotPrefab = new(() => Shape("dot", 26, 26).Tinted(Palette.Steel)),
        };
        // The bar centres the dots' left edges, so half a step is added to centre the dots themselves.
        return Box(
                600,
                40,
                Box(0, 0, new Node("Dots").With(dots, bar)).Offset(Step / 2, 0),
                Shape("dot", 36, 36)
                    .Tinted(Palette.Amber)
                    .Set<Sprite>(dot => dot.Depth = 3)
                    .With(highlight)
                    .Named("Current page")
                    .Hidden()
            )
            .Named("Page dots");
    }

    /// <summary>A sideways <see cref="ScrollGrid"/> that a swipe or the wheel turns page by page (<see cref="MoraqCenterOnChild"/>).</summary>
    public static Node Pages(
        int columns,
        int rows,
        int cellWidth,
        int cellHeight,
        params IEnumerable<Node> cells
    )
    {
        var scroller = ScrollGrid(
            Axis.Horizontal,
            columns * cellWidth,
            rows * cellHeight,
            cellWidth,
            cellHeight,
            withBar: false,
            cells
        );
        scroller.Child("Scroll view/Grid")!.Add<MoraqCenterOnChild>();
        return scroller;
    }

    /// <summary><see cref="LoadingArrows"/> in amber.</summary>
    public static Node RunningArrows()
    {
        var arrows = new LoadingArrows
        {
            arrowPrefab = new(() => Icon("arrow_right", 52).Tinted(Palette.Amber)),
        };
        return Box(200, 52, Box(0, 0).Offset(-75, 0).Into(out arrows.arrowsContainer))
            .Named("Loading arrows")
            .With(arrows);
    }
}
