/*
 * Opens the pause menu and hands itself over as guiPause, so that PauseMenu.Resume can clear
 * isPaused and let the button work again.
 */
namespace Darodo.Racing;

/// <summary>The on-screen pause button.</summary>
public sealed class GUIPause : Component
{
    public bool isPaused;

    protected override void OnClicked()
    {
        if (isPaused || PauseMenu.Instance is not { } menu)
            return;
        isPaused = true;
        menu.guiPause = this;
        menu.Pause();
    }
}
