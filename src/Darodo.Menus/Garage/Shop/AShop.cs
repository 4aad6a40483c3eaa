namespace Darodo.Menus;

/// <summary>A screen that sells something. The buy buttons price and complete its selected deal.</summary>
public abstract class AShop : Component
{
    public const string CarShop = "Cars";
    public const string WeaponShop = "Weapons";

    public string aShopType = "";

    /// <summary>During <see cref="ConfirmTransaction"/>: the server took its share of the price, and sent the items.</summary>
    public bool PaidOnServer { get; internal set; }

    /// <summary>Even a deal in cash needs the server's word.</summary>
    public virtual bool AlwaysNeedsServer => false;

    /// <summary>Charges the cash price, if any, and hands over the goods.</summary>
    public abstract void ConfirmTransaction();

    public abstract int GetDollarPrice();

    public abstract int GetCreditPrice();

    public virtual int GetXPPrice() => 0;

    public virtual int GetMedalPrice() => 0;

    public virtual int GetSellPrice() => 0;

    public virtual void ConfirmSell() { }

    public abstract string GetProductName();

    /// <summary>What the server is asked for, when the deal goes through it.</summary>
    public virtual IReadOnlyList<PurchaseEntry> GetPurchaseRequest() => [new(GetProductName())];

    /// <summary>The deal was declined, could not be paid for, or failed.</summary>
    public virtual void DealDropped() { }

    /// <summary>The server knows other wear-out figures than the profile did.</summary>
    public virtual void UpdateWearoutAfterTransaction() { }
}
