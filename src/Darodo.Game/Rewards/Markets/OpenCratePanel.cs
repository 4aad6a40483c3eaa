/*
 * Raises the static screenClosed whenever the panel is disabled, whatever the cause.
 */
namespace Darodo.Game;

/// <summary>Opens crates.</summary>
public sealed class OpenCratePanel : MenuPanel<OpenCratePanel>
{
    // TODO(shop)
    public static event Action? screenClosed;

    protected override void OnDisabled() => screenClosed?.Invoke();
}
