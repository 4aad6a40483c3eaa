/*
 * Turns the tutorial's steps into hidden views, gathers them in TutorialPanel and puts them into
 * one full-screen popup. ViewOf chooses each view: a Speech, which the dialog's button ends, or a
 * Spotlight on a button that TutorialTargets looks for while the step shows. Add also hooks the
 * map page and the event info panel, so that showing either one reports back to the tutorial.
 */
using static Darodo.Content.Theme;
using static Darodo.Content.TutorialViews;
using static Darodo.Menus.TutorialPanel.TutorialStep;

namespace Darodo.Content;

/// <summary>The guided tutorial's view for each step.</summary>
static class TutorialOverlay
{
    public static void Add(MenuScene menu)
    {
        var panel = menu.The<TutorialPanel>();
        // Its searches are handed on uncalled, so the buttons need not exist while the views are
        // built. The pages are different: menu[page] is read at once wherever LeadsTo is used.
        var find = new TutorialTargets(menu);
        // Entries follow the order of the enum's values. A step for which ViewOf gives null keeps
        // its place as a null, so the views after it do not move up.
        panel.stepViews =
        [
            .. Enum.GetValues<TutorialPanel.TutorialStep>()
                .Where(step => step != Complete)
                .Select(step => ViewOf(step, menu, panel, find)?.Named($"{step}").Hidden()),
        ];
        // OfType passes over the null entries, so only real views become children.
        menu.AddPopup(
            FullScreen("Tutorial", panel.stepViews.OfType<Node>()).OnLayer(MenuLayers.Tutorial),
            panel
        );
        menu[MenuPage.Map].Add(new WhenShown(() => CloseOnMap(panel)));
        // Both reads are put off: the event panel's node and the controller's map are fetched when
        // the callbacks run, not while Add does.
        menu.Later(() => menu.The<EventInfoPanel>().Node.Add(new WhenShown(panel.EventSelected)));
        menu.Later(() => panel.racesMap = menu.Controller.panelMap_new);
    }

    // The lesson on online races takes place on the map, and would vanish with the overlay.
    static void CloseOnMap(TutorialPanel panel)
    {
        // The panel is told only when the current step has no view. On a step such as TapNext or
        // TapEvent, which has one, opening the map does nothing here.
        if (panel.CurrentStepView() is null)
            panel.MapEnteredWithPvp();
    }

    /// <summary>
    /// Besides returning a view, some arms store it in a panel field, so calling this again for the
    /// same step would replace what the panel holds. Each Spotlight without a search is stored this
    /// way, as for ChooseCar or TapEvent.
    /// </summary>
    static Node? ViewOf(
        TutorialPanel.TutorialStep step,
        MenuScene menu,
        TutorialPanel panel,
        TutorialTargets find
    )
    {
        // The ending of each chain decides what a click does. Presses goes on and also presses the
        // real button, GoesOn only goes on, and LeadsTo opens a page and goes on. With none of
        // these or Clicked, as for TapGoRace, the click reaches the real button and the step waits
        // for the game to report back. Steps joined by "or" share a recipe but not a node, since
        // ViewOf runs once for each step.
        return step switch
        {
            Greetings => Speech("tut_menu_greetings", 0.3f),
            TapCars => Way("tut_menu_cars", MenuPage.Cars),
            ChooseCar => Spotlight("tut_menu_choose_car").Into(out panel.stephanie).Presses(),
            TapPurchaseCar => Spotlight("tut_menu_buy_car", find.BuyCar).FromLeft(),
            GreatChoiceCar => Speech("tut_menu_car_bought", 1),
            TapBackFromCars
            or TapBackFromWeapons
            or TapBackCrates
            or TapBackCarUpg
            or TapBackWeaponUpg
            or TapBackWpnColl
            or TapBackCarColl
            or TapBackMech => Spotlight("tut_menu_back", find.Back)
                .LeadsTo(menu[MenuPage.Garage])
                .AnswersTo(ButtonKeys.Cancel),

            TapWeapons or TapWeaponsUpg or TapWeaponsCol => Way("tut_menu_weapons", MenuPage.Weapons),
            SelectWeapon => Spotlight("tut_menu_launcher", find.RocketLauncher)
                .Into(out panel.rocketlauncher)
                .Presses(),
            TapPurchase => Spotlight("tut_menu_buy_weapon", find.BuyWeapon).FromLeft(),
            WellDoneWeapon => Speech("tut_menu_weapon_bought", 1),
            TapFrontSlot => Spotlight("tut_menu_front_slot", find.FrontSlot).GoesOn(),
            SelectMissiles => Speech("tut_menu_missiles"),

            ReadyToRace => Speech("tut_menu_ready"),
            TapNext => Way("tut_menu_map", MenuPage.Map).AnswersTo(ButtonKeys.Accept),
            TapEvent => Spotlight("tut_menu_event")
                .Into(out panel.campaign_button)
                .Clicked(panel.CampaignRaceClicked)
                .AnswersTo(ButtonKeys.Accept),
            TapGoRace => Spotlight("tut_menu_go", find.GoRace).FromLeft(),

            CratesPopup => Speech("tut_menu_crates_intro"),
            TapCrates => Way("tut_menu_crates", MenuPage.Crates),
            TapOpen5Crates => Spotlight("tut_menu_five_crates")
                .Into(out panel.buy_5crates_button)
                .Clicked(panel.CrateBuy5xClicked),
            CollectCrates => Spotlight("tut_menu_collect", find.CollectCrates),

            UpgradesPopup => Speech("tut_menu_upgrades_intro", 0.3f),
            TapUpgrades or TapUpgradesMech => Way("tut_menu_upgrades", MenuPage.CarUpgrades),
            SelectTheCarpart => Spotlight("tut_menu_health", find.HealthPart).Presses(),
            SelectTheUpgrade or SelectMissileChip => Speech("tut_menu_materials"),
            // The step after each of these two makes the purchase.
            TapInstall => Spotlight("tut_menu_install", find.InstallPart).FromLeft().GoesOn(),
            TapInstallWeaponUpg => Spotlight("tut_menu_install", find.BuyWeapon).FromLeft().GoesOn(),
            UpgradeInstalled => Speech("tut_menu_installed", 1.2f),

            UpgWeaponsPopup => Speech("tut_menu_chip_intro"),
            SelectMissilesUpg => Spotlight("tut_menu_launcher", find.RocketLauncher).Presses(),
            UpgradeWeaponInstalled => Speech("tut_menu_chip_installed", 1.2f),

            TapBooster => Spotlight("tut_menu_booster", find.Boosters).Presses(),
            TapInstallBooster => Speech("tut_menu_booster_fit"),
            TapConfirmBoosters => Speech("tut_menu_booster_spent"),

            CollectableWeaponPopup => Speech("tut_menu_weapon_piece"),
            SelectNewWeapon => Spotlight("tut_menu_new_weapon")
                .Into(out panel.collectableWeaponButton)
                .Presses(),
            ShowTheCollectedPart or ShowCollectedPart => Speech("tut_menu_pieces", 1),
            CollectableCarPopup => Speech("tut_menu_car_piece"),
            TapCarsCol => Way("tut_menu_cars", MenuPage.Cars),
            SelectNewCar => Spotlight("tut_menu_new_car").Into(out panel.collectableCarButton).Presses(),

            PvpUnlockedPopup => Way("tut_menu_online_intro", MenuPage.Map).AnswersTo(ButtonKeys.Accept),
            TapOnPvpEvent => Spotlight("tut_menu_online", find.OnlineRace).Presses(),
            TapAcceptPvp => Speech("tut_menu_online_entry"),
            ShowOpponents => Speech("tut_menu_online_rivals"),

            MechanicPopup => Speech("tut_menu_wear"),
            TapMechanic => Spotlight("tut_menu_mechanic", find.Mechanic).Presses(),
            TapScreenMech => Speech("tut_menu_repairs"),
            _ => null,
        };

        // Page is used twice: to find the button to light up, and to open the screen. For
        // TapWeapons the pointer lights the button that leads to Weapons, but the click on the
        // pointer opens that page itself, without pressing the button.
        Node Way(string key, MenuPage page) => Spotlight(key, find.WayTo(page)).LeadsTo(menu[page]);
    }
}
