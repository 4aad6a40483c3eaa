using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The scene between two others: a wide picture of where the player is going, and what awaits there.</summary>
public static class LoaderScene
{
    const int PictureWidth = 2731;
    const int PictureHeight = PictureWidth / 4;
    const int Margin = 120;
    const int ChartWidth = 720;
    const int TextWidth = PictureWidth - ChartWidth - 3 * Margin;
    const int ChartRowHeight = 60; // the chart spaces its rows so

    public static void Register() =>
        Scene.Register(LoadingManager.LoaderLevel, LoadingManager.LoaderScene, Build);

    static void Build()
    {
        var screen = new LoadingScreen
        {
            c_easy = Palette.Green,
            c_medium = Palette.Amber,
            c_hard = Color.Hex(0xff7a30),
            c_extreme = Palette.Red,
            chartlinePrefab = new(() => ChartLine(timed: false)),
            chartlineTimedPrefab = new(() => ChartLine(timed: true)),
        };
        Root("Loader")
            .With(
                FullScreen(
                    "Card",
                    Backdrop(),
                    Banner(screen).At(Pivot.Top, 0, -110),
                    Briefing(screen).At(Pivot.TopLeft, Margin, -PictureHeight - 170),
                    (screen.gradientMain = Chart(screen).At(Pivot.TopRight, -Margin, -PictureHeight - 150)),
                    (screen.tips = Tip(screen).At(Pivot.BottomLeft, Margin, 60)),
                    Row(Caption("loading"), Spinner(80)).Gap(24).At(Pivot.BottomRight, -Margin, 44),
                    (screen.s_black_wall = BlackCover())
                )
            )
            .With(screen);
    }

    static Node Banner(LoadingScreen screen) =>
        Box(
            PictureWidth,
            PictureHeight,
            Image(new Atlas("Loader", PictureOf), "", PictureWidth, PictureHeight).Into(out screen.s_raceImage),
            (
                screen.gradientImg = Shape("fade_right", PictureWidth * 2 / 3, PictureHeight)
                    .Tinted(Palette.Ink)
                    .Faded(0.7f)
                    .At(Pivot.Left)
            ),
            Shape("solid", PictureWidth, 6).Tinted(Palette.Steel).At(Pivot.Top, 0, 6),
            Shape("solid", PictureWidth, 8).Tinted(Palette.Amber).At(Pivot.Bottom, 0, -8),
            Column(
                    Value("", TextStyle.Banner).Limited(PictureWidth - 2 * Margin).Into(out screen.l_eventName),
                    Value("", TextStyle.Heading with { Color = Palette.Cyan, Outline = 4 })
                        .Into(out screen.l_raceName)
                )
                .Aligned(Pivot.Left)
                .Gap(0)
                .At(Pivot.BottomLeft, Margin, 50)
        );

    static Picture? PictureOf(string name) =>
        name == "garage" ? PaintedPicture.FromTexture(PictureWidth, PictureHeight, OwnCar) : null; //TRACK

    static Texture OwnCar(int width, int height)
    {
        var profile = UserSettings.Instance;
        return CarPictures.Of(profile.CarID, width, height, profile.getCurrentCar()?.customization, turn: 62);
    }

    static Node Briefing(LoadingScreen screen) =>
        Column(
                Value("", TextStyle.Title with { Color = Palette.Amber }).Into(out screen.l_raceMode),
                Value("", TextStyle.Body).Wrapped(TextWidth).Aligned(Pivot.Left).Into(out screen.l_raceTarget),
                Row(
                    Caption("difficulty").Into(out screen.l_difficulty_2),
                    Shape("slant", 380, 72)
                        .Into(out screen.s_difficulty_bg)
                        .With(
                            Value("", TextStyle.Caption with { Color = Palette.Ink })
                                .Limited(320)
                                .Into(out screen.l_difficulty)
                        )
                )
            )
            .Aligned(Pivot.Left)
            .Gap(30);

    static Node Tip(LoadingScreen screen) =>
        Row(Value("", TextStyle.Body).Wrapped(TextWidth).Aligned(Pivot.Left).Into(out screen.l_tips));

    static Node Chart(LoadingScreen screen)
    {
        const int Height = 6 * ChartRowHeight + 150;
        screen.chartContainer = Group().Offset(0, Height / 2 - 140);
        return Box(
            ChartWidth,
            Height,
            Shape("plate", ChartWidth, Height),
            Heading("loader_rewards").At(Pivot.Top, 0, -28),
            screen.chartContainer
        );
    }

    static Node ChartLine(bool timed)
    {
        const int Width = ChartWidth - 80;
        var line = Box(
            Width,
            ChartRowHeight,
            Shape("solid", Width, ChartRowHeight - 8).Tinted(Palette.Steel).Faded(0.25f),
            Value("", TextStyle.Caption with { Color = Palette.Amber }).Named("l_pos").At(Pivot.Left, 30),
            Value("", TextStyle.Caption).Named("l_points").At(Pivot.Right, -84),
            Icon("cash", 48).At(Pivot.Right, -22)
        );
        return timed
            ? line.With(
                Value("", TextStyle.Caption with { Color = Palette.Cyan }).Named("l_time").At(Pivot.Left, 150)
            )
            : line;
    }

    static Node BlackCover() =>
        Shape("solid", 1, 1)
            .Tinted(Color.Black)
            .Cover()
            .With(
                new AlphaTween
                {
                    From = 1,
                    To = 0,
                    Duration = 0.4f,
                }
            );
}
