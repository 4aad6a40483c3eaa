/*
 * Shows one message at a time below an event: a required car or power, the rewards, or the daily
 * replays. The Show methods go through ShowOnly or HideAll, so an earlier message does not linger.
 * With no replays left a countdown runs, checked on each frame; at its end the strip shows a full
 * set and raises replaysReturned, on which EventInfoPanel fills itself again.
 */
namespace Darodo.Menus;

/// <summary>The strip under an event's details: what the race demands or gives, or how often it can still be run.</summary>
public sealed class EventInfoStatusView : Component
{
    const int CarWidth = 274;
    /// <summary>
    /// The number of replays shown as available when the countdown ends.
    /// </summary>
    const int DailyReplays = 5;

    public Node t_carpower_required = null!;
    public Node t_car_required = null!;
    public Node t_weapon_required = null!;
    public Node t_race_prize_info = null!;
    public Node t_replay_info = null!;
    public Sprite s_repInfoBg_reps = null!;
    public Sprite s_repInfoBg_noReps = null!;
    public Sprite s_needed_car = null!;
    public Sprite s_needed_car_pro = null!;
    public Label l_reward = null!;
    public Label l_replays = null!;
    public Label l_carpower_needed = null!;
    public Label l_car_required = null!;
    public Sprite[] replays = [];
    public Color c_active_rep = Color.White;
    public Color c_inactive_rep = Color.Grey;

    readonly Countdown countdown = new();

    public event Action? replaysReturned;

    public void HideAll() =>
        t_carpower_required.Active =
            t_car_required.Active =
            t_weapon_required.Active =
            t_race_prize_info.Active =
            t_replay_info.Active =
                false;

    public void ShowSeasonInfo(int skill_exp, int car_exp) => HideAll();

    public void ShowPvpInfo(int skill_exp) => HideAll();

    public void ShowRevengeInfo(int skill_exp, int car_exp)
    {
        ShowOnly(t_race_prize_info);
        l_reward.Text = Worded("_info_season_reward_00", skill_exp, car_exp);
    }

    public void ShowCarPowerNeeded(int carpower)
    {
        ShowOnly(t_carpower_required);
        l_carpower_needed.Text = Worded("_info_car_power_required", carpower);
    }

    public void ShowCarNeeded(CarIDs car)
    {
        ShowOnly(t_car_required);
        bool isPro = EnumHandler.IsProCar(car);
        PictureNames.ShowCar(s_needed_car, car, CarWidth);
        // A base car can be replaced by its Pro version, so both are pictured; a Pro car stands
        // alone.
        s_needed_car_pro.Node.Active = !isPro;
        if (!isPro)
            PictureNames.ShowCar(s_needed_car_pro, EnumHandler.GetProCarByCarID(car), CarWidth);
        // The text moves right to make room for the second picture: x 620 with two cars, 350 with
        // one.
        l_car_required.Node.LocalPosition = new(isPro ? 350 : 620, 0, 0);
        string name = Strings.Instance.get_carname(car);
        l_car_required.Text = Worded(
            "_info_car_required_0",
            isPro ? name : $"{name}/{Strings.Instance.get_u("PRO")}"
        );
    }

    /// <param name="expTime">Seconds from now until the replays come back.</param>
    public void ShowReplayInfo(int active_replays, long expTime)
    {
        ShowOnly(t_replay_info);
        bool anyLeft = active_replays > 0;
        (s_repInfoBg_reps.Enabled, s_repInfoBg_noReps.Enabled) = (anyLeft, !anyLeft);
        // Lights the icons from the first on: with 2 replays left, icons 0 and 1 are active and
        // the others grey.
        for (int i = 0; i < replays.Length; i++)
            replays[i].Color = i < active_replays ? c_active_rep : c_inactive_rep;
        if (anyLeft)
        {
            // A countdown left running would overwrite this text from OnFrame.
            countdown.Stop();
            l_replays.Text = Worded("_info_replays_remaining");
            return;
        }
        // RunUntil takes a moment in ticks, not a duration, so the seconds are converted and added
        // to the present.
        countdown.RunUntil(TickClock.Ticks + expTime * TimeSpan.TicksPerSecond);
        // Writes the time at once instead of leaving the old text until the next frame.
        UpdateTime();
    }

    public void UpdateTime()
    {
        // Null means there is no new value to show, and the label keeps its text.
        if (countdown.NewSecond() is not { } seconds)
            return;
        if (seconds > 0)
            l_replays.Text = Worded("_info_replays_remaining_0", Strings.SecondsToDHMS(seconds));
        else
            TimePassed();
    }

    public void TimePassed()
    {
        // Having replays stops the countdown, which keeps the end from being reported again on the
        // next frame. It comes before the event, so that a listener's refill has the last word on
        // what is shown.
        ShowReplayInfo(DailyReplays, 0);
        replaysReturned?.Invoke();
    }

    protected override void OnFrame() => UpdateTime();

    /// <summary>
    /// The values fill the text's placeholders in order; a translation with more placeholders than
    /// values would make string.Format throw.
    /// </summary>
    static string Worded(string key, params object[] values) =>
        string.Format(Strings.Instance.get_o(key), values);

    void ShowOnly(Node part)
    {
        HideAll();
        part.Active = true;
    }
}
