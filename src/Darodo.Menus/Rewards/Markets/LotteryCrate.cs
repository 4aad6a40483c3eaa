namespace Darodo.Menus;

/// <summary>One kind of crate on the crates screen: its tab, its pictures and the wait for its free one.</summary>
public sealed class LotteryCrate : Component
{
    public Button tab = null!;
    public Node tabLight = null!;
    public Node effects = null!;
    public Node freeButton = null!;

    /// <summary>The background of <see cref="l_timer"/>, and its parent.</summary>
    public Sprite timerBackground = null!;
    public Label l_timer = null!;
    public Color freeTimerColor;
    public Color tickTimerColor;

    readonly Countdown wait = new();

    public bool IsFree { get; private set; }

    public void Select(bool selected)
    {
        tab.Usable = !selected;
        tabLight.Active = selected;
        effects.Active = selected;
    }

    /// <param name="seconds">To the free crate; below 0 when that is not known.</param>
    public void StartTimer(int seconds)
    {
        IsFree = false;
        timerBackground.Node.Active = seconds >= 0;
        // The countdown rounds down, and must not offer a crate that the server would still charge for.
        if (seconds >= 0)
            wait.RunUntil(TickClock.Ticks + (seconds + 1L) * TimeSpan.TicksPerSecond - 1);
        else
            wait.Stop();
    }

    /// <summary>Tells whether the crate has just become free.</summary>
    public bool Tick()
    {
        if (wait.NewSecond() is not { } left)
            return false;
        IsFree = left == 0;
        l_timer.Text = IsFree
            ? Strings.Instance.get_u("free")
            : $"{Strings.Instance.get_u("free in")} {Strings.SecondsToHMS(left)}";
        timerBackground.Color = IsFree ? freeTimerColor : tickTimerColor;
        return IsFree;
    }
}
