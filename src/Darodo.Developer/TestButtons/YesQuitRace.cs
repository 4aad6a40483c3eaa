namespace Darodo.Developer;

/// <summary>The confirming button that leaves a paused race for the menu.</summary>
public sealed class YesQuitRace : Component
{
    public void Clicked()
    {
        if (PauseMenu.Instance?.BeginLeaving() != true)
            return;
        SignedSettings.Set(LoadingManager.LevelKey, LoadingManager.MenuLevel);
        SignedSettings.Set(LoadingManager.PreviousLevelKey, Scene.CurrentIndex);
        SceneManager.Instance!.GoToMainMenu();
    }
}
