namespace Darodo.Game;

/// <summary>The part of the HUD that depends on the race mode.</summary>
public class UIMode : Component
{
    // TODO(hud): everything but what the race hub needs.
    public void SetPrestartVisible(bool visible) { }

    public virtual void SetVisible(bool visible, bool showCenter) { }

    public virtual void PreStart() { }
}
