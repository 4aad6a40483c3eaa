/*
 * Checks the pause menu's panels, their cross-fades and what a pause holds back in the race. The
 * constructor begins a race and taps Escape, so each test starts with the menu open. Tap runs 30
 * frames, enough for a fade to end, whereas Click runs none, which lets a test stop halfway
 * through a fade.
 */
namespace Darodo.Racing.Tests.Hud;

public sealed class PauseMenuTests : RaceScreenTest
{
    static PauseMenu Menu => PauseMenu.Instance!;

    static string[] OpenPanels =>
        [
            .. Menu
                .Node.Children.Where(node => node.Active && node.Name.EndsWith("Panel"))
                .Select(node => node.Name),
        ];

    public PauseMenuTests()
    {
        Begin<UIRace>(RaceType.Race);
        Tap(Key.Escape);
    }

    [Fact]
    public void A_cross_fade_blocks_clicks_until_only_the_new_panel_is_left()
    {
        Click("hud_quit");
        // Seven frames are about half the fade, so both panels are open and the old one is half
        // transparent; 15 more finish it.
        RunFrames(7);
        Assert.Equal(["PausePanel", "QuitPanel"], OpenPanels);
        Assert.Equal(0.5f, Menu.Node.Child("PausePanel")!.Require<Panel>().Alpha, 0.1f);
        Assert.Empty(WidgetProbe.Clickable());

        RunFrames(15);
        Assert.Equal(["QuitPanel"], OpenPanels);
        Click("no");
        RunFrames(20);
        Click("hud_controls");
        // No frame has run since the click, so this panel opens without a fade.
        Assert.Equal(["ControlsPanel"], OpenPanels);
    }

    [Fact]
    public void Resuming_in_the_middle_of_a_cross_fade_leaves_nothing_behind_for_the_next_pause()
    {
        Click("hud_restart");
        RunFrames(7);
        Tap(Key.Escape);
        Assert.Empty(OpenPanels);
        Assert.Equal(1, Clock.Scale);

        Tap(Key.Escape);
        Assert.Equal(["PausePanel"], OpenPanels);
        // The fade was cut off near 0.5, and that alpha must not be left over.
        Assert.Equal(1, Menu.Node.Child("PausePanel")!.Require<Panel>().Alpha);
        Assert.NotNull(WidgetProbe.ClickPoint(WidgetProbe.FindControl("hud_resume")!));
    }

    [Fact]
    public void A_message_makes_way_for_the_menu_and_then_goes_on()
    {
        // The menu is open since the constructor; this closes it.
        Tap(Key.Escape);
        var messages = guicontrollers.Instance!.centerMessage;
        messages.AddMessage("Final lap", "", whiteFirst: true, largeText: true, withBg: false);
        RunFrames(30);
        Assert.True(messages.l_text.FinalAlpha > 0);
        Tap(Key.Escape);
        Assert.Equal(0, messages.l_text.FinalAlpha);
        Tap(Key.Escape);
        Assert.True(messages.l_text.FinalAlpha > 0);
    }

    [Fact]
    public void Computer_drivers_light_no_nitro_in_a_pause()
    {
        // Each driver is given leave to use nitro, so that the pause is what has to hold it back.
        foreach (var car in Race.cars)
        {
            car.SetGlobalActivity(CarHandler.ActionPart.Nitro, true);
            car.aiDriverController.currentWayPoint.canUseNitro = true;
        }
        bool[] burning = Burning(); // one may have been quicker than the pause
        RunFrames(300);
        Assert.Equal(burning, Burning());

        static bool[] Burning() => [.. Race.cars.Select(car => car.carNitro.isNitro)];
    }

    static void Click(string name) => Pointer.Click(WidgetProbe.FindControl(name)!);

    void Tap(Key key)
    {
        InputFeed.Tap(key);
        RunFrames(30);
    }
}
