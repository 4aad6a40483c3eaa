/*
 * Brings the main menu up with a profile in a known state, and moves between its screens by
 * clicks. OpenMenu installs the data if need be, clears the running scene, changes the profile
 * step by step and loads the menu scene last, so that the menu is built from the finished profile.
 * ClickWayTo then works on the loaded menu.
 */
namespace Darodo.Playtest;

public sealed partial class Playtester
{
    /// <summary>Loads the main menu without the logos, and waits until it takes clicks.</summary>
    /// <param name="prepare">Changes the profile further before the menu is built.</param>
    public void OpenMenu(
        TestProfile profile = TestProfile.Fresh,
        GlobalClass.Panel panel = GlobalClass.Panel.Garage,
        Action? prepare = null
    )
    {
        if (ShippedToPersistentCopy.Instance is null)
            InstallData();
        Stage(() => { }); // a menu that is still open stores its tutorial step as it closes
        UserSettings.Instance.TutorialPassed = true;
        if (profile >= TestProfile.Fresh)
            SkipIntroductions();
        // The tests rely on the order of TestProfile: Rich passes this one and the one for Fresh,
        // so it gets both preparations, with a hundredfold purse.
        if (profile >= TestProfile.MidCampaign)
            PlayHalfTheCampaign(UserSettings.Instance, riches: profile >= TestProfile.Rich ? 100 : 1);
        // No event id reaches this bound, so CareerFinish is what ends the winning.
        if (profile == TestProfile.Finished)
            WinUpTo(int.MaxValue, UserSettings.Instance);
        prepare?.Invoke();
        GlobalClass.Instance.panelToOpen = panel;
        Scene.Load(AppLoader.MenuScene);
        Wait(1);
    }

    /// <summary>The menu's screen or popup of this type, open or not.</summary>
    public static T InMenu<T>()
        where T : Component => MenuController.Instance!.Node.GetBelow<T>(includeInactive: true)!;

    /// <summary>Clicks a button that leads to the screen, and waits until that is open.</summary>
    public void ClickWayTo<T>()
        where T : Component
    {
        var screen = InMenu<T>().Node;
        Node? way = null;
        // The condition also stores the button it finds, so the click below gets the one from the
        // last look.
        Until(
            () =>
                (
                    way = WidgetProbe
                        .Clickable()
                        .FirstOrDefault(button => button.Get<SwitchUIPanel>()?.activateUI == screen)
                )
                    is not null,
            $"a way to {screen.Name}"
        );
        Click(way!);
        Until(() => screen.Active, $"{screen.Name} to open");
        Wait(1);
    }

    static void SkipIntroductions()
    {
        UserSettings.Instance.TutorialStep = nameof(TutorialPanel.TutorialStep.Complete);
        string[] seenOnce =
        [
            Cutscenes.IntroSeenKey,
            ShippingsButton.HintShownKey,
            EventInfoPanel.PackHintKey,
            RacesMap.RevengeShownKey,
            RacesMap.SeriesShownKey,
            RacesMap.CupShownKey,
        ];
        foreach (string key in seenOnce)
            LocalSettings.Set(key, 1);
    }

    static void WinUpTo(int eventId, UserSettings player)
    {
        // Does nothing if the event is already reached; from event 38, a target of 40 takes wins
        // until the id is at least 40.
        while (player.eventProgress.LastPlayedEventID < eventId && player.eventProgress.CareerFinish == 0)
            player.UpdateSeasonsProgress(0);
        // Reset even if no win was needed, so the flag is false however the loop went.
        SeasonController.raceWon = false;
    }

    static void PlayHalfTheCampaign(UserSettings player, int riches)
    {
        WinUpTo(40, player);
        PlayerLevel.Init(27, 0);
        // MaxExp is read after the first Init, with level 27 already in place; a maximum of 1,000
        // would give 400.
        PlayerLevel.Init(27, PlayerLevel.MaxExp * 2 / 5);
        player.League = 3;
        player.LeagueProgress = 0.6f;
        player.Country = "PT";
        foreach (var car in Enumerable.Range(1, 3).Select(EnumHandler.BossIdToCar))
        {
            if (!player.CarOwned(car))
                player.CarAdded(car);
            // The last pass decides, so the third car stays current.
            player.CarID = car;
        }
        player.SetCurrency(48_250 * riches, UserSettings.CashCode, "playtest");
        player.SetCurrency(135 * riches, UserSettings.CreditsCode, "playtest");
        player.SetCurrency(900 * riches, UserSettings.XpCode, "playtest");
        player.SetCurrency(240 * riches, UserSettings.MedalsCode, "playtest");
    }
}
