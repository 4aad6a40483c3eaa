namespace Darodo.Menus;

/// <summary>Reveals a purchase from the black market.</summary>
public sealed class BlackMarketBoughtItemsPanel() : BoughtItemsPanel("faucet_black_market")
{
    public static event Action? screenActivated;

    protected override void OnEnabled()
    {
        screenActivated?.Invoke();
        base.OnEnabled();
    }
}
