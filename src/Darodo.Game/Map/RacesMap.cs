namespace Darodo.Game;

/// <summary>The races map of the main menu.</summary>
public sealed class RacesMap : Component
{
    /// <summary>The last campaign race was lost or left.</summary>
    public static bool raceLost;

    // TODO(map)
    public void Init() { }

    public void CampaignEventClicked(SeasonController.RaceEvent race) { }

    public void CashEventClicked(SeasonController.RaceEvent race) { }

    public void SetActivePage(int buttonId, int t_forcedOffset) { }

    public void SetActiveBoss(int bossId) { }
}
