/*
 * Lists the standings of the race and holds the player until the bars are done. OnEnabled builds
 * the rows, decides whether the tap stays locked, and then listens to the player's own row. That
 * row's highlight starts the bars through PlayerResultWhitened. The tap area opens through
 * ActivateTap, which both the timer and the end of the bars call, and which does nothing while
 * tapLocked is set.
 */
namespace Darodo.Menus;

/// <summary>The first screen after a race: the standings, and the bars that take the race's experience and rank.</summary>
public sealed partial class ResultsPanel : MenuPanel<ResultsPanel>
{
    const float TapDelay = 1.8f;
    const float VacantRowAlpha = 0.4f;
    const float NameWithoutFlagX = -765;

    /// <summary>
    /// Turned off while a level or rank screen is due or open, so that the tap hint does not play.
    /// </summary>
    public static bool canShowFooter = true;

    public Template resultTemplate = null!;
    public Node table = null!;
    public Node victoryTitle = null!;
    public Node plainTitle = null!;
    public Color color_player1;
    public Color color_player2;
    public AlphaTween ta_tap = null!;
    public HitBox tapArea = null!;

    readonly List<Node> results = [];
    ResultData? playerResultData;
    Timer timer = null!;
    int animationPhase;
    bool tapLocked = true;

    static bool IsOnline => EnumHandler.IsMultiplayer(SeasonController.eventType);

    static UserSettings Profile => UserSettings.Instance;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        timer = new(TapDelay, true);
        timer.timerTick += ActivateTap;
        timer.Play();
        // Comes before the lines below because it finds playerResultData, whose event is
        // subscribed to next.
        InitResults();
        // Taken before the bars run. If a level, a rank or a full car is pending, the timer's tick
        // cannot open the tap, and UnlockTap has to do it.
        tapLocked = AwaitsLevelUp();
        playerResultData?.resultWhitened += PlayerResultWhitened;
        ta_tap.ResetToStart();
    }

    protected override void OnDisabled()
    {
        playerResultData?.resultWhitened -= PlayerResultWhitened;
        timer.timerTick -= ActivateTap;
    }

    protected override void OnFrame() => timer.Update();

    void InitResults()
    {
        int position = RaceResults.playerResult.position;
        LocalSettings.Set(CareerSettings.LastPlace, position);
        (victoryTitle.Active, plainTitle.Active) = (position == 0, position != 0);
        // Back to zero for each showing, or PlayerResultWhitened would ignore the highlight and
        // the bars would not run.
        animationPhase = 0;
        results.DestroyAll();
        // The table has MaxRows rows however many drivers there are: past the end of the results
        // ElementAtOrDefault gives null, and the row is shown as vacant.
        for (int place = 0; place < RaceResults.MaxRows; place++)
            AddRow(place, RaceResults.results.ElementAtOrDefault(place));
        ShowBars();
    }

    void AddRow(int place, ResultInfo? result)
    {
        // Rows go down from 307 in steps of 110, so the third is at 87.
        var row = resultTemplate.Place<ResultData>(table, new(0, 307 - 110 * place, 0));
        results.Add(row.Node);
        // Set before SetFadeStartTime, which restarts the fader.
        if (result is null)
            row.ta_fader.To = VacantRowAlpha;
        row.SetFadeStartTime(0.1f + 0.16f * place);
        row.l_pos.Text = $"{place + 1}";
        row.l_prize.Text = "0";
        row.l_time.Text = Strings.fromTime(result?.time ?? 0);
        row.s_flag.Node.Active = IsOnline && result is not null;
        if (!IsOnline)
            row.l_name.Node.LocalPosition = row.l_name.Node.LocalPosition with { X = NameWithoutFlagX };
        if (result is null)
        {
            row.l_name.Text = "------";
            row.l_kills.Text = "0";
        }
        else
            Fill(row, result);
    }

    void Fill(ResultData row, ResultInfo result)
    {
        int longest = IsOnline ? 12 : 16;
        row.l_name.Text = RewardWidgets.Shortened(
            result.isPlayer ? Profile.Username : result.name,
            longest,
            longest - 1
        );
        // Computer drivers seldom finish each other off, so their tally is padded.
        if (
            !result.isPlayer
            && SeasonController.raceEventSelected
                is not ({ raceMode: RaceType.Duel } or { Mode.IsTimeTrial: true })
        )
            result.numberOfKills += Rng.Int(1, RaceResults.results.Length + 1);
        row.l_kills.Text = $"{result.numberOfKills}";
        // The prize text counts from the "0" set in AddRow up to this amount, which depends on the
        // place and the player's level.
        row.tt_prize.to = RaceResults.FinishReward(result.position, PlayerLevel.Level);
        row.s_flag.SpriteName = PictureNames.FlagOf(result.isPlayer ? Profile.Country : result.country);
        row.s_avatar.SpriteName =
            result.driver != CarIDs.None
                ? MapWords.DriverSprite(result.driver)
                : PictureNames.AvatarOf(result.isPlayer ? Profile.Avatar : result.avatar);
        if (!result.isPlayer)
            return;
        playerResultData = row;
        foreach (var highlight in row.Highlights)
        {
            // The highlight begins 0.2 seconds before the row has finished fading in.
            highlight.Delay = row.ta_fader.Duration + row.ta_fader.Delay - 0.2f;
            highlight.PlayForward();
        }
    }

    // The highlight reports twice: at its brightest, and when it has settled into the player's colours.
    void PlayerResultWhitened()
    {
        // The counter is 0 at the first report and 1 at the second, so the steps below, and the
        // payment in RunBars, happen once per showing.
        if (animationPhase++ > 0)
            return;
        foreach (var highlight in playerResultData!.Highlights)
        {
            highlight.Node.Require<Sprite>().Gradient = true;
            // The starting colours are replaced while the row is at its brightest. Playing back
            // then ends in the player's two colours and not in the ones it came from.
            highlight.from = highlight.from2 = color_player1;
            highlight.from3 = highlight.from4 = color_player2;
            highlight.Delay = 0;
            highlight.PlayBack();
        }
        RunBars();
    }

    void ActivateTap()
    {
        if (tapLocked)
            return;
        // The hint plays only if the area was still closed, so a later call from the timer or from
        // UnlockTap does not restart it.
        if (canShowFooter && !tapArea.Enabled)
            ta_tap.Restart();
        tapArea.Enabled = true;
    }
}
