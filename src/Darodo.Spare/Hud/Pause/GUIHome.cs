namespace Darodo.Spare;

/// <summary>A button that fades out and goes straight to the main menu.</summary>
public sealed class GUIHome : Component
{
    /// <summary>On a node that outlasts the pause menu's panels.</summary>
    public ColorTween tcBlackWall = null!;

    bool buttonBlocked;

    protected override void OnClicked()
    {
        if (buttonBlocked || PauseMenu.Instance?.BeginLeaving() == false)
            return;
        buttonBlocked = true;

        tcBlackWall.PlayForward();
        tcBlackWall.CallAfter(
            tcBlackWall.Duration,
            () => LoadingManager.LoadThroughLoader(LoadingManager.MenuLevel)
        );
    }
}
