namespace Darodo.Menus;

/// <summary>The face of a card on the offers shelf, which follows the server's news while it shows.</summary>
public abstract class SpecialCardFace : Component
{
    protected readonly Countdown countdown = new();

    protected StoreItemData storeItemData => Node.GetAbove<StoreItemData>()!;

    protected abstract void UpdateOffer();

    protected override void OnEnabled()
    {
        CloudCustomRequests.checkForUpdatesSuccess += UpdateOffer;
        CloudCustomRequests.checkForUpdatesException += UpdateFailed;
        UpdateOffer();
    }

    protected override void OnDisabled()
    {
        CloudCustomRequests.checkForUpdatesSuccess -= UpdateOffer;
        CloudCustomRequests.checkForUpdatesException -= UpdateFailed;
    }

    void UpdateFailed(Exception error) => UpdateOffer();
}
