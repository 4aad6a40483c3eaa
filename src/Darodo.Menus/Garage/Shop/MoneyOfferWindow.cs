namespace Darodo.Menus;

/// <summary>Tells how much of a currency is lacking, and offers the way to get it.</summary>
public sealed partial class MoneyOfferWindow : Component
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

    public void SetNeededCurrency(Currency currency, int amount)
    {
        type = currency;
        l_ammount.Text = $"{Math.Abs((long)amount)}";
        HideAll();
        (Node? Icon, Node? Button) shown = type switch
        {
            Currency.Dollars => (dollarIcon, bBuy),
            Currency.Credits => (creditIcon, bBuy),
            Currency.Xp => (xpIcon, bFinder),
            Currency.Medals => (medalsIcon, null),
            _ => default,
        };
        shown.Icon?.Active = true;
        shown.Button?.Active = true;
    }

    public void HideAll()
    {
        foreach (var part in (Node?[])[dollarIcon, creditIcon, xpIcon, medalsIcon, bBuy, bFinder])
            part?.Active = false;
    }

    public void FindClicked() => PopupFinder.instance?.Show();

    protected override void OnEnabled()
    {
        UiSounds.Play("error");
        screenActivated?.Invoke(type == Currency.Credits);
    }

    protected override void OnDestroyed() => TqDebug.Log("MoneyOfferWindow destroyed");
}
