using static Darodo.Game.TutorialPanel.TutorialStep;

namespace Darodo.Game.Tests;

public sealed class TutorialPanelTests : MenuTest
{
    static TutorialPanel Tutorial => TutorialPanel.instance!;

    [Fact]
    public void The_advance_is_paid_once_and_the_player_can_only_follow_the_pointer()
    {
        OpenMenu("Greetings");
        Assert.Equal((2500, 2), (Player.Cash, Player.Credits));
        Click("Curator button");
        OpenMenu(Player.TutorialStep);
        Assert.Equal((2500, TapCars), (Player.Cash, Tutorial.currentStep));
        Click("Tutorial target");
        Run(1);
        Assert.Equal((ChooseCar, "Cars"), (Tutorial.currentStep, Helper.Instance!.currentPanel!.Name));
        InputFeed.Tap(Key.Escape);
        Run(1);
        Assert.Equal("Cars", Helper.Instance.currentPanel.Name);
    }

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
    [InlineData(SelectTheUpgrade)]
    [InlineData(SelectMissileChip)]
    public void A_step_that_no_screen_ends_has_a_button_of_its_own(TutorialPanel.TutorialStep step)
    {
        OpenMenu($"{step}");
        Click("Curator button");
        Assert.Equal(step + 1, Tutorial.currentStep);
    }

    [Theory]
    [InlineData(TapWeapons, "", TapGoRace)]
    [InlineData(UpgWeaponsPopup, "", AwaitingBooster)]
    [InlineData(AwaitingBooster, "booster_nitro", AwaitingCollectable)]
    [InlineData(AwaitingCollectable, "c_mortar_1", AwaitingCollectableCar)]
    [InlineData(AwaitingCollectable, "c_rusty_pro_1", AwaitingMultiplayer)]
    [InlineData(MechanicPopup, "", TapBackMech + 1)]
    public void A_lesson_that_only_a_restored_profile_begins_can_be_clicked_to_its_end(
        TutorialPanel.TutorialStep stored,
        string held,
        TutorialPanel.TutorialStep end
    )
    {
        string[] prompts = ["Curator button", "Tutorial target", "yes", "purchase", "close", "Championship"];
        Player.SetCurrency(50_000, UserSettings.CashCode, "test");
        if (held.StartsWith("booster", StringComparison.Ordinal))
            Inventory.AddItem(ItemGenerator.HelperGenerateBoosterItem(held), "test");
        else if (held != "")
            Supplies.Blueprint(held);
        if (stored == TapWeapons)
            Player.listOfWeapons.Clear();
        Supplies.ForStage(Stages.DataOf(WeaponType.RocketLauncher));
        OpenMenu($"{stored}");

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
            Click(prompt);
            Run(0.6f);
        }

        Assert.Equal(end, Tutorial.currentStep);
    }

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
        Assert.Equal(
            [22, 30, 38, 42, 48, 54, 59],
            Enumerable.Range(0, 65).Where(step => Tutorial.stepViews[step] is null)
        );
        Assert.Equal((1, 2), Tutorial.GetTutorialPartAndStep((int)SelectTheCarpart));
        Assert.All(
            Tutorial.Node.GetAllBelow<TutorialHologramPanel>(includeInactive: true),
            speech => Assert.NotEqual(speech.s_text_key, Strings.Instance.GetTutorialString(speech.s_text_key))
        );
    }
}
