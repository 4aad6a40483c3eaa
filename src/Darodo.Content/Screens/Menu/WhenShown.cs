namespace Darodo.Content;

/// <summary>Runs an action each time its node becomes active.</summary>
sealed class WhenShown(Action action) : Component
{
    protected override void OnEnabled() => action();
}
