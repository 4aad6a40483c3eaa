namespace Darodo.Menus;

/// <summary>The store's confirmation panel, with the amount that it is set to grant.</summary>
public sealed class ConfirmPurchase : Component
{
    public string type = "cash";
    public int amount;
    public int bonus;

    public ConfirmPurchase() => instance = this;

    public static ConfirmPurchase? instance
    {
        get => field.IfAlive();
        private set;
    }

    protected override void OnDestroyed() => TqDebug.Log("ConfirmPurchase detroyed");
}
