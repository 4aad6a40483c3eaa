/*
 * Drives the upgrade screen from two fields, selectedPart and whatsSelected. CarpartSelected and
 * CarLevelClicked set them, then redraw the panel, turn the camera and mark the entries. Prices,
 * product name and purchase request are worked out from the same fields, so a deal is for what is
 * selected. ConfirmTransaction charges the cash, then levels the car, raises the stage or takes in
 * an import, and draws the result. OnEnabled prepares the camera and the weapon, and leaves the
 * first selection to the next frame.
 */
namespace Darodo.Menus;

/// <summary>The screen that stages up the current car's five parts and its rocket launcher, and levels the car up.</summary>
public sealed partial class CarUpgradePanel : UpgradePanel
{
    public enum WhatsSelected
    {
        Upgrade,
        CarLevel,
        WeaponLevel,
        Material,
    }

    const WeaponType weapon = WeaponType.RocketLauncher;
    const float CalloutHeight = 1.5f; // metres above the showroom's pivot

    // By CarParts; None is the weapon's entry.
    static readonly (string EffectKey, float Horizontal, float Vertical)[] Entries =
    [
        ("e_nitro", 90, 5),
        ("e_speed", -50, 20),
        ("e_ram_dmg", -90, 5),
        ("e_health", 180, 20),
        ("e_shield", 30, 20),
        ("dmg", 160, 10),
    ];

    /// <summary>By <see cref="CarParts"/>.</summary>
    public CarpartSelection[] carparts = [];
    public Label l_infoDescription = null!;
    public CarLevelView carLevelView = null!;
    public WeaponLevelView? weaponLevelView;
    public Node carLevelFrame = null!;
    public Node b_mechanic = null!;
    public Label l_buy_caption = null!;
    public Sprite s_parts_container = null!;
    public PositionTween tp_scroller = null!;

    /// <summary>
    /// None stands for the launcher, but is also set while the car level is shown; whatsSelected
    /// tells the two apart.
    /// </summary>
    public CarParts selectedPart = CarParts.None;
    public WhatsSelected whatsSelected = WhatsSelected.WeaponLevel;

    bool needsToScroll = true;

    public static event Action? screenActivated;
    public static event SelectWeapon? selectWeapon;
    public static event Action? removeWeapon;

    public static CarUpgradePanel? instance
    {
        get => field.IfAlive();
        set;
    }

    /// <summary>
    /// A part needs a stage left, a high enough car level and the materials. Without a current car
    /// the level comparison is with null, which is false.
    /// </summary>
    public static bool CheckIfCanUprade(CarParts part) =>
        part == CarParts.None
            ? WeaponUpgradePanel.CheckIfCanUprade(weapon)
            : !Stages.IsMaxed(part)
                && Profile.getCurrentCar()?.GetFakeLevel()
                    >= Profile.GetPlayerCarLevelRequirementForCarPart(part)
                && Stages.MaterialsHeld(Stages.DataOf(part));

    /// <summary>
    /// The values include None, so the launcher counts as well.
    /// </summary>
    public static bool ThereIsSomethingToUpgrade() => Enum.GetValues<CarParts>().Any(CheckIfCanUprade);

    public int UpgradablePartsCount() => Enum.GetValues<CarParts>().Count(CheckIfCanUprade);

    public void CarpartSelected(CarParts partType, bool isUpdate = false)
    {
        // Both fields must be set before UpdatePanel and SetActiveButton, which draw from them.
        selectedPart = partType;
        whatsSelected = partType == CarParts.None ? WhatsSelected.WeaponLevel : WhatsSelected.Upgrade;
        UpdatePanel(isUpdate);
        SetActiveButton();
    }

    public void CarLevelClicked()
    {
        whatsSelected = WhatsSelected.CarLevel;
        selectedPart = CarParts.None;
        upgradeView.Node.Active = statsView.Node.Active = false;
        carLevelView.Node.Active = true;
        carLevelView.Init();
        l_buy_caption.Text = Texts.get_u("level up");
        l_infoTitle.Text = Texts.get_carname(Profile.CarID);
        l_infoDescription.Text = string.Format(Texts.get_o("car_level_info"), Profile.Xp);
        carPowerView.UpdatePower(CarIDs.None, withAnimation: false, 0);
        SetActiveButton();
        // Must follow SetActiveButton, which enables the callout and may thereby show it again.
        lineIndicatorNB.Hide();
        TurnToSelection();
    }

    public string GetUpgradeNameForCurrentPart() =>
        whatsSelected == WhatsSelected.Upgrade
            ? EnumHandler.GetUpgradeNameByCarpart(selectedPart)
            : EnumHandler.Get_WeaponUpgrade_ByID(weapon);

    public override int GetDollarPrice() => OffersStage ? StagePrice.soft : 0;

    public override int GetCreditPrice() => OffersStage ? StagePrice.prem : 0;

    /// <summary>
    /// The experience still missing: with 380 of 500 the price is 120. It is 0 for the other
    /// selections or without a car, and the level-up request carries it too.
    /// </summary>
    public override int GetXPPrice() =>
        whatsSelected == WhatsSelected.CarLevel && Profile.getCurrentCar() is { } car
            ? car.MaxExp - car.Exp
            : 0;

    public override string GetProductName() => StageProductName(GetUpgradeNameForCurrentPart());

    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest() =>
        whatsSelected switch
        {
            WhatsSelected.CarLevel =>
            [
                new(EnumHandler.Get_CarName_ByID(Profile.CarID), "levelup", "_delivering_goods")
                {
                    ["upgrade_level"] = GetXPPrice(),
                },
            ],
            WhatsSelected.Material => base.GetPurchaseRequest(),
            _ => [StageRequest("_delivering_goods")],
        };

    public override void ConfirmTransaction()
    {
        // Charged before the upgrade, while the product name and price still belong to the stage
        // being bought.
        ChargeCash(GetProductName(), InstallCategory);
        if (whatsSelected == WhatsSelected.CarLevel)
            LevelUpCar();
        else if (OffersStage)
            CompleteStageDeal();
        RefreshTopBar();
    }

    public void UpgradeInstalledFromTutorial()
    {
        ChargeCash(GetProductName(), "tutorial_install");
        // Goes straight to the next stage, without the check for materials that CompleteStageDeal
        // makes.
        StageUpSelection();
        CarpartSelected(selectedPart, isUpdate: true);
        RefreshTopBar();
    }

    /// <summary>
    /// Keeps stage prices, stage deals and the marked entry out of the car level view, where
    /// selectedPart is None as well.
    /// </summary>
    protected override bool OffersStage => whatsSelected is WhatsSelected.Upgrade or WhatsSelected.WeaponLevel;

    protected override void OnCreated()
    {
        const float Width = WidgetRoot.VirtualWidth,
            Fifth = Width / 5;
        // Six columns, each a fifth of the view. At a width of 1000 the container is 1200 wide and
        // slides from -700 to -500.
        s_parts_container.Width = Maths.Ceiling(6 * Fifth);
        tp_scroller.From = s_parts_container.Node.LocalPosition = new(-Width / 2 - Fifth, 0, 0);
        tp_scroller.To = new(-Width / 2, 0, 0);
    }

    protected override void OnEnabled()
    {
        screenActivated?.Invoke();
        base.OnEnabled();
        b_mechanic.Active = !GlobalClass.disableMechanic;
        RefreshTopBar();
        removeWeapon?.Invoke();
        SetUpCamera();
        // The launcher is requested now; the rest of the panel is drawn a frame later.
        if (selectedPart == CarParts.None)
            selectWeapon?.Invoke(weapon, true, true);
        if (needsToScroll)
            tp_scroller.Restart();
        // The entries slide in only the first time the screen opens.
        needsToScroll = false;
        StartRoutine(SelectNextFrame());
    }

    protected override void OnDisabled()
    {
        // Disabling the callout also hides its dot, lines and text.
        lineIndicatorNB.Enabled = false;
        MenuGarage2.instance?.UpgradeCarExited();
        removeWeapon?.Invoke();
    }

    // When the menu opens on this screen, the showroom has no car until it has started.
    IEnumerable<Wait> SelectNextFrame()
    {
        yield return Wait.Frame;
        CarpartSelected(selectedPart);
    }

    static void SetUpCamera()
    {
        // Turns screen pixels into design units: on a screen twice the design height it is 0.5,
        // and 150 becomes 75.
        const float Scale = (float)WidgetRoot.DesignHeight / Screen.Height;
        if (CamMouseOrbit.Instance is not { } orbit)
            return;
        orbit.SetCameraType(CamMouseOrbit.MotionTypes.Fixed);
        orbit.SetNewTarget(null);
        orbit.SetFOV(55, 1.2f);
        orbit.SetActivityDomain(
            150 * Scale,
            200 * Scale,
            (Screen.Width - 600) * Scale,
            (Screen.Height - 250) * Scale
        );
        orbit.SetCamDistance(near: false);
        orbit.IsActive = true;
    }

    void TurnToSelection()
    {
        // In the car level view this is the launcher's entry, so the camera turns there and no
        // hologram lights up.
        var (_, horizontal, vertical) = Entries[(int)selectedPart];
        CamMouseOrbit.Instance?.SetCamRotation(horizontal, vertical);
        MenuGarage2.instance?.CarpartClicked((int)selectedPart);
    }

    void UpdatePanel(bool isUpdate)
    {
        TurnToSelection();
        // All parts and the launcher share this point above the pivot; without a showroom it is
        // measured from the origin.
        lineIndicatorNB.SetTarget(
            (MenuGarage2.instance?._carPivot?.Position ?? default) + Direction.Up * CalloutHeight
        );
        carLevelView.Node.Active = false;
        weaponLevelView?.Node.Active = false;
        upgradeView.Node.Active = true;
        // Takes the launcher off the car; ShowWeapon asks for it again when it is the selection.
        removeWeapon?.Invoke();

        string effect = Texts.get_u(Entries[(int)selectedPart].EffectKey);
        if (selectedPart == CarParts.None)
            ShowWeapon(effect, isUpdate);
        else
            ShowPart(selectedPart, effect, isUpdate);
        // Every entry is checked again, since one upgrade can use up materials that another part
        // needs.
        foreach (var entry in carparts)
            entry.SetUpgradeable(CheckIfCanUprade(entry.partType));
    }

    void ShowWeapon(string effect, bool isUpdate)
    {
        l_infoTitle.Text = Texts.get_weaponname(weapon);
        l_infoDescription.Text = Texts.get_weapondesc(weapon);
        upgradeView.Init(weapon, effect);
        selectWeapon?.Invoke(weapon, EnumHandler.WeaponIsFront(weapon), true);
        carPowerView.UpdatePower(CarIDs.None, withAnimation: false, Stages.PowerGain(weapon));
        ShowDamage(weapon, isUpdate);
    }

    void ShowPart(CarParts part, string effect, bool isUpdate)
    {
        l_infoTitle.Text = Texts.get_carpart_name(part);
        l_infoDescription.Text = Texts.get_carpartdesc(part);
        upgradeView.Init(part, effect);

        int points = Stages.Points(part);
        // After an upgrade prevPoints holds the old value and the figure counts up from it. On a
        // plain selection it is 0 and the figure is set directly.
        lineIndicatorNB.SetText(
            effect,
            Stages.InUnits(part, points),
            Stages.UnitOf(part),
            floor: part != CarParts.Nitro,
            Stages.InUnits(part, prevPoints)
        );
        lineIndicatorNB.SetBullets(0);
        // Used once, so that the next selection doesn't count up again.
        prevPoints = 0;

        float powerGain = Stages.PowerGain(part);
        carPowerView.UpdatePower(CarIDs.None, withAnimation: false, Stages.IsMaxed(part) ? 0 : powerGain);
        statsView.Node.Active = true;
        statsView.Init(Stages.IsMaxed(part), part, points, effect, powerGain, isUpdate);
    }

    void SetActiveButton()
    {
        lineIndicatorNB.Enabled = true;
        carLevelFrame.Active = whatsSelected == WhatsSelected.CarLevel;
        // With the car level selected no entry is marked, although the launcher's part also equals
        // None.
        foreach (var entry in carparts)
            entry.SetSelected(OffersStage && entry.partType == selectedPart);
    }

    void CompleteStageDeal()
    {
        // With the materials at hand the deal raises the stage. Otherwise it brings in an import
        // for the part and the stage stays as it is.
        if (upgradeView.matsEnough)
        {
            StageUpSelection();
            LocalSettings.Set(
                selectedPart == CarParts.None ? CareerSettings.WeaponUpgraded : CareerSettings.CarUpgraded,
                1
            );
        }
        else
            ReceiveImport(selectedPart);
        CarpartSelected(selectedPart, isUpdate: true);
    }

    void StageUpSelection()
    {
        if (selectedPart == CarParts.None)
        {
            StageUp(weapon);
            return;
        }
        // Must be read before UpgradeCarpart changes the points; ShowPart counts up from it.
        prevPoints = Stages.Points(selectedPart);
        Profile.UpgradeCarpart(selectedPart);
        PlayEffect(GarageEffectsHandler.EffectType.UpgradeInstall);
    }

    void LevelUpCar()
    {
        if (Profile.getCurrentCar() is not { } car)
            return;
        car.IncrementLevel();
        // The new level starts from zero, as the price covered just what the old one lacked.
        car.Exp = 0;
        carLevelView.Init();
        CallAfter(0, CarLevelClicked); // the experience that is left is known only once the deal is complete
        PlayEffect(GarageEffectsHandler.EffectType.UpgradeInstall);
        // Saved after both changes, so that the new level and the emptied experience are stored
        // together.
        Profile.SaveSettings();
    }
}
