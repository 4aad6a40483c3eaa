/*
 * Rebuilds the grouped line of championship events each time eventsManager ends its animation, a
 * callback the base class attaches while the page is enabled. WonEventAnimationEnded collects the
 * cities around the shown page, gives them to the line, and then fills in the boss, the prize and
 * the cash buttons. While enabled, the page also passes on the races that EventsManagerGrouped
 * announces, through its own raceInited.
 */
namespace Darodo.Menus;

/// <summary>A layout of the campaign page on the grouped line, built whenever that line comes to rest.</summary>
public sealed class CampaignManagerTest : LinePage<CampaignManagerTest>
{
    public Template prefabCash = null!;
    public BossInfo bossInfo = null!;
    public PrizeInfo rewardInfo = null!;

    readonly List<CashButton?> cashButtons = [];

    public static event CampaignPage.RaceInited? raceInited;

    protected override void WonEventAnimationEnded()
    {
        var campaign = SeasonController.Instance;
        int position = CampaignPage.Position;
        var line = LineAround(
            campaign.GetEvent(position),
            offset => campaign.GetAllEventsForCity(position, offset)
        );
        // The win is read into the line and then cleared, so the next rebuild does not animate the
        // same win again.
        line = line with { animateCurEvent = SeasonController.raceWon };
        SeasonController.raceWon = false;
        eventsManager.Init(line, t_forRevenge: false);
        // A city without events falls back to the player's own position.
        ShowInfo(line.eventsC.FirstOrDefault()?.eventID ?? position);
        AddCashButtons(line.eventsP, line.eventsC, line.eventsN);
        CampaignPage.TellStory();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        EventsManagerGrouped.raceInited += Announce;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EventsManagerGrouped.raceInited -= Announce;
        // Without cities, this discards the old buttons and adds none.
        AddCashButtons();
    }

    static void Announce(Node button, SeasonController.RaceEvent race) => raceInited?.Invoke(button, race);

    void ShowInfo(int eventId)
    {
        CampaignPage.ShowBoss(bossInfo, eventId);
        if (eventsManager.GetPage() >= 0)
            CampaignPage.ShowPrize(rewardInfo, eventId);
        else
            rewardInfo.Hide();
    }

    void AddCashButtons(params List<SeasonController.RaceEvent>[] cities)
    {
        cashButtons.ForEach(MapLayout.Discard);
        cashButtons.Clear();
        // Indexes 0, 1 and 2 are the previous, shown and next city, so index - 1 puts their
        // buttons -1, 0 and 1 screens away.
        foreach (var (index, _) in cities.Index().Where(city => city.Item.Count > 0))
            cashButtons.Add(
                CampaignPage.NewCashButton(
                    prefabCash,
                    eventsManager.line_container,
                    eventsManager.racesMap,
                    race => MapLayout.SpotOf(race, index - 1)
                )
            );
    }
}
