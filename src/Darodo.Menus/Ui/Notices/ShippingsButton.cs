/*
 * Init sets the label from the time of the next free crate and starts the countdown, which OnFrame
 * then turns into text until TimePassed writes FREE. Init also shows a hint about crates while
 * OwesHint holds.
 */
namespace Darodo.Menus;

/// <summary>The garage's crate button, which counts down to the next free crate.</summary>
public sealed partial class ShippingsButton : Component
{
    public const string HintShownKey = "shippings_hint_shown";

    public Label l_timer = null!;
    public Node t_hint = null!;

    readonly Countdown countdown = new();

    /// <summary>
    /// A missing tutorial panel counts as unfinished and holds the hint back, whereas a missing
    /// cut-scene panel does not. One of the two crate kinds being free is enough.
    /// </summary>
    static bool OwesHint =>
        TutorialPanel.instance?.Finished() == true
        && (Lottery.GetFreeCrateTime(true) == 0 || Lottery.GetFreeCrateTime(false) == 0)
        && MenuController.Instance?.panelCutscene?.goSeasonOut.IsAlive() != true
        && LocalSettings.Int(HintShownKey) == 0;

    /// <param name="t_time">When the crate is free, in ticks; 0 for now, and below 0 when that is unknown.</param>
    public void Init(long t_time)
    {
        l_timer.Node.Active = t_time >= 0;
        // Ends an earlier countdown first, or it would go on overwriting the label. With -1 the
        // label is hidden and nothing runs; with 0 it reads FREE at once.
        countdown.Stop();
        if (t_time > 0)
            countdown.RunUntil(t_time);
        else if (t_time == 0)
            TimePassed();
        if (OwesHint)
            ShowHint();
    }

    public void TimePassed()
    {
        countdown.Stop();
        l_timer.Text = Strings.Instance.get_u("FREE");
    }

    public void ShippmentsClicked() => t_hint.Active = false;

    /// <summary>
    /// Settles the hint for good. ShippmentsClicked only hides the marker, so until this runs a
    /// later Init may show the hint again.
    /// </summary>
    public void ShippmentsOpenClickedFromHologram() => LocalSettings.Set(HintShownKey, 1);

    protected override void OnFrame()
    {
        // Null means that there is no new second to show, so the label is not rewritten every
        // frame.
        if (countdown.NewSecond() is not { } seconds)
            return;
        if (seconds > 0)
            l_timer.Text = Strings.SecondsToHMS(seconds);
        else
            TimePassed();
    }

    void ShowHint()
    {
        var texts = Strings.Instance;
        HologramPanel.Instance?.ShowPanel(
            texts.GetTutorialString("tut_info_crates"),
            HologramPanel.CuratorSprite,
            texts.get_u("curator"),
            null,
            ShippmentsOpenClickedFromHologram,
            0,
            "close",
            -1
        );
        t_hint.Active = true;
    }
}
