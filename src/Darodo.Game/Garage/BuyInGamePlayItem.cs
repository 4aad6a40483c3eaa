namespace Darodo.Game;

/// <summary>The buy button of the booster shop on the grid.</summary>
public sealed class BuyInGamePlayItem : Component
{
    // TODO(shop): the purchase, and its dialogs in RaceScreens.BuyPopup.
    public AShop activeScreen = null!;
    public ClosePopUp closePop = null!;
}
