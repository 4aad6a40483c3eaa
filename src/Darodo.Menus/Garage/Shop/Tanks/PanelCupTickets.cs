/*
 * Sells one cup ticket per purchase and shows both the wait for a race and the countdown to the
 * next ticket. The physics step refreshes the two labels, while amountChanged redraws the price
 * and the buttons.
 */
namespace Darodo.Menus;

/// <summary>Sells cup tickets one at a time, each dearer than the last.</summary>
public sealed class PanelCupTickets : AShop
{
    public Label l_timer = null!;
    public Label l_wait = null!;
    public Label priceLabel = null!;
    public Label refillLabel = null!;
    public Button refillButton = null!;
    public Button b_watch = null!;
    public string refillSound = "refill";

    readonly TankWait wait = new(inHoursWhenLong: true);
    /// <summary>
    /// The second last written, so the label is rewritten only when the whole second changes; -1
    /// makes the first step write.
    /// </summary>
    long shownSeconds = -1;

    static int Bought => UserSettings.Instance.TicketsRechargeCounter;

    public override string GetProductName() => "cupTicket";

    public override int GetDollarPrice() => 0;

    public override int GetCreditPrice() => GlobalClass.Instance.GetTicketsCost(1);

    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest() =>
        [new(GetProductName(), "tickets", "_delivering_tickets") { ["extra0"] = 1, ["extra1"] = Bought }];

    public override void ConfirmTransaction()
    {
        // Counted before the refill, so that a redraw by amountChanged during it would already
        // read the new count.
        UserSettings.Instance.TicketsRechargeCounter++;
        CupTickets.RefillTank(1);
        UiSounds.Play(refillSound);
    }

    protected override void OnEnabled()
    {
        CupTickets.amountChanged += UpdateButtons;
        refillLabel.Text = Strings.Instance.get_u("GET") + " x1";
        // Makes the next physics step write the wait again, even if the minutes are the same as at
        // the last opening.
        wait.Forget();
        UpdateButtons(0);
    }

    protected override void OnDisabled() => CupTickets.amountChanged -= UpdateButtons;

    protected override void OnPhysicsStep()
    {
        wait.ShowTickets(l_wait);
        long seconds = (long)CupTickets.UpdateAmount();
        if (seconds != shownSeconds)
            l_timer.Text = Strings.minsFromTime(shownSeconds = seconds);
    }

    void UpdateButtons(int change)
    {
        priceLabel.Text = $"{GetCreditPrice()}";
        bool ticketsFull = CupTickets.GetDifference() <= 0;
        b_watch.Usable = refillButton.Usable = !ticketsFull;
    }
}
