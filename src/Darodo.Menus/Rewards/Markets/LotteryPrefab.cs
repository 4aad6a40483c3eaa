/*
 * Shows the classic and premium crates, prices them and passes the bought items to the card panel.
 * SetConnectSuccess and SetConnectException restart or stop the free-crate timers after a server
 * answer, and SelectCrate redraws the screen for one kind. Buy records the deal in whatsSelected,
 * cardsToOpen and freeClicked, from which the price and request methods work, and then calls
 * buyInGameItem. ConfirmTransaction delivers the items; Click_x1_free goes straight to it.
 */
namespace Darodo.Menus;

/// <summary>The crate shop. Classic crates are drawn on the device and cost cash; premium ones come from the server.</summary>
public sealed class LotteryPrefab : AShop
{
    /// <summary>
    /// The x5 members stand for the larger deal of either kind, which for premium crates is ten, as
    /// multiplePremiumCards sets. ConfirmTransaction passes the member's name to GiveCurrency, so
    /// renaming a classic member changes that text.
    /// </summary>
    public enum WhatsSelected
    {
        Classic_x1,
        Classic_x5,
        Premium_x1,
        Premium_x5,
    }

    const int multipleClassicCards = 5;
    const int multiplePremiumCards = 10;

    /// <summary>
    /// Static, so SetNoConnectNeeded can select the same tab again after a server answer.
    /// SelectCrate keeps it the opposite of workingPremium.
    /// </summary>
    public static bool classicCrateSelected = true;
    public static int cardsToOpen = 1;

    public LotteryCrate classicCrate = null!;
    public LotteryCrate premiumCrate = null!;
    public CrateShowcase showcase = null!;
    public CrateAnimation crateAnimation = null!;
    public OpenCratePanel openCratePanel = null!;
    public BuyInGameItem buyInGameItem = null!;
    public Node[] objectsToACtivate = [];
    public Label l_title = null!;
    public Label l_text = null!;
    public Label l_price_x1 = null!;
    public Label l_price_x5 = null!;
    public Label l_caption_x5 = null!;
    public Label l_discount = null!;
    public Sprite[] currencyIcons = [];
    public Node obj_openx1 = null!;
    public Node obj_openx5 = null!;
    public Node obj_reconnect = null!;
    public WhatsSelected whatsSelected;
    public bool workingPremium;
    public bool freeClicked;
    public bool lotteryIsAlive;

    public static event Action? screenActivated;
    public static event Action? crateBought;
    public static event Action? reconnect;

    /// <summary>Gives the button that opens several crates.</summary>
    public static event Action<Node>? lotteryEnabled;

    public bool freeClassic => classicCrate.IsFree;
    public bool freePremium => premiumCrate.IsFree;

    public override bool AlwaysNeedsServer => workingPremium;

    int Multiple => workingPremium ? multiplePremiumCards : multipleClassicCards;

    // To a server that has yet to hear of a free crate, that crate is still free.
    public void SetConnectSuccess() => SetNoConnectNeeded(alive: LotteryPanel.requestArg == 0);

    public void SetConnectException() => SetNoConnectNeeded(alive: false);

    public void SelectClassic() => SelectCrate(premium: false);

    public void SelectPremium() => SelectCrate(premium: true);

    public void Click_x1() =>
        Buy(workingPremium ? WhatsSelected.Premium_x1 : WhatsSelected.Classic_x1, 1, free: false);

    public void Click_x5() =>
        Buy(workingPremium ? WhatsSelected.Premium_x5 : WhatsSelected.Classic_x5, Multiple, free: false);

    public void Click_x1_free_premium() => Buy(WhatsSelected.Premium_x1, 1, free: true);

    /// <summary>
    /// Sets freeClicked before confirming, so that GetDollarPrice gives 0 and no cash is taken.
    /// requestArg holds the crate's kind for the next timer request; until it is 0 again,
    /// SetConnectSuccess leaves the timers stopped.
    /// </summary>
    public void Click_x1_free()
    {
        whatsSelected = WhatsSelected.Classic_x1;
        cardsToOpen = 1;
        freeClicked = true;
        LotteryPanel.requestArg = workingPremium ? 2 : 1;
        ConfirmTransaction();
    }

    public void Reconnect() => reconnect?.Invoke();

    /// <summary>
    /// Goes by the recorded deal, not by the open tab. A free classic crate and both premium deals
    /// reach the last arm and cost no cash.
    /// </summary>
    public override int GetDollarPrice() =>
        whatsSelected switch
        {
            WhatsSelected.Classic_x1 when !freeClicked => Cost(1, premium: false),
            WhatsSelected.Classic_x5 => Cost(multipleClassicCards, premium: false),
            _ => 0,
        };

    public override int GetCreditPrice() =>
        whatsSelected is WhatsSelected.Premium_x1 or WhatsSelected.Premium_x5
            ? Cost(cardsToOpen, premium: true)
            : 0;

    public override string GetProductName() => "Lottery";

    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest() =>
        [
            new PurchaseEntry($"Vip_x{cardsToOpen}", "lottery")
            {
                ["extra0"] = Lottery.GetVipFeaturedItemNameForServerSideElevation(),
                ["extra1"] = Lottery.GetVipFeaturedItemTypeForServerSideElevation(),
                ["extra2"] = Lottery.Instance.GetElevatedItemsList(includeR0Items: true),
                ["extra3"] = Json.Quoted(Lottery.Instance.GetElevatedItemsListAmplifier()),
                ["extra4"] = Lottery.Instance.GetItemsAvailableInOnlineEvents(),
                ["extra5"] = cardsToOpen,
            }.WithProfile(),
        ];

    /// <summary>
    /// Delivers before it charges: the items reach openCratePanel, which notes them as owed, and
    /// then the cash is taken. Credits are not deducted here.
    /// </summary>
    public override void ConfirmTransaction()
    {
        showcase.Stop();
        if (workingPremium)
            ShowPremiumCrate();
        else
            ShowClassicCrate();
        if (GetDollarPrice() is > 0 and var price)
            UserSettings.Instance.GiveCurrency(
                -price,
                UserSettings.CashCode,
                $"{whatsSelected}",
                OpenCratePanel.SourceOf(workingPremium)
            );
        if (workingPremium)
            GarageScreen.instance?.ResetCratesTimer();
        crateBought?.Invoke();
    }

    // The server may have used the free crate up all the same, and would charge for the next.
    public override void DealDropped()
    {
        if (freeClicked)
            SetConnectException();
    }

    protected override void OnEnabled()
    {
        UiSounds.Play("page");
        screenActivated?.Invoke();
        lotteryEnabled?.Invoke(obj_openx5);
    }

    protected override void OnFrame()
    {
        // The single | makes both crates tick on every frame. With ||, the premium crate would
        // miss its tick on the frame when the classic one becomes free.
        if (classicCrate.Tick() | premiumCrate.Tick())
            SetThingForFreeCrate();
    }

    static int Cost(int crates, bool premium) => Economy.Instance.GetLotteryCost(crates, premium);

    void ShowClassicCrate() =>
        ShowCrate(Lottery.Instance.GenerateRandomItems(cardsToOpen, classicCrates: true));

    void ShowPremiumCrate() => ShowCrate([.. UserSettings.Instance.PopReceivedItemsList() ?? []]);

    void ShowCrate(List<Item> items)
    {
        openCratePanel.Receive(items, workingPremium);
        crateAnimation.ShowCrate(workingPremium);
    }

    void SetNoConnectNeeded(bool alive)
    {
        lotteryIsAlive = alive;
        obj_reconnect.Active = !alive;
        // Both times must be known, or both timers stop. A wait that is already over, say -30
        // seconds, is raised to 0 so that StartTimer does not take it for the unknown -1.
        bool known = alive && Lottery.GetFreeCrateTime(true) >= 0 && Lottery.GetFreeCrateTime(false) >= 0;
        classicCrate.StartTimer(known ? Math.Max(Lottery.TimeUntilFree(true), 0) : -1);
        premiumCrate.StartTimer(known ? Math.Max(Lottery.TimeUntilFree(false), 0) : -1);
        Array.ForEach(objectsToACtivate, part => part.Active = true);
        // Selects the current tab again, after the timers, because StartTimer has reset IsFree and
        // the free buttons must follow it.
        SelectCrate(!classicCrateSelected);
    }

    void SelectCrate(bool premium)
    {
        (workingPremium, classicCrateSelected) = (premium, !premium);
        classicCrate.Select(!premium);
        premiumCrate.Select(premium);
        RenewSidePanel();
        showcase.Start(classic: !premium);
    }

    void RenewSidePanel()
    {
        int single = Cost(1, workingPremium);
        int several = Cost(Multiple, workingPremium);
        l_title.Key = workingPremium ? "_lott_premium_crate" : "_lott_classic_crate";
        l_text.Key = workingPremium ? "_lott_premium_text" : "_lott_classic_text";
        l_caption_x5.Key = workingPremium ? "openx10" : "openx5";
        l_price_x1.Text = $"{single}";
        l_price_x5.Text = $"{several}";
        // With a single price of 100 and five crates for 400, this is (1 - 400 / 500) * 100, shown
        // as 20%. G7 rounds off the floating-point remainder that would otherwise show as 19.99….
        double discount = (1 - (double)several / (Multiple * single)) * 100;
        l_discount.Text = $"{discount:G7}% {Strings.Instance.get_u("discount")}";
        Array.ForEach(currencyIcons, icon => icon.SpriteName = workingPremium ? "credits" : "cash");
        SetThingForFreeCrate();
    }

    void SetThingForFreeCrate()
    {
        classicCrate.freeButton.Active = !workingPremium && freeClassic;
        premiumCrate.freeButton.Active = workingPremium && freePremium;
        // The paid single button makes way while the selected crate is free.
        obj_openx1.Active = !(workingPremium ? freePremium : freeClassic);
    }

    void Buy(WhatsSelected deal, int crates, bool free)
    {
        whatsSelected = deal;
        cardsToOpen = crates;
        freeClicked = free;
        // Stops LotteryPanel from answering a registration made during this purchase with its own
        // timer request. LotteryPanel.Initialize turns the flag on again.
        if (workingPremium)
            LotteryPanel.specialLotteryRegisterCase = false;
        buyInGameItem.Buy(true, !free);
    }
}
