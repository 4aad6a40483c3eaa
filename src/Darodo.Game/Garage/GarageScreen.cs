/*
 * Init makes this screen the shared instance that other code reaches.
 */
namespace Darodo.Game;

/// <summary>The home screen.</summary>
public sealed class GarageScreen : MenuPanel<GarageScreen>
{
    // TODO(garage)
    public void ResetCratesTimer() { }

    public void Init() => instance = this;

    public void TurnSwipeOn() { }
}
