using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>
/// The main menu scene. Every page and every <see cref="The{T}"/> component can be named before it is built, so the
/// screens may be added in any order.
/// </summary>
public sealed class MenuScene
{
    readonly Dictionary<MenuPage, Node> pages = Enum.GetValues<MenuPage>()
        .ToDictionary(page => page, page => FullScreen(page.ToString()).Hidden());
    readonly Dictionary<Type, Component> shared = [];
    readonly List<Action> finishing = [];

    MenuScene() => Root = Theme.Root("Menu").With(Controller, new StringsReplacer()).With(pages.Values);

    /// <summary>Made before <see cref="Root"/>, so that it wakes first and hears the first screen open.</summary>
    public Node Listeners { get; } = new("Listeners");

    public Node Root { get; }

    public MenuController Controller { get; } = new();

    /// <summary>The node that is activated to show the page.</summary>
    public Node this[MenuPage page] => pages[page];

    public static void Register()
    {
        Scene.Register(
            AppLoader.MenuScene,
            "MainMenu",
            () => new MenuScene().Compose(),
            () => Parallel.Invoke(Workshop.Bake, () => GarageCarLook.Bake(UserSettings.Instance.CarID)),
            Showroom.Examples
        );
    }

    /// <summary>The scene's one component of this type. Its owner takes it from here too, and puts it on a node.</summary>
    public T The<T>()
        where T : Component, new()
    {
        shared.TryAdd(typeof(T), new T());
        return (T)shared[typeof(T)];
    }

    /// <summary>Fills a page. The components go on the page's own node; with a <see cref="TopBarAdd"/> it has a top bar.</summary>
    public Node AddScreen(MenuPage page, Node content, params ReadOnlySpan<Component> components) =>
        this[page].With(content).With(components);

    /// <summary>Adds a popup, hidden, above all screens.</summary>
    public Node AddPopup(Node popup, params ReadOnlySpan<Component> components)
    {
        Root.With(popup.With(components).Hidden());
        return popup;
    }

    /// <summary>Runs when everything has been added and nothing is awake yet: for wiring to another screen's nodes.</summary>
    public void Later(Action wire) => finishing.Add(wire);

    void Compose()
    {
        SoundContent.MusicPlayerNode();
        MenuFrame.Add(this);
        WelcomeScreen.Add(this);
        ProfileScreen.Add(this);
        AchievementsScreen.Add(this);
        SettingsScreen.Add(this);
        MenuPopups.Add(this);
        CloudContent.Add(this);
        TutorialOverlay.Add(this);

        Showroom.Add(this);
        HomeScreen.Add(this);
        CarShopScreen.Add(this);
        PaintShopScreen.Add(this);
        FinderPopup.Add(this);

        CarUpgradesScreen.Add(this);
        WeaponsScreen.Add(this);
        InventoryScreen.Add(this);
        BlueprintPopups.Add(this);
        RequirementPopups.Add(this);
        BoosterScreens.Add(this);
        MechanicScreen.Add(this);

        MapScreen.Add(this);

        DealPopups.Add(this);
        CratesScreen.Add(this);
        MarketScreens.Add(this);
        TankScreens.Add(this);
        StoreScreen.Add(this);
        OfferPopups.Add(this);

        LeaderboardScreen.Add(this);
        OnlineRewardScreens.Add(this);

        VideoPopups.Add(this);

        Publish();
        finishing.ForEach(wire => wire());
    }

    void Publish()
    {
        var menu = Controller;
        Link<CutscenesPanel>(out menu.panelCutscene!);
        Link(out menu.panelTutorial);
        Link(out menu.panelWelcome);
        Link(out menu.panelGarage);
        Link(out menu.panelMap_new);
        Link(out menu.panelCars);
        Link(out menu.panelLottery);
        Link(out menu.panelWeapons);
        Link(out menu.panelUpgradeCar);
        Link(out menu.customizePanel);
        Link(out menu.panelLeaderboard);
        Link(out menu.popupAreYouSureBuy);
        Link(out menu.popupAreYouSureSell);
        Link(out menu.popupMoneyOffer);
        Link(out menu.popupConnecting);
        Link(out menu.popupConnectionProblem);
        Link(out menu.panelHologram);
        Link(out menu.popupRestoreAccount);
        Link(out menu.popupNotEnoughXP);
        Link(out menu.popupNotEnoughMedals);
        Link(out menu.popupAreaLocked);
        Link(out menu.onlineSeriesNotReady);
        Link(out menu.popupFinder);
        Link(out menu.iapOfferPopUp);
        Link(out menu.panelTuners);
    }

    // One that is missing from the scene stays unset, which the content lint reports.
    void Link<T>(out T field)
        where T : Component => field = Root.GetBelow<T>(includeInactive: true)!;
}
