namespace Darodo.Game;

/// <summary>Holds the tutorial race until the player is ready.</summary>
public sealed class TutorialBeginMenu : Component
{
    // TODO(hud): everything but what the race hub needs.
    public static TutorialBeginMenu? instance;

    public void Pause() { }
}
