namespace Darodo.Content;

/// <summary>Finds the buttons that the tutorial points at. Each search runs while its step shows, among what is active.</summary>
sealed class TutorialTargets(MenuScene menu)
{
    public Node? Back() => menu.Root.GetBelow<TopBar>()?.b_back;

    /// <summary>The screen's own button that leads to the page, or else the top bar's.</summary>
    public Func<Node?> WayTo(MenuPage page) =>
        () =>
            menu
                .Root.GetAllBelow<SwitchUIPanel>()
                .Find(switcher => switcher.activateUI == menu[page] && IsOnScreen(switcher.Node))
                ?.Node;

    public Node? BuyCar() => menu.The<CarsPanel>().t_buyButton;

    public Node? BuyWeapon() => menu[MenuPage.Weapons].GetBelow<BuyInGameItem>()?.Node;

    public Node? FrontSlot() => menu.The<GarageScreen>().frontWeaponSlot.Node;

    public Node? RocketLauncher() => WeaponUpgradePanel.instance?.GetRocketLauncherButton();

    public Node? GoRace() => menu.Root.GetBelow<selectedRace>()?.Node;

    public Node? CollectCrates() => menu.The<OpenCratePanel>().tap_tip_obj;

    public Node? HealthPart() => menu.The<CarUpgradePanel>().carparts[(int)CarParts.Health].Node;

    public Node? InstallPart() => menu.The<CarUpgradePanel>().upgradeView.b_buy;

    public Node? Boosters() => menu.The<EventInfoPanel>().OfferBoosters();

    public Node? OnlineRace() => menu.Root.GetBelow<CupButton>()?.Node ?? menu.The<RacesMap>().cupButton.Node;

    public Node? Mechanic() => WayTo(MenuPage.Mechanic)();

    bool IsOnScreen(Node button) => button != menu.Root && button.GetAbove<TutorialPanel>() is null;
}
