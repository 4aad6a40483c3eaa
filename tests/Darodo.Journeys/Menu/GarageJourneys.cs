/*
 * Plays the garage menus by clicking named buttons, then compares the profile, the purse and the
 * car on show with what those clicks should have done. A test hands Play a lambda, which reads its
 * input from Argument because a static lambda cannot capture the test's variables. Two tests go on
 * to a second run: what the first one printed comes back from Play, is passed in as the new
 * Argument, and is compared with the game opened on TestProfile.Stored. SetPurse and Pay move the
 * money in these runs, and BodyColor reads the paint off a car's node.
 */
namespace Darodo.Journeys;

public sealed class GarageJourneys : Journey
{
    /// <summary>
    /// Looked up again at each use, so it follows the current menu; it needs a menu to be open, as
    /// the null check is suppressed.
    /// </summary>
    static MenuGarage2 Showroom => MenuGarage2.instance!;
    static Node ShownCar => Showroom.GetCurrentCarsVisualController()!.Node;
    /// <summary>
    /// Assertions compare this text literally, so a change of wording here must be repeated in the
    /// "7 cash, 3 credits" they expect.
    /// </summary>
    static string Purse => $"{Profile.Cash} cash, {Profile.Credits} credits";

    /// <summary>
    /// Both ways of paying share one scenario. The first run tries to buy with nothing, then with
    /// the price and a little over, and the second run checks that the car and the change were
    /// stored.
    /// </summary>
    [Theory]
    [InlineData("cash")]
    [InlineData("blueprints")]
    public void A_car_is_refused_to_the_poor_charged_once_and_kept_after_a_restart(string paidWith)
    {
        string bought = Play(
            static game =>
            {
                game.OpenMenu(TestProfile.MidCampaign, prepare: () => SetPurse(0, 0));
                // Picks an unowned car that matches the way of paying: one that counts as
                // collectable for "blueprints", one that does not for "cash". First throws if the
                // profile leaves no such car.
                var car = CarRoster.Sold.First(car =>
                    !Profile.CarOwned(car)
                    && Items.Instance.GetCarIsCollectable(car) == (Argument == "blueprints")
                );
                // A collectable car needs its part in the inventory before the shop is opened.
                // With the part there, the empty purse is what stands in the way of the purchase.
                if (Argument == "blueprints")
                    Inventory.AddItem(
                        new() { name = EnumHandler.Get_CarCollectable_ByID(car) + "_0", type = "c" },
                        ""
                    );
                game.Click("garage_cars");
                game.ChooseInCarShop(car);
                game.Click("Buy car");
                // The shop may ask for confirmation first or offer the store at once, so either is
                // accepted here. Both routes must then arrive at the store offer without the car
                // being owned.
                game.Until(() => game.CanClick("yes") || game.Sees("shop_to_store"), "an answer");
                if (game.CanClick("yes"))
                    game.Click("yes");
                game.Until("shop_to_store");
                game.Click("close");
                Assert.False(Profile.CarOwned(car));

                // The prices are read from the panel while the car is still unsold. Adding 7 and 3
                // gives each currency its own remainder: a price of 500 cash and 20 credits makes
                // a purse of 507 and 23, and a single correct charge leaves exactly 7 and 3.
                int cash = CarsPanel.instance!.GetDollarPrice();
                int credits = CarsPanel.instance.GetCreditPrice();
                SetPurse(cash + 7, credits + 3);
                Pay(game, "Buy car");
                Assert.Equal("7 cash, 3 credits", Purse);
                Assert.False(game.CanClick("Buy car"));
                // The purchase has to use up the part added above; in the cash case there must be
                // none either.
                Assert.False(Inventory.HasACollectablePartForCar(car));
                // Hands the car to the second run. The angle brackets make the later search match
                // a whole id, so that an id which is the beginning of a longer one is not mistaken
                // for it.
                Console.WriteLine($"<{car}>");
            },
            paidWith
        );
        Play(
            static game =>
            {
                game.OpenMenu(TestProfile.Stored);
                Assert.Contains($"<{Showroom.CurrentCarId}>", Argument);
                Assert.True(Profile.CarOwned(Showroom.CurrentCarId));
                Assert.Equal("7 cash, 3 credits", Purse);
            },
            bought
        );
    }

    [Fact]
    public void A_car_that_was_only_looked_at_leaves_with_the_shop_and_a_chosen_one_stays()
    {
        Play(static game =>
        {
            game.OpenMenu(TestProfile.MidCampaign);
            var own = Profile.CarID;
            game.Click("garage_cars");
            game.ChooseInCarShop(CarIDs.Space);
            game.Click("eye");
            game.Until("Close look");
            // Looking closely changes the car on show, not the player's choice; that is why the
            // player's own car must be back once Home is reached.
            Assert.Equal(CarIDs.Space, Showroom.CurrentCarId);
            game.Wait(1);
            game.Press(Key.Z);
            game.Until("Car shop");
            game.Click("b_Back");
            game.Until("Home");
            Assert.Equal(own, Showroom.CurrentCarId);

            // Needs a profile with at least two cars, or First throws.
            var other = Profile.listOfCars.First(car => car.carID != own).carID;
            game.Click("garage_cars");
            game.ChooseInCarShop(other);
            game.Click("cars_select");
            game.Click("b_Back");
            game.Until("Home");
            // Selecting must change both the saved choice and the model on show, and leaving the
            // shop must undo neither.
            Assert.Equal((other, other), (Profile.CarID, Showroom.CurrentCarId));
        });
    }

    [Fact]
    public void Paint_and_rims_revert_on_leaving_and_once_bought_appear_in_the_race()
    {
        // Tries a paint and a rim without paying, buys both, and prints the bought colour for the
        // run that looks at the car in a race.
        string look = Play(static game =>
        {
            game.OpenMenu(TestProfile.Rich);
            var stock = BodyColor(ShownCar);
            var stockRim = Rim();
            string purse = Purse;
            game.Click("garage_paint");
            game.Click("Paint 5");
            Assert.NotEqual(stock, BodyColor(ShownCar));
            Leave();
            Assert.Equal(stock, BodyColor(ShownCar));

            game.Click("garage_paint");
            game.Click("paint_tab_rims");
            game.Click("Rim 4");
            // Rims are told apart by mesh identity, paint by colour value.
            Assert.NotSame(stockRim, Rim());
            Leave();
            Assert.Same(stockRim, Rim());
            Assert.Equal(purse, Purse);

            game.Click("garage_paint");
            Buy("paint_finish_glossy", "Paint 5");
            Buy("paint_tab_rims", "Rim 4");
            purse = Purse;
            // The rim numbered after the car's own id is its stock rim, as the next assertion
            // confirms. Swapping to it and back to the bought Rim 4 must cost nothing.
            Mount($"Rim {(int)Profile.CarID}");
            Assert.Same(stockRim, Rim());
            Mount("Rim 4");
            Assert.Equal(purse, Purse);
            Leave();
            Assert.NotEqual(stock, BodyColor(ShownCar));
            Console.WriteLine(BodyColor(ShownCar));

            static Mesh? Rim() => ShownCar.Child("Wheels")!.GetBelow<DrawnMesh>()!.Mesh;

            void Leave()
            {
                game.Click("b_Back");
                game.Until("Home");
            }

            void Mount(string rim)
            {
                game.Click(rim);
                game.Click("paint_mount");
                game.Wait(1);
            }

            void Buy(string tab, string choice)
            {
                game.Click(tab);
                game.Click(choice);
                var shop = CustomizePanel.Instance!;
                // The expected balance is worked out before paying, while the panel still shows
                // the price of the selected item.
                var left = (Profile.Cash - shop.GetDollarPrice(), Profile.Credits - shop.GetCreditPrice());
                Pay(game, "Buy look");
                Assert.Equal(left, (Profile.Cash, Profile.Credits));
                Assert.False(shop.t_buyButton.Require<Button>().Usable);
            }
        });
        Play(
            static game =>
            {
                game.OpenMenu(TestProfile.Stored);
                // Goes straight to a race in the player's own car, without passing through the
                // map.
                Showroom.goToRace(new RaceSetup { OwnCar = true }.Select());
                game.Until(() => SceneManager.Instance.IsAlive(), "the race");
                var raced = game.UntilGo().playerCarHandler.Node.Require<VisualController>();
                // The colour travelled as printed text, so it is formatted the same way here and
                // searched for in the first run's output.
                Assert.Contains($"{BodyColor(raced.carCase)}", Argument);
                var rim = CustomizationHandler.Instance.GetWheelBodyCustomization(4, false).lod1;
                Assert.Contains(raced.wheels.GetAllBelow<DrawnMesh>(), wheel => wheel.Mesh == rim);
            },
            look
        );
    }

    [Fact]
    public void The_curator_leads_a_new_player_through_buying_a_car_and_a_weapon_to_the_map()
    {
        Play(static game =>
        {
            game.OpenMenu(prepare: () => Profile.TutorialStep = nameof(TutorialPanel.TutorialStep.Greetings));
            // The limit of 40 rounds turns a tutorial that no longer advances into a failure that
            // names its step, instead of an endless loop.
            for (int click = 0; click < 40 && !MenuController.Instance!.panelMap_new.Node.Active; click++)
            {
                game.Wait(2);
                // Takes the first of these three that can be clicked, in this order. If none can,
                // exactly one button must be on the screen, and its name is the part before the
                // quoted caption: an entry reading ok "Fine" gives ok.
                string? offered = Array.Find(["Curator button", "Tutorial target", "yes"], game.CanClick);
                game.Click(offered ?? Assert.Single(game.Buttons()).Split(" \"")[0]);
                game.Wait(1);
            }
            Assert.True(
                MenuController.Instance!.panelMap_new.Node.Active,
                $"Stuck at {TutorialPanel.instance!.currentStep}"
            );
            Assert.Equal(CarIDs.Stephanie, Profile.CarID);
            Assert.True(Profile.WeaponOwned(WeaponType.RocketLauncher));
        });
    }

    [Fact]
    public void Dragging_turns_the_car_unless_it_begins_on_a_button()
    {
        Play(static game =>
        {
            game.OpenMenu();
            // The same drag of 360 to the right is made from two starting points. From the open
            // middle it must turn the view by 60 to 120 degrees; from the button it may move it by
            // no more than 5.
            Assert.InRange(TurnOf(new(800, 540)), 60, 120);
            Assert.InRange(TurnOf(new(90, 260)), -5, 5);

            float TurnOf(Vector2 from)
            {
                float before = Camera.Main!.Node.Euler.Y;
                game.Drag(from, from + new Vector2(360, 0), 1);
                game.Wait(1);
                // The yaw may pass the end of the circle during a drag: from 350 to 80 is a turn
                // of 90, though plain subtraction gives -270.
                return Maths.TurnBetween(before, Camera.Main.Node.Euler.Y);
            }
        });
    }

    [Fact]
    public void Only_an_owned_weapon_goes_into_a_slot()
    {
        Play(static game =>
        {
            // Only the mine is added, so the machine gun chosen below for the front slot has to be
            // refused. The refusal then leads to the weapons panel with that same gun selected.
            game.OpenMenu(prepare: () => Profile.WeaponAdded(WeaponType.Mine));
            game.Click("garage_back");
            game.Click("Choose Mine");
            game.Click("garage_front");
            game.Click("Choose Machinegun");
            game.Until("Weapon not owned");
            Assert.Equal(WeaponType.Mine, Profile.BackWeapon);
            Assert.NotEqual(WeaponType.Machinegun, Profile.FrontWeapon);
            game.Click("garage_to_weapons");
            game.Until(() => WeaponUpgradePanel.instance!.Node.Active, "the weapons");
            Assert.Equal(WeaponType.Machinegun, WeaponUpgradePanel.instance!.selectedWeapon);
        });
    }

    [Fact]
    public void The_junkyard_opens_when_asked_for_and_not_at_a_registration_of_someone_else()
    {
        Play(static game =>
        {
            game.OpenMenu(TestProfile.MidCampaign);
            // A registration sent while the player is at Home must leave that screen in place; the
            // junkyard may open only after the click below.
            CloudCustomRequests.CloudRequestRegisterPlayer();
            game.Wait(2);
            Assert.True(game.Sees("Home"));
            game.Click("garage_junkyard");
            game.Until(() => GarageScreen.instance!.junkyard.Node.Active, "the junkyard");
        });
    }

    [Fact]
    public void Every_place_in_the_finder_leads_there()
    {
        Play(static game =>
        {
            Economy.lockedFeatureLevel = 0;
            var shopper = new Shopper(game);
            shopper.Enter(TestProfile.MidCampaign);
            game.Ask(CloudCustomRequests.CloudRequestGetPvpRaceData);
            var menu = MenuController.Instance!;
            var map = menu.panelMap_new;
            (ItemFinderSource Source, Component Screen)[] ways =
            [
                (ItemFinderSource.OnlineCupStore, map.cupManager),
                (ItemFinderSource.Season, map.campaignManager),
                (ItemFinderSource.Revenge, map.revengeManager),
                (ItemFinderSource.DailyRaces, map.campaignManager),
                (ItemFinderSource.OnlineSeries, map.onlineSeriesManager),
                (ItemFinderSource.Lottery, menu.panelLottery),
                (ItemFinderSource.Junkyard, menu.panelGarage.junkyard),
            ];
            // Starts again from the weapons for each destination, as the previous one has left the
            // player on another screen.
            foreach (var (source, screen) in ways)
            {
                shopper.GoTo("garage_weapons");
                menu.popupFinder.Show(WeaponType.Mortar);
                var button = menu.popupFinder.buttons_container.Children[0];
                // The button is given its source and event by hand, so the route is tested
                // whatever the finder offers for this weapon. Revenge takes an event with a boss
                // index, the others an ordinary season event.
                var race =
                    source == ItemFinderSource.Revenge
                        ? new() { bossIndexForRevenge = 0 }
                        : SeasonController.Instance.GetEvent(3);
                button.Require<ButtonMatFinder>().Init(new() { source = source, eventRef = race });
                game.Click(button);
                game.Until(() => screen.Node.ActiveInTree, $"the way to {source}");
                Assert.False(menu.popupFinder.Node.Active);
            }
        });
    }

    [Fact]
    public void The_paint_shop_stays_shut_to_a_beginner_and_says_when_it_opens()
    {
        Play(static game =>
        {
            game.OpenMenu();
            game.Click("garage_paint");
            game.Wait(1);
            Assert.False(CustomizePanel.Instance!.Node.Active);
            // The unlock level is one below the number shown to the player: a stored 4 must appear
            // in the text as 5.
            Assert.Contains(
                $"{Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.Customize) + 1}",
                AreaLockedPanel.Instance!.l_info.Text
            );
        });
    }

    /// <summary>
    /// Reads the paint from the first renderer below the node whose name contains "base" in any
    /// case; a car without such a part makes First throw.
    /// </summary>
    static Color BodyColor(Node car) =>
        car.GetAllBelow<Renderer>()
            .First(part => part.Node.Name.Contains("base", StringComparison.OrdinalIgnoreCase))
            .SharedMaterial!.GetColor("_SkinColor");

    static void SetPurse(int cash, int credits)
    {
        Profile.SetCurrency(cash, UserSettings.CashCode, "playtest");
        Profile.SetCurrency(credits, UserSettings.CreditsCode, "playtest");
    }

    /// <summary>
    /// Expects a confirmation after the button and waits before returning, so that callers compare
    /// balances once the purchase has gone through.
    /// </summary>
    static void Pay(Playtester game, string button)
    {
        game.Click(button);
        game.Click("yes");
        game.Wait(2);
    }
}
