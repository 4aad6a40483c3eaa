namespace Darodo.Developer;

/// <summary>A tester's button that changes a number of the profile and shows it.</summary>
public abstract class CounterButton : Component
{
    protected static UserSettings Profile => UserSettings.Instance;

    protected abstract void Change();

    protected abstract void Show();

    protected override void OnEnabled() => Show();

    protected override void OnClicked()
    {
        Change();
        Show();
    }
}
