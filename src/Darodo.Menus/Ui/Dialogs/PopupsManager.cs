namespace Darodo.Menus;

/// <summary>Shows queued popups one at a time. Each must report its closing, as <see cref="PopupClosed"/> does.</summary>
public sealed class PopupsManager
{
    readonly List<Node> popups = [];
    Node? shown;

    public static event Action? popupsClosed;

    public static PopupsManager Instance => field ??= new();

    // The queue outlives scenes and their popups, so a destroyed one counts as gone.
    public bool isShowingPopup => shown.IsAlive();

    /// <summary>Queues the popup, if any, and shows the oldest unless one is open or the player is being guided.</summary>
    public void ShowPopup(Node? popup)
    {
        if (popup is not null)
            popups.Add(popup);
        if (!isShowingPopup)
            ShowNext();
    }

    /// <summary>Shows the popup ahead of the queue.</summary>
    public void Show(Node popup)
    {
        shown = popup;
        popup.Active = true;
    }

    public void ClosedPopup(bool dontShowNext)
    {
        if (!dontShowNext && ShowNext())
            return;
        shown = null;
        popupsClosed?.Invoke();
    }

    public bool HasPopupsToShow() => isShowingPopup || popups.Exists(popup => popup.IsAlive());

    bool ShowNext()
    {
        popups.RemoveAll(popup => !popup.IsAlive());
        // The guide would lie over it.
        if (popups is not [var oldest, ..] || TutorialPanel.instance?.IsGuiding() == true)
            return false;
        popups.RemoveAt(0);
        Show(oldest);
        return true;
    }
}
