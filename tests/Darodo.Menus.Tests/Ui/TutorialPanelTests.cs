/*
 * Follows the tutorial through the real menu: a stored step name decides where the lesson begins,
 * and clicks, keys or direct calls to NextStep move it on. Two values are watched side by side,
 * the panel's current step and the name stored with the player, which is a checkpoint and may lie
 * further on. Steps that wait for something, such as a part or a booster, show nothing until the
 * player has it. The helper at the end clicks whatever prompt is on screen until a given step is
 * reached, which proves that a lesson has no dead end.
 */
using static Darodo.Menus.TutorialPanel.TutorialStep;

namespace Darodo.Menus.Tests.Ui;

public sealed class TutorialPanelTests : MenuTest
{
    /// <summary>
    /// Looked up afresh at each use, because opening the menu again brings a new panel.
    /// </summary>
    static TutorialPanel Tutorial => TutorialPanel.instance!;

    [Fact]
    public void The_advance_is_paid_once_and_the_player_can_only_follow_the_pointer()
    {
        OpenMenu("Greetings");
        Assert.Equal((2500, 2), (Player.Cash, Player.Credits));
        Run(2);
        // Escape must not get past the greeting: its button is still there afterwards, and Return
        // is the key that moves on.
        InputFeed.Tap(Key.Escape);
        RunFrames(2);
        Assert.NotNull(WidgetProbe.FindControl("Curator button"));
        InputFeed.Tap(Key.Return);
        RunFrames(2);
        OpenMenu(Player.TutorialStep);
        // Opening the menu a second time from the stored step leaves the cash at 2500, so the
        // advance was not paid again.
        Assert.Equal((2500, TapCars), (Player.Cash, Tutorial.currentStep));
        Click("Tutorial target");
        Run(1);
        Assert.Equal((ChooseCar, "Cars"), (Tutorial.currentStep, Helper.Instance!.currentPanel!.Name));
        // The Cars panel is part of the lesson, so Escape may not lead out of it at this step.
        InputFeed.Tap(Key.Escape);
        Run(1);
        Assert.Equal("Cars", Helper.Instance.currentPanel.Name);
    }

    /// <summary>
    /// The third value is where a restart would resume. Leaving TapEvent shows TapGoRace but
    /// already stores AwaitingUpgradeCarPart, while leaving UpgradesPopup stores the very step that
    /// follows. Where nothing but waiting or going back remains, "Complete" is stored.
    /// </summary>
    [Theory]
    [InlineData(TapPurchaseCar, GreatChoiceCar, ReadyToRace)]
    [InlineData(TapBackFromCars, ReadyToRace, ReadyToRace)]
    [InlineData(TapEvent, TapGoRace, AwaitingUpgradeCarPart)]
    [InlineData(UpgradesPopup, TapUpgrades, TapUpgrades)]
    [InlineData(UpgradeInstalled, AwaitingUpgradeWeaponPart, Complete)]
    [InlineData(UpgradeWeaponInstalled, TapBackWeaponUpg, Complete)]
    [InlineData(TapBooster, TapInstallBooster, AwaitingCollectable)]
    [InlineData(ShowTheCollectedPart, AwaitingCollectableCar, AwaitingCollectable)]
    [InlineData(ShowCollectedPart, TapBackCarColl, Complete)]
    public void Leaving_a_step_stores_the_next_one_s_checkpoint(
        TutorialPanel.TutorialStep left,
        TutorialPanel.TutorialStep next,
        TutorialPanel.TutorialStep stored
    )
    {
        OpenMenu($"{left}");
        Tutorial.NextStep();
        Assert.Equal((next, $"{stored}"), (Tutorial.currentStep, Player.TutorialStep));
    }

    [Theory]
    [InlineData(GlobalClass.Panel.Cars, GreatChoiceCar, Key.Escape, ReadyToRace, "Garage")]
    [InlineData(GlobalClass.Panel.Garage, ReadyToRace, Key.Return, TapEvent, "Map")]
    public void A_lesson_takes_the_key_of_the_button_that_it_asks_for(
        GlobalClass.Panel panel,
        TutorialPanel.TutorialStep before,
        Key key,
        TutorialPanel.TutorialStep after,
        string screen
    )
    {
        OpenMenu();
        MenuController.Instance!.GoToPanel(panel);
        Run(1);
        // Puts the panel on the step before the lesson and then advances, so the asked-for step is
        // entered in the regular way and sets up its key.
        Tutorial.currentStep = before;
        Tutorial.Node.Active = true;
        Tutorial.NextStep();
        Run(1);
        InputFeed.Tap(key);
        Run(1);
        Assert.Equal((after, screen), (Tutorial.currentStep, Helper.Instance!.currentPanel!.Name));
    }

    [Fact]
    public void A_reset_begins_the_game_anew_without_the_lesson_that_was_open_and_the_last_race()
    {
        OpenMenu($"{UpgradesPopup}");
        // Both selections are static and survive a change of scene, so the reset has to clear them
        // itself or the new game would start with the old race.
        SeasonController.eventType = RaceEventType.OnlineCup;
        SeasonController.raceEventSelected = SeasonController.Instance.GetEvent(43);
        Assert.True(Player.CreateDefaultSettingsFile());
        RunFrames();
        Assert.Equal(
            (AppLoader.StartScene, "Greetings", RaceEventType.Seasons, null),
            (
                Scene.CurrentIndex,
                Player.TutorialStep,
                SeasonController.eventType,
                SeasonController.raceEventSelected
            )
        );
    }

    [Theory]
    [InlineData(SelectTheUpgrade)]
    [InlineData(SelectMissileChip)]
    public void A_step_that_no_screen_ends_has_a_button_of_its_own(TutorialPanel.TutorialStep step)
    {
        OpenMenu($"{step}");
        Click("Curator button");
        // The next step is found by adding one, which relies on the steps being declared in the
        // order in which they are played.
        Assert.Equal(step + 1, Tutorial.currentStep);
    }

    /// <summary>
    /// The columns are the stored step, what the player already holds and where the lesson ends.
    /// The same waiting step can begin different lessons: with "c_mortar_1" AwaitingCollectable
    /// ends at AwaitingCollectableCar, with "c_rusty_pro_1" at AwaitingMultiplayer.
    /// </summary>
    [Theory]
    [InlineData(TapCars, "car_stephanie", TapGoRace)]
    [InlineData(TapWeapons, "", TapGoRace)]
    [InlineData(UpgWeaponsPopup, "", AwaitingBooster)]
    [InlineData(AwaitingBooster, "booster_nitro", AwaitingCollectable)]
    [InlineData(AwaitingCollectable, "c_mortar_1", AwaitingCollectableCar)]
    [InlineData(AwaitingCollectable, "c_rusty_pro_1", AwaitingMultiplayer)]
    [InlineData(PvpUnlockedPopup, "", AwaitingMechanic)]
    [InlineData(MechanicPopup, "", TapBackMech + 1)]
    public void A_lesson_that_only_a_restored_profile_begins_can_be_clicked_to_its_end(
        TutorialPanel.TutorialStep stored,
        string held,
        TutorialPanel.TutorialStep end
    )
    {
        (Economy.lockedFeatureLevel, GlobalClass.disableMechanic) = (0, false);
        Player.SetCurrency(50_000, UserSettings.CashCode, "test");
        // The name's beginning decides how it is handed over: "booster_nitro" becomes an item,
        // "car_stephanie" a car, and other names such as "c_mortar_1" go in as blueprints. An
        // empty name gives nothing.
        if (held.StartsWith("booster", StringComparison.Ordinal))
            Inventory.AddItem(ItemGenerator.HelperGenerateBoosterItem(held), "test");
        else if (held.StartsWith("car", StringComparison.Ordinal))
            Player.CarAdded(EnumHandler.Get_CarID_ByNamePart(held));
        else if (held != "")
            Supplies.Blueprint(held);
        if (stored == PvpUnlockedPopup)
            PlayerLevel.Init(27, 0);
        if (stored == TapWeapons)
            Player.listOfWeapons.Clear();
        // Everything the player holds has to be in place before the menu opens, since a waiting
        // step checks for it when it begins.
        Supplies.ForStage(Stages.DataOf(WeaponType.RocketLauncher));
        OpenMenu($"{stored}");

        FollowPromptsTo(end);
    }

    [Fact]
    public void The_lesson_on_crates_pays_for_the_five_that_it_opens()
    {
        Economy.lockedFeatureLevel = 0;
        PlayerLevel.Init(27, 0);
        var car = Player.getCurrentCar()!;
        // Supplies what the current health stage of the car asks for, before the cash is noted, so
        // that the comparison below sees the gift alone.
        Supplies.ForStage(
            Items.Instance.GetCarPartStageData(
                CarParts.Health,
                car.carID,
                car.GetStageForCarPart(CarParts.Health)
            )
        );
        long cash = Player.Cash;
        OpenMenu($"{CratesPopup}");
        // The price of five crates is added on opening, so the lesson can be played without
        // touching the player's own cash.
        Assert.Equal(cash + Economy.Instance.GetLotteryCost(5, false), Player.Cash);

        FollowPromptsTo(AwaitingUpgradeCarPart);
        Assert.Equal("Garage", Helper.Instance!.currentPanel!.Name);
    }

    [Fact]
    public void A_spare_chip_begins_the_weapon_lesson_and_a_part_fitted_unasked_skips_the_car_s()
    {
        LocalSettings.Set("car_upg_installed", 1);
        OpenMenu($"{AwaitingUpgradeCarPart}");
        // The setting says that a part is already fitted, so the car's lesson is passed over. The
        // next step finds no chip and goes on waiting, with "Complete" as its checkpoint.
        Assert.Equal((AwaitingUpgradeWeaponPart, "Complete"), (Tutorial.currentStep, Player.TutorialStep));

        string chip = EnumHandler.Get_WeaponUpgrade_ByID(WeaponType.RocketLauncher);
        Inventory.AddItem(
            new()
            {
                type = ItemTypes.Upgrade,
                name = chip,
                id = "$a",
            },
            "test"
        );
        // The same waiting step is opened again, now with a matching chip in the inventory, and
        // turns into the lesson's first popup.
        OpenMenu($"{AwaitingUpgradeWeaponPart}");
        Assert.Equal((UpgWeaponsPopup, true), (Tutorial.currentStep, Tutorial.HasActiveStep()));
    }

    [Fact]
    public void A_worn_car_skips_the_upgrades_and_calls_the_mechanic_once()
    {
        OpenMenu($"{AwaitingUpgradeCarPart}");
        Player.getCurrentCar()!.wearout_current = 5;
        Player.CheckIfTutWaitingUpgrade(Player.getCurrentCar());
        Assert.Equal(AwaitingBooster, Tutorial.currentStep);

        Tutorial.currentStep = AwaitingCollectable;
        Assert.True(Tutorial.GarageEntered());
        Assert.Equal((MechanicPopup, true), (Tutorial.currentStep, Tutorial.HasActiveStep()));
        // Returns to the same waiting step with the car still worn. This time entering the garage
        // starts nothing, so the mechanic's lesson is given once.
        Tutorial.currentStep = AwaitingCollectable;
        Assert.False(Tutorial.GarageEntered());
    }

    [Theory]
    [InlineData(ReadyToRace, "Garage")]
    [InlineData(MechanicPopup, "Welcome")]
    public void After_the_logos_only_some_steps_go_to_the_garage(TutorialPanel.TutorialStep step, string screen)
    {
        OpenMenu();
        // Set by hand, with Init called again, to repeat the arrival from the logos while the menu
        // is already open.
        GlobalClass.Instance.cameFromAppLoader = true;
        Tutorial.Init($"{step}");
        Run(1);
        Assert.Equal(screen, Helper.Instance!.currentPanel!.Name);
    }

    /// <summary>
    /// An empty purse gets the 40 and then the tutorial's advance of 2, which makes 42. A purse
    /// with 7 credits counts as touched and stays at 7, though the popup appears in both cases.
    /// </summary>
    [Theory]
    [InlineData("Greetings", 42)]
    [InlineData("TapCars", 7)]
    public void The_tutorial_waits_for_the_compensation_which_only_an_untouched_purse_gets(
        string step,
        int credits
    )
    {
        Player.SetCurrency(step == "Greetings" ? 0 : 7, UserSettings.CreditsCode, "test");
        Player.FallbackHandleStatus = 0;
        Player.FallbackCurrencyAmount = 40;
        OpenMenu(step);
        // The lesson holds back while the popup is open and begins once it has been confirmed.
        Assert.False(Tutorial.HasActiveStep());
        Assert.Equal("40", The<PlayerFallbackPopup>().l_compensation.Text);

        Click("ok");
        Assert.Equal((credits, false), (Player.Credits, Player.NeedToHandleProfileFallback()));
        Assert.True(Tutorial.HasActiveStep());
    }

    /// <summary>
    /// One name is unknown, and 65 is one past the last step, as they run from 0 to 64; a number
    /// would otherwise pass as an enum value. The other two wait for things that the player does
    /// not have.
    /// </summary>
    [Theory]
    [InlineData("Nonsense")]
    [InlineData("65")]
    [InlineData("AwaitingUpgradeCarPart")]
    [InlineData("AwaitingBooster")]
    public void A_step_that_cannot_begin_shows_nothing_and_stays_stored(string step)
    {
        OpenMenu(step);
        Assert.False(Tutorial.Node.Active || Tutorial.HasActiveStep());
        Assert.Equal(step, Player.TutorialStep);
    }

    [Fact]
    public void Only_the_waiting_steps_lack_a_view_and_every_speech_has_a_text()
    {
        OpenMenu();
        // The seven numbers are steps that wait for something and so have no view; a step added or
        // moved in the order shifts them.
        Assert.Equal(
            [22, 30, 38, 42, 48, 54, 59],
            Enumerable.Range(0, 65).Where(step => Tutorial.stepViews[step] is null)
        );
        Assert.Equal((1, 2), Tutorial.GetTutorialPartAndStep((int)SelectTheCarpart));
        // A speech whose text equals its own key counts as missing. Inactive panels are included
        // because a speech is hidden until its step comes.
        Assert.All(
            Tutorial.Node.GetAllBelow<TutorialHologramPanel>(includeInactive: true),
            speech => Assert.NotEqual(speech.s_text_key, Strings.Instance.GetTutorialString(speech.s_text_key))
        );
    }

    void FollowPromptsTo(TutorialPanel.TutorialStep end)
    {
        // The order is a ranking: the first name that is on screen and can be clicked is taken, so
        // the curator's button goes before the pointer's target, and both before the buttons of
        // popups.
        string[] prompts =
        [
            "Curator button",
            "Tutorial target",
            "yes",
            "purchase",
            "close",
            "Championship",
            "open",
            "Card",
            "Backdrop",
        ];
        // Twenty clicks are the limit, so a lesson that runs in circles ends the loop and fails at
        // the last assertion instead of hanging.
        for (int clicks = 0; clicks < 20 && Tutorial.currentStep != end; clicks++)
        {
            Run(2);
            string? prompt = Array.Find(
                prompts,
                name => WidgetProbe.FindControl(name) is { } node && WidgetProbe.ClickPoint(node) is not null
            );
            Assert.True(
                prompt is not null,
                $"No way on from {Tutorial.currentStep}: {string.Join(", ", WidgetProbe.Clickable().Select(node => node.Name))}"
            );
            // The target node can be clickable while the pointer shows nothing, so the shade has
            // to be active too before the click counts as following a prompt.
            Assert.True(
                prompt != "Tutorial target" || Find.First<TutorialPointer>()!.shade.Active,
                $"{Tutorial.currentStep} points at nothing."
            );
            Click(prompt);
            Run(0.6f);
        }

        Assert.Equal(end, Tutorial.currentStep);
    }
}
