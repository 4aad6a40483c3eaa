/*
 * Gives the menu root what lies outside its pages: screen switching, the top bar's holder, a node
 * of helper components, the shared dialogs and the fade covers. Add runs early in MenuScene's
 * Compose, before the screens are filled, so it names pages and panels through the menu's indexer
 * and The, whose objects later calls complete. One fade node serves the switcher, the helper and
 * the fade layer.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>What the menu has besides its screens: fades, the top bar's template, the shared dialogs and the back key.</summary>
static class MenuFrame
{
    public static void Add(MenuScene menu)
    {
        var fade = Dialogs.FadeScreen();
        // Pages are created hidden, so the starting one is shown here; Helper gets the same node
        // as both current and parent panel.
        var first = menu[MenuPage.Welcome].Hidden(false);
        // The top bar is passed as a lambda because building it reads the medals popup's node,
        // which MenuPopups attaches only later in Compose.
        menu.Root.With(
            new SwitchUIPanel { useFadeEffect = false, fadeScreen = fade },
            new RootTopBarHolder
            {
                topBar = new(() => TopBarView.Build(menu)),
                profilePanel = menu[MenuPage.Profile],
                fuelPanel = menu[MenuPage.Fuel],
                cupTicketsPanel = menu[MenuPage.CupTickets],
                carUpgrades = menu[MenuPage.CarUpgrades],
                cars = menu[MenuPage.Cars],
                storePanel = menu[MenuPage.Store],
            }
        );
        // SaveWatch and the save dialog share one PopupSaveNews, since The returns a single
        // instance per type.
        menu.Root.With(
            new Node("Helper").With(
                new Helper
                {
                    currentPanel = first,
                    parentPanel = first,
                    blackScreen = fade,
                },
                new BackKey { menu = menu.Controller },
                new SaveWatch { popup = menu.The<PopupSaveNews>() },
                new SaveBuildTime()
            ),
            Dialogs.Curator(menu.The<HologramPanel>()),
            Dialogs.Connecting(menu.The<PopupConnecting>()),
            Dialogs.ConnectionProblem(menu.The<PopupConnectionProblem>()),
            Dialogs.SaveNews(menu.The<PopupSaveNews>()),
            FullScreen("Fades", fade, StartUpCover().Into(out menu.Controller.appLoaderFader))
                .OnLayer(MenuLayers.Fade)
        );
    }

    // It lifts as the loading picture in front of it fades.
    static Node StartUpCover() =>
        Dimmer(1)
            .Named("Start-up cover")
            .With(
                new AlphaTween
                {
                    From = 1,
                    To = 0,
                    Delay = 0.6f,
                    Duration = 0.9f,
                    DeactivatesAtZero = true,
                }
            )
            .Hidden();
}
