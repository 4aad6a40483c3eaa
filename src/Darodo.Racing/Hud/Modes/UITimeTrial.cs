/*
 * Shows a clock that runs up towards the time limit of the place now held. The rules raise
 * positionChanged with a place and its time; the handler stores the time in nxtTime, and OnFrame
 * compares the clock with it to switch the warning. PlayerPositionChanged redraws the place, and
 * is reached both from that handler and from the base's listener.
 */
namespace Darodo.Racing;

/// <summary>The overlay of a time trial: the clock, the place now held and the time that keeps it.</summary>
public sealed class UITimeTrial : WarningOverlay
{
    const int Places = 6;
    const float WarningSeconds = 10;

    public Label l_time = null!;
    public Label l_place = null!;
    public Label l_place_time = null!;
    public Label l_place_time_effect = null!;
    public Sprite s_tt_bg = null!;

    /// <summary>There are no weapons in a time trial.</summary>
    public Node weaponSlots = null!;

    float nxtTime;

    protected override Label ClockLabel => l_time;

    TimetrialManager Rules => field ??= (TimetrialManager)Race.modeManager;

    public void HideTimerFixed() => l_place_time_effect.Enabled = false;

    protected override void OnEnabled()
    {
        Rules.positionChanged += positionChanged;
        base.OnEnabled();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Race.checkPos = weaponSlots.Active = false;
        l_time.Enabled = l_place.Enabled = l_place_time.Enabled = s_tt_bg.Enabled = true;
        // Starts at first place with the first listed time, or 0 when the list is empty.
        positionChanged(0, Hud.getEventInfo()!.posTimes.FirstOrDefault());
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // With nxtTime at 60, the warning runs from 50 on, until positionChanged brings a later
        // time.
        if (raceRunning)
            ShowTime(Rules.raceTime, Rules.raceTime >= nxtTime - WarningSeconds);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Rules.positionChanged -= positionChanged;
    }

    protected override void PlayerPositionChanged(int tPos)
    {
        TqDebug.Log("sa chemat inca o data");
        gameplayElements.ShowPlace(tPos, Places);
        l_place.Text = Ordinal(tPos);
        l_place_time_effect.Enabled = true;
        Tween.RestartAll(l_place_time_effect.Node);
    }

    protected override void RaceEnded()
    {
        AnnounceFinish();
        base.RaceEnded();
    }

    void positionChanged(int place, float nextTime)
    {
        nxtTime = nextTime;
        PlayerPositionChanged(place);
        // Places 0 to 4 show their limit; place 5, the last, has none to keep and shows dashes.
        l_place_time_effect.Text = l_place_time.Text =
            place < Places - 1 ? Strings.fromTime(nextTime) : "--:--:--";
    }
}
