namespace Darodo.Game;

/// <summary>The bars over the computer cars.</summary>
public sealed class CarStatsManager : Component
{
    // TODO(hud): everything but what the race hub needs.
    public void Init() { }

    public static CarStatsManager? instance;

    public void SetVisible(bool visible, int carInfoIndx) { } // TODO(hud)
}
