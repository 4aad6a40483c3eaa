/*
 * Runs the paint shop as a preview laid over the look saved in the profile. SetPartSelected drops
 * the last preview, switches to a part and builds its buttons; a click on one dresses the shown
 * car and updates the deal area. Part, finish and selected index are shared state, from which the
 * price, the product name and the purchase are all read. Buying, or mounting an owned rim, ends in
 * Keep, which writes the look to the profile, and closing the screen restores whatever is saved
 * there.
 */
namespace Darodo.Menus;

/// <summary>The paint shop. Each choice shows on the car at once, and only a purchase touches the profile.</summary>
public sealed partial class CustomizePanel : AShop
{
    public delegate void RemoveWeaponFromCar();

    public Template colorbuttonPrefab = null!;
    public Template wheelModelButtonPrefab = null!;
    public Node itemsContainer = null!;
    public ScrollView itemsScrollView = null!;

    /// <summary>Each tab and finish button has the child "s_selection".</summary>
    public Dictionary<CustomParts, Node> tabs = [];
    public Dictionary<ColorPreset, Node> finishButtons = [];
    public Node t_EffectButtons = null!;
    public Node t_buyButton = null!;
    public Node t_mountButton = null!;
    public Node t_owned = null!;
    public Label l_buyLabel = null!;
    public Label l_panelTitle = null!;
    public PriceView priceHolder = null!;
    public Material mat_basic = null!;
    public Material mat_window = null!;
    public Material mat_wheel = null!;
    public SoundClip? clipBought;
    public SoundClip?[] rimChange = [];

    CustomParts partToCustomize = CustomParts.Case;
    /// <summary>
    /// The finish being viewed, which may differ from the one the car wears until a purchase saves
    /// it.
    /// </summary>
    ColorPreset matEffect = ColorPreset.Chameleon;
    /// <summary>
    /// Index into l_custunits, or into wheel_buttons on the rim model tab. For paints this index is
    /// itself what gets saved; for rims it is the WheelSet's id.
    /// </summary>
    int selectedItemButton;
    bool mustSelectBody = true;
    List<BaseCustomizationUnit> l_custunits = [];
    List<MaterialButton> mat_buttons = [];
    List<WheelModelButton> wheel_buttons = [];

    public static event Action? screenActivated;
    public static event RemoveWeaponFromCar? removeWeapon;

    public static CustomizePanel? instance
    {
        get => field.IfAlive();
        set;
    }

    public static CustomizePanel? Instance => instance;

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>
    /// Null while there is no garage or no shown car; the previews are then skipped and the button
    /// lists come out empty.
    /// </summary>
    static VisualController? ShownCar => MenuGarage2.instance?.GetCurrentCarsVisualController();

    /// <summary>
    /// Read from the profile at each use, so right after Keep it already gives the new look.
    /// </summary>
    static PresetSettings carPreset => Profile.getCurrentCar()?.customization ?? default;

    /// <summary>
    /// Body paint alone comes in finishes; other parts are handled with None.
    /// </summary>
    ColorPreset Finish => partToCustomize == CustomParts.Case ? matEffect : ColorPreset.None;

    /// <summary>The swatch that the car wears, if it is among those shown.</summary>
    int? AppliedUnit =>
        partToCustomize switch
        {
            CustomParts.Window => carPreset.id_window,
            CustomParts.Wheel => carPreset.id_wheel_color,
            _ => matEffect == carPreset.casePreset ? carPreset.id_case : null,
        };

    /// <summary>
    /// Valid on the rim model tab once its buttons exist, as it indexes wheel_buttons directly.
    /// </summary>
    int SelectedRim => wheel_buttons[selectedItemButton].wheelSet.id;

    /// <summary>
    /// Window paint shares the price of rim paint here; GetProductName gives it a name of its own.
    /// </summary>
    CustomizationAssetType PricedAsset =>
        partToCustomize switch
        {
            CustomParts.WheelModel => CustomizationAssetType.PartRims1,
            CustomParts.Case => EnumHandler.ColorPresetToCustomizationAsset(matEffect),
            _ => CustomizationAssetType.PaintRims,
        };

    /// <summary>Has the screen open on the body's paint next time.</summary>
    public void ResetSelections() => mustSelectBody = true;

    public void BodyPaintClicked() => SetPartSelected(CustomParts.Case);

    public void WindowPaintClicked() => SetPartSelected(CustomParts.Window);

    public void RimsPaintClicked() => SetPartSelected(CustomParts.Wheel);

    public void RimModelClicked() => SetPartSelected(CustomParts.WheelModel);

    public void MatteButtonClicked() => SetFinish(ColorPreset.Matte);

    public void GlossButtonClicked() => SetFinish(ColorPreset.Glossy);

    public void ChameleonButtonClicked() => SetFinish(ColorPreset.Chameleon);

    public void MetallicButtonClicked() => SetFinish(ColorPreset.Metallic);

    public void SetPartSelected(CustomParts part)
    {
        // A preview that was not bought must not stay on the car when the tab changes.
        RestoreLook();
        partToCustomize = part;
        // Set before AppliedUnit is read, which compares this finish with the saved one and gives
        // null if they differ.
        matEffect = carPreset.casePreset;
        // On the rim model tab this is provisional: InitWheelButtons selects the mounted rim
        // instead, if there are rims to list.
        selectedItemButton = AppliedUnit ?? 0;
        l_panelTitle.Key = TitleOf(part);
        t_EffectButtons.Active = part == CustomParts.Case;
        foreach (var (each, tab) in tabs)
            tab.Child("s_selection")!.Active = each == part;
        PlaceCamera();
        InitButtons();
        StartRoutine(ScrollToSelection());
    }

    public void MaterialButtonClicked(int index)
    {
        selectedItemButton = index;
        mat_buttons.ForEach(button => button.SetSelected(button.id == index));
        // The index can lie past the end, as when another finish has fewer swatches or no car is
        // shown. Then nothing is previewed.
        if (index < l_custunits.Count)
            UpdateCarColor();
    }

    public void WheelModelButtoClicked(int index)
    {
        selectedItemButton = index;
        wheel_buttons.ForEach(button => button.SetSelected(button.butId == index));
        ShownCar?.SetBodyCustomization(SelectedRim, CustomParts.Wheel);
        bool mounted = SelectedRim == carPreset.id_wheel_model;
        bool owned = OwnsRim(SelectedRim);
        // ShowDeal resets the buy, mount and owned nodes, so the lines below must follow it. A
        // mounted rim leaves the buy button as a mere caption, an owned but unmounted one swaps it
        // for the mount button, and any other rim is for sale.
        ShowDeal(mounted ? "MOUNTED" : "PURCHASE", forSale: !owned);
        t_owned.Active = owned;
        t_mountButton.Active = owned && !mounted;
        t_buyButton.Active = !t_mountButton.Active;
        UiSounds.Play(Rng.Pick(rimChange));
    }

    /// <summary>
    /// An owned rim is not paid for again, so this goes straight to Keep without a purchase.
    /// </summary>
    public void MountOwnedRim() => Keep(carPreset with { id_wheel_model = SelectedRim });

    public override int GetDollarPrice() => Customization.Instance.GetCustomizationAssetCost(PricedAsset, true);

    public override int GetCreditPrice() =>
        Customization.Instance.GetCustomizationAssetCost(PricedAsset, false);

    public override string GetProductName() =>
        EnumHandler.GetCustomizationAssetTypeNameById(
            partToCustomize == CustomParts.Window ? CustomizationAssetType.PaintWindows : PricedAsset
        );

    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest() =>
        [
            new(
                GetProductName(),
                "customization",
                partToCustomize == CustomParts.WheelModel ? "_delivering_rims" : "_delivering_paint"
            ),
        ];

    public override void ConfirmTransaction()
    {
        if (GetDollarPrice() is > 0 and var price)
            Profile.GiveCurrency(-price, UserSettings.CashCode, GetProductName(), "customization");
        // Ownership is recorded before Keep, which saves the settings and rebuilds the buttons
        // with their owned marks.
        if (partToCustomize == CustomParts.WheelModel)
            Profile.RimAdded(SelectedRim);
        // Starts from the saved look and replaces just the part bought. For the body, swatch and
        // finish are saved together, since an index counts only within its finish.
        Keep(
            partToCustomize switch
            {
                CustomParts.Case => carPreset with { id_case = selectedItemButton, casePreset = matEffect },
                CustomParts.Window => carPreset with { id_window = selectedItemButton },
                CustomParts.Wheel => carPreset with { id_wheel_color = selectedItemButton },
                _ => carPreset with { id_wheel_model = SelectedRim },
            }
        );
        UiSounds.Play(clipBought);
    }

    protected override void OnEnabled()
    {
        screenActivated?.Invoke();
        removeWeapon?.Invoke();
        // Comes before any camera placement, because the rim shot aims at the wheel found here.
        TakeWheels();
        CamMouseOrbit.Instance?.IsActive = true;
        // The first opening, and the next after ResetSelections, goes through the full set-up of
        // the body tab.
        if (mustSelectBody)
        {
            mustSelectBody = false;
            BodyPaintClicked();
            return;
        }
        // Closing has restored the saved look, so a reopened screen clicks the last selection
        // again to bring back its preview, using the buttons already built.
        PlaceCamera();
        if (partToCustomize == CustomParts.WheelModel)
            WheelModelButtoClicked(selectedItemButton);
        else
            MaterialButtonClicked(selectedItemButton);
    }

    protected override void OnDisabled()
    {
        RestoreLook();
        ReleaseWheels();
        // The shots of this screen tilt the camera, so the roll is undone for the screens that
        // follow.
        CamMouseOrbit.Instance?.SetCamRotZ(0);
    }

    static string TitleOf(CustomParts part) =>
        part switch
        {
            CustomParts.Case => "BODY PAINT",
            CustomParts.Window => "GLASS PAINT",
            CustomParts.Wheel => "RIMS PAINT",
            _ => "RIMS MODEL",
        };

    /// <summary>The rims that the car came with are the player's too, though they were never bought.</summary>
    static bool OwnsRim(int rim) =>
        Profile.RimOwned(rim)
        || rim == carPreset.id_wheel_model
        || rim == PresetSettings.GetBasePresetForCar(Profile.CarID).id_wheel_model;

    static void RestoreLook()
    {
        if (ShownCar is not { } car)
            return;
        car.SetCustomization(CustomParts.Case, carPreset.id_case, carPreset.casePreset);
        car.SetCustomization(CustomParts.Window, carPreset.id_window, ColorPreset.None);
        car.SetCustomization(CustomParts.Wheel, carPreset.id_wheel_color, ColorPreset.None);
        // Takes a rim model id, whereas the call above sets the wheels' colour.
        car.SetBodyCustomization(carPreset.id_wheel_model, CustomParts.Wheel);
    }

    /// <summary>
    /// Keeps the selected index and shows that swatch in the new finish. If the car wears swatch 3
    /// in Glossy, choosing Matte makes AppliedUnit null, so swatch 3 is offered with "APPLY".
    /// </summary>
    void SetFinish(ColorPreset finish)
    {
        matEffect = finish;
        InitMaterialButtons();
    }

    void UpdateCarColor()
    {
        ShownCar?.SetCustomization(partToCustomize, l_custunits[selectedItemButton].unitID, Finish);
        // A null AppliedUnit equals no index, so paint in a finish that the car does not wear
        // counts as not applied.
        bool applied = selectedItemButton == AppliedUnit;
        ShowDeal(applied ? "APPLIED" : "APPLY", forSale: !applied);
    }

    /// <summary>
    /// Needs a current car, as the look is stored on it.
    /// </summary>
    void Keep(PresetSettings look)
    {
        Profile.getCurrentCar()!.customization = look;
        Profile.SaveSettings();
        // Must follow the assignment above: the rebuilt buttons take their applied marks from the
        // profile.
        InitButtons();
        GarageEffectsHandler.Instance?.ApplyEffect(GarageEffectsHandler.EffectType.CustomizationRimsChange);
    }

    /// <summary>
    /// Puts the deal area in its plain state, with neither mount button nor owned mark. When
    /// nothing is for sale, the buy button stays visible to carry the caption, without a price.
    /// </summary>
    void ShowDeal(string captionKey, bool forSale)
    {
        t_buyButton.Active = true;
        t_mountButton.Active = false;
        t_owned.Active = false;
        MyTools.SetButtonActive(t_buyButton, forSale);
        l_buyLabel.Key = captionKey;
        priceHolder.Node.Active = forSale;
        priceHolder.SetPrice(GetCreditPrice(), GetDollarPrice());
    }

    void InitButtons()
    {
        if (partToCustomize == CustomParts.WheelModel)
            InitWheelButtons();
        else
            InitMaterialButtons();
    }

    void InitMaterialButtons()
    {
        MenuController.ClearGrid(itemsContainer);
        l_custunits = ShownCar?.GetMaterialsByPart(partToCustomize, Finish) ?? [];
        var paint = partToCustomize switch
        {
            CustomParts.Window => mat_window,
            CustomParts.Wheel => mat_wheel,
            _ => mat_basic,
        };
        mat_buttons = [];
        foreach (var (index, unit) in l_custunits.Index())
        {
            mat_buttons.Add(NewButton<MaterialButton>(colorbuttonPrefab, index, 240));
            mat_buttons[index].Init(paint, unit, index, index == AppliedUnit);
        }
        foreach (var (finish, button) in finishButtons)
            button.Child("s_selection")!.Active = finish == matEffect;
        // Clicking the kept index selects its new button, previews the paint and refreshes the
        // deal.
        MaterialButtonClicked(selectedItemButton);
    }

    void InitWheelButtons()
    {
        MenuController.ClearGrid(itemsContainer);
        var rims = ShownCar?.GetRimsList() ?? [];
        wheel_buttons = [];
        foreach (var (index, rim) in rims.Index())
        {
            wheel_buttons.Add(NewButton<WheelModelButton>(wheelModelButtonPrefab, index, 280));
            wheel_buttons[index].Init(rim, index, rim.id == carPreset.id_wheel_model);
            wheel_buttons[index].SetOwned(OwnsRim(rim.id));
        }
        // Selects the mounted rim, or the first if FindIndex gives -1. With no rims nothing is
        // clicked, since SelectedRim would index an empty list.
        if (rims.Count > 0)
            WheelModelButtoClicked(Math.Max(rims.FindIndex(rim => rim.id == carPreset.id_wheel_model), 0));
    }

    T NewButton<T>(Template template, int index, int spacing)
        where T : Component
    {
        var button = template.Instantiate(itemsContainer);
        button.Name = $"{template.Name} {index}";
        // Buttons run rightwards from 170: with a spacing of 240 they stand at 170, 410 and 650.
        button.LocalPosition = new(spacing * index + 170, 0, 0);
        return button.Require<T>();
    }

    IEnumerable<Wait> ScrollToSelection()
    {
        yield return Wait.EndOfFrame;
        // Scrolls back first, so that the move to the selected button starts from a known
        // position. If no child has that index, the list stays at its start.
        itemsScrollView.ScrollToStart();
        if (itemsContainer.Children.ElementAtOrDefault(selectedItemButton) is { } selected)
            itemsScrollView.Node.Get<MoveToVisible>()?.Move(selected.Require<Widget>());
    }
}
