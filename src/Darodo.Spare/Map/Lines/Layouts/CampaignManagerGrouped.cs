/*
 * Draws one city's group of campaign events and lets the player page to neighbouring groups. Init
 * rebuilds the line and cash button for the current page, and Moved runs it again. A win takes two
 * passes: the first draws the previous valid event, and the next, finding justWon still set, shows
 * the buttons.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Spare;

/// <summary>A layout of the campaign page that shows one city's events at their own spots.</summary>
public sealed class CampaignManagerGrouped : CityLine
{
    public Template prefabCash = null!;
    public UpdateCarInfo carInfo = null!;

    CashButton? cashButton;
    bool justWon;
    int page;

    static SeasonController Campaign => SeasonController.Instance;

    public void Init()
    {
        bool appears = justWon;
        justWon = raceWon;
        raceWon = false;
        int shown = justWon ? Campaign.GetPrevValidEventId(CampaignPage.Position) : CampaignPage.Position;
        var button = Draw(Campaign.GetEvent(shown), justWon, page);
        MapLayout.Discard(cashButton);
        cashButton = CampaignPage.NewCashButton(
            prefabCash,
            line_container,
            racesMap,
            race => MapLayout.SpotOf(race)
        );
        if (!appears)
            return;
        button?.Show();
        cashButton?.Show();
    }

    public void DisplaceClicked(bool left)
    {
        // The new page is stored only once MoveTo accepts the move, so a refused move leaves page
        // matching the city on screen.
        int target = page + (left ? -1 : 1);
        if (MoveTo(CityOf(Campaign.GetAllEventsForCity(CampaignPage.Position, target)), right: !left))
            page = target;
    }

    public void BossClicked()
    {
        carInfo.Node.Active = true;
        carInfo.UpdateInfo((int)Campaign.GetBossForEvent(CampaignPage.Position));
    }

    protected override IReadOnlyList<RaceEvent> EventsAround(RaceEvent race, int offset) =>
        Campaign.GetAllEventsForCity(race.eventID, offset);

    protected override void Moved() => Init();
}
