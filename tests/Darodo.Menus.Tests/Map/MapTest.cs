namespace Darodo.Menus.Tests.Map;

/// <summary>A test on the real races map, with the locked features open.</summary>
public abstract class MapTest : MenuTest
{
    protected static RacesMap Map => RacesMap.Instance!;

    /// <summary>In the starting car, at an event of the campaign, and past the curator's explanations.</summary>
    protected void OpenMap(int eventId)
    {
        Economy.lockedFeatureLevel = 0;
        while (CampaignPage.Position < eventId)
            Player.UpdateSeasonsProgress(0);
        SeasonController.raceWon = false;
        PlayerLevel.Init(27, 0);
        LocalSettings.Set("firstClickRevenge", 1);
        GlobalClass.Instance.panelToOpen = GlobalClass.Panel.Map;
        OpenMenu();
        Run(1);
    }

    /// <summary>As a registered player, with the cup and the series fetched and explained.</summary>
    protected void OpenMapOnline()
    {
        RunUntil(() => ReachabilityChecker.Current.IsVerified);
        LocalSettings.Set("firstClickCup", 1);
        LocalSettings.Set("firstClickOs", 1);
        var events = OnlineEventsManager.Instance;
        events.ResetEventsStatus(OnlineEventStatus.FetchRequired);
        OpenMap(eventId: 22);
        RunUntil(() => events.onlineCup.GetEventStatus() == OnlineEventStatus.Alive);
    }
}
