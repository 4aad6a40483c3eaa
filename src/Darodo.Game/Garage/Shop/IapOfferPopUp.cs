namespace Darodo.Game;

/// <summary>Shows the store's special offer.</summary>
public sealed class IapOfferPopUp : MenuPanel<IapOfferPopUp>
{
    // TODO(shop)
}
