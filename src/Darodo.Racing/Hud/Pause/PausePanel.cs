namespace Darodo.Racing;

/// <summary>Announces when its panel opens and closes.</summary>
public sealed class PausePanel : Component
{
    public static event Action? popUpActivated;
    public static event Action? popUpDeactivated;

    protected override void OnEnabled() => popUpActivated?.Invoke();

    protected override void OnDisabled() => popUpDeactivated?.Invoke();
}
