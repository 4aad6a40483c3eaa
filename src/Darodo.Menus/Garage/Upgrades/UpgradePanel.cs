namespace Darodo.Menus;

/// <summary>The base of the two upgrade screens: it prices, requests and completes a stage-up or the import for one.</summary>
public abstract partial class UpgradePanel : AShop
{
    /// <summary>Answered with what the camera should look at.</summary>
    public delegate Node? SelectWeapon(WeaponType weaponType, bool isFront, bool withHologram);

    protected const string InstallCategory = "install";
    public LineIndicatorNB lineIndicatorNB = null!;
    public UpgradeView upgradeView = null!;
    public StatsView statsView = null!;
    public CarPowerView carPowerView = null!;
    public Label l_infoTitle = null!;
    public Node b_inventory = null!;

    /// <summary>The value before the last stage-up, from which the callout counts; 0 for no count.</summary>
    protected int prevPoints;

    protected static UserSettings Profile => UserSettings.Instance;

    protected static Strings Texts => Strings.Instance;

    protected static bool TutorialStepActive => TutorialPanel.instance?.HasActiveStep() ?? false;

    /// <summary>Of the stage on offer, or else of the import that it needs first. The tutorial asks for no credits.</summary>
    protected Economy.ItemPrice<int> StagePrice
    {
        get
        {
            var price = upgradeView.matsEnough
                ? Economy.Instance.GetStageUpCost(upgradeView.stageData, upgradeView.Stage)
                : upgradeView.GetCost();
            return TutorialStepActive ? price with { prem = 0 } : price;
        }
    }

    /// <summary>An import comes from the server, even for nothing.</summary>
    public override bool AlwaysNeedsServer => OffersStage && !upgradeView.matsEnough;

    /// <summary>The deal is a stage-up, or the import for one.</summary>
    protected abstract bool OffersStage { get; }

    public override int GetDollarPrice() => 0;

    public override int GetCreditPrice() => 0;

    public override string GetProductName() => "-1";

    public override void ConfirmTransaction() { }

    protected override void OnEnabled()
    {
        // The way here may have begun at a close look at a car in the shop, which is then still on show.
        MenuGarage2.instance?.selectNewCar(Profile.CarID);
        b_inventory.Active = Inventory.GetTotalMaterialsCount() > 0;
    }

    protected string StageProductName(string upgradeName) =>
        upgradeView.matsEnough ? upgradeName + "_install" : upgradeView.GetNeededMatId();

    protected PurchaseEntry StageRequest(string textKey)
    {
        bool install = upgradeView.matsEnough;
        var entry = new PurchaseEntry(GetProductName(), install ? InstallCategory : "importm", textKey)
        {
            ["upgrade_level"] = upgradeView.Stage,
        }.WithProfile();
        entry["extra0"] = install ? (int)Profile.CarID : upgradeView.NeededMaterials();
        return entry;
    }

    /// <summary>Call it before handing over the goods: that saves the profile, and changes the price.</summary>
    protected void ChargeCash(string name, string category)
    {
        if (GetDollarPrice() is > 0 and var price)
            Profile.GiveCurrency(-price, UserSettings.CashCode, name, category);
    }

    protected void StageUp(WeaponType weapon)
    {
        prevPoints = Stages.Damage(weapon);
        Profile.UpgradeWeapon(weapon);
        PlayEffect(GarageEffectsHandler.EffectType.UpgradeWeaponInstall);
    }

    protected void ReceiveImport(CarParts part)
    {
        foreach (var material in Profile.PopReceivedItemsList() ?? [])
            Inventory.AddItem(material, "item_import");
        Profile.IncrementImportAvailability(part);
        b_inventory.Active = Inventory.GetTotalMaterialsCount() > 0;
    }

    /// <summary>Fills the callout and the stat block for a weapon.</summary>
    protected void ShowDamage(WeaponType weapon, bool isUpdate)
    {
        int points = Stages.Damage(weapon);
        int bullets = Weapons.Instance.GetGunInfoStruct(weapon).ammunition;
        string caption = Texts.get_u("dmg");
        lineIndicatorNB.SetText(caption, points, "", floor: true, prevPoints);
        lineIndicatorNB.SetBullets(bullets);
        prevPoints = 0;

        statsView.Node.Active = Profile.WeaponOwned(weapon);
        if (statsView.Node.Active)
            statsView.Init(weapon, points, caption, Stages.PowerGain(weapon), bullets, isUpdate);
    }

    protected void RefreshTopBar() => Node.Require<TopBarAdd>().GetTopBar().UpdateCarInfo();

    protected static void PlayEffect(GarageEffectsHandler.EffectType effect) =>
        GarageEffectsHandler.Instance?.ApplyEffect(effect);
}
