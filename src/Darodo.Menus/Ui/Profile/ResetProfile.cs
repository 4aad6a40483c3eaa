namespace Darodo.Menus;

/// <summary>A button that replaces the profile with a new player's.</summary>
public sealed class ResetProfile : Component
{
    /// <summary>Runs once the new profile is in place.</summary>
    public Action? restart;

    protected override void OnClicked()
    {
        if (UserSettings.Instance.CreateDefaultSettingsFile())
            restart?.Invoke();
    }
}
