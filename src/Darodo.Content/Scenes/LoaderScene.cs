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
        screen.gradientMain = Chart(screen);
        screen.tips = Tip(screen);
        screen.s_black_wall = BlackCover();
        var details = Row(Briefing(screen), Spacer(), screen.gradientMain)
            .Wide(PictureWidth - 2 * Margin)
            .Aligned(Pivot.TopLeft);
        var card = FullScreen(
            "Card",
            Backdrop(),
            Column(Banner(screen), details).Gap(50).At(Pivot.Centre, 0, 40),
            screen.tips.At(Pivot.BottomLeft, Margin, 60),
            Row(Caption("loading"), Spinner(80)).Gap(24).At(Pivot.BottomRight, -Margin, 44),
            screen.s_black_wall
        );
        Root("Loader").With(card).With(screen, new LoaderAnalyticsListener());
    }

    static Node Banner(LoadingScreen screen)
    {
        screen.gradientImg = Shape("fade_down", PictureWidth, PictureHeight / 2)
            .Tinted(Palette.Ink)
            .Faded(0.8f)
            .Turned(180);
        var trackName = TextStyle.Heading with { Color = Palette.Cyan, Outline = 4 };
        return Box(
            PictureWidth,
            PictureHeight,
            Shape("solid", PictureWidth, PictureHeight).Tinted(Palette.Ink, Palette.Steel),
            Image(new Atlas("Loader", PictureOf), "", PictureWidth, PictureHeight).Into(out screen.s_raceImage),
            screen.gradientImg.Offset(0, -PictureHeight / 4),
            Shape("solid", PictureWidth, 6).Tinted(Palette.Steel).At(Pivot.Top, 0, 6),
            Shape("solid", PictureWidth, 8).Tinted(Palette.Amber).At(Pivot.Bottom, 0, -8),
            Value("", TextStyle.Banner)
                .Limited(TextWidth)
                .Into(out screen.l_eventName)
                .At(Pivot.BottomLeft, Margin, 24),
            Value("", trackName)
                .Limited(ChartWidth)
                .Into(out screen.l_raceName)
                .At(Pivot.BottomRight, -Margin, 50)
        );
    }

    static Picture? PictureOf(string name) =>
        name == "garage" ? PaintedPicture.FromTexture(PictureWidth, PictureHeight, OwnCar)
        : Track.All.FirstOrDefault(track => SeasonController.RaceEvent.GetTrackImageByID(track.Id) == name)
            is { } place
            ? TrackPictures.Lazy(place.Id, PictureWidth, PictureHeight)
        : null;

    static Texture OwnCar(int width, int height)
    {
        var profile = UserSettings.Instance;
        return CarPictures.Of(profile.CarID, width, height, profile.getCurrentCar()?.customization);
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
        const int HeadingHeight = 90;
        const int Height = HeadingHeight + 6 * ChartRowHeight;
        screen.chartContainer = Group().Offset(0, (Height - ChartRowHeight) / 2 - HeadingHeight);
        return Box(
            ChartWidth,
            Height,
            Heading("loader_rewards").At(Pivot.TopLeft, 0, -10),
            screen.chartContainer
        );
    }

    static Node ChartLine(bool timed)
    {
        var line = Box(
            ChartWidth,
            ChartRowHeight,
            Shape("solid", ChartWidth, ChartRowHeight - 8).Tinted(Palette.Steel).Faded(0.4f),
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
