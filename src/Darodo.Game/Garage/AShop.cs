namespace Darodo.Game;

/// <summary>A screen that sells something. The buy buttons price and complete its selected deal.</summary>
public abstract class AShop : Component
{
    public string aShopType = "";

    public abstract void ConfirmTransaction();

    public abstract int GetDollarPrice();

    public abstract int GetCreditPrice();

    public abstract int GetSellPrice();

    public abstract void ConfirmSell();

    public abstract string GetProductName();
}
