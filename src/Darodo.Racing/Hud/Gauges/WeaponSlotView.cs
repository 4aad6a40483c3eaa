/*
 * Changes the widgets of a slot as its caller tells it, and keeps no ammunition or reload state of
 * its own. SetMounted uses Enabled on the icons while ShowLive uses the Active state of their
 * nodes, so neither undoes the other: the white icon needs both.
 */
namespace Darodo.Racing;

/// <summary>The icon and counter of one weapon slot. Red copies lie under the white ones, and show while those are off.</summary>
public sealed class WeaponSlotView : Component
{
    public Sprite s_icon_ammo = null!;
    public Sprite s_icon_ammo_shadow = null!;
    public Sprite s_icon_ammo_red = null!;
    public Sprite s_selected_weapon = null!;
    public Label l_ammo = null!;
    public Label l_ammo_red = null!;
    public WeaponReloaderUI reloader = null!;
    public WeaponReloaderUI barReloader = null!;

    /// <summary>Shown while nothing is mounted.</summary>
    public Node emptyMark = null!;

    public void ShowEmpty()
    {
        SetMounted(false);
        ShowCounter(false);
    }

    public void ShowIcon(Sprite model)
    {
        // The copies overlap, so they must share one picture and one size.
        foreach (var sprite in (Sprite[])[s_icon_ammo, s_icon_ammo_shadow, s_icon_ammo_red, s_selected_weapon])
        {
            sprite.SpriteName = model.SpriteName;
            sprite.Size = model.Size;
        }
        SetMounted(true);
    }

    public void ShowCounter(bool shown) => l_ammo.Node.Active = l_ammo_red.Node.Active = shown;

    /// <summary>
    /// Turns the red counter on even after ShowCounter(false), so the later of the two calls
    /// decides.
    /// </summary>
    public void ShowLive(bool live)
    {
        s_icon_ammo.Node.Active = l_ammo.Node.Active = live;
        l_ammo_red.Node.Active = true;
    }

    public void ShowAmmo(int rounds)
    {
        l_ammo.Text = l_ammo_red.Text = rounds.ToString();
        // At 0 rounds the white counter takes the colour of the red one, and looks red while still
        // on.
        l_ammo.Color = rounds > 0 ? Color.White : l_ammo_red.Color;
    }

    public void Recharged(int rounds)
    {
        s_icon_ammo.Color = Color.White;
        ShowAmmo(rounds);
    }

    public void StartReload(float seconds)
    {
        // Both get the same time and so fill in step.
        reloader.startReload(seconds);
        barReloader.startReload(seconds);
    }

    public void Flash(Color color)
    {
        s_selected_weapon.Node.Active = true;
        s_selected_weapon.Color = color;
        // Restarting lets a second flash begin anew while the first still runs.
        Tween.RestartAll(s_selected_weapon.Node);
    }

    void SetMounted(bool mounted)
    {
        s_icon_ammo.Enabled = s_icon_ammo_shadow.Enabled = s_icon_ammo_red.Enabled = mounted;
        barReloader.Node.Active = mounted;
        emptyMark.Active = !mounted;
    }
}
