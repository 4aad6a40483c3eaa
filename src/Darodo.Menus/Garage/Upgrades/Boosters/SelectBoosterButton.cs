namespace Darodo.Menus;

/// <summary>A booster's caption on the tuners screen. A click shows its description.</summary>
public sealed class SelectBoosterButton : Component
{
    public BoosterType booster;
    public Color c_normal;
    public Color c_selected;
    public Sprite s_contour = null!;
    public Label l_caption = null!;

    public void Init() => l_caption.Text = Strings.Instance.get_boostname(booster);

    public void SetSelected(bool selected) => s_contour.Color = selected ? c_selected : c_normal;

    protected override void OnClicked() => TunersPanel.instance?.BoosterClicked(this);
}
