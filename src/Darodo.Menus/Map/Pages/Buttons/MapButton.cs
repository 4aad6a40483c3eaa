namespace Darodo.Menus;

/// <summary>A button on a page of the races map, which swells into view and fades out.</summary>
public abstract class MapButton : Component
{
    /// <summary>Set by the page that makes the button.</summary>
    public RacesMap? racesMap;
    public AlphaTween ta_view = null!;
    public ScaleTween ts_view = null!;
    public Label l_caption = null!;
    public Sprite s_icon = null!;
    public SoundClip? soundAppear;

    protected static Strings Texts => Strings.Instance;

    protected virtual float ShowDelay => 0.3f;

    public void Show()
    {
        ta_view.Delay = ts_view.Delay = ShowDelay;
        ta_view.Restart();
        ts_view.Restart();
        if (soundAppear is not null)
            CallAfter(ShowDelay, () => UiSounds.Play(soundAppear));
    }

    public void Hide() => ta_view.Rewind();

    /// <summary>For the end of <see cref="ta_view"/>.</summary>
    public void Hidden()
    {
        if (!ta_view.IsForward)
            Node.Active = false;
    }

    protected void ShowMode(RaceType mode)
    {
        s_icon.SpriteName = ModeRoster.Find(mode).Icon;
        if (mode == RaceType.TimeTravel)
            s_icon.Node.LocalPosition = new(2, 140, 0);
        s_icon.FitToPicture();
    }
}
