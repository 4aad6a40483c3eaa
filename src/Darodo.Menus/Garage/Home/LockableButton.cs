namespace Darodo.Menus;

/// <summary>A garage button that can be shown locked.</summary>
public sealed class LockableButton : Component
{
    public Node s_icon = null!;
    public Node s_lock = null!;
    public HitBox bc_collider = null!;
    public SwitchUIPanel switcher = null!;

    bool isLocked;

    public bool IsLocked() => isLocked;

    /// <param name="deactivate">Also switches the button's clicks.</param>
    public void SetLocked(bool locked, bool deactivate)
    {
        isLocked = s_lock.Active = locked;
        s_icon.Active = switcher.Enabled = !locked;
        if (deactivate)
            bc_collider.Enabled = !locked;
    }
}
