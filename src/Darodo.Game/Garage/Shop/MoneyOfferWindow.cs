namespace Darodo.Game;

/// <summary>Tells how much of a currency is lacking, and offers the way to get it.</summary>
public sealed class MoneyOfferWindow : Component
{
    public Node creditIcon = null!;
    public Node dollarIcon = null!;
    public Node medalsIcon = null!;
    public Node xpIcon = null!;

    /// <summary>Leads to the store, so a race has none.</summary>
    public Node? bBuy;
    public Node? bFinder;
    public Label l_ammount = null!;
    public Currency type;

    /// <summary>Tells whether it is credits that are lacking.</summary>
    public static event Action<bool>? screenActivated;

    public static MoneyOfferWindow? instance
    {
        get => field.IfAlive();
        set;
    }

    public void Init() => instance = this;

    public void SetNeededCurrency(Currency currency, int amount)
    {
        type = currency;
        l_ammount.Text = $"{Math.Abs((long)amount)}";
        dollarIcon.Active = type == Currency.Dollars;
        creditIcon.Active = type == Currency.Credits;
        xpIcon.Active = type == Currency.Xp;
        medalsIcon.Active = type == Currency.Medals;
        bBuy?.Active = type is Currency.Dollars or Currency.Credits;
        bFinder?.Active = type == Currency.Xp;
    }

    public void FindClicked() => PopupFinder.instance?.Show();

    protected override void OnEnabled()
    {
        MenuSounds.Play("error");
        screenActivated?.Invoke(type == Currency.Credits);
    }

    protected override void OnDestroyed() => TqDebug.Log("MoneyOfferWindow destroyed");
}
