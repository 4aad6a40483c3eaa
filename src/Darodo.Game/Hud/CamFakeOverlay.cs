namespace Darodo.Game;

/// <summary>Tints the race view.</summary>
public sealed class CamFakeOverlay : Component
{
    // TODO(hud): everything but what the race hub needs.
    public void StartOverlayEffect(Color color, float duration) { }

    public void StopOverlayEffect() { }
}
