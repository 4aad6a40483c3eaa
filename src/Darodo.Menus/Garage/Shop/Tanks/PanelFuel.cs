/*
 * Offers a full tank in one of two ways, free while a free refill is left and for credits
 * otherwise. Both end in ConfirmTransaction, and fuelChanged then leads to UpdateButtons, which
 * decides what shows.
 */
namespace Darodo.Menus;

/// <summary>Sells a full tank for credits, and tells how long the wait is otherwise.</summary>
public sealed class PanelFuel : AShop
{
    public Label l_wait = null!;
    public Label priceLabel = null!;
    public Button refillButton = null!;
    public Button b_watch = null!;
    public Node freeRefill = null!;
    public Node tankFullLabel = null!;
    public string refillSound = "refill";

    readonly TankWait wait = new(inHoursWhenLong: false);

    public static event Action? screenActivated;
    public static event Action? freeRefillClicked;

    public override string GetProductName() => "fuel";

    public override int GetDollarPrice() => 0;

    public override int GetCreditPrice() => (int)GlobalClass.Instance.globals.fuelRefillCost;

    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest() =>
        [new(GetProductName(), "fuel", "_refueling_car")];

    public override void ConfirmTransaction()
    {
        Fuel2.Refill();
        UiSounds.Play(refillSound);
    }

    public void FreeRefillClicked()
    {
        if (!UserSettings.Instance.CanRefillForFree())
            return;
        // Listeners are told while the free refill is still unspent. It is spent before the tank
        // fills, so buttons redrawn by fuelChanged no longer count it.
        freeRefillClicked?.Invoke();
        UserSettings.Instance.ConsumeFreeRefill();
        ConfirmTransaction();
    }

    protected override void OnEnabled()
    {
        screenActivated?.Invoke();
        Fuel2.fuelChanged += UpdateButtons;
        wait.Forget();
        UpdateButtons(0);
    }

    protected override void OnDisabled() => Fuel2.fuelChanged -= UpdateButtons;

    protected override void OnPhysicsStep() => wait.ShowFuel(l_wait);

    void UpdateButtons(int change)
    {
        bool buttonIsOn = Fuel2.GetDifference() > 0;
        priceLabel.Text = $"{GetCreditPrice()}";
        b_watch.Usable = refillButton.Usable = buttonIsOn;
        tankFullLabel.Active = !buttonIsOn;
        freeRefill.Active = buttonIsOn && UserSettings.Instance.CanRefillForFree();
        // Reads the state set one line above, so the order matters. A full tank shows only the
        // label; otherwise either the free refill or the paid one shows, not both.
        refillButton.Node.Active = buttonIsOn && !freeRefill.Active;
    }
}
