/*
 * Tells the player that online events are not open yet and how long remains. Show picks the texts,
 * starts the countdown and activates the panel; OnFrame then rewrites the time whenever the
 * countdown has a new value.
 */
namespace Darodo.Menus;

/// <summary>Counts down to the opening of the cup or series.</summary>
public sealed partial class PvpEventsNotReady : MenuPanel<PvpEventsNotReady>
{
    public Label l_title = null!;
    public Label l_info = null!;
    public Label l_time = null!;

    readonly Countdown countdown = new();

    public void Show(long openingTime, bool cupEvents)
    {
        string kind = cupEvents ? "cup" : "os";
        l_title.Text = Strings.Instance.get_o($"_title_pvp_{kind}_not_ready");
        l_info.Text = Strings.Instance.get_o($"_info_pvp_{kind}_not_ready");
        // Expects the moment of opening in ticks, not the time left.
        countdown.RunUntil(openingTime);
        Node.Active = true;
    }

    protected override void OnFrame()
    {
        if (countdown.NewSecond() is { } seconds)
            l_time.Text = Strings.SecondsToDHMS(seconds);
    }
}
