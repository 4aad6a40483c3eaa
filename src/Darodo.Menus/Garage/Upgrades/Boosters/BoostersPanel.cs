/*
 * Sells and fits the one booster held in selectedBooster. A click on an entry arrives at
 * BoosterClicked, which fills in the texts and lets ShowOffer decide which buttons fit the
 * booster's state. Installing, uninstalling and a completed deal all come back to ShowOffer, so
 * buttons, counts and colours stay in step. Opening the screen clears the selection and brings the
 * mechanic back until an entry is clicked.
 */
namespace Darodo.Menus;

/// <summary>The garage's booster shop, where one booster at a time is bought, installed or taken out.</summary>
public sealed class BoostersPanel : BoosterShop<BoostersPanel>
{
    public BoosterButton[] boosters = [];
    public Label l_title = null!;
    public Label l_desc = null!;
    public PriceView price_holder = null!;
    public Node b_buy = null!;
    public Node b_install = null!;
    public Node b_uninstall = null!;
    public Color c_installed = Color.Black;
    public Color c_normal = Color.Black;
    public Node s_mechanic = null!;

    /// <summary>Those of the mechanic's figure and of his message.</summary>
    public Tween[] mechanicTweens = [];

    public BoosterType selectedBooster;

    protected override List<BoosterType> Wanted => [selectedBooster];

    public override string GetProductName() => EnumHandler.Get_BoosterName_ByID(selectedBooster);

    public override void ConfirmTransaction()
    {
        // The goods go into the inventory first, then the booster just bought is installed at
        // once, without another click.
        SettleDeal();
        InstallClicked();
    }

    public void BoosterClicked(BoosterButton entry)
    {
        selectedBooster = entry.booster;
        foreach (var button in boosters)
            Choices.Mark(button.Node, button.booster == selectedBooster);
        l_title.Text = Strings.Instance.get_boostname(selectedBooster);
        l_desc.Text = Strings.Instance.get_boostdesc(selectedBooster);
        l_title.Node.Active = l_desc.Node.Active = true;
        s_mechanic.Active = false;
        ShowOffer();
    }

    public void InstallClicked()
    {
        Install(selectedBooster);
        UserSettings.Instance.BoosterUsed = 1;
        ShowOffer();
    }

    public void UninstallClicked()
    {
        Boosters.UninstallBooster(selectedBooster);
        ShowOffer();
    }

    /// <summary>
    /// False clears only the marks on the entries. True also hides the texts, the price and the
    /// three buttons, and shows the mechanic.
    /// </summary>
    public void DeselectBoosters(bool forGood)
    {
        foreach (var button in boosters)
            Choices.Mark(button.Node, false);
        if (!forGood)
            return;
        l_title.Node.Active = l_desc.Node.Active = price_holder.Node.Active = false;
        b_buy.Active = b_install.Active = b_uninstall.Active = false;
        s_mechanic.Active = true;
    }

    public void ResetTextPriceView() => price_holder.SetPrice(GetCreditPrice(), GetDollarPrice());

    protected override void OnCreated() => Init();

    protected override void OnEnabled()
    {
        DeselectBoosters(forGood: true);
        // Counts and installed boosters may have changed while the screen was closed.
        RefreshEntries();
        if (TutorialPanel.instance?.ShouldShowMechanicAtBoostersInMenuPanel() == true)
            Array.ForEach(mechanicTweens, tween => tween.Restart());
        foreach (var button in boosters)
            button.Node.GetAll<Tween>().ForEach(tween => tween.Restart());
    }

    void ShowOffer()
    {
        bool installed = Boosters.BoosterInstalled(selectedBooster),
            held = Inventory.HasBooster(selectedBooster);
        // One button shows at a time. An installed booster offers only removal, even if none is
        // held; a held one offers installing; otherwise the buy button appears with the price.
        b_uninstall.Active = installed;
        b_install.Active = !installed && held;
        b_buy.Active = price_holder.Node.Active = !installed && !held;
        ResetTextPriceView();
        RefreshEntries();
    }

    void RefreshEntries()
    {
        foreach (var button in boosters)
        {
            button.Init();
            button.s_bg.Color = Boosters.BoosterInstalled(button.booster) ? c_installed : c_normal;
        }
    }
}
