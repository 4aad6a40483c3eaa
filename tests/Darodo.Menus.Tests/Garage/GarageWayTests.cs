/*
 * Follows the links between the garage's screens and checks that each leads to the right place
 * with the right car or weapon on show. The tests click buttons by name, let the menu run until
 * its transitions are over, and then compare the active nodes with the state of the player or of
 * the showroom in MenuGarage2. Follow serves the popups that close themselves and open another
 * screen. Where the player's state decides what a screen shows, it is set before that screen
 * opens.
 */
namespace Darodo.Menus.Tests.Garage;

/// <summary>The less travelled ways between the garage's screens.</summary>
public sealed class GarageWayTests : MenuTest
{
    [Fact]
    public void Escape_closes_an_open_slot_before_it_asks_about_leaving()
    {
        OpenGarage();
        Click("garage_front");
        var question = MenuController.Instance!.exitGamePopup;

        // One press may do only one thing: the first closes the slot without asking, and the
        // second, with nothing left to close, brings up the question.
        Escape();
        Assert.Equal((false, false), (The<GarageScreen>().HasOpenSlot, question.Active));
        Escape();
        Assert.True(question.Active);

        void Escape()
        {
            InputFeed.Tap(Key.Escape);
            RunFrames(2);
        }
    }

    [Fact]
    public void A_weapon_put_in_its_slot_blinks_on_the_car_and_stays_there()
    {
        Player.WeaponAdded(WeaponType.Machinegun);
        OpenGarage();
        Click("garage_front");
        Click("Choose Machinegun");
        var mount = Find.First<MenuWeaponInitializer>()!;
        Assert.Equal(
            (WeaponType.Machinegun, WeaponType.Machinegun),
            (Player.FrontWeapon, mount.selectedWeapons[0])
        );

        // The blink hides the weapon within the first second. Two seconds later it must be visible
        // again, so the blinking has to end with the weapon shown.
        RunUntil(() => !mount.initializedWeapons[0]!.Active, 1);
        Run(2);
        Assert.True(mount.initializedWeapons[0]!.Active);

        // Leaving the home screen and coming back sets the mounts up again, which must neither
        // lose the weapon in front nor fill the second slot.
        var home = The<GarageScreen>().Node;
        home.Active = false;
        RunFrames(1);
        home.Active = true;
        RunFrames(1);
        Assert.Equal([WeaponType.Machinegun, WeaponType.None], mount.selectedWeapons);
    }

    [Fact]
    public void The_popups_about_what_a_race_needs_lead_to_it()
    {
        OpenGarage();
        // Init comes before the popup is shown, because the button leads to the weapon named here.
        The<WeaponRequiredPopup>().Init(WeaponType.Mine);
        Follow<WeaponRequiredPopup, WeaponUpgradePanel>("upgrade_weapons");
        Assert.Equal(WeaponType.Mine, The<WeaponUpgradePanel>().GetSelectedWeapon());

        The<CarRequiredPopup>().Init(CarIDs.Space);
        Assert.False(The<CarRequiredPopup>().b_select.Active);
        Player.CarAdded(CarIDs.Space);
        // The popup looks at what the player owns in Init, so after CarAdded it has to be called
        // again before the select button can be used.
        The<CarRequiredPopup>().Init(CarIDs.Space);
        Follow<CarRequiredPopup, CarsPanel>("blueprint_view");
        Assert.Equal(CarIDs.Space, MenuGarage2.instance!.CurrentCarId);

        Follow<InstalledWeaponRequiredPanel, GarageScreen>("weapon_mount");
        Assert.True(The<GarageScreen>().frontWeaponSlot.IsOpen);
    }

    [Fact]
    public void A_weapon_built_from_blueprints_is_news_until_it_has_been_viewed()
    {
        OpenGarage();
        // An entry for a finished weapon is what AnnounceBlueprints looks for. Viewing it has to
        // use it up, or the popup would return each time the home screen is shown.
        Inventory.collectedItems.Add(new() { weapon = WeaponType.Mortar });
        The<GarageScreen>().AnnounceBlueprints();
        Click("blueprint_view");
        Run(1);
        Click("b_Back");
        Run(1);
        Assert.Equal(
            (true, false),
            (The<GarageScreen>().Node.Active, The<CollectableCompletePanel>().Node.Active)
        );
    }

    [Theory]
    [InlineData("garage_cars", "cars_find")]
    [InlineData("garage_weapons", "upgrade_find")]
    public void What_is_built_from_blueprints_leads_to_the_finder(string screen, string find)
    {
        // Both choices are made for both rows, though each row visits only one of the screens.
        var car = CarRoster.Sold.First(Items.Instance.GetCarIsCollectable);
        var weapon = WeaponUpgradePanel.weapons.First(Items.Instance.GetWeaponIsCollectable);
        OpenGarage();
        The<CarsPanel>().SetSelectedCar(car);
        The<WeaponUpgradePanel>().SetSelectedWeapon(weapon);

        Click(screen);
        Run(1);
        Click(find);

        Assert.Equal(
            screen == "garage_cars"
                ? Strings.Instance.get_cardesc(car, forCar: true)
                : Strings.Instance.get_weapondesc(weapon),
            The<PopupFinder>().l_info.Text
        );
    }

    [Fact]
    public void The_Pro_suggestion_opens_the_shop_on_that_car()
    {
        OpenGarage();
        // Only chooses the car; the shop, opened after it, must start on the Pro version of the
        // player's car.
        The<ProCarPopup>().ViewClicked();
        Click("garage_cars");
        Run(1);
        Assert.Equal(EnumHandler.GetProCarByCarID(Player.CarID), MenuGarage2.instance!.CurrentCarId);
    }

    [Fact]
    public void A_double_click_on_a_car_in_the_shop_shows_that_car_from_close_by()
    {
        OpenGarage();
        The<CarsPanel>().SetSelectedCar(CarIDs.Inspector);
        Click("garage_cars");
        Run(1);

        InputFeed.MovePointer(new(700, 540));
        for (int click = 0; click < 2; click++)
        {
            // Three frames between the taps are short enough for them to count as a double click.
            InputFeed.Tap(Key.MouseLeft);
            RunFrames(3);
        }
        RunUntil(() => The<ObservationPanel>().Node.Active, 3);
        Assert.Equal(CarIDs.Inspector, MenuGarage2.instance!.CurrentCarId);
    }

    [Fact]
    public void The_upgrades_put_the_players_own_car_back_on_show_after_a_close_look_at_another()
    {
        OpenGarage();
        The<CarsPanel>().SetSelectedCar(CarIDs.Inspector);
        foreach (string button in (string[])["garage_cars", "eye", "b_settings"])
            Click(button);
        // Settles first that the other car is still on show; without this the last check could
        // pass for no reason.
        Assert.Equal(CarIDs.Inspector, MenuGarage2.instance!.CurrentCarId);
        Click("b_carLevel");
        RunUntil(() => The<CarUpgradePanel>().Node.Active, 3);
        Assert.Equal(Player.CarID, MenuGarage2.instance.CurrentCarId);
    }

    [Fact]
    public void Fuel_is_spent_in_silence_once_the_sound_is_turned_off()
    {
        OpenGarage();
        Player.SoundVolume = 0;
        Fuel2.SpendFuel(1);
        // The sound is still created once, only at volume 0, so Assert.Single finds its source.
        Assert.Equal(
            0,
            Assert.Single(Find.All<SoundSource>(), source => source.Clip == UiSounds.Clip("tick")).Volume
        );
    }

    [Fact]
    public void The_fuel_screen_leads_back_to_where_the_player_was()
    {
        OpenGarage();
        // The way to the fuel screen goes over the map, so that going back to the home screen
        // would be noticed as wrong.
        Click("garage_race");
        Run(1);
        Click("b_fuel");
        Run(1);
        Click(The<BackFromFuel>().Node.Name);
        Assert.Equal((false, true), (The<PanelFuel>().Node.Active, The<RacesMap>().Node.Active));
    }

    [Fact]
    public void Without_a_car_the_home_screen_has_no_slots_and_a_camera_of_its_own()
    {
        // Set before the garage opens, as the choice of camera and the hiding of the slots depend
        // on it.
        Player.CarID = CarIDs.None;
        OpenGarage();
        Assert.Equal(
            (CameraForPanels.instance!.Node, false),
            (Camera.Main!.Node, The<GarageScreen>().slotsPool.Active)
        );

        Click("garage_cars");
        Run(1);
        Assert.Equal(
            (CamMouseOrbit.Instance!.Node, CarIDs.Necrolancer),
            (Camera.Main.Node, MenuGarage2.instance!.CurrentCarId)
        );
        // The \1 demands the same number twice, as in 120[ff0000]+120[-]: without a car to compare
        // with, the whole power counts as gain.
        Assert.Matches(@"^(\d+)\[\w+\]\+\1\[-\]$", The<CarsPanel>().statsView.l_car_power.Text);
    }

    [Theory]
    [InlineData("paint_tab_glass", "paint_windows")]
    [InlineData("paint_tab_rim_paint", "paint_rims")]
    [InlineData("paint_finish_matte", "paint_matte")]
    [InlineData("paint_finish_chameleon", "paint_chameleon")]
    public void A_paint_changes_only_its_own_part_of_the_look(string tab, string product)
    {
        OpenGarage();
        var shop = The<CustomizePanel>();
        (The<GarageScreen>().Node.Active, shop.Node.Active) = (false, true);
        var stock = Player.getCurrentCar()!.customization;

        Click(tab);
        shop.MaterialButtonClicked(1);
        Assert.Equal(product, shop.GetProductName());
        shop.ConfirmTransaction();

        // The whole look is compared, so a change to any other part fails too. Matte and chameleon
        // both set the case to 1 and differ only in the preset.
        Assert.Equal(
            product switch
            {
                "paint_windows" => stock with { id_window = 1 },
                "paint_rims" => stock with { id_wheel_color = 1 },
                "paint_matte" => stock with { id_case = 1, casePreset = ColorPreset.Matte },
                _ => stock with { id_case = 1, casePreset = ColorPreset.Chameleon },
            },
            Player.getCurrentCar()!.customization
        );
    }

    /// <summary>
    /// Shows the popup, clicks the button and expects the popup gone and the screen open. A popup
    /// that needs a weapon or a car must have had its Init before.
    /// </summary>
    void Follow<TPopup, TScreen>(string button)
        where TPopup : Component
        where TScreen : Component
    {
        The<TPopup>().Node.Active = true;
        Click(button);
        Run(1.5f);
        Assert.Equal((false, true), (The<TPopup>().Node.Active, The<TScreen>().Node.Active));
    }
}
