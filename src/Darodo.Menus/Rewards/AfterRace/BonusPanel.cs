/*
 * Pays the cash for a finished race, shows it row by row and decides which screen follows. Opening
 * the panel runs InitBonuses, which builds the lines once and uses them for both payment and
 * display, then raises finishedEvent, settles progress and picks the next screen. The result comes
 * from RaceResults and the race from SeasonController, so both must be set before the panel opens.
 * The tap handler depends on what ChooseNextScreen left in next.Enabled and buttonBlocked. The
 * internal static members let other code ask what the table would pay without paying it.
 */
namespace Darodo.Menus;

/// <summary>The table of a race's cash. Each opening pays it and settles the campaign, so nothing may lead back here.</summary>
public sealed class BonusPanel : MenuPanel<BonusPanel>
{
    const int RowsPerColumn = 4;
    const int LastRewardedRevengePlace = 2;

    public Template bonus_prefab = null!;
    public Node table = null!;
    public Label l_total_reward = null!;
    public AlphaTween ta_total = null!;
    public AlphaTween ta_tap = null!;
    public TweenText tn_total = null!;
    public HitBox tapArea = null!;

    /// <summary>Leads to the card drop, unless the table sends it elsewhere or switches it off.</summary>
    public SwitchUIPanel next = null!;
    public string cashSound = "cash";

    readonly List<Node> bonuses = [];
    bool buttonBlocked;

    public delegate void FinishedDelegate(
        RaceEventType eventType,
        int position,
        int race_level,
        int difficulty
    );

    public static event FinishedDelegate? finishedEvent;
    public static event Action? canShowAds;
    public static event Action? wonEvent;

    /// <summary>What the table pays a player of this level, which is never below 0.</summary>
    internal static int TotalAt(int playerLevel) => TotalOf(LinesAt(playerLevel));

    /// <summary>Names the whole table while it is owed.</summary>
    internal static string OwedSource => SourceOf("finish");

    /// <summary>
    /// Turns false once UpdateSeasonsProgress has completed the event, so it has to be read before
    /// that call.
    /// </summary>
    internal static bool MovesCampaign =>
        SeasonController.eventType == RaceEventType.Seasons
        && !SeasonController.Instance.EventAlreadyCompleted(Race);

    static SeasonController.RaceEvent Race => SeasonController.raceEventSelected!;

    static bool IsOnline => EnumHandler.IsMultiplayer(SeasonController.eventType);

    /// <summary>
    /// The cup results can be shown only if the server's reply did not fail; OnlineCup is read from
    /// the race itself, not from SeasonController.eventType.
    /// </summary>
    static bool nextPvpResults =>
        Race.eventType == RaceEventType.OnlineCup && !SceneCloudRequests.Instance!.pvpException;

    /// <summary>
    /// A tap either switches to the next screen or leaves for the menu. ChooseNextScreen sets
    /// next.Enabled and buttonBlocked to the same value, so one tap does not do both.
    /// </summary>
    public void OnClick()
    {
        if (next.Enabled)
            next.SwitchAnyway();
        if (buttonBlocked)
            return;
        tapArea.Enabled = false;
        // Blocks a second tap from asking to leave again.
        buttonBlocked = true;
        AfterraceUI.instance!.LeaveWhenSaved();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        InitBonuses();
        ta_tap.Restart();
    }

    void InitBonuses()
    {
        int position = RaceResults.playerResult.position;
        // Taken once, before paying, so that the rows on screen match the money given.
        var lines = LinesAt(PlayerLevel.Level);
        int total = TotalOf(lines);
        Pay(lines, total);
        Show(lines, total);
        // Raised after payment but before SettleProgress, so listeners still find the campaign as
        // it stood before this race was counted.
        finishedEvent?.Invoke(
            SeasonController.eventType,
            position,
            PlayerLevel.Level,
            SeasonController.RaceAdvisor.Instance.GetDifficultyIndex()
        );
        SettleProgress(position);
        canShowAds?.Invoke();
        ChooseNextScreen(position);
        PlayCashSoundAfterTime();
    }

    void PlayCashSoundAfterTime() => CallAfter(ta_total.Delay, () => UiSounds.Play(cashSound));

    /// <summary>
    /// Positions count from 0, the win. Online, a card needs an item received from the server plus
    /// a win or a valid cup result; offline, a win earns one, and in a Revenge race so do positions
    /// 1 and 2.
    /// </summary>
    internal static bool EarnsCard(int position) =>
        IsOnline
            ? UserSettings.Instance.HasReceivedItem() && (position == 0 || nextPvpResults)
            : position == 0
                || (Race.eventType == RaceEventType.Revenge && position <= LastRewardedRevengePlace);

    /// <summary>
    /// Deductions can outweigh the rewards: lines of 100 and -150 add up to -50, which becomes 0.
    /// </summary>
    static int TotalOf(Line[] lines) => Math.Max(lines.Sum(line => line.Amount), 0);

    /// <summary>
    /// The finish line must stay first, because Pay treats row 0 specially. The other lines come to
    /// 0 when the feat did not happen, but remain in the table.
    /// </summary>
    static Line[] LinesAt(int playerLevel)
    {
        var result = RaceResults.playerResult;
        var pays = RaceResults.ActionRewards(playerLevel);
        var texts = Strings.Instance;
        return
        [
            new(
                RewardWidgets.PlaceName(result.position),
                "finish",
                RaceResults.FinishReward(result.position, playerLevel)
            ),
            new(texts.get_u("best lap"), "laprecord", result.bestLap ? pays.lapRecord : 0),
            new(texts.get_u("pure driving"), "puredriving", result.drovePure ? pays.pureDriving : 0),
            new(texts.get_u("kills"), "kill", pays.kill * result.numberOfKills),
            new(texts.get_u("double kills"), "doublekill", pays.doubleKill * result.numberOfDoubleKills),
            new(texts.get_u("triple kills"), "triplekill", pays.tripleKill * result.numberOfTripleKills),
            new(texts.get_u("madness kills"), "madnesskill", pays.madnessKill * result.numberOfMadnessKills),
            new(texts.get_u("deaths"), "death", pays.death * result.numberOfDeaths),
        ];
    }

    /// <summary>
    /// The reason "kill" gives "act_kill_pvp" online and "act_kill_pve" offline.
    /// </summary>
    static string SourceOf(string reason) => $"act_{reason}_{(IsOnline ? "pvp" : "pve")}";

    /// <summary>
    /// Gives the lines one by one, each under its own source. The early return covers a sum that
    /// was raised to 0, so whenever money is given the lines add up to exactly the total shown.
    /// </summary>
    static void Pay(Line[] lines, int total)
    {
        var player = UserSettings.Instance;
        // Struck off before the return below, so a table worth 0 does not stay owed.
        player.Owed.Strike(OwedSource);
        if (total == 0)
            return;
        // The finish line is given even when it is 0; other empty lines are skipped.
        foreach (var line in lines.Where((line, row) => row == 0 || line.Amount != 0))
            player.GiveCurrency(line.Amount, UserSettings.CashCode, SourceOf(line.Reason));
    }

    void Show(Line[] lines, int total)
    {
        bonuses.DestroyAll();
        foreach (var (index, line) in lines.Index())
        {
            // Two columns of four: index 5 is the second row of the right column, at x 86 and y
            // 345 - 110 = 235.
            var row = bonus_prefab.Place<BonusData>(
                table,
                new(index < RowsPerColumn ? -864 : 86, 345 - 110 * (index % RowsPerColumn), 0)
            );
            row.l_name.Text = line.Name;
            row.Init(line.Amount, index, withDollar: true, textDelay: 0);
            bonuses.Add(row.Node);
        }
        // Follows the last row: eight lines give 8 * 0.12 + 0.3 = 1.26 seconds, while the last row
        // starts to fade at 1.04. The total then counts from 1.46 and the tap hint appears at
        // 1.66.
        ta_total.Delay = lines.Length * BonusData.RowInterval + 0.3f;
        tn_total.Delay = ta_total.Delay + 0.2f;
        ta_tap.Delay = ta_total.Delay + 0.4f;
        l_total_reward.Text = "0";
        tn_total.to = total;
        ta_total.Restart();
        tn_total.Restart();
    }

    void SettleProgress(int position)
    {
        var player = UserSettings.Instance;
        player.Owed.CampaignPlace = null;
        if (IsOnline)
            SettleOnlineRace(position);
        else if (SeasonController.eventType == RaceEventType.Revenge)
            CardsPanel.pveRaceCompletedFirstTime = true;
        else if (SeasonController.eventType == RaceEventType.Seasons)
        {
            // Stored before the progress moves, because CardsPanel later uses it to choose its
            // rewards and by then MovesCampaign may have changed.
            CardsPanel.pveRaceCompletedFirstTime = MovesCampaign;
            if (CardsPanel.pveRaceCompletedFirstTime)
                player.UpdateSeasonsProgress(position);
        }
        // More unlocked tracks than before the race means this result opened one, so the online
        // events are fetched anew.
        if (
            Race.eventType == RaceEventType.Seasons
            && SeasonController.unlockedCitiesBeforeRaceStart < player.GetUnlockedTracksAsJArray().Count
        )
            OnlineEventsManager.Instance.SetForcedFetch();
    }

    void SettleOnlineRace(int position)
    {
        if (position == 0)
            OnlineSeriesManager.seriesWon = true;
        if (Race is not SeasonController.PvpEvent { eventType: RaceEventType.OnlineCup } cupRace)
            return;
        var cupResults = AfterraceUI.instance!.pvpResultsPanel;
        cupResults.Init(cupRace);
        // The cup results take the place of the card drop as the next screen.
        if (nextPvpResults)
            next.activateUI = cupResults.Node;
    }

    void ChooseNextScreen(int position)
    {
        if (position == 0)
            wonEvent?.Invoke();
        next.Enabled = buttonBlocked = nextPvpResults || EarnsCard(position);
        // With no screen to follow, the requests start here; otherwise they are left to a later
        // one, as CardsPanel does once its card is claimed.
        if (!buttonBlocked)
            SceneCloudRequests.Instance!.StartCloudRequests();
    }

    readonly record struct Line(string Name, string Reason, int Amount);
}
