/*
 * Lets the player toggle boosters and pays for the missing ones together. AddBoosterClicked
 * installs or uninstalls at once, and the price and power are then worked out again from the
 * installed list. ConfirmClicked either starts a purchase or, with nothing to pay, goes straight
 * to Hire. After a purchase ConfirmTransaction settles the deal and hires, while DealDropped takes
 * the unpaid boosters out again.
 */
namespace Darodo.Menus;

/// <summary>Switches boosters on for the coming race, and buys in one deal those that are not held.</summary>
public sealed class TunersPanel : BoosterShop<TunersPanel>
{
    public AddBoosterButton[] addButtons = [];
    public Label l_desc = null!;
    public Label l_power = null!;
    public PriceView price_align = null!;
    public Node s_arrow = null!;
    public BuyInGameItem buyItem = null!;
    public EventInfoPanel? eventInfoPanel;
    public string hireSound = "confirm";
    public bool hadInstalledBoosters;

    public static event Action? screenActivated;

    /// <summary>
    /// Installed but not held: with Nitro and Shield installed and only Nitro held, the deal is for
    /// Shield alone. FindAll builds a new list, so DealDropped can uninstall while it walks the
    /// result.
    /// </summary>
    protected override List<BoosterType> Wanted =>
        Boosters.installedBoosters.FindAll(booster => !Inventory.HasBooster(booster));

    public override string GetProductName() => "";

    public string GetProductName(BoosterType booster) => EnumHandler.Get_BoosterName_ByID(booster);

    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest() =>
        Wanted.ConvertAll(booster => new PurchaseEntry(
            GetProductName(booster),
            "booster",
            "_delivering_booster"
        ));

    public override void ConfirmTransaction()
    {
        SettleDeal();
        UserSettings.Instance.BoosterUsed = 1;
        Hire();
    }

    /// <summary>The race would apply boosters that nobody paid for.</summary>
    public override void DealDropped() => Wanted.ForEach(Boosters.UninstallBooster);

    public void BoosterClicked(SelectBoosterButton button)
    {
        foreach (var entry in addButtons)
            entry.boosterButton.SetSelected(entry.boosterButton == button);
        s_arrow.LocalPosition = s_arrow.LocalPosition with { X = button.Node.LocalPosition.X };
        l_desc.Text = Strings.Instance.get_boostdesc(button.booster);
    }

    public void AddBoosterClicked(AddBoosterButton button)
    {
        if (Boosters.BoosterInstalled(button.booster))
            Boosters.UninstallBooster(button.booster);
        else
            Install(button.booster);
        // The state is read back from the controller, so the switch shows what is really
        // installed.
        button.SetInstalled(Boosters.BoosterInstalled(button.booster), withSound: true);
        UpdatePrice();
        UpdateCarPower();
    }

    public void UpdatePrice()
    {
        price_align.Node.Active = HasPrice;
        price_align.SetPrice(GetCreditPrice(), GetDollarPrice());
    }

    public void UpdateCarPower()
    {
        var advisor = SeasonController.RaceAdvisor.Instance;
        // The baseline, with all four boosters left out. The flags run Nitro, Shield, Health,
        // Damage.
        int power = Maths.Floor(advisor.GetPlayerPowerIndexModifiedByBoosters(false, false, false, false));
        float boosted = advisor.GetPlayerPowerIndexModifiedByBoosters(
            Boosters.BoosterInstalled(BoosterType.Nitro),
            Boosters.BoosterInstalled(BoosterType.Shield),
            Boosters.BoosterInstalled(BoosterType.Health),
            Boosters.BoosterInstalled(BoosterType.Damage)
        );
        // Both figures are floored before subtracting, so that the sum on screen agrees with the
        // floored total: 100.9 and 102.1 show as 100 + 2.
        int gain = Maths.Floor(boosted) - power;
        l_power.Text = gain > 0 ? $"{power} [00ff00]+ {gain}[-]" : $"{power}";
    }

    public void ConfirmClicked()
    {
        // With a price, hiring waits for ConfirmTransaction; the panel closes either way.
        if (HasPrice)
            buyItem.Buy();
        else
            Hire();
        Node.Active = false;
    }

    public void CancelClicked()
    {
        Node.Active = false;
        // ToList makes a copy, because uninstalling may change the list during the loop. Boosters
        // that were installed before the screen opened go too.
        Boosters.installedBoosters.ToList().ForEach(Boosters.UninstallBooster);
    }

    bool HasPrice => GetDollarPrice() > 0 || GetCreditPrice() > 0;

    protected override void OnEnabled()
    {
        screenActivated?.Invoke();
        foreach (var entry in addButtons)
        {
            entry.boosterButton.Init();
            entry.SetInstalled(Boosters.BoosterInstalled(entry.booster), withSound: false);
        }
        // Needs at least one entry in addButtons; the first is described when the screen opens.
        BoosterClicked(addButtons[0].boosterButton);
        UpdatePrice();
        UpdateCarPower();
        hadInstalledBoosters = Boosters.installedBoosters.Count > 0;
    }

    void Hire()
    {
        Node.Active = false;
        eventInfoPanel?.PowerChanged();
        UiSounds.Play(hireSound);
    }
}
