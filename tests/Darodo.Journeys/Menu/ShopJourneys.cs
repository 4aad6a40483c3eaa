/*
 * Plays the places where currency is spent: fuel, cup tickets, crates, the two markets, the store
 * and the booster panel. A script usually enters with a known profile, sets a balance just above
 * or below a price, buys through the real buttons and compares balances and holdings with the
 * expected sums. Confirm answers the question a purchase may raise, AssertLacking reads the window
 * shown to a player who is short, and Shopper handles navigation and the turning of cards. A value
 * passed to Play after the script is read inside it as Argument, and what a script prints comes
 * back as Play's result.
 */
namespace Darodo.Journeys;

public sealed class ShopJourneys : Journey
{
    /// <summary>
    /// Adds up amounts, not entries, so an item granted twice shows even when it only makes an
    /// existing entry larger.
    /// </summary>
    static int ItemsHeld => Inventory.nonUpgradeItems.Sum(item => item.amount);

    [Fact]
    public void A_refill_is_paid_for_once_or_refused_and_the_tank_recharges_across_a_restart()
    {
        Play(game =>
        {
            game.OpenMenu(TestProfile.MidCampaign);
            int price = (int)GlobalClass.Instance.globals.fuelRefillCost;
            // Pays for one refill and falls one credit short of a second. With a price of 10 the
            // player has 19, keeps 9 after the first and lacks 1 for the next.
            Profile.Credits = 2 * price - 1;
            Fuel2.SpendFuel(3);
            game.Click("b_fuel");
            game.Click("shop_get_fuel");
            game.Click("no");
            // Answering no leaves the three spent units missing, so the click alone has not filled
            // the tank.
            Assert.Equal(3, Fuel2.GetDifference());

            Confirm(game, "shop_get_fuel");
            Assert.Equal((0, price - 1), (Fuel2.GetDifference(), Profile.Credits));
            Assert.False(game.CanClick("shop_get_fuel"));

            Profile.GiveFreeRefill();
            Fuel2.SpendFuel(2);
            game.Click("shop_free_refill");
            // The balance is the same as after the paid refill: the free one fills the tank
            // without touching the credits.
            Assert.Equal((0, price - 1), (Fuel2.GetDifference(), Profile.Credits));

            // Now the tank is empty and the credits are one below the price. The refusal must name
            // the missing 1 and leave both fuel and credits as they were.
            Fuel2.SpendFuel(Fuel2.Amount);
            Confirm(game, "shop_get_fuel");
            AssertLacking(Currency.Credits, 1);
            Assert.Equal((0, price - 1), (Fuel2.Amount, Profile.Credits));
            game.Click("shop_to_store");
            game.Until("Credits shelf");
        });
        Play(game =>
        {
            game.OpenMenu(TestProfile.Stored);
            Assert.Equal(0, Fuel2.Amount);
            // The first run ended with an empty tank, so skipping exactly two recharge periods
            // must show 2 units on the fuel screen.
            game.Skip(TimeSpan.FromSeconds(2 * Fuel2.timeToRechargeFuelUnit));
            game.Click("b_fuel");
            game.Until($"2 / {Fuel2.MaxAmount}");
        });
    }

    [Fact]
    public void The_first_empty_tank_is_filled_for_free_and_the_second_leads_to_the_fuel_screen() =>
        Play(game =>
        {
            game.OpenMap(eventId: 8);
            // Clears the mark of an earlier gift so that the first empty tank is offered the free
            // refill. Capacity is read before the fuel is spent, as the baseline for the check
            // below.
            Profile.FreeRefillGiven = false;
            int capacity = Fuel2.MaxAmount;
            Fuel2.SpendFuel(capacity);
            game.Click("Championship");
            game.Click("GO RACE");
            game.Click("shop_free_refill");
            // The gift fills the tank and also raises the maximum by one, which is why both
            // numbers are capacity + 1.
            Assert.Equal((capacity + 1, capacity + 1), (Fuel2.Amount, Fuel2.MaxAmount));

            // The larger tank is emptied again. As the gift has been used, GO RACE now offers the
            // paid refill, which leads to the fuel screen, and back from there must return to the
            // map.
            Fuel2.SpendFuel(Fuel2.Amount);
            game.Click("GO RACE");
            game.Click("shop_get_fuel");
            game.Until("shop_fuel_text");
            game.Wait(1);
            game.Click("b_Back");
            game.Until("Map");
        });

    [Fact]
    public void Each_cup_ticket_costs_what_its_button_says() =>
        Play(game =>
        {
            var shopper = Enter(game);
            // Starting from no tickets lets the loop counter stand for the expected amount as well
            // as for the recharge counter.
            CupTickets.Spend(CupTickets.Amount);
            shopper.Visit(MenuPage.CupTickets);
            for (int bought = 1; bought <= 3; bought++)
            {
                // The price is read from the label in each round, before buying, so the charge is
                // checked against what the player sees even if the price changes from one ticket
                // to the next.
                long left = Profile.Credits - int.Parse(Playtester.InMenu<PanelCupTickets>().priceLabel.Text);
                Confirm(game, "get");
                Assert.Equal(
                    (bought, bought, left),
                    (CupTickets.Amount, Profile.TicketsRechargeCounter, Profile.Credits)
                );
            }
        });

    [Theory]
    [InlineData("_lott_classic_crate")]
    [InlineData("_lott_premium_crate")]
    public void Crates_open_for_free_once_and_then_for_their_price(string kind) =>
        Play(
            game =>
            {
                bool premium = Argument == "_lott_premium_crate";
                int code = premium ? UserSettings.CreditsCode : UserSettings.CashCode;
                int claimed = 0;
                int charged = 0;
                // Counts one per crate claimed. Open reads the count together with the charge and
                // sets both back to zero.
                OpenCratePanel.dropEvent += (_, _, _) => claimed++;
                var shopper = Enter(game);
                // A charge arrives as a negative amount, so subtracting it makes the cost
                // positive: -50 adds 50 to charged. Any movement in another currency throws the
                // sum off by a million, which makes the next comparison fail. Subscribing after
                // Enter keeps the profile's own set-up out of the count.
                UserSettings.currencyTaken += (amount, currency, _, _) =>
                    charged -= currency == code ? amount : 1_000_000;
                shopper.GoTo("garage_crates");
                if (premium)
                    game.Click(Argument);

                game.Click("shop_open_free");
                Assert.Equal((1, 0), Open());
                Assert.False(game.CanClick("shop_open_free"));
                // The openx5 button gives ten crates of the premium kind but five of the classic
                // kind, and the cost is worked out for the number actually received.
                foreach (var (button, crates) in new[] { ("openx1", 1), ("openx5", premium ? 10 : 5) })
                {
                    Confirm(game, button);
                    Assert.Equal((crates, Economy.Instance.GetLotteryCost(crates, premium)), Open());
                }

                // With a single unit left, the window must ask for the price less one: a crate at
                // 40 leaves 39 lacking.
                Profile.SetCurrency(1, code, "test");
                Confirm(game, "openx1");
                AssertLacking(
                    premium ? Currency.Credits : Currency.Dollars,
                    Economy.Instance.GetLotteryCost(1, premium) - 1
                );
                game.Click("close");
                // The free crate comes back after a day. The offer window has to be closed first
                // to get back to the crates.
                game.Skip(TimeSpan.FromDays(1));
                game.Until("shop_open_free");

                (int, int) Open()
                {
                    game.Until("open");
                    game.Press(Key.Return);
                    shopper.TurnCards();
                    var outcome = (claimed, charged);
                    claimed = charged = 0;
                    return outcome;
                }
            },
            kind
        );

    [Fact]
    public void The_tutorial_leads_through_the_opening_of_five_crates() =>
        Play(game =>
        {
            game.OpenMenu(
                TestProfile.MidCampaign,
                prepare: () => Profile.TutorialStep = nameof(TutorialPanel.TutorialStep.TapCrates)
            );
            // The same widget name is used for whatever the tutorial currently points at, so the
            // clicks on it below act on different buttons as the steps advance.
            game.Click("Tutorial target");
            game.Wait(1.5f);
            game.Click("Curator button");
            Confirm(game, "Tutorial target");
            game.Click("open");
            new Shopper(game).TurnCards();
            game.Click("Tutorial target");
            game.Until("Garage");
        });

    [Fact]
    public void A_free_crate_is_not_free_again_after_a_kill()
    {
        Play(game =>
        {
            Enter(game).GoTo("garage_crates");
            game.Click("shop_open_free");
            game.Until("open");
            // Ends the game while the crate is still waiting to be opened. The free opening must
            // already be stored by then, or the next run would offer it again.
            Die();
        });
        Play(game =>
        {
            game.OpenMenu(TestProfile.Stored);
            new Shopper(game).GoTo("garage_crates");
            game.Until("openx1");
            // Waits for the paid button and then two seconds more, so that a free button that
            // appears late is still caught. Checked too early, its absence would prove nothing.
            game.Wait(2);
            Assert.False(game.CanClick("shop_open_free"));
        });
    }

    [Theory]
    [InlineData("quit")]
    [InlineData("kill")]
    public void A_paid_crate_gives_each_item_once_however_the_game_ends(string end)
    {
        string expected = Play(
            game =>
            {
                Enter(game).GoTo("garage_crates");
                Confirm(game, "openx5");
                // Picks out the materials and pieces among the crates' contents, as these are the
                // kinds added to ItemsHeld for the expected total.
                var held = OpenCratePanel.instance!.items.FindAll(item =>
                    item.type is ItemTypes.Material or ItemTypes.Piece
                );
                // Only one card is turned below, so with more than two such items at least two are
                // still unclaimed when the game ends.
                Assert.True(held.Count > 2);
                // Printed before a card is turned: what is held now plus what the crates contain.
                // The next run must hold exactly this, so an item lost or given twice changes the
                // total.
                Console.Write(ItemsHeld + held.Sum(item => item.amount));
                game.Click("open");
                game.Click("Card");
                game.Wait(1);
                // One of five cards has been claimed. The run then ends with four left, either
                // normally or through Die.
                Assert.Equal(4, OpenCratePanel.instance.cardsToClaim);
                if (Argument == "kill")
                    Die();
            },
            end
        );
        Play(
            game =>
            {
                game.OpenMenu(TestProfile.Stored);
                Assert.Equal(int.Parse(Argument), ItemsHeld);
            },
            expected
        );
    }

    [Theory]
    [InlineData(MenuPage.Junkyard)]
    [InlineData(MenuPage.BlackMarket)]
    public void A_market_refuses_the_poor_sells_out_and_is_restocked(MenuPage page) =>
        Play(
            game =>
            {
                var shopper = Enter(game);
                if (Argument == nameof(MenuPage.Junkyard))
                    shopper.GoTo("garage_junkyard");
                else
                    shopper.GoToBlackMarket();
                var market = Find.First<MarketScreen>()!;
                // The ways to dismiss the received item. They are used in turn by card index, so
                // card 0 takes Return, card 3 the pad's East button and card 4 Return again. The
                // check below ensures there are enough cards to try all four.
                Key[] waysOn = [Key.Return, Key.Escape, Pad.South, Pad.East];
                Assert.True(market.items.Length >= waysOn.Length);
                foreach (var (index, card) in market.items.Index())
                {
                    var (currency, code) = card switch
                    {
                        JunkyardCard { IsSoldForSoft: true } => (Currency.Dollars, UserSettings.CashCode),
                        JunkyardCard => (Currency.Credits, UserSettings.CreditsCode),
                        _ => (Currency.Medals, UserSettings.MedalsCode),
                    };
                    // One unit below the price, so the purchase must be refused with exactly 1
                    // lacking, in the currency this card is sold for.
                    Profile.SetCurrency(card.price - 1, code, "test");
                    Buy(card);
                    AssertLacking(currency, 1);
                    game.Click("close");

                    int held = Held(card.sourceItemData);
                    // Twice the price leaves exactly one price over after a single charge, whereas
                    // a second charge would bring the balance to zero.
                    Profile.SetCurrency(2 * card.price, code, "test");
                    Buy(card);
                    shopper.TurnCards(count: int.MaxValue);
                    game.Press(waysOn[index % waysOn.Length]);
                    game.Wait(1);
                    Assert.Equal(card.price, Profile.GetCurrency(code));
                    held += card.sourceItemData.amount;
                    Assert.Equal(held, Held(card.sourceItemData));
                    // A piece card shows its progress as held/needed, and must already count the
                    // piece just bought.
                    if (card.sourceItemData.type == ItemTypes.Piece)
                        Assert.Contains(
                            card.Node.GetAllBelow<Label>(),
                            label => label.Text.StartsWith($"{held}/")
                        );
                }
                // With every card sold no exchange button may work, and a day later at least one
                // must again.
                Assert.False(game.CanClick("exchange"));
                game.Skip(TimeSpan.FromDays(1));
                game.Until(() => game.CanClick("exchange"), "new stock");

                // Pieces are counted as entries under their name, while other items have a stored
                // material count.
                static int Held(Item item) =>
                    item.type == ItemTypes.Piece
                        ? Inventory.GetCollectables(item.name).Count
                        : Inventory.GetMaterialCount(item.name);

                // Clicks the button of this very card, since the name of the exchange button does
                // not tell the cards apart.
                void Buy(MarketCard card)
                {
                    game.Click(card.b_exchange_button);
                    SayYesIfAsked(game);
                }
            },
            page.ToString()
        );

    [Fact]
    public void The_back_button_leaves_a_shelf_first_and_the_store_next() =>
        Play(game =>
        {
            game.OpenMenu();
            long credits = Profile.Credits;
            game.Click("b_shop");
            game.Click("Credits shelf");
            game.Click("buy");
            game.Click("ok"); // the stand-in store takes no payments
            Assert.Equal(credits, Profile.Credits);
            game.Click("b_Back");
            game.Wait(1);
            game.Click("Dollars shelf");
            game.Until("CDollarVariants");
            game.Wait(1);
            // Escape must behave as b_Back did above: it closes the shelf and leaves the store
            // open, where the shelf can be chosen again.
            game.Press(Key.Escape);
            game.Wait(1);
            Assert.True(game.CanClick("Dollars shelf"));
            game.Click("b_Back");
            game.Until("Garage");
        });

    [Fact]
    public void A_booster_is_bought_on_the_grid() =>
        Play(game =>
        {
            game.LoadRace(new RaceSetup());
            (Profile.Credits, Profile.Cash) = (100, 1000);
            // The panel is still inactive on the grid, so the search has to include inactive
            // nodes. It is then switched on directly.
            var shop = guicontrollers.Instance!.Node.Root.GetBelow<GPBoosterPanel>(includeInactive: true)!;
            game.Wait(1);
            shop.Node.Active = true;
            game.Click("Shield booster");
            Confirm(game, "hud_buy");
            Assert.Equal(1, Inventory.GetBoosterCount(BoosterType.Shield));
            // The booster is paid for in credits, so the cash stays at 1000 and the credit label
            // on the panel must already show the remainder.
            int left = 100 - Economy.Instance.GetBoosterPrice(BoosterType.Shield, premium: true);
            Assert.Equal((left, 1000, $"{left}"), (Profile.Credits, Profile.Cash, shop.l_credits.Text));
        });

    [Theory]
    [InlineData("registered")]
    [InlineData("")]
    public void Without_a_server_no_shop_stays_connecting_and_nothing_is_charged(string player)
    {
        // Only the registered case first enters once with the usual server. The other meets the
        // unreachable server in its very first run.
        if (player.Length > 0)
            Play(game => Enter(game));
        Play(
            game =>
            {
                var shopper = new Shopper(game);
                game.OpenMenu(TestProfile.Rich);
                var before = (Profile.Cash, Profile.Credits, ItemsHeld);
                // Leaves two units of fuel and two tickets missing. If a failed purchase delivered
                // anything, these gaps would close and the check below would notice.
                Fuel2.SpendFuel(2);
                CupTickets.Spend(2);

                game.Click("b_fuel");
                Confirm(game, "shop_get_fuel");
                game.Click("ok");
                shopper.Visit(MenuPage.CupTickets);
                Confirm(game, "get");
                game.Click("ok");
                game.Click("b_shop");
                game.Click("Credits shelf");
                game.Until("shop_store_unreachable");
                foreach (var market in (MenuPage[])[MenuPage.Junkyard, MenuPage.BlackMarket])
                {
                    shopper.Visit(market);
                    game.Click("ok");
                }
                shopper.Visit(MenuPage.Crates);
                game.Click("reconnect");
                game.Click("_lott_premium_crate");
                Confirm(game, "openx5");
                game.Click("ok");
                // Compared before the classic crate is bought, because that purchase works without
                // a server and changes the player's holdings.
                Assert.Equal(before, (Profile.Cash, Profile.Credits, ItemsHeld));
                Assert.Equal((2, 2), (Fuel2.GetDifference(), CupTickets.GetDifference()));

                game.Click("_lott_classic_crate");
                Confirm(game, "openx1");
                game.Click("open");
                shopper.TurnCards();
                game.Until(() => game.CanClick("b_Back"), "the way out");
            },
            server: Nowhere
        );
    }

    static Shopper Enter(Playtester game)
    {
        var shopper = new Shopper(game);
        shopper.Enter(TestProfile.Rich);
        return shopper;
    }

    static void Confirm(Playtester game, string button)
    {
        game.Click(button);
        SayYesIfAsked(game);
    }

    /// <summary>
    /// Waits up to a second for a question and goes on if none comes, so it serves purchases with
    /// and without one. The closing wait gives the result time to arrive before the caller checks
    /// it.
    /// </summary>
    static void SayYesIfAsked(Playtester game)
    {
        if (game.WaitFor(() => game.CanClick("yes"), 1))
            game.Click("yes");
        game.Wait(1);
    }

    /// <summary>
    /// Checks that the window is open and that it names both the currency and the exact shortfall.
    /// It must have been created before, as a missing instance fails on null.
    /// </summary>
    static void AssertLacking(Currency currency, int amount)
    {
        var window = MoneyOfferWindow.instance!;
        Assert.Equal((true, currency, $"{amount}"), (window.Node.Active, window.type, window.l_ammount.Text));
    }
}
