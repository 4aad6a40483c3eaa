namespace Darodo.Menus;

/// <summary>Closes the popup that it sits on, and tells of it.</summary>
public sealed class ClosePopUp : Component
{
    public event Action? popupClosed;

    public void CloseMe()
    {
        Node.Active = false;
        popupClosed?.Invoke();
    }
}
