namespace Darodo.Game;

/// <summary>A button that fades out and goes straight to the main menu.</summary>
public sealed class GUIHome : Component
{
    const int LoaderScene = 12;
    const int MenuScene = 14;

    /// <summary>On a node that outlasts the pause menu's panels.</summary>
    public ColorTween tcBlackWall = null!;

    bool buttonBlocked;

    protected override void OnClicked()
    {
        if (buttonBlocked || PauseMenu.Instance?.BeginLeaving() == false)
            return;
        buttonBlocked = true;
        SignedSettings.Set("levelIndex", MenuScene);
        SignedSettings.Set("previousLevelIndex", Scene.CurrentIndex);
        tcBlackWall.PlayForward();
        tcBlackWall.CallAfter(tcBlackWall.Duration, () => Scene.Load(LoaderScene));
    }
}
