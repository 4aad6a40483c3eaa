namespace Darodo.Menus;

/// <summary>Shown when a request to the server has failed.</summary>
public sealed class PopupConnectionProblem() : MessageDialog<PopupConnectionProblem>("_connection_error_msg")
{
    public static event Action? popupClosed;

    protected override void OnDisabled() => popupClosed?.Invoke();
}
