namespace Darodo.Menus;

/// <summary>What the two booster screens share. Each <typeparamref name="T"/> has events and an instance of its own.</summary>
public abstract class BoosterShop<T> : AShop
    where T : BoosterShop<T>
{
    public static event Action? boosterSpeedInstalled;
    public static event Action? boosterHealthInstalled;
    public static event Action? boosterShieldInstalled;
    public static event Action? boosterDamageInstalled;

    public static T? instance
    {
        get => field.IfAlive();
        set;
    }

    protected static BoosterController Boosters => BoosterController.Instance;

    /// <summary>The boosters that the deal on offer buys.</summary>
    protected abstract List<BoosterType> Wanted { get; }

    public void Init() => instance = (T)this;

    public override int GetDollarPrice() =>
        Wanted.Sum(booster => Economy.Instance.GetBoosterPrice(booster, premium: false));

    public override int GetCreditPrice() =>
        Wanted.Sum(booster => Economy.Instance.GetBoosterPrice(booster, premium: true));

    protected static void Install(BoosterType booster)
    {
        Boosters.InstallBooster(booster);
        var installed = booster switch
        {
            BoosterType.Nitro => boosterSpeedInstalled,
            BoosterType.Health => boosterHealthInstalled,
            BoosterType.Shield => boosterShieldInstalled,
            BoosterType.Damage => boosterDamageInstalled,
            _ => null,
        };
        installed?.Invoke();
    }

    /// <summary>Takes the cash, and adds what the server sent or, for a deal made without it, the boosters themselves.</summary>
    protected void SettleDeal()
    {
        var profile = UserSettings.Instance;
        if (GetDollarPrice() is > 0 and var price)
            profile.GiveCurrency(-price, UserSettings.CashCode, GetProductName(), "booster");
        var goods = PaidOnServer
            ? profile.PopReceivedItemsList() ?? []
            :
            [
                .. Wanted
                    .Select(EnumHandler.Get_BoosterName_ByID)
                    .Select(ItemGenerator.HelperGenerateBoosterItem),
            ];
        profile.ResetReceivedItem();
        foreach (var booster in goods)
            Inventory.AddItem(booster, "booster");
    }
}
