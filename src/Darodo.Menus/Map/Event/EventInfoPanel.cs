/*
 * Shows the details of a chosen event and decides whether its race button is offered. Fill picks
 * the online or the ordinary path; both let RaceAdvisor analyse the race first, then write the
 * common parts, the prize and the strip below. The selected event is remembered, so that waking
 * the panel or the return of daily replays can refill it. The kind of event comes from
 * SeasonController's static eventType, which must be set before Fill.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Menus;

/// <summary>What the player is told about the chosen event before starting it.</summary>
public sealed partial class EventInfoPanel : Component
{
    public Label l_raceMode = null!;
    public Label l_eventName = null!;
    public Label l_place = null!;
    public Label l_dollarAmount = null!;
    public Label l_raceModeDescription = null!;
    public Label l_difficulty = null!;
    public Label l_gas = null!;
    public Sprite s_eventImage = null!;
    public Node s_new = null!;
    public Node s_icon_pvp = null!;
    public Node s_icon_pve = null!;
    public Sprite s_bg_title_pve = null!;

    /// <summary>The icons of what the race costs.</summary>
    public Node s_fuel = null!;
    public Node s_ticket = null!;
    public AlphaTween ta_tween = null!;
    public Node b_race = null!;
    public RacesMap racesMap = null!;
    public Color c_easy,
        c_medium,
        c_hard,
        c_extreme;
    public Template prize_prefab = null!;
    public Node prize_container = null!;
    public Label l_potential_reward = null!;

    /// <summary>Stands in for the cards when the server has not named them.</summary>
    public Node t_unknownReward = null!;
    public EventInfoStatusView eventInfoStatusView = null!;
    public NotEnoughCarpowerPopup carpowerPopup = null!;
    /// <summary>
    /// Set by ShowCommonParts on each fill; null until the first, when there is nothing to refill.
    /// </summary>
    public RaceEvent? selectedEvent;

    /// <summary>
    /// The cards now on screen, kept so that the next fill can discard them.
    /// </summary>
    List<RewardView> prizes = [];

    /// <summary>The screen was opened for a new event, and is about to wake.</summary>
    bool isFresh;

    /// <summary>Whether the event is an online one.</summary>
    public static event Action<bool>? screenActivated;
    public static event Action? screenDeactivated;

    static RaceAdvisor Advisor => RaceAdvisor.Instance;
    static Strings Texts => Strings.Instance;
    static UserSettings Profile => UserSettings.Instance;
    static bool is_pvp => EnumHandler.IsMultiplayer(eventType);

    /// <summary>A base car is also satisfied by its Pro version.</summary>
    public static bool Satisfies(CarIDs car, CarIDs required) =>
        required == CarIDs.None
        || car == required
        || (!EnumHandler.IsProCar(required) && car == EnumHandler.GetProCarByCarID(required));

    /// <param name="another_event">False to show what has changed since the same event was last shown.</param>
    public void Fill(RaceEvent race, bool another_event)
    {
        // A hidden panel filled for a new event needs no second fill on waking, so OnEnabled skips
        // it once. If the panel is already visible no waking follows, and the flag stays false.
        isFresh = another_event && !Node.ActiveInTree;
        if (is_pvp && race is PvpEvent online)
            UpdatePvpEventFullInfo(online, another_event);
        else
            UpdateEventFullInfo(race, another_event);
    }

    public void UpdateEventFullInfo(RaceEvent raceEvent, bool another_event)
    {
        // Must come first: the difficulty, the ranking and the advice read below all come from
        // this analysis.
        Advisor.Analyze(raceEvent);
        ShowCommonParts(raceEvent, another_event);
        bool isCampaign = eventType == RaceEventType.Seasons;
        l_eventName.Text = raceEvent.Title;
        // Campaign prizes go by the event's own ID, other prizes by the average level of the
        // enemies; finish 0 is the first place.
        int firstPrize = isCampaign
            ? Economy.Instance.GetSeasonFinish(raceEvent.eventID, 0)
            : Economy.Instance.GetLevelFinish(raceEvent.averageEnemyLevel, 0);
        l_dollarAmount.Text = $"{firstPrize}";
        ShowBestPlace(isCampaign);
        // The terms are worked out just when the requirements are met. Both write to the same
        // strip, so running ShowTerms after a failed check would replace the demand the player has
        // to see.
        b_race.Active = CheckRequirements(raceEvent) && ShowTerms(raceEvent);
    }

    public void UpdatePvpEventFullInfo(PvpEvent pvpEvent, bool another_event)
    {
        Advisor.Analyze(pvpEvent);
        ShowCommonParts(pvpEvent, another_event);
        l_eventName.Text = pvpEvent.Title;
        // Online prizes follow the player's own level instead of the enemies' average.
        l_dollarAmount.Text = $"{Economy.Instance.GetLevelFinish(PlayerLevel.Level, 0)}";
        ShowBestPlace(isCampaign: false);
        eventInfoStatusView.ShowPvpInfo(HardcodedBalance._PRODUCTION_PVP_EXP_FOR_FIRST_PLACE);
        // This path makes no check of car, power or replays, so the button that an earlier event
        // may have hidden is brought back.
        b_race.Active = true;
    }

    public void BackClicked() => Node.Active = false;

    /// <summary>For the lock that stands in for the go-race button.</summary>
    public void LockClicked()
    {
        // The lock can also stand for a missing car or spent replays; the popup speaks of power
        // alone, so other cases are ignored.
        if (!eventInfoStatusView.t_carpower_required.Active)
            return;
        carpowerPopup.Init((int)Profile.PowerOf(Profile.CarID), selectedEvent!.minCarPower);
        carpowerPopup.Node.Active = true;
    }

    protected override void OnEnabled()
    {
        screenActivated?.Invoke(is_pvp);
        ta_tween.Restart();
        // Paired with the removal in OnDisabled; without that, each reopening would add another
        // refill, and a closed panel would go on reacting.
        eventInfoStatusView.replaysReturned += Refill;
        // Returning from another screen may have changed the car, power or replays, so the same
        // event is filled again with another_event false, which animates the change in ranking.
        if (!isFresh)
            Refill();
        isFresh = false;
    }

    protected override void OnDisabled()
    {
        eventInfoStatusView.replaysReturned -= Refill;
        // When it only goes with the map, it is to be there again on the way back.
        if (!Node.Active)
            racesMap.UnhideEventsAndButtons();
        Profile.ResetReceivedItemsList();
        screenDeactivated?.Invoke();
    }

    void Refill()
    {
        if (selectedEvent is not null)
            Fill(selectedEvent, another_event: false);
    }

    /// <summary>
    /// Expects Advisor.Analyze to have run for this race.
    /// </summary>
    void ShowCommonParts(RaceEvent race, bool another_event)
    {
        selectedEvent = race;
        // The scale runs from hardest to easiest: 0 is extreme and 3 is easy. An index outside it
        // gives a plain red title.
        int difficulty = Advisor.GetDifficultyIndex();
        s_bg_title_pve.Color = difficulty switch
        {
            0 => c_extreme,
            1 => c_hard,
            2 => c_medium,
            3 => c_easy,
            _ => new(1, 0, 0, 1),
        };
        l_difficulty.Text = Texts.getDifficultyName(difficulty);
        l_raceMode.Text = Texts.get_modename(race.raceMode).ToUpperInvariant();
        l_raceModeDescription.Text = Texts.get_modedescription(race.raceMode);
        s_eventImage.SpriteName = race.raceImage;
        (s_icon_pvp.Active, s_icon_pve.Active) = (is_pvp, !is_pvp);
        s_ticket.Active = eventType == RaceEventType.OnlineCup;
        // A race shows one kind of cost: tickets for the online cup, fuel for the rest.
        s_fuel.Active = !s_ticket.Active;
        l_gas.Text = $"{race.fuelCost}";
        InitOpponents(another_event, race);
        ShowRewards(race);
    }

    void ShowBestPlace(bool isCampaign)
    {
        var progress = Profile.eventProgress;
        // BestPlace counts from 0, so a stored 2 is shown as 3 with its suffix.
        int place = progress.BestPlace + 1;
        s_new.Active = isCampaign && progress.isNewEvent;
        // Hidden outside the campaign, for a new event, and when no place has been reached. The
        // text below is written regardless, as it cannot be seen then.
        l_place.Node.Active =
            isCampaign && !progress.isNewEvent && progress.BestPlace != UserSettings.EventProgress.NoPlace;
        l_place.Text = $"{Texts.get_u("best result")}: {place}{Texts.get_number_suffix(place)}";
    }

    bool CheckRequirements(RaceEvent race)
    {
        // The car is checked before its power, since the power of a car that may not enter is of
        // no use to the player.
        if (!Satisfies(Profile.CarID, race.requiredCarId))
            eventInfoStatusView.ShowCarNeeded(race.requiredCarId);
        else if (Profile.PowerOf(Profile.CarID) < race.minCarPower)
            eventInfoStatusView.ShowCarPowerNeeded(race.minCarPower);
        else
            return true;
        return false;
    }

    /// <summary>Whether the race may be run.</summary>
    bool ShowTerms(RaceEvent race)
    {
        // Revenge races are limited by daily replays, and the button goes when none are left. As
        // an example of the wait, 12.3 seconds left are rounded up to 13 and passed on as 14.
        if (eventType == RaceEventType.Revenge)
        {
            // The strip's countdown is over in its last second, and that must not come before the new replays do.
            long seconds = (long)Math.Ceiling(Profile.UpdateDailyEventsTimer()) + 1;
            int replays = Profile.GetDailyEventReplaysLeft();
            eventInfoStatusView.ShowReplayInfo(replays, seconds);
            return replays > 0;
        }
        int experience = Experience.Instance.GetLevelExp(race.averageEnemyLevel, 0);
        if (eventType == RaceEventType.Seasons)
            eventInfoStatusView.ShowSeasonInfo(experience, experience);
        else
            eventInfoStatusView.HideAll();
        return true;
    }

    void ShowRewards(RaceEvent race)
    {
        // A card cannot be refilled, because RewardView shows parts without hiding earlier ones;
        // new cards are made for each fill.
        prizes.ForEach(MapLayout.Discard);
        var rewards = SeasonController.Instance.GetRewardMockups(eventType, race, false, 0);
        // Cards run leftwards from x 895 in steps of 190: 895, 705, 515.
        prizes =
        [
            .. rewards.Select(
                (_, i) => RewardView.Make(prize_prefab, prize_container, new(895 - 190 * i, 145, 0))
            ),
        ];
        // The null leaves each title on the card's own label.
        foreach (var (card, reward) in prizes.Zip(rewards))
            card.InitItem(reward, null);
        t_unknownReward.Active = rewards.Count == 0;
        // Exactly one reward is certain. Several are possibilities, and none means that the server
        // has not named them, so both read as potential.
        l_potential_reward.Text = Texts.get_u(rewards.Count == 1 ? "GUARANTEED REWARD" : "POTENTIAL REWARDS");
    }
}
