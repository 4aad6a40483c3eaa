/*
 * Lays out the cup page: leaderboard, rewards, race and black market. The base class calls Init
 * again when new race data arrives with time left, so the placed buttons are discarded and made
 * anew, while the other two are just refilled.
 */
namespace Darodo.Menus;

/// <summary>The map's page for the online cup.</summary>
public sealed partial class OnlineCupManager : OnlinePage<OnlineCupManager>
{
    public Template prefabMarket = null!;
    public Label l_time = null!;
    public RewardButton butRewards = null!;
    public LeaderboardButton butLeaderboard = null!;

    CupButton? cupButton;
    MarketButton? butMarket;

    protected override Label TimeLabel => l_time;
    protected override SeasonController.PvpEvent Race => OnlineEventsManager.Instance.onlineCup.pvpEvent;

    public override void Init()
    {
        // Without a live cup, the page stays as it was.
        if (!OnlineEventsManager.Instance.onlineCup.IsAlive)
            return;
        MapLayout.Discard(cupButton);
        MapLayout.Discard(butMarket);
        butLeaderboard.Init();
        butRewards.Init();
        cityManager.ChangeCity(City.Cup, CityManager.TransitionType.Fade);
        // Run starts the page's countdown even when it returns false; then there is no race
        // button.
        if (deadline.Run(Race.expirationTime))
        {
            cupButton = prefabRace.Place<CupButton>(Node, MapLayout.At(0.32f, 0.36f));
            // Shares the page's end time, so both countdowns finish together.
            cupButton.Init(Race, racesMap, deadline.End);
        }
        butMarket = prefabMarket.Place<MarketButton>(Node, MapLayout.At(0.19f, 0.9f));
        butMarket.racesMap = racesMap;
        butMarket.Init();
    }
}
