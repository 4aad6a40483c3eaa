namespace Darodo.Developer;

/// <summary>The confirming button that begins a paused race again, for a unit of fuel. Never on one button with <see cref="GUIReload"/>.</summary>
public sealed class YesRestartRace : Component
{
    protected override void OnClicked()
    {
        if (!Fuel2.Holds(1))
            UiSounds.Play("error");
        else if (PauseMenu.Instance?.BeginLeaving() == true)
        {
            Fuel2.SpendFuel(1);
            LoadingManager.LoadThroughLoader(Scene.CurrentIndex);
        }
    }
}
