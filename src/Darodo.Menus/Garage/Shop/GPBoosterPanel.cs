/*
 * Shows a card for each booster in Offered and keeps the cards in step with the inventory and
 * BoosterController. A click on a card remembers it as the selection, then gives it as a gift,
 * switches it on or off if owned, or opens the buy popup. A purchase comes back through
 * ConfirmTransaction and a watched video through giveBoosterForVideo; both end in GiveBooster,
 * which acts on the remembered card. The panel listens to the static events only while it is
 * enabled.
 */
namespace Darodo.Menus;

/// <summary>The booster shop on the grid: owned boosters are switched on and off, and others bought or earned by a video.</summary>
public sealed class GPBoosterPanel : AShop
{
    /// <summary>
    /// Refresh pairs these with the cards by position, so the cards must be built in this same
    /// order.
    /// </summary>
    static readonly BoosterType[] Offered =
    [
        BoosterType.Nitro,
        BoosterType.Health,
        BoosterType.Shield,
        BoosterType.Damage,
    ];
    static readonly Color FreeColor = new(180, 80, 0);

    public CellGrid boosterGrid = null!;
    public Template cardPrefab = null!;
    public Label l_footer = null!;
    public Label l_credits = null!;
    public Node buyPopup = null!;
    public Button activateButton = null!;
    public Label buyPopBoostPrice = null!;
    public Node cardParent = null!;
    public Node watchPopup = null!;

    CardInfo[] cards = [];
    CardInfo? cardInPopup;
    CardInfo? boostSelectedObj;
    BoosterType recomBooster;

    public static event Action? screenActivated;
    public static event Action? buyPopupActivated;

    public BoosterType boostSelected { get; private set; }

    public void ClickedOnCard(Node trans) => ClickedOnCard(trans, false);

    public void ClickedOnCard(Node trans, bool blink)
    {
        // Kept in fields because a purchase or a video ends later, and GiveBooster and the price
        // methods then need to know the choice.
        var card = boostSelectedObj = trans.Require<CardInfo>();
        boostSelected = card.bType;
        if (BoosterController.fromTheHouse)
        {
            // Cleared before GiveBooster, whose Refresh would otherwise still mark all the cards
            // as owned.
            BoosterController.fromTheHouse = false;
            GiveBooster();
        }
        else if (Inventory.HasBooster(boostSelected))
            Toggle(card, blink);
        else
            ShowBuyPopup(boostSelected, GetCreditPrice());
    }

    public void GiveBooster()
    {
        if (boostSelectedObj is null)
            return;
        Inventory.AddItem(ItemGenerator.HelperGenerateBoosterItem(GetProductName()), "");
        UserSettings.Instance.SaveSettings();
        Refresh();
        // Comes after Refresh, which redraws the selection without blinking. A booster that isn't
        // installed yet is thus switched on as soon as it is received.
        Toggle(boostSelectedObj, blink: true);
    }

    public void ShowBuyPopup(BoosterType kind, int price)
    {
        buyPopupActivated?.Invoke();
        buyPopup.Active = true;
        // A price equal to the balance is enough: 5 credits buy a booster that costs 5, while 4
        // leave both the button and its hit box off.
        activateButton.Usable = activateButton.Node.Require<HitBox>().Enabled =
            price <= UserSettings.Instance.GetCurrency(UserSettings.CreditsCode);
        buyPopBoostPrice.Text = $"{price}";
        cardInPopup ??= cardPrefab.Instantiate(cardParent).Require<CardInfo>();
        cardInPopup.ShowBooster(kind);
        cardInPopup.Deactivate();
    }

    public void ShowWatchPopup() => watchPopup.Active = true;

    public void ClosePanel()
    {
        guicontrollers.Instance!.ShowBooster(
            withFadeOver: BoosterController.Instance.installedBoosters.Count > 1
        );
        Node.Active = false;
    }

    public override void ConfirmTransaction()
    {
        // A price of 200 is booked as -200, and a zero price books nothing. Credits aren't charged
        // here.
        if (GetDollarPrice() > 0)
            UserSettings.Instance.GiveCurrency(
                -GetDollarPrice(),
                UserSettings.CashCode,
                GetProductName(),
                "boosters"
            );
        GiveBooster();
    }

    public override int GetDollarPrice() => Economy.Instance.GetBoosterPrice(boostSelected, premium: false);

    public override int GetCreditPrice() => Economy.Instance.GetBoosterPrice(boostSelected, premium: true);

    public override int GetSellPrice() => 0;

    public override void ConfirmSell() { }

    public override string GetProductName() => EnumHandler.Get_BoosterName_ByID(boostSelected);

    protected override void OnEnabled()
    {
        CardInfo.clickOnCard += ClickedOnCard;
        AdsLogic.giveBoosterForVideo += GiveBooster;
        UserSettings.currencyAmountChanged += ShowCredits;
        // The cards are kept when the panel closes, so they are built just once. They must exist
        // before Refresh, which pairs them with Offered and would do nothing on an empty array.
        if (cards.Length == 0)
            BuildCards();
        Refresh();
        ShowCredits();
        l_footer.Text = Strings.Instance.get_o("_footer_boosters_panel");
        screenActivated?.Invoke();
    }

    protected override void OnDisabled()
    {
        // Mirrors OnEnabled; a handler left attached would be called twice after the next opening.
        CardInfo.clickOnCard -= ClickedOnCard;
        AdsLogic.giveBoosterForVideo -= GiveBooster;
        UserSettings.currencyAmountChanged -= ShowCredits;
    }

    static void ShowFreeMark(CardInfo card, bool owned) =>
        card.ShowFooter(owned && !card.selected, Strings.Instance.get_u("FREE"), FreeColor);

    static void Toggle(CardInfo card, bool blink)
    {
        var boosters = BoosterController.Instance;
        if (boosters.BoosterInstalled(card.bType))
            boosters.UninstallBooster(card.bType);
        else
            boosters.InstallBooster(card.bType);
        // Asks the controller again, so that the card shows what is really installed rather than
        // what was requested.
        card.ShowSelected(boosters.BoosterInstalled(card.bType), blink, Strings.Instance.get_u("ACTIVATED"));
        ShowFreeMark(card, owned: true);
    }

    void BuildCards()
    {
        boosterGrid.Clear();
        // Asked once, together with the cards, so the recommendation doesn't change when the panel
        // is reopened.
        recomBooster = SeasonController.RaceAdvisor.Instance.GetRecommendedBooster();
        cards = Array.ConvertAll(Offered, _ => cardPrefab.Instantiate(boosterGrid.Node).Require<CardInfo>());
        boosterGrid.Arrange();
    }

    void Refresh()
    {
        foreach (var (card, kind) in cards.Zip(Offered))
        {
            // While a gift is pending, all the cards count as owned, so the unselected ones are
            // marked FREE.
            bool owned = BoosterController.fromTheHouse || Inventory.HasBooster(kind);
            card.ShowBooster(kind);
            card.isBooster = true;
            card.Node.Name = $"{kind} booster";
            if (kind == recomBooster)
                card.ShowOrangeHeader(Strings.Instance.get_u("RECOMMENDED"));
            card.ShowSelected(
                BoosterController.Instance.BoosterInstalled(kind),
                false,
                Strings.Instance.get_u("ACTIVATED")
            );
            card.ShowPrice($"{Economy.Instance.GetBoosterPrice(kind, premium: true)}", !owned);
            ShowFreeMark(card, owned);
        }
    }

    // The server's balances follow its goods.
    void ShowCredits(int delta = 0, int currencyCode = UserSettings.CreditsCode) =>
        l_credits.Text = $"{UserSettings.Instance.Credits}";
}
