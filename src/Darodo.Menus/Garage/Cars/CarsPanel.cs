/*
 * Runs the car shop. Init publishes the static instance that the strip's buttons use, so it comes
 * first. Opening the screen builds or refreshes the strip, settles which car is selected, and then
 * brings the garage, the panel and the scroll position into line. UpdatePanel sets whatsSelected,
 * from which the price and purchase overrides tell a plain sale from a blueprint unlock.
 * ConfirmTransaction writes the purchase to the profile and inventory and repaints the panel.
 */
namespace Darodo.Menus;

/// <summary>The car shop: a strip of all cars, from which one is shown, bought, unlocked or made the current car.</summary>
public sealed partial class CarsPanel : AShop
{
    public enum WhatsSelected
    {
        Car,
        CollectableCar,
    }

    /// <summary>A fifth of the screen.</summary>
    const float ButtonSpacing = WidgetRoot.DesignWidth * 0.2f;

    /// <summary>The first that a player buys.</summary>
    public const CarIDs TutorialCar = CarIDs.Stephanie;

    public Template buttonTemplate = null!;
    public Node buttonsContainer = null!;
    public Node t_selectButton = null!;
    public Label l_selectCaption = null!;
    public Node t_buyButton = null!;
    public PriceView priceView = null!;
    public CarDataView carDataView = null!;
    public StatsView statsView = null!;
    public CollectablePopup collectablesPanel = null!;
    public MoveToVisible moveToVisible = null!;

    /// <summary>By base car; the cars after the Pro versions begin at 17.</summary>
    public SoundClip?[] selectCarAudio = [];
    public float volume = 1;
    public float pitch = 1;

    /// <summary>By class.</summary>
    public Color[] gradeColors = [];
    public Color[] gradeGlowColors = [];

    /// <summary>
    /// Runs parallel to CarRoster.Sold: the button at an index shows the car at that index, on
    /// which GetButtonID relies. Empty until UpdateCarList first runs.
    /// </summary>
    CarSelectionButton[] carButtons = [];
    CarSelectionButton? selectedCarBut;
    CarIDs selectedCar = CarIDs.None;
    /// <summary>
    /// Set by SetCollectedCar and used up by the next OnEnabled, which then shows the completed car
    /// with its effect.
    /// </summary>
    bool carCollected;

    public static event Action? screenActivated;
    public static event Action? removeWeapon;
    public static event Action<Node>? carButtonsCreated;
    public static event Action? carPurchased;
    public static event Action? carChanged;

    public static CarsPanel? instance
    {
        get => field.IfAlive();
        private set;
    }

    /// <summary>
    /// Written by UpdatePanel; prices and purchase requests fit a car once UpdatePanel has run for
    /// it.
    /// </summary>
    public WhatsSelected whatsSelected { get; private set; }

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>Whether the server's offer of the moment comes with this car.</summary>
    public static bool IsOffered(CarIDs car) =>
        UserSettings.OffersManager.Instance.GetIapOffer() is { isAvailable: true } offer
        && offer.rewardCar == car;

    /// <summary>
    /// Looks the offer up itself, where the other overload takes the caller's word. There ownership
    /// is checked first, then the offer, then blueprints, so a collectable car that the player owns
    /// is Owned, not InPieces.
    /// </summary>
    public static CarStatus StatusOf(CarIDs car) => StatusOf(car, IsOffered(car));

    /// <param name="offered">False where no offer counts: at the till, and while the tutorial leads.</param>
    public static CarStatus StatusOf(CarIDs car, bool offered) =>
        Profile.CarOwned(car) ? CarStatus.Owned
        : offered ? CarStatus.Offered
        : Items.Instance.GetCarIsCollectable(car) ? CarStatus.InPieces
        : CarStatus.ForSale;

    public static (int Held, int Needed) BlueprintsOf(CarIDs car) =>
        (
            Inventory.GetCollectablesForCar(car).Count,
            Items.Instance.GetMaxCollectables(EnumHandler.Get_CarCollectable_ByID(car))
        );

    public void Init()
    {
        aShopType = CarShop;
        instance = this;
    }

    public int GetCollectedPartsForSelectedCar() => BlueprintsOf(selectedCar).Held;

    public int GetNeededCollectedPartsForSelectedCar() => BlueprintsOf(selectedCar).Needed;

    /// <summary>
    /// IndexOf gives -1 for a car outside the strip, which Max turns into 0, the first button.
    /// </summary>
    public int GetButtonID(CarIDs car) => Math.Max(Array.IndexOf(CarRoster.Sold, car), 0);

    /// <summary>The last car of the strip of which the player holds a blueprint.</summary>
    public Node? GetCollectableButton()
    {
        // This can be asked before the screen has ever opened, when no buttons exist yet.
        if (carButtons.Length == 0)
            UpdateCarList();
        return carButtons.LastOrDefault(button => Inventory.HasACollectablePartForCar(button.car))?.Node;
    }

    /// <summary>
    /// Records the choice and plays its effect and sound; the panel's texts and prices stay as they
    /// are until UpdatePanel runs.
    /// </summary>
    public void SetSelectedCar(CarIDs car)
    {
        selectedCar = car;
        GarageEffectsHandler.Instance?.ApplyEffect(GarageEffectsHandler.EffectType.CarSelection);
        PlaySelectCarSound(car);
    }

    public void SetCollectedCar(CarIDs car)
    {
        selectedCar = car;
        carCollected = true;
    }

    public void UpdatePanel(CarIDs car)
    {
        selectedCar = car;
        // Offers are left out, so a collectable car under offer still counts as InPieces here and
        // is priced by its missing blueprints.
        var status = StatusOf(car, offered: false);
        bool owned = status == CarStatus.Owned;
        whatsSelected = status == CarStatus.InPieces ? WhatsSelected.CollectableCar : WhatsSelected.Car;
        carDataView.UpdateData(car);
        statsView.Init(car);

        t_selectButton.Active = owned;
        l_selectCaption.Key = car == Profile.CarID ? "cars_selected" : "cars_select";
        t_buyButton.Active = priceView.Node.Active = !owned;
        // The price getters read selectedCar and whatsSelected, so both must be set above.
        if (!owned)
            priceView.SetPrice(GetCreditPrice(), GetDollarPrice());

        // No button is selected before the first call, hence the null check.
        selectedCarBut.IfAlive()?.SetSelected(false);
        // Needs a filled strip: with no buttons even the fallback index 0 would be out of range.
        selectedCarBut = carButtons[GetButtonID(car)];
        selectedCarBut.SetSelected(true);
    }

    public void SelectCarClicked()
    {
        MenuGarage2.instance?.SetCarAsActive();
        // Follows SetCarAsActive because the caption depends on whether the car is Profile.CarID.
        UpdatePanel(selectedCar);
        carChanged?.Invoke();
    }

    public void CollectableButtonClicked(CarIDs car) => collectablesPanel.ShowPanel(car);

    public void OfferCarPurchaseClicked()
    {
        IapOfferPopUp.offerType = IapOfferPopUp.OfferType.Base;
        IapOfferPopUp.instance?.Node.Active = true;
    }

    public void DoubleTapped() => CamZoomSpeculation.InZoomMode = true;

    /// <summary>
    /// Unlocking a car by blueprints costs credits alone, so its dollar price is 0.
    /// </summary>
    public override int GetDollarPrice() =>
        whatsSelected == WhatsSelected.Car ? Economy.Instance.GetCarPrice(selectedCar).soft : 0;

    public override int GetCreditPrice()
    {
        if (whatsSelected == WhatsSelected.Car)
            return Economy.Instance.GetCarPrice(selectedCar).prem;
        // Only the missing blueprints are charged: with 7 held of 10 needed, the cost is that of
        // 3.
        var (held, needed) = BlueprintsOf(selectedCar);
        return Economy.Instance.GetUnlockCost(needed - held).prem;
    }

    public override string GetProductName() => $"{(int)selectedCar}";

    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest()
    {
        if (whatsSelected == WhatsSelected.Car)
            return [new(GetProductName(), "car", "_delivering_car")];
        // The same count that GetCreditPrice charges for, sent along as "extra0".
        int missing = GetNeededCollectedPartsForSelectedCar() - GetCollectedPartsForSelectedCar();
        return [new(GetProductName(), "unlockc", "_unlocking_collection") { ["extra0"] = missing }];
    }

    public override void ConfirmTransaction()
    {
        // Kept in a local, so that the panel ends on the bought car even if a handler of the
        // events below changes selectedCar.
        var car = selectedCar;
        // A dollar price of 0, as for a blueprint unlock, books nothing. Credits are not deducted
        // in this method.
        if (GetDollarPrice() is > 0 and var price)
            Profile.GiveCurrency(-price, UserSettings.CashCode, EnumHandler.Get_CarName_ByID(car), "car");
        Profile.CarAdded(car);
        Inventory.RemoveCollectablesForCar(car);
        // Comes before the delivered parts, because UpgradeCarpart is not told which car to fit
        // them to.
        MenuGarage2.instance?.SetCarAsActive();
        InstallDeliveredParts();
        carPurchased?.Invoke();

        carChanged?.Invoke();
        GarageEffectsHandler.Instance?.ApplyEffect(GarageEffectsHandler.EffectType.CarPurchase);
        UpdatePanel(car);
        // UpdatePanel has just pointed selectedCarBut at this car's button, which is dressed again
        // to show it as owned.
        selectedCarBut!.Init(car, false);
    }

    protected override void OnEnabled()
    {
        screenActivated?.Invoke();
        // Must precede UpdatePanel, which picks its button from the strip.
        UpdateCarList();
        removeWeapon?.Invoke();
        if (CamMouseOrbit.Instance is { } orbit)
        {
            orbit.TurnFreely(new(50, 200, Screen.Width - 150, Screen.Height - 250), near: false);
            orbit.SetFOV(50, 1.1f);
            orbit.ResetCamRotation();
        }

        // An earlier selection survives reopening. Without one the profile's car is taken, or
        // Necrolancer if the profile has none.
        if (selectedCar == CarIDs.None)
            selectedCar = Profile.CarID == CarIDs.None ? CarIDs.Necrolancer : Profile.CarID;
        // A completed collection overrides that choice; if none is found, the car given to
        // SetCollectedCar stays.
        if (carCollected && Inventory.GetFirstCollectedCar() is { } completed)
            selectedCar = completed.car;
        MenuGarage2.instance?.selectNewCar(selectedCar);
        UpdatePanel(selectedCar);
        if (carCollected)
            GarageEffectsHandler.Instance?.ApplyEffect(GarageEffectsHandler.EffectType.CarCollectionCompleted);
        carCollected = false;
        StartRoutine(BringSelectionIntoView());
    }

    /// <summary>
    /// Returns the garage to the player's current car after mere viewing, except in zoom mode,
    /// where the viewed car stays.
    /// </summary>
    protected override void OnDisabled()
    {
        // When the whole scene goes, there is no car to put back.
        if (!CamZoomSpeculation.InZoomMode && !Node.Active)
            MenuGarage2.instance?.selectNewCar(Profile.CarID);
    }

    protected override void OnDestroyed() => TqDebug.Log("CarsPanel destroyed");

    static void InstallDeliveredParts()
    {
        // A null list counts as empty. Each item enters the inventory, and those whose name maps
        // to a car part are fitted as well.
        foreach (var item in Profile.PopReceivedItemsList() ?? [])
        {
            Inventory.AddItem(item, "");
            if (EnumHandler.Get_CarPart_ByNamePart(item.GetName()) is var part and not CarParts.None)
                Profile.UpgradeCarpart(part, item);
        }
    }

    void PlaySelectCarSound(CarIDs car)
    {
        // From Car33 on the clip is the id less 15, so id 32 gives clip 17; other cars use the
        // clip of their base car. An index outside the array yields null.
        int clip = car >= CarIDs.Car33 ? (int)car - 15 : (int)EnumHandler.GetNormalCarByCarID(car);
        FlatSound.Play(selectCarAudio.ElementAtOrDefault(clip), volume * Profile.SoundVolume, pitch);
    }

    /// <summary>The buttons are made once, and dressed anew for each visit.</summary>
    void UpdateCarList()
    {
        if (carButtons.Length == 0)
            carButtons = [.. CarRoster.Sold.Select((_, index) => NewButton(index))];
        // A missing tutorial panel gives null, which counts as no active step, so offers show.
        bool showsOffers = TutorialPanel.instance?.HasActiveStep() != true;
        foreach (var (button, car) in carButtons.Zip(CarRoster.Sold))
            button.Init(car, showsOffers && IsOffered(car));
        // Raised on every refresh, not just when the buttons are made.
        carButtonsCreated?.Invoke(carButtons[GetButtonID(TutorialCar)].Node);
    }

    CarSelectionButton NewButton(int index)
    {
        var button = buttonTemplate.Instantiate(buttonsContainer);
        button.Name = EnumHandler.Get_CarName_ByID(CarRoster.Sold[index]);
        // Index 2 stands at the container's origin: with a spacing of 200, indexes 0 to 4 lie at
        // -400, -200, 0, 200 and 400.
        button.LocalPosition = new(ButtonSpacing * (index - 2), 0, 0);
        // Being 10 narrower than the spacing leaves a gap between neighbours.
        button.Require<Widget>().Width = (int)ButtonSpacing - 10;
        return button.Require<CarSelectionButton>();
    }

    IEnumerable<Wait> BringSelectionIntoView()
    {
        yield return Wait.EndOfFrame;
        moveToVisible.Move(selectedCarBut!.Node.Require<Widget>());
    }
}
