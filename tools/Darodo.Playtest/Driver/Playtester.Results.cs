namespace Darodo.Playtest;

public sealed partial class Playtester
{
    /// <summary>From the end of a race to the menu, clicking at every card and at the screen as fast as a hand can.</summary>
    public void ClickThroughResults()
    {
        Until(() => AfterraceUI.instance is not null, "the results");
        ClickUntil(() => AfterraceUI.instance is null);
        Until(() => MenuController.Instance.IsAlive(), "the menu");
        Wait(1);
    }

    /// <summary>The same clicking, up to a point on the way.</summary>
    public void ClickUntil(Func<bool> arrived)
    {
        for (int clicks = 0; !arrived(); clicks++)
        {
            if (clicks > 600)
                throw new PlaytestFailure("The screens after the race have no way out.");
            CardInfo? card = AfterraceUI
                .instance?.Node.GetAllBelow<CardInfo>()
                .Find(card => card.Node.Require<HitBox>().Enabled);
            Click(card is null ? ScreenCentre : WidgetProbe.ClickPoint(card.Node) ?? ScreenCentre);
            Wait(0.08f);
        }
    }

    /// <summary>Sends a request to the server, and waits until it and whatever it sets off are over.</summary>
    public void Ask(Action request)
    {
        Until(
            () => ReachabilityChecker.Current.IsVerified && !CloudCustomRequests.writeRequestSemaphore,
            "a free line"
        );
        request();
        Until(() => !CloudCustomRequests.writeRequestSemaphore, "the server's answer");
    }

    /// <summary>Starts the cup's race or the next of the series without the map, registering the player if need be.</summary>
    public void StartOnlineRace(RaceEventType type)
    {
        var race = EnterOnlineRace(type);
        // The rivals were matched to the profile as it was; this gives the player a car to beat them in.
        new RaceSetup { Level = RaceSetup.TopLevel }.Select();
        SeasonController.raceEventSelected = race;
        SeasonController.eventType = type;
        LocalSettings.Set(GlobalClass.DirectionKey, race.trackDirection);
        Scene.Load(race.trackID);
        Frame();
    }

    /// <summary>Tells the server of series races finished at these positions, without driving them.</summary>
    public void ReportSeriesRaces(params int[] positions)
    {
        foreach (int position in positions)
        {
            string key = EnterOnlineRace(RaceEventType.OnlineSeries).pvpRaceKey;
            Ask(() =>
                CloudCustomRequests.CloudRequestGetPvpRaceRewards(
                    position,
                    0,
                    (int)UserSettings.Instance.CarID,
                    key
                )
            );
            UserSettings.Instance.ResetReceivedItem();
        }
        Ask(CloudCustomRequests.CloudRequestGetPvpRaceData);
    }

    /// <summary>Opens the map with freshly fetched events, clicks one of its tabs and agrees to what the curator says.</summary>
    public void OpenMapTab(string tab)
    {
        OnlineEventsManager.Instance.ResetEventsStatus(OnlineEventStatus.FetchRequired);
        OpenMenu(TestProfile.Stored, GlobalClass.Panel.Map);
        Wait(2);
        Click(tab);
        if (WaitFor(() => CanClick("Curator button"), 2))
            Click("Curator button");
    }

    SeasonController.PvpEvent EnterOnlineRace(RaceEventType type)
    {
        if (!UserSettings.Instance.IsRegistered)
            Ask(CloudCustomRequests.CloudRequestRegisterPlayer);
        Ask(CloudCustomRequests.CloudRequestGetPvpRaceData);
        var cup = OnlineEventsManager.Instance.onlineCup;
        var series = OnlineEventsManager.Instance.onlineSeries;
        var race =
            type == RaceEventType.OnlineCup ? cup.pvpEvent : series.pvpEvents[series.GetActiveEventIndex()];
        Ask(() => CloudCustomRequests.CloudRequestStartPvpRace(race.pvpRaceKey));
        return race;
    }
}
