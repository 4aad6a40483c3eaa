/*
 * Tests purchases, offers, subscriptions and timers in the running menu. Most tests open the
 * garage through OpenGarageRegistered, since the server deals only with a registered player, and
 * then show one panel with Open or the offers shelf with OpenOffers. Answers that the built-in
 * server would not send are either raised by AnswerPurchase or come from ScriptedStore, which has
 * to be in place before the offers are loaded. Results are read from the panels' nodes and from
 * the player's profile.
 */
using System.Reflection;

namespace Darodo.Menus.Tests.Garage;

/// <summary>Deals and countdowns in the real menu, with answers that the built-in server does not give.</summary>
public sealed class DealTests : MenuTest
{
    /// <summary>
    /// One offer and one subscription, so that a search by IapType finds exactly one of them. The
    /// subscription's id is the one that the tests below report as due or expect to be refused.
    /// </summary>
    const string Catalogue = """
        {"iap_products":[
            {"pid":"iap_cr_offer_02","type":"offer","prem":400,"soft":25000,"usd":5.99,"cbonus":33},
            {"pid":"iap_cr_offer_04","type":"subscription","prem":100,"subprem":50,"usd":4.99}]}
        """;

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_premium_crate_opens_only_when_the_deal_is_done(int result, bool opens)
    {
        OpenGarageRegistered();
        Open<LotteryPanel>();
        Click("_lott_premium_crate");

        The<LotteryPrefab>().Click_x1_free_premium();
        AnswerPurchase(result);

        // The waiting popup has to go whatever the result, while the crate opens for a result of 1
        // only.
        Assert.Equal((opens, false), (The<OpenCratePanel>().Node.Active, The<PopupConnecting>().Node.Active));
        // After a failure only the server knows whether the crate is still free.
        Assert.Equal(opens, The<LotteryPrefab>().freePremium);
    }

    [Fact]
    public void A_yes_buys_nothing_once_a_sync_has_lowered_the_cash_below_the_price()
    {
        OpenGarageRegistered();
        Open<LotteryPanel>();
        Player.Cash = 2000;
        The<LotteryPrefab>().Click_x5();

        // The question was asked while the cash was 2000. The sync leaves 100, so the yes has to
        // compare the price again and lead to the money offer, with the 100 untouched.
        CloudCustomRequests.UpdatePartialPlayerProfWithSync(Json.Parse("""{"cash":100}"""));
        Click("yes");

        Assert.Equal(
            (false, true, 100),
            (The<OpenCratePanel>().Node.Active, The<MoneyOfferWindow>().Node.Active, Player.Cash)
        );
    }

    [Fact]
    public void A_purchase_that_registers_the_player_goes_before_what_the_map_asks_then()
    {
        // Left unregistered on purpose: the purchase itself has to register the player. The
        // connection must be verified before that can work.
        OpenGarage();
        RunUntil(() => ReachabilityChecker.Current.IsVerified);
        Player.SetCurrency(10, UserSettings.CreditsCode, "test");
        Open<BoostersPanel>();
        Click("Booster Nitro");
        // Stands in for the map, which asks for race data as soon as the registration succeeds.
        // The request is put in turn, so it must not overtake or break the purchase that is still
        // waiting.
        CloudCustomRequests.playerRegisterSuccess += () =>
            CloudCustomRequests.InTurn(CloudCustomRequests.CloudRequestGetPvpRaceData);

        Click("purchase");
        Click("yes");
        RunUntil(() => Inventory.GetBoosterCount(BoosterType.Nitro) == 1);
        // Of 10 credits 8 are left, so the booster was paid for once, at 2 credits.
        Assert.Equal((8, false), (Player.Credits, The<PopupConnectionProblem>().Node.Active));
    }

    [Fact]
    public void What_the_server_offers_for_nothing_is_delivered()
    {
        OpenGarageRegistered();
        // Every price in these lists is zero, so the three purchases below have to go through
        // without any payment.
        Economy.Instance.materialPrices = Economy.Instance.collectablesPrices = [new(0)];
        Economy.Instance.lotteryPrices = [new(0, 0, 0)];

        PlayerLevel.Init(30, 0);
        Open<CarUpgradePanel>();
        // Choosing the part comes first, because the material and the amount read next belong to
        // the chosen part.
        The<CarUpgradePanel>().CarpartSelected(CarParts.Health);
        string material = The<CarUpgradePanel>().upgradeView.GetNeededMatId();
        int needed = The<CarUpgradePanel>().upgradeView.NeededMaterials();
        new BuyInGameItem { activeScreen = The<CarUpgradePanel>(), needsConfirmation = false }.Buy();
        RunUntil(() => Inventory.GetMaterialCount(material) == needed);
        The<CarUpgradePanel>().Node.Active = false;

        CloudCustomRequests.CloudRequestGetOnlineItems(CloudCustomRequests.CupStoreType, 0, 0);
        // The market's first item is read right after it opens, so the stock has to be there
        // already.
        RunUntil(() => OnlineCupStore.Instance.GetItemsCount() > 0);
        Open<BlackMarket>();
        var offer = The<BlackMarket>().items[0].sourceItemData;
        // The player may already hold some of this material, for instance from the purchase above,
        // so the check compares with the count before the exchange.
        int held = Inventory.GetMaterialCount(offer.name);
        Click("exchange");
        Click("yes");
        RunUntil(() => The<BlackMarket>().boughtItemsPanel.Node.Active);
        Assert.Equal(held + offer.amount, Inventory.GetMaterialCount(offer.name));
        The<BlackMarket>().boughtItemsPanel.Node.Active = false;

        Open<LotteryPanel>();
        Click("_lott_premium_crate");
        The<LotteryPrefab>().Click_x5();
        Click("yes");
        RunUntil(() => The<OpenCratePanel>().items.Count == 10);
    }

    [Fact]
    public void A_free_crate_is_not_free_again_before_the_server_has_heard_of_it()
    {
        OpenGarageRegistered();
        Open<LotteryPanel>();
        Click("shop_open_free");
        int answers = 0;
        // Counting answers shows when the server has replied; the two frames after that give the
        // panel time to apply a reply that might still call the crate free.
        CloudCustomRequests.getOnlineItemsSuccess += _ => answers++;
        CloudCustomRequests.CloudRequestGetOnlineItems(CloudCustomRequests.JunkyardType, 0, 0);
        RunUntil(() => answers > 0);
        RunFrames(2);
        Assert.False(The<LotteryPrefab>().freeClassic);
    }

    [Fact]
    public void A_crate_left_shut_when_the_menu_goes_still_gives_its_items()
    {
        OpenGarageRegistered();
        Open<LotteryPanel>();
        int claimed = 0;
        OpenCratePanel.dropEvent += (_, _, _) => claimed++;

        Click("shop_open_free");
        // Replaces the menu while the crate is still shut. The count must then be exactly 1: at 0
        // the items would be lost, at 2 they would be given twice.
        Scene.Load(new Scene(-1, "Nothing", () => { }));
        RunFrames(2);

        Assert.Equal(1, claimed);
    }

    [Theory]
    [InlineData(100, 0, true)]
    [InlineData(0, 5, false)]
    public void Enter_agrees_to_a_price_in_cash_but_only_a_click_to_one_in_credits(
        int cash,
        int credits,
        bool agrees
    )
    {
        OpenGarage();
        var shop = The<PanelFuel>();
        int agreed = 0;
        // This handler only counts. Both accepting keys are tried on the same question, so an
        // agreeable price gives 2 and a price in credits 0.
        The<AreYouSure>().yesButton.Clicks.Set(() => agreed++);

        The<AreYouSure>()
            .Ask(
                new BuyInGameItem
                {
                    activeScreen = shop,
                    dollarsAmount = cash,
                    creditAmount = credits,
                }
            );
        Press(Key.Return);
        Press(Pad.South);
        Assert.Equal(agrees ? 2 : 0, agreed);

        // Escape has to close the question whichever currency it names.
        Press(Key.Escape);
        Assert.False(The<AreYouSure>().Node.Active);

        void Press(Key key)
        {
            // Time passes before each tap so that the presses stay apart, and the two frames after
            // it let the menu react.
            Run(0.5f);
            InputFeed.Tap(key);
            RunFrames(2);
        }
    }

    [Fact]
    public void A_car_level_without_the_experience_is_refused_and_leads_to_the_finder()
    {
        OpenGarageRegistered();
        // With 1 point in hand the player lacks the price less 1: a price of 50 would make the
        // window offer 49. The car's level has to stay at 0.
        Player.SetCurrency(1, UserSettings.XpCode, "test");
        Click("b_carLevel");
        Click("Car level");
        Click("level up");
        Click("yes");
        RunUntil(() => The<MoneyOfferWindow>().Node.Active);

        Assert.Equal(
            (Currency.Xp, $"{The<CarUpgradePanel>().GetXPPrice() - 1}", 0),
            (
                The<MoneyOfferWindow>().type,
                The<MoneyOfferWindow>().l_ammount.Text,
                Player.getCurrentCar()!.GetFakeLevel()
            )
        );
        Click("shop_find");
        Click("Find in LotteryVip");
        RunUntil(() => The<LotteryPanel>().Node.Active);
    }

    [Fact]
    public void The_wear_that_the_server_knows_replaces_the_profiles()
    {
        OpenGarageRegistered();
        // Leaves the tank one short, so the difference of 1 checked below proves that the refused
        // refill added nothing.
        Fuel2.SpendFuel(1);
        Open<PanelFuel>();
        var button = The<PanelFuel>().refillButton.Node.Require<BuyInGameItem>();

        button.Buy(isBuyIn: true, needConfirmIn: false);
        // The result says that the purchase failed, yet the two extra figures still count: 30
        // becomes the current wear and 2 the wear of the upgrade.
        AnswerPurchase(-1, 30, 2);

        var car = Player.getCurrentCar()!;
        Assert.Equal((30, 2, 1), (car.wearout_current, car.wearout_upgrade, Fuel2.GetDifference()));
        Assert.True(The<PopupConnectionProblem>().Node.Active);
    }

    [Fact]
    public void Each_countdown_runs_from_the_moment_its_figure_came()
    {
        OpenGarageRegistered();
        var home = The<GarageScreen>();
        var market = The<JunkyardPanel>();
        Refresh();
        // Of the first 600 seconds only 100 are left now. The second Refresh must start a new 600,
        // so the labels read 599 after a frame; a countdown still tied to the first figure would
        // be near 99.
        TickClock.Skip(TimeSpan.FromSeconds(500));

        Refresh();
        market.Node.Active = true;
        The<PopupFinder>().Show("m_70");
        var place = The<PopupFinder>().buttons_container.Children[^1].Require<ButtonMatFinder>();
        place.Init(
            new()
            {
                source = ItemFinderSource.DailyRaces,
                isActive = false,
                needsRefresh = true,
            }
        );
        // Read before the frame runs, so the label that is drawn in it already shows one second
        // less.
        int reset = (int)Player.UpdateConsumedEventsTimer();
        RunFrames();

        Assert.Equal(Strings.SecondsToHMS(599), home.shippingsButton.l_timer.Text);
        Assert.Equal(Strings.SecondsToDHMS(599), market.l_time.Text);
        Assert.Equal(Strings.SecondsToDHMS(reset - 1), place.l_timer.Text);
        Assert.False(place.s_arrows.Node.Active);
        // Once the whole time has passed, the entry that was made with needsRefresh has to show
        // its arrows.
        TickClock.Skip(TimeSpan.FromSeconds(reset));
        RunFrames();
        Assert.True(place.s_arrows.Node.Active);

        void Refresh()
        {
            Lottery.InitCrateTimings(600, 900);
            home.ResetCratesTimer();
            Junkyard.Instance.InitializeStock(Json.Parse("[]"), Json.Parse("[]"), Json.Parse("[]"), 600);
            market.Init();
        }
    }

    /// <summary>
    /// Neither value is a usable time, so both must lead to a request at once instead of a
    /// countdown.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    public void A_market_without_a_refresh_time_asks_again_at_once_and_then_every_minute(int refreshSeconds)
    {
        OpenGarageRegistered();
        var market = The<JunkyardPanel>();
        Junkyard.Instance.InitializeStock(Json.Array(), Json.Array(), Json.Array(), refreshSeconds);
        market.Init();
        market.Node.Active = true;
        RunFrames();
        Assert.True(The<PopupConnecting>().Node.Active);

        // The second Init gets the same useless time. It must not ask again at once but count down
        // from a minute, which reads 59 after the first frame; otherwise the market would send
        // request after request.
        The<PopupConnecting>().Close();
        market.Init();
        RunFrames();
        Assert.Equal(Strings.SecondsToDHMS(59), market.l_time.Text);
    }

    [Fact]
    public void A_bought_offer_hands_its_car_over_once_and_ends()
    {
        var store = OpenOffers();
        // ShowBuySuccessPanel works on the package at this index, so it has to be set before the
        // panel is shown.
        store.lastPackageIndexChosen = StoreInfo.instance.items.FindIndex(item =>
            item.iapType == IapType.Offer
        );

        // Showing the success panel twice must not add a second car; Assert.Single fails on two as
        // well as on none.
        for (int shown = 0; shown < 2; shown++)
        {
            store.ShowBuySuccessPanel();
            Click("close");
        }

        Assert.Single(Player.listOfCars, car => car.carID == CarIDs.Car34);
        Assert.False(CarsPanel.IsOffered(CarIDs.Car34));
    }

    [Fact]
    public void A_subscription_that_is_due_is_collected_from_its_card()
    {
        // The id matches the subscription in Catalogue, which ties this entry to its card.
        OpenOffers(subscription: """[{"id":"iap_cr_offer_04","ft":0,"dtotal":30,"dleft":19,"prem":50}]""");

        Click("collect");
        RunUntil(() => WidgetProbe.FindControl("Curator button") is not null);

        Assert.False(The<PopupConnecting>().Node.Active);
    }

    [Theory]
    [InlineData("no", 0)]
    [InlineData("yes", 120)]
    public void A_pack_that_asks_first_grants_its_amount_only_on_a_yes(string answer, int granted)
    {
        var store = OpenOffers();
        // A yes has to grant the amount and the bonus together, 100 + 20 = 120, and a no nothing.
        // The question closes either way, but the thanks appear only after a yes.
        The<ConfirmPurchase>().amount = 100;
        The<ConfirmPurchase>().bonus = 20;
        long cash = Player.Cash;

        new BuyItem { withConfirmation = true }.OnClick();
        Click(answer);

        Assert.Equal(
            (cash + granted, false, granted > 0),
            (Player.Cash, store.ConfirmPanel.Active, store.ThanksPanel.Active)
        );
    }

    [Fact]
    public void A_granted_subscription_cannot_be_bought_again_and_the_curator_tells_of_it()
    {
        var store = OpenOffers();
        store.lastPackageIndexChosen = StoreInfo.instance.items.FindIndex(item =>
            item.iapType == IapType.Subscription
        );
        List<IapPacks> refused = [];
        BuyItem.sendNotAvailableToBuy += refused.Add;

        store.UpdateSubScriptionPacks();
        store.ShowBuySuccessPanel();
        Click("ok");
        RunUntil(() => WidgetProbe.FindControl("Curator button") is not null);
        // With the subscription granted, this click must end in the refusal event that names its
        // id, not in another purchase.
        store.BuyOffersPanel.Node.GetBelow<BuyItem>()!.OnClick();

        Assert.Equal([IapPacks.iap_cr_offer_04], refused);
    }

    [Fact]
    public void A_purchase_that_the_player_cancels_is_no_failure()
    {
        var platform = new ScriptedStore();
        // Has to be set before OpenOffers loads the products, since the currency comes from the
        // store: EUR, although the catalogue gives its prices in dollars.
        PlatformServices.Store = platform;
        List<string> heard = [];
        CurrencyStore.storeConfirm += () => heard.Add("pending");
        CurrencyStore.storeCancelled += () => heard.Add("cancelled");
        CurrencyStore.marketUnexpectedError += () => heard.Add("failed");
        OpenOffers();

        The<CurrencyStore>().BuyOffersPanel.Node.GetBelow<BuyItem>()!.OnClick();

        // The exact list matters: a "failed" after the cancellation would show the player an error
        // about their own choice.
        Assert.Equal(["pending", "cancelled"], heard);
        Assert.Equal("EUR", StoreInfo.instance.items[0].currencyCode);
        Assert.False(The<PopupConnectionProblem>().Node.Active);
    }

    [Theory]
    [InlineData(false, "shop_no_store")]
    [InlineData(true, "shop_no_ads")]
    public void A_shelf_says_that_there_is_no_store_only_without_one(bool hasStore, string note)
    {
        // The shelf settles its note while it is being opened, so the store goes in first.
        if (hasStore)
            PlatformServices.Store = new ScriptedStore();
        Assert.Equal(note, OpenOffers().noAdsInfo.GetBelow<Label>()!.Key);
    }

    [Fact]
    public void The_offered_car_is_not_for_sale_in_the_shop_but_leads_to_its_offer()
    {
        OpenGarageRegistered();
        // The rc of 32 belongs to CarIDs.Car33, as the 33 in OpenOffers does to Car34, and the d
        // of 40 is what the popup shows as "-40%".
        UserSettings.OffersManager.Instance.Read(
            Json.Parse("""[{"t":"iap","d":40,"rt":90000,"rc":32,"rp":400,"rs":25000}]""")
        );
        The<CarsPanel>().SetSelectedCar(CarIDs.Car33);
        Click("garage_cars");
        Run(1);

        Assert.False(The<CarsPanel>().t_buyButton.ActiveInTree);
        Click("cars_see_offer");
        Assert.Equal(
            (true, "-40%"),
            (The<IapOfferPopUp>().Node.Active, The<IapOfferPopUp>().carOfferDetails.discount.Text)
        );
    }

    /// <summary>
    /// Opens the shelf first and then feeds it offers, subscriptions and products.
    /// UpdateStoreItemList comes last, so that the shelf is rebuilt from all that was read before.
    /// </summary>
    CurrencyStore OpenOffers(string subscription = "[]")
    {
        OpenGarageRegistered();
        Click("b_shop");
        Click("Offers shelf");
        Run(1);
        UserSettings.OffersManager.Instance.Read(
            Json.Parse("""[{"t":"iap","d":40,"rt":90000,"rc":33,"rp":400,"rs":25000}]""")
        );
        UserSettings.SubscriptionsManager.Instance.Read(Json.Parse(subscription));
        StoreInfo.instance.LoadItems(Json.Parse(Catalogue));
        The<CurrencyStore>().UpdateStoreItemList();
        return The<CurrencyStore>();
    }

    /// <summary>
    /// The order is fixed: registering needs a verified connection, and the player's Id stays Unset
    /// until the server has answered.
    /// </summary>
    void OpenGarageRegistered()
    {
        LocalSettings.Set("lotteryCurator", 1);
        OpenGarage();
        RunUntil(() => ReachabilityChecker.Current.IsVerified);
        CloudCustomRequests.CloudRequestRegisterPlayer();
        RunUntil(() => Player.Id != UserSettings.Unset);
    }

    /// <summary>
    /// Switches the nodes directly instead of clicking through the menu. It hides only the home
    /// screen, so a test that opens several panels has to close the previous one itself.
    /// </summary>
    void Open<T>()
        where T : Component
    {
        (The<GarageScreen>().Node.Active, The<T>().Node.Active) = (false, true);
        Run(1);
    }

    /// <summary>Comes before the built-in server's answer, which the button then no longer waits for.</summary>
    static void AnswerPurchase(int result, int extra0 = -1, int extra1 = -1) =>
        (
            (Delegate)
                typeof(CloudCustomRequests)
                    .GetField(
                        nameof(CloudCustomRequests.premiumPurchaseSuccess),
                        BindingFlags.Static | BindingFlags.NonPublic
                    )!
                    .GetValue(null)!
        ).DynamicInvoke(result, extra0, extra1);

    /// <summary>Prices everything in euros, and its player thinks better of every purchase.</summary>
    sealed class ScriptedStore : IStoreService
    {
        public event Action<string>? PurchasePending;
        public event Action<string>? PurchaseCancelled;
        /// <summary>
        /// The interface asks for this event, but this store never raises it, so the accessors keep
        /// no subscribers.
        /// </summary>
        public event Action<string, string>? PurchaseFailed
        {
            add { }
            remove { }
        }

        /// <summary>
        /// Gives the same product for any sku, so each item in the catalogue gets a price in euros.
        /// </summary>
        public StoreProduct? FindProduct(string sku) => new(3, "EUR");

        public void StartPurchase(string sku)
        {
            // Both events are raised before StartPurchase returns, pending first, so a test can
            // check them without running frames.
            PurchasePending?.Invoke(sku);
            PurchaseCancelled?.Invoke(sku);
        }
    }
}
