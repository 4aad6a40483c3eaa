namespace Darodo.Menus;

/// <summary>A button that replaces the profile with a new player's.</summary>
public sealed class ResetProfile : Component
{
    protected override void OnClicked() => UserSettings.Instance.CreateDefaultSettingsFile();
}
