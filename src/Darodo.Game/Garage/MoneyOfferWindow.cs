namespace Darodo.Game;

/// <summary>Tells that money is lacking.</summary>
public sealed class MoneyOfferWindow : MenuPanel<MoneyOfferWindow>
{
    // TODO(shop)
}
