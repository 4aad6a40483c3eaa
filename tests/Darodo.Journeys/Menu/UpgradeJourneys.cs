/*
 * Plays the garage side of the menu: stages, car levels, weapons, blueprints, materials, boosters,
 * wear, the first-upgrade tutorial and the photo. Supplies and SetCurrency give the player just
 * what a case needs, the scripts click their way to a panel, and Pay or Refused carries out the
 * purchase and checks the balances. Several tests print Purse at the end of one run and hand the
 * output to a second run, which opens the stored profile and must find the same figures. The
 * second Play therefore depends on the first having finished.
 */
namespace Darodo.Journeys;

public sealed class UpgradeJourneys : Journey
{
    /// <summary>
    /// Puts cash, credits, experience and the number of materials into one text, so a single
    /// comparison notices a change in any of them, within a run or across a restart.
    /// </summary>
    static string Purse =>
        $"{Profile.Cash} cash, {Profile.Credits} credits, {Profile.Xp} xp, {Inventory.GetTotalMaterialsCount()} materials";

    [Fact]
    public void Each_stage_up_is_charged_once_and_raises_the_power_and_the_real_top_speed()
    {
        string purse = Play(static game =>
        {
            game.OpenMenu(TestProfile.Rich);
            // Measured in a race before anything is upgraded. That leaves the menu, so it is
            // opened again below with the stored profile.
            float stockSpeed = TopSpeedInARace(game);
            game.OpenMenu(TestProfile.Stored);
            game.ClickWayTo<CarUpgradePanel>();
            // None is added to the car's parts because its entry in this panel stands for the
            // weapon. For it the stage data comes from the rocket launcher instead.
            foreach (var part in (CarParts[])[.. UserSettings.Parts, CarParts.None])
            {
                var stage =
                    part == CarParts.None ? Stages.DataOf(WeaponType.RocketLauncher) : Stages.DataOf(part);
                // Supplies the materials of this one stage. The count of zero at the end of the
                // round shows that the stage used up all of them.
                Supplies.ForStage(stage);
                game.Click($"Part {part}");
                int power = ShownPower();
                // Power and price are both read before paying, since the stage-up changes the
                // power and moves the part on from stage 0.
                var price = Economy.Instance.GetStageUpCost(stage, 0);
                Pay(game, "Stage up", price.soft, price.prem);
                Assert.True(ShownPower() > power, $"{part} left the power at {power}.");
                Assert.Equal(0, Inventory.GetTotalMaterialsCount());
            }
            Assert.True(TopSpeedInARace(game) > stockSpeed);
            Console.WriteLine(Purse);
        });
        Play(
            static game =>
            {
                game.OpenMenu(TestProfile.Stored);
                // The expected purse is searched for within the printed output instead of compared
                // with it, because WriteLine has added a line break.
                Assert.Contains(Purse, Argument);
                // Exactly 1: a stage lost in saving would give 0, and one applied twice would give
                // 2.
                Assert.All(UserSettings.Parts, part => Assert.Equal(1, Stages.Of(part)));
                Assert.Equal(1, Stages.Of(WeaponType.RocketLauncher));
            },
            purse
        );

        static int ShownPower() => int.Parse(CarUpgradePanel.instance!.carPowerView.l_power.Text);
    }

    [Theory]
    [InlineData("car")]
    [InlineData("weapon")]
    public void A_missing_material_is_found_refused_without_credits_imported_and_installed(string screen)
    {
        Play(
            static game =>
            {
                // No credits at the start, so the first attempt to import must end in the offer
                // window. They are granted only after that refusal.
                game.OpenMenu(
                    TestProfile.MidCampaign,
                    prepare: () => Profile.SetCurrency(0, UserSettings.CreditsCode, "test")
                );
                if (Argument == "car")
                    game.ClickWayTo<CarUpgradePanel>();
                else
                    game.ClickWayTo<WeaponUpgradePanel>();
                game.Click(Argument == "car" ? "Part Health" : "RocketLauncher");
                var stage =
                    Argument == "car"
                        ? Stages.DataOf(CarParts.Health)
                        : Stages.DataOf(WeaponType.RocketLauncher);
                var slot = stage.slots[0];

                game.Click("upgrade_find");
                game.Until(Strings.Instance.get_materialname(slot.materialId));
                game.Click("close");
                Refused(game, "IMPORT", confirm: true);

                Profile.SetCurrency(500, UserSettings.CreditsCode, "test");
                Pay(
                    game,
                    "IMPORT",
                    credits: Economy.Instance.GetImportCost(slot.materialId, slot.materialCount).prem
                );
                // The import brings the full count for the slot but must not install anything yet,
                // so no stage has been gained.
                Assert.Equal(
                    (slot.materialCount, 0),
                    (Inventory.GetMaterialCount(slot.materialId), StagesGained())
                );
                // Only cash is named, so Pay also checks that no credits are taken now that the
                // material is there.
                Pay(game, "STAGE UP", Economy.Instance.GetStageUpCost(stage, 0).soft);
            },
            screen
        );
        Play(static game =>
        {
            game.OpenMenu(TestProfile.Stored);
            Assert.Equal((1, 0), (StagesGained(), Inventory.GetTotalMaterialsCount()));
            // Fewer than the 500 granted shows that the import was paid for, and at least 1 that
            // it did not take everything.
            Assert.InRange(Profile.Credits, 1, 499);
        });

        // Adds the stages of both the car part and the weapon, so one check fits both cases and
        // also notices a stage given to the wrong one.
        static int StagesGained() => Stages.Of(CarParts.Health) + Stages.Of(WeaponType.RocketLauncher);
    }

    [Fact]
    public void A_car_level_costs_experience_and_the_weapon_entry_then_buys_the_weapon_stage()
    {
        Play(static game =>
        {
            game.OpenMenu(
                TestProfile.Rich,
                prepare: () => Supplies.ForStage(Stages.DataOf(WeaponType.RocketLauncher))
            );
            game.ClickWayTo<CarUpgradePanel>();
            game.Click("Car level");
            var car = Profile.getCurrentCar()!;
            int level = car.GetFakeLevel();
            // Only the experience still missing is charged. A car with 300 of 500 costs 200, so a
            // player with 1000 keeps 800. It is worked out before paying, as the purchase changes
            // both sides.
            long left = Profile.Xp - (car.MaxExp - car.Exp);
            // No amounts are given, so cash and credits must both stay the same: a car level costs
            // experience alone.
            Pay(game, "level up");
            Assert.Equal((level + 1, left), (car.GetFakeLevel(), Profile.Xp));

            game.Click("Part None");
            Pay(game, "Stage up", CarUpgradePanel.instance!.GetDollarPrice());
            // The car level is checked again to show that, after the switch to the weapon entry,
            // the button raised the weapon's stage and not the car once more.
            Assert.Equal((level + 1, 1), (car.GetFakeLevel(), Stages.Of(WeaponType.RocketLauncher)));
        });
    }

    [Fact]
    public void Weapons_are_refused_to_the_poor_and_bought_for_cash_or_credits()
    {
        string purse = Play(static game =>
        {
            game.OpenMenu(prepare: () => Profile.SetCurrency(0, UserSettings.CashCode, "test"));
            game.ClickWayTo<WeaponUpgradePanel>();
            Refused(game, "purchase", confirm: false);
            Assert.False(Profile.WeaponOwned(WeaponType.Machinegun));

            var prices = Economy.Instance.weaponPurchase;
            // Gives this weapon a price of 0 cash and 40 credits, so that the loop below covers a
            // purchase in credits as well. The refusal above comes first and uses the prices as
            // they were.
            prices[Array.FindIndex(prices, row => row.id == WeaponType.Funnybombs)] = new(
                WeaponType.Funnybombs,
                0,
                40
            );
            Profile.SetCurrency(1_000_000, UserSettings.CashCode, "test");
            Profile.SetCurrency(5000, UserSettings.CreditsCode, "test");
            foreach (var weapon in (WeaponType[])[WeaponType.Funnybombs, WeaponType.Machinegun])
            {
                game.Click($"{weapon}");
                var price = Economy.Instance.GetWeaponPrice(weapon);
                Pay(game, "purchase", price.soft, price.prem);
                Assert.False(game.CanClick("purchase"));
            }
            Console.WriteLine(Purse);
        });
        Play(
            static game =>
            {
                game.OpenMenu(TestProfile.Stored);
                Assert.Contains(Purse, Argument);
                Assert.True(
                    Profile.WeaponOwned(WeaponType.Machinegun) && Profile.WeaponOwned(WeaponType.Funnybombs)
                );
            },
            purse
        );
    }

    [Fact]
    public void A_complete_set_of_blueprints_gives_a_car_that_can_be_raced()
    {
        const CarIDs Prize = CarIDs.NecrolancerPro;
        Play(static game =>
        {
            game.OpenMenu(
                TestProfile.MidCampaign,
                prepare: () =>
                {
                    string set = EnumHandler.Get_CarCollectable_ByID(Prize);
                    // Pieces are numbered from 1 up to and including the size of the set, so the
                    // loop completes it exactly. The single mortar piece brings news of its own,
                    // which is closed before the car is viewed.
                    for (int piece = 1; piece <= Items.Instance.GetMaxCollectables(set); piece++)
                        Supplies.Blueprint($"{set}_{piece}");
                    Supplies.Blueprint("c_mortar_1");
                }
            );
            Assert.False(game.Sees(nameof(CollectableCompletePanel)));
            game.Click("close"); // the news of the mortar
            game.Click("blueprint_view");
            game.Until(nameof(MenuPage.Cars));
            game.Wait(1);
            game.Click(CarsPanel.instance!.t_selectButton);
            // Taking the car must also use up the finished set, or the next start would announce
            // it again.
            Assert.False(Inventory.HasCollectedItems());
        });
        Play(static game =>
        {
            game.OpenMenu(TestProfile.Stored);
            Assert.False(game.CanClick("blueprint_view"));
            Assert.Equal(Prize, Profile.CarID);
            var race = game.StartRace(new() { OwnCar = true });
            var grid = race.PlayerCar.Position;
            game.Hold(Key.Up, 4);
            Assert.Equal((int)Prize, race.PlayerCar.Require<CarInfo>().carID);
            // Compares the position after four seconds at full throttle with the place on the
            // grid, so the car must really drive and not merely be loaded.
            Assert.True(Vector3.Distance(grid, race.PlayerCar.Position) > 20);
        });
    }

    [Fact]
    public void Selling_the_ninth_material_pays_once_and_drops_the_second_page()
    {
        string purse = Play(static game =>
        {
            game.OpenMenu(prepare: () =>
            {
                // Eight of one material fill the first page and the ninth item goes to a second
                // one. Selling that one must leave a single page.
                Supplies.Material("m_70", 8);
                Supplies.Material("m_83", 1);
            });
            game.ClickWayTo<CarUpgradePanel>();
            game.Click("materials_title");
            game.Until(() => game.CanClick("m_70"), "the first page");
            Assert.False(game.CanClick("m_83"));
            // Dragging from the centre 400 to the left turns to the second page, and the wait lets
            // it come to rest before the click.
            game.Drag(Playtester.ScreenCentre, Playtester.ScreenCentre - new Vector2(400, 0));
            game.Wait(1.5f);
            game.Click("m_83");
            // A sale is a negative payment: Pay subtracts the amount, so -30 means that the cash
            // must grow by 30.
            Pay(game, "Sell material", -Economy.Instance.GetMaterialSellCost("m_83"));
            Assert.Equal(1, InventoryPrefab.instance!.pageCount);
            Assert.True(game.CanClick("m_70"));
            game.Click("b_Back");
            game.Until(nameof(MenuPage.CarUpgrades));
            Console.WriteLine(Purse);
        });
        Play(
            static game =>
            {
                game.OpenMenu(TestProfile.Stored);
                Assert.Contains(Purse, Argument);
                Assert.Equal(["m_70"], Inventory.GetMaterials().Select(item => item.name));
            },
            purse
        );
    }

    [Fact]
    public void Boosters_stay_installed_only_when_held_or_paid_for()
    {
        Play(static game =>
        {
            Economy.lockedFeatureLevel = 0;
            game.OpenMenu(TestProfile.Rich);
            // Sets prices the test can count on: 3 credits for nitro, 70 cash for health and 90
            // cash for damage. The shield is not listed, as the player is given one below.
            Economy.Instance.boostersPurchase =
            [
                new(BoosterType.Nitro, 0, 3),
                new(BoosterType.Health, 70, 0),
                new(BoosterType.Damage, 90, 0),
            ];
            Inventory.AddItem(ItemGenerator.HelperGenerateBoosterItem("booster_shield"), "");
            SeasonController.RaceAdvisor.Instance.Analyze(SeasonController.Instance.events[40]);
            // Fetched once and read again after later purchases, so this relies on the controller
            // changing this same list and not replacing it.
            var installed = BoosterController.Instance.installedBoosters;

            Pick("Shield", "Nitro", "Health");
            game.Click("boosters_confirm");
            game.Click("no");
            // Three were picked but the payment was declined, so only the shield, which the player
            // already held, may stay installed.
            Assert.Equal([BoosterType.Shield], installed);

            Pick("Nitro", "Health");
            Pay(game, "boosters_confirm", cash: 70, credits: 3);
            game.ClickWayTo<BoostersPanel>();
            game.Click("Booster Damage");
            Pay(game, "purchase", cash: 90);
            // Four boosters are installed and one of each is held. Damage was bought in the
            // boosters panel and not picked here, so buying there installs it too.
            Assert.Equal([1, 1, 1, 1], installed.Select(Inventory.GetBoosterCount));

            // Switches the panel on before picking, since confirming the earlier choice may have
            // closed it.
            void Pick(params string[] boosters)
            {
                TunersPanel.instance!.Node.Active = true;
                Array.ForEach(boosters, booster => game.Click("Add " + booster));
            }
        });
    }

    [Fact]
    public void A_rebuild_clears_the_wear_and_gives_the_screen_back()
    {
        Play(static game =>
        {
            GlobalClass.disableMechanic = false;
            game.OpenMenu(prepare: () => Profile.getCurrentCar()!.wearout_current = 5);
            game.ClickWayTo<CarUpgradePanel>();
            game.ClickWayTo<PanelMechanic>();
            game.Until(Strings.Instance.get_o("_mechanic_msg_wearout"));
            game.Click("mechanic_rebuild");
            // This click can only work once the rebuild has finished and released the screen, so
            // it checks the second half of the test's name.
            game.Click("b_Back");
            // The wear of 5 is gone, and the rebuild is recorded as one upgrade of the car's wear.
            Assert.Equal(
                (0, 1),
                (Profile.getCurrentCar()!.wearout_current, Profile.getCurrentCar()!.wearout_upgrade)
            );
        });
    }

    [Fact]
    public void The_tutorial_leads_a_penniless_player_through_the_first_upgrade()
    {
        Play(static game =>
        {
            game.OpenMenu(prepare: () =>
            {
                // The materials are there but the cash is zero, so the upgrade can only succeed if
                // the tutorial asks no money for it.
                Supplies.ForStage(Stages.DataOf(CarParts.Health));
                Profile.SetCurrency(0, UserSettings.CashCode, "test");
                Profile.TutorialStep = nameof(TutorialPanel.TutorialStep.AwaitingUpgradeCarPart);
            });
            const string Listen = "Curator button",
                Follow = "Tutorial target";
            foreach (string button in (string[])[Listen, Follow, Follow, Follow, Listen])
            {
                // The target keeps the same name from step to step. The pause gives the next step
                // time to take over, so that the click does not land on the previous one.
                game.Wait(1.5f);
                game.Click(button);
            }
            game.Click("b_Back");
            game.Until(nameof(MenuPage.Garage));
            Assert.Equal(
                (1, 0, 0),
                (Stages.Of(CarParts.Health), Profile.Cash, Inventory.GetTotalMaterialsCount())
            );
        });
    }

    [Fact]
    public void A_photo_of_the_car_is_saved_and_the_menu_goes_on()
    {
        Play(static game =>
        {
            game.OpenMenu();
            foreach (string button in (string[])["eye", "camera", "ok"])
                game.Click(button);
            var photo = Texture.Decode(File.ReadAllBytes(DataFolder.File(CaptureImage.FileName)))!;
            Assert.Equal((Screen.Width, Screen.Height), (photo.Width, photo.Height));
            // The centre and a point near the corner must differ, which rules out a picture of one
            // plain colour.
            Assert.NotEqual(photo.Sample(0.5f, 0.5f), photo.Sample(0.1f, 0.1f));
        });
    }

    /// <summary>
    /// Works out the expected balances before the click and always checks both currencies, so an
    /// amount left at 0 means that this currency must not change. The question must appear, as the
    /// click on yes is not optional. The wait lets a second charge show itself.
    /// </summary>
    static void Pay(Playtester game, string button, int cash = 0, int credits = 0)
    {
        var left = (Profile.Cash - cash, Profile.Credits - credits);
        game.Click(button);
        game.Click("yes");
        game.Wait(2);
        Assert.Equal(left, (Profile.Cash, Profile.Credits));
    }

    /// <summary>
    /// Tries to buy without the means. Set confirm where a yes is asked for before the refusal. The
    /// offer window must then lead to the store, and closing it must leave the whole purse
    /// unchanged, materials included.
    /// </summary>
    static void Refused(Playtester game, string button, bool confirm)
    {
        string before = Purse;
        game.Click(button);
        if (confirm)
            game.Click("yes");
        game.Until("shop_to_store");
        game.Click("close");
        Assert.Equal(before, Purse);
    }

    /// <summary>
    /// Starts a race with the player's own car and reads the top speed its handler works with, not
    /// the figure shown in the menu. The game stays in the race, so a caller that needs the menu
    /// must open it again.
    /// </summary>
    static float TopSpeedInARace(Playtester game) =>
        game.StartRace(new() { OwnCar = true }).playerCarHandler.MaxSpeed;
}
