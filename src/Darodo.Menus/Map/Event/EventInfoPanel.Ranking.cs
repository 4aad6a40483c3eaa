/*
 * Builds and updates the ranking shown in the event panel, and leads the player to the advised
 * remedy. InitOpponents takes the advice and the sorted participants from RaceAdvisor, which must
 * already have analysed the race. It then either places new lines through BuildRanking or slides
 * the player's existing line with MovePlayer. The click handlers act on the stored recommendation
 * and open the matching panel.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Menus;

// The participants by power, and the advice to a player who ranks low among them.
public sealed partial class EventInfoPanel
{
    /// <summary>
    /// The numbers matter: PvpPlayerData tests codes 0 to 2 as a range and builds the text key from
    /// the code, so renumbering would change both.
    /// </summary>
    public const int BoosterAdvice = 0,
        SmallUpgradeAdvice = 1,
        LargeUpgradeAdvice = 2,
        CarAdvice = 3,
        MinesAdvice = 4;
    public const int NoAdvice = -1;
    /// <summary>
    /// The list has this many slots even when fewer participants exist; the rest become empty
    /// lines.
    /// </summary>
    const int Lines = 6;
    public const string PackHintKey = "upgPackHintShown";

    public Template pvp_player_prefab = null!;
    public Node players_container = null!;

    /// <summary>The sub-panels that the two hints open.</summary>
    public Node boosters = null!;
    public Node upgrades = null!;
    public Node t_boosterNeeded = null!;
    public Node t_upgradeNeeded = null!;
    public Node carRecommendedPanel = null!;
    public Node weaponRecommendedPanel = null!;
    public SwitchUIPanel switchToCars = null!;
    public SwitchUIPanel switchToWeapons = null!;

    /// <summary>Strongest first.</summary>
    public readonly List<PvpPlayerData> players = [];

    /// <summary>
    /// Set by FillLine when it meets the player, and null before the first ranking is built.
    /// </summary>
    PvpPlayerData? playerLine;
    int recommendation = NoAdvice;
    int language; // of the drivers' names

    public static event Action? showUpgradeInfo;
    public static event PvpPlayerData.TipAction? action;

    public void BoostersClicked() => boosters.Active = true;

    public void UpgradeClicked() => upgrades.Active = true;

    /// <summary>For the lesson on boosters: their hint takes the place of any other. None while they are locked.</summary>
    public Node? OfferBoosters()
    {
        if (MapWords.IsLocked(FeatureUnlock.Boosters))
            return null;
        (t_boosterNeeded.Active, t_upgradeNeeded.Active) = (true, false);
        return t_boosterNeeded;
    }

    /// <summary>The first time, the curator explains upgrades before the sub-panel opens.</summary>
    public void UpgradeHintClicked()
    {
        // Zero means the explanation has not been given on this device; ShowUpgPacksHint sets it
        // to 1.
        if (LocalSettings.Int(PackHintKey) == 0)
            ShowUpgPacksHint();
        else
            UpgradeClicked();
    }

    public void PowerChanged()
    {
        // The advice was worked out for the old power, so both hints and the tip on the player's
        // line are withdrawn.
        t_boosterNeeded.Active = t_upgradeNeeded.Active = false;
        playerLine?.HideRecommedation();
    }

    public void RecommendationClicked()
    {
        // Just these two kinds of advice have an offer panel of their own; the other codes are
        // ignored here.
        if (recommendation is not (CarAdvice or MinesAdvice))
            return;
        bool car = recommendation == CarAdvice;
        (car ? carRecommendedPanel : weaponRecommendedPanel).Active = true;
        action?.Invoke(car ? "tip3_caroffer_tapped" : "tip4_mines_tapped");
    }

    public void CarRecomendationClicked()
    {
        // The car is preselected before the switch, so that the cars panel opens on the advised
        // one. With no panel instance the selection is skipped and the switch still happens.
        CarsPanel.instance?.SetSelectedCar(Advisor.GetOffer_BestCarId());
        TakeAdvice(switchToCars, carRecommendedPanel);
    }

    public void WeaponRecomendationClicked()
    {
        WeaponUpgradePanel.instance?.selectedWeapon = Advisor.GetOffer_BestBackWeaponType();
        TakeAdvice(switchToWeapons, weaponRecommendedPanel);
    }

    public void ShowUpgPacksHint()
    {
        if (recommendation is not (SmallUpgradeAdvice or LargeUpgradeAdvice))
            return;
        // Set after the check above, so that a call without upgrade advice does not use up the
        // one-time explanation.
        LocalSettings.Set(PackHintKey, 1);
        showUpgradeInfo?.Invoke();
        // UpgradeClicked is passed as a callback, which leaves the opening of the sub-panel to the
        // curator's message.
        MapWords.CuratorSays("_curator_upg_pack", UpgradeClicked, delay: 1);
    }

    /// <summary>
    /// Rank counts from 0 and slots are 84 apart: rank 0 lies at y -88, rank 2 at -256.
    /// </summary>
    static Vector3 SlotAt(int rank) => new(0, -88 - 84 * rank, 0);

    void TakeAdvice(SwitchUIPanel switcher, Node offer)
    {
        switcher.PelkinSwitch();
        offer.Active = false;
        playerLine?.HideRecommedation();
    }

    void InitOpponents(bool new_event, RaceEvent race)
    {
        // Must be read before the lines are built, because FillLine passes it to the player's
        // line.
        recommendation = Advisor.GetRecomendationForPlayer();
        t_boosterNeeded.Active = recommendation == BoosterAdvice;
        t_upgradeNeeded.Active = recommendation is SmallUpgradeAdvice or LargeUpgradeAdvice;
        // Drivers' names are translated when a line is filled, so a change of language needs a
        // rebuild as much as a new event does. Otherwise the existing lines are kept and the
        // player's change of rank can be animated.
        if (new_event || playerLine is null || language != Texts.LanguageIndex)
            BuildRanking(race);
        else
            MovePlayer(playerLine);
    }

    void BuildRanking(RaceEvent race)
    {
        language = Texts.LanguageIndex;
        players.ForEach(MapLayout.Discard);
        players.Clear();
        var ranking = Advisor.GetSortedParticipantsList();
        // Target times go to the rivals in ranking order and the player takes none: with the
        // player second, the first time goes to rank 0 and the second to rank 2. Outside time
        // trials the queue is empty and no line gets a time.
        Queue<float> targets = new(race.Mode.IsTimeTrial ? race.posTimes : []);
        for (int rank = 0; rank < Lines; rank++)
        {
            var line = pvp_player_prefab.Place<PvpPlayerData>(players_container, SlotAt(rank));
            line.eventInfoPanel = this;
            players.Add(line);
            // Null past the end of the ranking, which FillLine turns into an empty line.
            var participant = ranking.ElementAtOrDefault(rank);
            FillLine(line, rank + 1, participant);
            if (participant?.IsPlayer() == false && targets.TryDequeue(out float time))
                line.SetTimeTrial(time);
            if (!is_pvp)
                line.HideFlag();
            // Lines up the power icons in one column, with the strongest participant's line as the
            // reference.
            line.SetPowIconPos(players[0].GetPowIconPos());
            // The lines appear one after another, from 0.1 s for the first to 0.5 s for the sixth.
            line.Appear(SlotAt(rank), delay: 0.1f + 0.08f * rank);
        }
    }

    void FillLine(PvpPlayerData line, int id, RaceAdvisor.RaceAdvisorParticipant? participant)
    {
        float power = participant?.powerIndex ?? 0;
        // The order of cases counts. A participant without enemyReference is taken for the player,
        // so online rivals must carry one too, besides their own stats.
        switch (participant)
        {
            case null:
                // Power 0 makes the line hide its contents.
                line.Init(id, "--", Profile.Country, 0, 0, false, NoAdvice);
                break;
            case { enemyReference: null }:
                (playerLine = line).Init(
                    id,
                    Profile.Username,
                    Profile.Country,
                    Profile.Avatar,
                    power,
                    true,
                    recommendation
                );
                break;
            case { pvpEnemyStatsReference: { } rival } when is_pvp:
                line.Init(id, rival.name, rival.country, rival.avatar, power, false, NoAdvice);
                break;
            case { enemyReference: { } enemy } when eventType != RaceEventType.Seasons:
                line.Init(id, enemy.name, enemy.country, enemy.avatar, power, false, NoAdvice);
                break;
            case { enemyReference: { } driver }:
                var car = EnumHandler.GetNormalCarByCarID(driver.carID);
                line.Init(
                    id,
                    Texts.get_carname(car, forDriver: true),
                    driver.country,
                    0,
                    power,
                    false,
                    NoAdvice
                );
                // Has to follow Init, which sets the avatar picture from the number 0 passed
                // above.
                line.SetAIAvatar((int)car);
                break;
        }
    }

    void MovePlayer(PvpPlayerData line)
    {
        int before = players.IndexOf(line);
        // A player ranked below the last slot is held in it, so the line stays in view.
        int now = Math.Min(Array.IndexOf(Advisor.GetSortedParticipantsList(), Advisor.GetPlayer()), Lines - 1);
        // Done before the early return, since power can change without a change of rank.
        line.UpdateData(now + 1, (int)Advisor.GetPlayer().powerIndex, isPlayer: true);
        if (now == before)
            return;
        players.RemoveAt(before);
        players.Insert(now, line);
        // Just the lines between the two ranks shift. Going from 3 to 1, the player's line takes
        // slot 1, the former 1 and 2 drop to 2 and 3, and the others stay still.
        for (int rank = Math.Min(before, now); rank <= Math.Max(before, now); rank++)
            players[rank].MoveTo(rank + 1, SlotAt(rank));
    }
}
