/*
 * Lays out the loading screen and wires its widgets to a LoadingScreen component. Build() creates
 * that component first, and the part methods then store their labels and images in its fields
 * through Into while they assemble the nodes. View() has to run before Chart(), because the
 * chart's map follows the race image that View() stores. The component joins the root node last,
 * once its fields are filled. Pictures are found by name, and the garage's name leads to a
 * different background and to the player's own car.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The scene between two others: a picture of where the player is going, and what awaits there.</summary>
public static class LoaderScene
{
    /// <summary>
    /// One spare unit on each side beyond the design size, so that no edge shows; the foot is
    /// lowered by 1 to match.
    /// </summary>
    const int ScreenWidth = WidgetRoot.DesignWidth + 2;
    const int ScreenHeight = WidgetRoot.DesignHeight + 2;
    const int Margin = 120;
    const int FootHeight = 150;
    const int ChartWidth = 600;
    const int TextWidth = 1700;
    /// <summary>
    /// Taken from the chart's own class, so that the lines drawn here keep the spacing it uses.
    /// </summary>
    const int ChartRowHeight = LoadingScreenChart.LineHeight;
    /// <summary>
    /// The image name that selects the garage view. PictureOf and OwnCar both compare with it, so
    /// they switch together.
    /// </summary>
    const string Garage = "garage";

    /// <summary>
    /// Hands Build over without running it, so this has to be called before the scene can be loaded
    /// by its number or name.
    /// </summary>
    public static void Register() =>
        Scene.Register(LoadingManager.LoaderLevel, LoadingManager.LoaderScene, Build);

    static void Build()
    {
        // The two line templates are functions, so a fresh line is built when one is needed. The
        // remaining widget fields are filled in below.
        var screen = new LoadingScreen
        {
            c_easy = Palette.Green,
            c_medium = Palette.Amber,
            c_hard = Color.Hex(0xff7a30),
            c_extreme = Palette.Red,
            chartlinePrefab = new(() => ChartLine(timed: false)),
            chartlineTimedPrefab = new(() => ChartLine(timed: true)),
        };
        // Arguments are evaluated from left to right, and this order matters: View() sets
        // s_raceImage, and Chart() reads it. With Chart() first, the map would be tied to an image
        // that is not there yet. The black cover goes on a layer of its own, above the rest.
        var card = FullScreen(
            "Card",
            Backdrop(),
            View(screen),
            Briefing(screen)
                .Set<Widget>(words => words.Depth = 1)
                .At(Pivot.BottomLeft, Margin, FootHeight + 70),
            Chart(screen).At(Pivot.BottomRight, -Margin, FootHeight + 70).Into(out screen.gradientMain),
            Foot(screen).At(Pivot.Bottom, 0, -1),
            BlackCover().OnLayer(1).Into(out screen.s_black_wall)
        );
        Root("Loader").With(card).With(screen, new LoaderAnalyticsListener());
    }

    // The game makes the image a quarter as tall as it is wide; at this width the picture fitted into it fills the screen.
    static Node View(LoadingScreen screen) =>
        FullScreen(
            "View",
            Image(new Atlas("Loader", PictureOf), "", 4 * ScreenHeight, ScreenHeight)
                .Into(out screen.s_raceImage),
            Image(new Atlas("Own car", OwnCar), "", 1700, 956)
                .Offset(420, -200)
                .With(new SameSprite(screen.s_raceImage)),
            Shape("vignette", ScreenWidth, ScreenHeight).Tinted(Palette.Ink).Faded(0.7f),
            Shape("fade_down", ScreenWidth, 1100)
                .Tinted(Palette.Ink)
                .Turned(180)
                .Offset(0, -220)
                .Into(out screen.gradientImg)
        );

    /// <summary>
    /// The garage has its own drawing, and a known track image gives that track's landmark view at
    /// full screen size. Any other name, such as the empty one the image starts with, gives null
    /// unless a track uses it.
    /// </summary>
    static Picture? PictureOf(string name) =>
        name == Garage ? SvgPicture.Parse(ContentFiles.All.ReadText("Art/Title/garage.svg"))
        : TrackPictures.ByImage(name) is { } track
            ? TrackPictures.Lazy(track.Id, TrackView.Landmark, ScreenWidth, ScreenHeight)
        : null;

    /// <summary>
    /// Follows the name of the race image through SameSprite, so the car appears in front of the
    /// garage and the null for other names leaves it out on tracks. The car's id and customization
    /// are read when the picture is drawn, not here; with no current car the customization is null.
    /// </summary>
    static Picture? OwnCar(string name)
    {
        var profile = UserSettings.Instance;
        return name == Garage
            ? new TexturePicture(
                1700,
                956,
                (width, height) =>
                    CarPictures.Of(profile.CarID, width, height, profile.getCurrentCar()?.customization)
            )
            : null;
    }

    /// <summary>
    /// The row round the race mode is padded by 40 on both sides because Tag() reaches 40 beyond
    /// its label; without that the slanted tag would stick out past the left edge of the column.
    /// The difficulty label is limited to 320 inside a shape of 380, which keeps the text off the
    /// slanted ends.
    /// </summary>
    static Node Briefing(LoadingScreen screen) =>
        Column(
                Row(Value().FontSize(64).Tinted(Palette.Ink).With(Tag()).Into(out screen.l_raceMode))
                    .Padded(new Edges(40, 0)),
                Value("", TextStyle.Banner).FontSize(180).Limited(TextWidth).Into(out screen.l_eventName),
                Row(
                    Shape("stripes", 160, 40).Tinted(Palette.Amber),
                    Value().Tinted(Palette.Cyan).Outlined().Limited(1200).Into(out screen.l_raceName)
                ),
                Value("", TextStyle.Body with { Size = 52, Color = Palette.White })
                    .Wrapped(TextWidth)
                    .Aligned(Pivot.Left)
                    .Into(out screen.l_raceTarget),
                Row(
                    Caption("difficulty").Into(out screen.l_difficulty_2),
                    Shape("slant_sheen", 380, 72)
                        .Into(out screen.s_difficulty_bg)
                        .With(
                            Value().FontSize(44).Tinted(Palette.Ink).Limited(320).Into(out screen.l_difficulty)
                        )
                )
            )
            .Aligned(Pivot.Left)
            .Gap(18);

    // It belongs to the label, and so goes when the game hides that.
    static Node Tag() =>
        Shape("slant_sheen", 0, 0).Tinted(Palette.Amber).Cover(new(-40, -4)).Set<Sprite>(tag => tag.Depth = -1);

    /// <summary>
    /// The screen gets both the tip's label and the row round it, so the text can be changed and
    /// the whole row handled separately. The caption and the spinner stay outside that row and are
    /// not affected by it.
    /// </summary>
    static Node Foot(LoadingScreen screen) =>
        Box(
            ScreenWidth,
            FootHeight,
            Shape("solid", ScreenWidth, FootHeight).Tinted(Palette.Ink).Faded(0.9f),
            Shape("fade_right", ScreenWidth, 5).Tinted(Palette.Amber).At(Pivot.Top),
            Row(Value("", TextStyle.Body).Wrapped(2050).Aligned(Pivot.Left).Into(out screen.l_tips))
                .At(Pivot.Left, Margin)
                .Into(out screen.tips),
            Row(Caption("loading"), Spinner(80)).At(Pivot.Right, -Margin)
        );

    static Node Chart(LoadingScreen screen)
    {
        // Room for six lines.
        const int Height = 6 * ChartRowHeight;
        // Raises the container from the middle of the box to the centre of its top row, which is
        // two and a half rows up. With rows of 60, the box would be 360 high and the offset 150.
        screen.chartContainer = Group().Offset(0, (Height - ChartRowHeight) / 2);
        return Plate(
                Image(MapArt.Courses, "", 420, 420).With(new SameSprite(screen.s_raceImage)),
                SectionHeading("loader_rewards"),
                Box(ChartWidth, Height, screen.chartContainer)
            )
            .Gap(16);
    }

    /// <summary>
    /// Labels here get names instead of going into fields of the screen, since this can run many
    /// times and a field would hold just the latest line. Keep the names when changing the layout.
    /// </summary>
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
        // The time stands at 110 from the left, between the place at 30 and the points on the
        // right; the untimed line has no l_time node at all.
        return timed
            ? line.With(
                Value("", TextStyle.Caption with { Color = Palette.Cyan }).Named("l_time").At(Pivot.Left, 110)
            )
            : line;
    }

    /// <summary>
    /// Starts opaque and clears in 0.4 seconds, so the scene fades in from black. The shape is 1 by
    /// 1 because Cover() stretches it over its parent.
    /// </summary>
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
