/*
 * Gathers the boss, prize, cash button and story steps shared by the campaign layouts, which pass
 * in their own strips, templates and parents. It keeps no state and reads the player's position
 * from the saved progress on each use.
 */
namespace Darodo.Menus;

/// <summary>What every layout of the campaign page shows beside its events.</summary>
public static class CampaignPage
{
    public delegate void RaceInited(Node race, SeasonController.RaceEvent race_event);

    public static int Position => UserSettings.Instance.eventProgress.LastPlayedEventID;

    static SeasonController Campaign => SeasonController.Instance;

    public static void ShowBoss(BossInfo bossInfo, int eventId)
    {
        int chapter = Campaign.GetChapterIndexGivenEvent(eventId);
        // Events of the same chapter give the same boss and text, so BossInfo skips the fade
        // between them.
        bossInfo.UpdateInfo(chapter, true, Strings.Instance.get_u("CAREER"), MapWords.Chapter(chapter), false);
    }

    /// <summary>
    /// Looks up the next boss event from this one and shows its reward, not that of the event
    /// itself.
    /// </summary>
    public static void ShowPrize(PrizeInfo rewardInfo, int eventId) =>
        rewardInfo.Show(
            Campaign.GetRewardMockups(RaceEventType.Seasons, Campaign.GetNextBossEvent(eventId), false, 0)
        );

    /// <summary>Draws new cash races; there is no button where the city has none.</summary>
    public static CashButton? NewCashButton(
        Template prefabCash,
        Node parent,
        RacesMap racesMap,
        Func<SeasonController.RaceEvent, Vector3> spot
    )
    {
        // Must come before the list is read. The first race drawn supplies the button's spot and
        // event.
        Campaign.GenerateCashEvents();
        if (Campaign.cashEvents is not [var race, ..])
            return null;
        var button = prefabCash.Place<CashButton>(parent, spot(race));
        button.racesMap = racesMap;
        button.Init(race);
        return button;
    }

    public static void TellStory()
    {
        // A pending outro holds the story pop-up back.
        if (LocalSettings.Int(UserSettings.PendingOutroKey) == 0)
            MenuController.Instance!.panelCutscene?.ShowStoryPopUp(Position);
    }
}
