/*
 * Checks the menu's notices, popups and dialogs by playing the real scenes: open the menu or
 * garage, press controls by their node names, let simulated time pass, then read what is on screen
 * or stored. Panels are reached by type or through a static instance, so the opening call has to
 * come before any of them is used. Clicks follow the order in which a player would meet the
 * controls, because a later one appears as the result of an earlier one.
 */
namespace Darodo.Menus.Tests.Ui;

public sealed class MenuNoticeTests : MenuTest
{
    [Theory]
    [InlineData("Complete", true)]
    [InlineData("TapCars", false)]
    public void The_title_screen_asks_for_an_update_unless_the_tutorial_is_speaking(string step, bool asks)
    {
        OpenMenu(step);
        Player.Need_appstore_update = 1;
        Player.Update_link = "https://example.org/new";
        var title = The<WelcomeScreenPanel>().Node;
        // The flag and link were set after the menu had opened, so the title is switched off and
        // on to make its activation look at them.
        title.Active = false;
        title.Active = true;
        Run(1.5f);

        var notice = The<PanelUpdateRequired>();
        Assert.Equal(asks, notice.Node.Active);
        Assert.Equal(asks, notice.gotoWebPage.webPageURL == Player.Update_link);
    }

    [Fact]
    public void The_price_of_a_car_level_leads_to_where_experience_is_found()
    {
        OpenGarage();
        Click("b_carLevel");
        Click("Car level");
        Click("More experience");
        Click("xp_lacking_find");
        Assert.Equal(
            (false, true),
            (NotEnoughXpPopup.instance!.Node.Active, PopupFinder.instance!.Node.Active)
        );
    }

    [Fact]
    public void Saved_games_are_paged_in_a_ring_and_cancelling_lets_the_next_popup_come()
    {
        OpenMenu();
        var popup = RestoreAccount.instance!;
        popup.Init([new() { id = "1" }, new() { id = "2" }, new() { id = "3", level = 8 }]);
        PopupsManager.Instance.ShowPopup(popup.Node);
        // Shown while the first popup is still open, this one has to wait; it becomes active once
        // cancel closes the other.
        PopupsManager.Instance.ShowPopup(AreaLockedPanel.Instance!.Node);
        Click("arrow_left");
        // One step left from the first of three entries wraps round to the last.
        Assert.Equal("3/3", popup.l_nr.Text);

        Click("cancel");
        Assert.Equal((false, true), (popup.Node.Active, AreaLockedPanel.Instance.Node.Active));
    }

    [Fact]
    public void That_nothing_can_be_saved_is_said_once_with_the_place_of_the_files()
    {
        OpenMenu();
        Run(5);
        Assert.False(The<PopupSaveNews>().Node.Active);

        SaveQueue.IsHeldBack = true;
        Run(5);
        Assert.Contains(Home, The<PopupSaveNews>().l_info.Text);

        Click("ok");
        Run(5);
        Assert.False(The<PopupSaveNews>().Node.Active);
    }

    [Fact]
    public void The_game_ends_only_when_the_player_says_yes()
    {
        OpenGarage();
        Click("exit");
        Click("no");
        Assert.False(World.QuitRequested);
        Click("exit");
        Click("yes");
        Assert.True(World.QuitRequested);
    }

    [Fact]
    public void The_calibration_dialog_stores_the_tilt_and_confirms_it()
    {
        OpenMenu();
        Click("b_settings");
        Run(1);
        var settings = The<SettingsPanel>();
        InputFeed.Tilt(Vector3.UnitY);
        settings.CalibrationClicked();
        Click(settings.calibrationPanel.GetAllBelow<Button>()[^1].Node.Name);
        Assert.True(settings.calibratedPanel.Active);
        // Turning a tilt along Y onto the Z axis is a quarter turn about X, whose quaternion has x
        // = sin 45° = 0.707; the sign is left open.
        Assert.Equal(0.707f, MathF.Abs(LocalSettings.Float("accelOffset_x")), 0.01f);
    }
}
