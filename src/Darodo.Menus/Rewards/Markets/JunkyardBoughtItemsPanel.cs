/*
 * Announces through screenActivated that the junkyard's purchases are being shown, before the base
 * panel settles its scroll view.
 */
namespace Darodo.Menus;

/// <summary>Reveals a purchase from the junkyard.</summary>
public sealed class JunkyardBoughtItemsPanel() : BoughtItemsPanel("faucet_junkyard")
{
    public static event Action? screenActivated;

    protected override void OnEnabled()
    {
        screenActivated?.Invoke();
        base.OnEnabled();
    }
}
