namespace Darodo.Menus;

/// <summary>On each closing button of a queued popup: lets the queue go on.</summary>
public sealed class PopupClosed : Component
{
    /// <summary>Leaves the waiting popups for later.</summary>
    public bool dontShow;

    protected override void OnClicked() => PopupsManager.Instance.ClosedPopup(dontShow);
}
