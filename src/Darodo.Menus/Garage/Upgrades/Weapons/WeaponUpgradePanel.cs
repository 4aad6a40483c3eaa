/*
 * Runs the weapon screen, from the list of entries through the showroom view to the deal.
 * OnEnabled builds the list and selects a weapon a little later; WeaponSelected stores it, and
 * UpdatePanel mounts it on the car, aims the camera and opens either upgradeView or
 * weaponInfoView. UpdatePanel also sets whatsSelected, on which the price, the product name, the
 * purchase request and ConfirmTransaction all depend. After a deal RefreshAfterDeal repeats the
 * list and panel steps, so the views follow the profile.
 */
namespace Darodo.Menus;

/// <summary>The screen that shows each weapon on the car, sells it and stages it up.</summary>
public sealed partial class WeaponUpgradePanel : UpgradePanel
{
    public enum WhatsSelected
    {
        Weapon,
        /// <summary>
        /// Has no price of its own, so Price gives 0 for both currencies.
        /// </summary>
        CollectableWeapon,
        Upgrade,
    }

    /// <summary>
    /// The position here is also the position in weaponButtons, as UpdateWeaponList fills both by
    /// one index.
    /// </summary>
    public static readonly WeaponType[] weapons = WeaponRoster.InOrder(
        WeaponType.Machinegun,
        WeaponType.RocketLauncher,
        WeaponType.Mine,
        WeaponType.Funnybombs,
        WeaponType.Mortar,
        WeaponType.DrainGun,
        WeaponType.Electrogun,
        WeaponType.Plasmaball,
        WeaponType.Oil
    );

    public Template buttonTemplate = null!;
    public CellGrid weaponGrid = null!;
    public ChildCentring weaponCenterOnChild = null!;
    public WeaponInfoView weaponInfoView = null!;
    public CollectablePopup collectablesPanel = null!;

    /// <summary>What the weapon's stage means in a race.</summary>
    public Label l_inRace = null!;

    public WeaponType selectedWeapon = WeaponType.Machinegun;
    public WhatsSelected whatsSelected;

    readonly List<WeaponSelectionButton> weaponButtons = [];
    bool weaponCollected;
    /// <summary>
    /// Set by the first stage paid for in cash and not cleared afterwards.
    /// </summary>
    bool bUpgradeInstalled;

    public static event Action? screenActivated;
    public static event SelectWeapon? selectWeapon;
    public static event Action? removeWeapon;
    public static event Action? weaponsInitialized;
    public static event Action? weaponPurchased;

    public static WeaponUpgradePanel? instance
    {
        // Turns a destroyed panel into null, so that callers' null checks work.
        get => field.IfAlive();
        set;
    }

    /// <summary>
    /// Ownership, level and materials must all be met. The price is not looked at, so an entry can
    /// be marked while the cash is short.
    /// </summary>
    public static bool CheckIfCanUprade(WeaponType weapon) =>
        Profile.WeaponOwned(weapon)
        && PlayerLevel.Level >= Profile.GetPlayerSkillLevelRequirementForWeapon(weapon)
        && Stages.MaterialsHeld(Stages.DataOf(weapon));

    public string GetSelectedWeaponName() => EnumHandler.Get_WeaponName_ByID(selectedWeapon);

    public int GetCollectedPartsForSelectedWeapon() => Inventory.GetCollectablesForWeapon(selectedWeapon).Count;

    public int GetNeededCollectedPartsForSelectedWeapon() =>
        Items.Instance.GetMaxCollectables(EnumHandler.Get_WeaponCollectable_ByID(selectedWeapon));

    public void SetSelectedWeapon(WeaponType weapon) => selectedWeapon = weapon;

    /// <summary>
    /// Call this before the screen opens: OnEnabled selects the weapon, plays the collection effect
    /// once and clears the mark.
    /// </summary>
    public void SetCollectedWeapon(WeaponType weapon)
    {
        selectedWeapon = weapon;
        weaponCollected = true;
    }

    public void CollectableButtonClicked(WeaponType weapon) => collectablesPanel.ShowPanel(weapon);

    public Node? GetWeaponButton(WeaponType weapon) =>
        weaponButtons.Find(button => button.weapon == weapon)?.Node;

    public Node? GetRocketLauncherButton() => GetWeaponButton(WeaponType.RocketLauncher);

    /// <summary>The last weapon of which a blueprint is held, for the tutorial to point at.</summary>
    public Node? GetCollectableButton()
    {
        // Creates the entries if the screen has not been opened yet; the search would otherwise
        // run on an empty list.
        UpdateWeaponList();
        return weaponButtons.FindLast(button => Inventory.HasACollectablePartForWeapon(button.weapon))?.Node;
    }

    public void WeaponSelected(WeaponType weapon, bool isUpdate = false)
    {
        // Stored before UpdatePanel, because prices and blueprint counts are read from this field
        // and not from the argument.
        selectedWeapon = weapon;
        UpdatePanel(weapon, isUpdate);
        weaponButtons.ForEach(button => button.SetSelected(button.weapon == weapon));
    }

    public override int GetDollarPrice() => Price.Cash;

    public override int GetCreditPrice() => Price.Credits;

    public override string GetProductName() =>
        whatsSelected == WhatsSelected.Upgrade
            ? StageProductName(EnumHandler.Get_WeaponUpgrade_ByID(selectedWeapon))
            : GetSelectedWeaponName();

    /// <summary>
    /// The upgrade button has two meanings: with the materials held it asks for an installation,
    /// otherwise for a delivery.
    /// </summary>
    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest() =>
        whatsSelected switch
        {
            WhatsSelected.Upgrade =>
            [
                StageRequest(upgradeView.matsEnough ? "_installing_upgrade" : "_delivering_goods"),
            ],
            WhatsSelected.CollectableWeapon =>
            [
                new(GetProductName() + "_unlock", "collection", "_unlocking_collection")
                {
                    ["extra0"] = GetCollectedPartsForSelectedWeapon(),
                    ["extra1"] = GetNeededCollectedPartsForSelectedWeapon(),
                },
            ],
            _ => base.GetPurchaseRequest(),
        };

    public override void ConfirmTransaction()
    {
        if (whatsSelected != WhatsSelected.Upgrade)
            BuyWeapon();
        else if (upgradeView.matsEnough)
        {
            // The |= keeps an earlier mark: after a paid stage, one that costs no cash leaves it
            // true.
            bUpgradeInstalled |= GetDollarPrice() > 0;
            ChargeCash(EnumHandler.Get_WeaponUpgrade_ByID(selectedWeapon), InstallCategory);
            StageUp(selectedWeapon);
            LocalSettings.Set(CareerSettings.WeaponUpgraded, 1);
        }
        else
            ReceiveImport(CarParts.None);
        // Runs after each of the three outcomes, since a purchase, a new stage and an import all
        // change what the list and the panel show.
        RefreshAfterDeal();
    }

    /// <summary>
    /// Installs directly, without looking at whatsSelected or the materials, and without the marks
    /// that ConfirmTransaction leaves.
    /// </summary>
    public void UpgradeInstalledFromTutorial()
    {
        ChargeCash("upgrade", "tutorial_install");
        StageUp(selectedWeapon);
        RefreshAfterDeal();
    }

    protected override bool OffersStage => whatsSelected == WhatsSelected.Upgrade;

    (int Cash, int Credits) Price
    {
        // Cash is the soft price and credits the premium one. The result follows whatsSelected, so
        // it can change without a change of weapon.
        get
        {
            var row = Economy.Instance.GetWeaponPrice(selectedWeapon);
            return whatsSelected switch
            {
                WhatsSelected.Weapon => (row.soft, row.prem),
                WhatsSelected.Upgrade => (StagePrice.soft, StagePrice.prem),
                _ => (0, 0),
            };
        }
    }

    protected override void OnEnabled()
    {
        screenActivated?.Invoke();
        base.OnEnabled();
        UpdateWeaponList();
        StartRoutine(MakeFirstSelection());
        SetCameraNear(true);
        if (weaponCollected)
            PlayEffect(GarageEffectsHandler.EffectType.WeaponCollectionCompleted);
        // Cleared on each opening so that the effect does not play again next time.
        weaponCollected = false;

        // Once the player is here the garage has no need to announce the weapon again.
        Inventory.GetFirstCollectedWeapon();
    }

    protected override void OnDisabled()
    {
        lineIndicatorNB.Enabled = false;
        // Takes the weapons off the showroom car when the screen is left.
        removeWeapon?.Invoke();
    }

    void UpdateWeaponList()
    {
        bool firstTime = weaponButtons.Count == 0;
        for (int i = 0; i < weapons.Length; i++)
        {
            // Entries are created once and filled again on later calls, so references to their
            // nodes stay valid.
            if (firstTime)
                weaponButtons.Add(buttonTemplate.Instantiate(weaponGrid.Node).Require<WeaponSelectionButton>());
            weaponButtons[i].Init(weapons[i]);
        }
        if (firstTime)
            weaponsInitialized?.Invoke();
    }

    IEnumerable<Wait> MakeFirstSelection()
    {
        // The grid is arranged at the end of the frame and the selection follows one frame later,
        // so the entries have their places before the list is centred on one.
        yield return Wait.EndOfFrame;
        weaponGrid.Arrange();
        if (selectedWeapon == WeaponType.None)
            yield break;
        yield return Wait.EndOfFrame;
        WeaponSelected(selectedWeapon);
        // The first two entries are not centred, and neither is a weapon missing from the list,
        // whose index is -1: index 1 leaves the list alone, index 2 moves it.
        if (Array.IndexOf(weapons, selectedWeapon) is >= 2 and var index)
            weaponCenterOnChild.CentreOn(weaponButtons[index].Node);
    }

    void UpdatePanel(WeaponType weapon, bool isUpdate)
    {
        bool owned = Profile.WeaponOwned(weapon);
        l_infoTitle.Text = Texts.get_weaponname(weapon);
        var mount = UpdateCameraPosition(weapon, owned);
        lineIndicatorNB.Enabled = mount is not null;
        // A weapon without a view of its own gets no offset, and the line then points at the mount
        // itself.
        if (mount is not null)
            lineIndicatorNB.SetTarget(mount.Position + (ViewOf(weapon)?.Callout ?? default));
        ShowDamage(weapon, isUpdate);
        carPowerView.UpdatePower(CarIDs.None, bUpgradeInstalled, 0);

        // Must be set before either view's Init, because both ask this panel for prices that
        // depend on it.
        whatsSelected = owned ? WhatsSelected.Upgrade : WhatsSelected.Weapon;
        (upgradeView.Node.Active, weaponInfoView.Node.Active) = (owned, !owned);
        // Without a reference weapon the comparison is false, and the "share" text is used.
        l_inRace.Key =
            weapon == Profile.GetReferenceWeapon()?.weaponID ? "weapons_lead_stage" : "weapons_share_stage";
        if (owned)
            upgradeView.Init(weapon, Texts.get_u("dmg"));
        else
            weaponInfoView.Init(weapon, Items.Instance.GetWeaponIsCollectable(weapon));
    }

    /// <summary>
    /// Flame and Special have fixed angles here and the rest take theirs from the roster. A null
    /// leaves the camera's rotation as it was.
    /// </summary>
    static (float Yaw, float Pitch, Vector3 Callout)? ViewOf(WeaponType weapon) =>
        weapon switch
        {
            WeaponType.Flame => (20, 35, default),
            WeaponType.Special => (-50, 30, default),
            _ => WeaponRoster.Find(weapon)?.View,
        };

    static Node? UpdateCameraPosition(WeaponType weapon, bool owned)
    {
        // Empties both slots first. SwitchWeapon returns null for a weapon that is already
        // mounted, which would leave the camera and the line without a target.
        removeWeapon?.Invoke();
        // Passing owned asks for the hologram, so a weapon that is merely for sale is shown
        // without one.
        var mount = selectWeapon?.Invoke(weapon, EnumHandler.WeaponIsFront(weapon), owned);
        CamMouseOrbit.Instance?.SetNewTarget(mount);
        // Must follow SetNewTarget: for a weapon not owned it drops the target again and widens
        // the view from 40 to 55.
        SetCameraNear(owned);
        if (ViewOf(weapon) is { } view)
            CamMouseOrbit.Instance?.SetCamRotation(view.Yaw, view.Pitch);
        return mount;
    }

    static void SetCameraNear(bool near)
    {
        if (CamMouseOrbit.Instance is not { } orbit)
            return;
        orbit.SetCameraType(CamMouseOrbit.MotionTypes.Fixed);
        orbit.SetFOV(near ? 40 : 55, near ? 0.8f : 1.1f);
        if (!near)
            orbit.SetNewTarget(null);
        orbit.SetActivityDomain(320, 200, Screen.Width - 600, Screen.Height - 250);
        orbit.SetCamDistance(near);
        orbit.IsActive = true;
    }

    void BuyWeapon()
    {
        bool bought = whatsSelected == WhatsSelected.Weapon;
        // A completed collection goes through the same call, with a price of 0 and its own
        // category.
        ChargeCash(GetSelectedWeaponName(), bought ? "weapon" : "collection");
        Profile.WeaponAdded(selectedWeapon);
        weaponPurchased?.Invoke();
        PlayEffect(GarageEffectsHandler.EffectType.WeaponPurchase);
        // During a tutorial step the new weapon is owned but not put in its slot.
        if (!TutorialStepActive)
            SetWeaponSelected(selectedWeapon);
        // Buying the rocket launcher also brings the mine, added only if missing, and puts it in
        // its slot. A rocket launcher gained by collection does not.
        if (bought && selectedWeapon == WeaponType.RocketLauncher)
        {
            if (!Profile.WeaponOwned(WeaponType.Mine))
                Profile.WeaponAdded(WeaponType.Mine);
            SetWeaponSelected(WeaponType.Mine);
        }
    }

    static void SetWeaponSelected(WeaponType weapon)
    {
        if (EnumHandler.WeaponIsFront(weapon))
            Profile.FrontWeapon = weapon;
        else
            Profile.BackWeapon = weapon;
        // Both requests to open a weapon list are dropped, whichever slot was filled.
        if (MenuController.Instance?.panelGarage is { } garage)
            garage.mustOpenFrontWeaponSlectionPanel = garage.mustOpenBackWeaponSlectionPanel = false;
    }

    void RefreshAfterDeal()
    {
        UpdateWeaponList();
        // Ownership is read anew, so a weapon just bought moves from the info view to the upgrade
        // view, and isUpdate is passed on to the damage display.
        WeaponSelected(selectedWeapon, isUpdate: true);
        RefreshTopBar();
    }
}
