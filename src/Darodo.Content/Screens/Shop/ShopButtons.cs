using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>Buttons that complete the deal selected in an <see cref="AShop"/>.</summary>
public static class ShopButtons
{
    /// <summary>An amber button with a caption and a price, which is the child "Value".</summary>
    public static Node Buy(string key, AShop shop, string icon = "credits", bool confirm = true) =>
        PriceButton(key, icon).Buys(shop, confirm);

    /// <summary>Gives any button a <see cref="BuyInGameItem"/>. Actions that it already has run first, and may select the deal.</summary>
    public static Node Buys(this Node button, AShop shop, bool confirm = true)
    {
        var item = new BuyInGameItem { activeScreen = shop, needsConfirmation = confirm };
        return button.With(item).OnClick(item.Clicked);
    }
}
