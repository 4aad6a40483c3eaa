namespace Darodo.Menus;

/// <summary>A booster's switch on the tuners screen.</summary>
public sealed class AddBoosterButton : Component
{
    public BoosterType booster;
    public Node s_glow = null!;
    public Node s_plus = null!;
    public Node t_free = null!;
    public Sprite s_bg = null!;
    public SelectBoosterButton boosterButton = null!;

    /// <summary>Worn while the booster is installed.</summary>
    public Color c_normal;

    /// <summary>Worn while it can be installed.</summary>
    public Color c_installed;

    public void SetInstalled(bool installed, bool withSound)
    {
        (s_glow.Active, s_plus.Active) = (installed, !installed);
        t_free.Active = !installed && Inventory.GetBoosterCount(booster) > 0;
        s_bg.Color = installed ? c_normal : c_installed;
        if (installed && withSound)
            UiSounds.Play("toggle");
    }

    protected override void OnClicked()
    {
        TunersPanel.instance?.AddBoosterClicked(this);
        TunersPanel.instance?.BoosterClicked(boosterButton);
    }
}
