using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The first scene: brings the data folder up to date, then shows the logos and the loading picture.</summary>
public static class StartScene
{
    const int InFrontOfEveryScene = 20;

    public static void Register() =>
        Scene.Register(
            AppLoader.StartScene,
            "Start",
            () =>
            {
                new Node("Fresh start").Add<FreshStart>();
                DataKeeper(CloudContent.StartUp(), new Node("Show").Hidden().With(new ShowStarter()));
            }
        );

    /// <summary>Copies the shipped files, wakes what waits for them, and then saves the profile for as long as the game runs.</summary>
    public static Node DataKeeper(params Node[] waiting)
    {
        var services = AppServices.Node();
        return new Node("Data")
            .With(services)
            .With(
                new SaveProfile { Enabled = false },
                new NotificationManager { Enabled = false },
                new ShippedToPersistentCopy { activateAfterFileCopy = [services, .. waiting] }
            );
    }

    static Node Show()
    {
        Color black = Color.Hex(0x03070d);
        var loader = new AppLoader
        {
            tc_blackWall = new()
            {
                From = black,
                To = black with { A = 0 },
                Duration = 0.4f,
                Enabled = false,
            },
            ta_imageFade = new()
            {
                From = 1,
                To = 0,
                Duration = 0.5f,
                Enabled = false,
            },
        };
        return Root("Start-up", InFrontOfEveryScene)
            .With(
                Mark("partner", Palette.Cyan).Into(out loader.panelOrvintaLogo),
                Mark("maker", Palette.Amber).Into(out loader.panelBrindleLogo).Hidden(),
                Loading().With(loader.ta_imageFade).Into(out loader.panelLoading).Hidden(),
                Dimmer(1).With(loader.tc_blackWall)
            )
            .With(loader)
            .Hidden();
    }

    static Node Mark(string logo, Color light) =>
        FullScreen(
            $"Logo of the {logo}",
            Dimmer(1),
            Glow(light, 1900).Faded(0.13f),
            Image(Logos.Atlas, logo, 1400, 784).With(new ScaleTween { From = new(0.95f), Duration = 4 })
        );

    static Node Loading() =>
        FullScreen(
            "Loading",
            TitleBackdrop.Build(),
            Image(Logos.Atlas, "game", 1900, 722).Offset(0, 330),
            Row(Spinner(76), Heading("start_loading").Outlined()).At(Pivot.BottomLeft, Margin, Margin)
        );

    /// <summary>A player who starts over comes here from the menu. What lives on from there would keep this scene from starting.</summary>
    sealed class FreshStart : Component
    {
        protected override void OnCreated()
        {
            if (ShippedToPersistentCopy.Instance is not { } keeper)
                return;
            UserSettings.Instance.SaveSettings();
            SaveQueue.Flush();
            keeper.Node.DestroyNow();
            Find.First<CloudInitRequestsStart>()?.Node.DestroyNow();
        }
    }

    /// <summary>Builds the show only once the data files are in place: laying out its texts reads them.</summary>
    sealed class ShowStarter : Component
    {
        protected override void OnCreated() => DeviceSetup.Node(new Template(Show).Instantiate()).Active = true;
    }
}
