/*
 * Drives the garage screens by clicking named nodes and checks what they show against the
 * inventory, the stage tables and the player's car. A test usually puts the game into a state,
 * opens the menu, clicks through to a panel and runs time so that animations settle before
 * anything is read. The last tests skip the screens and check the arithmetic of Stages, on which
 * the displayed figures rest. Give and AddMaterialsForSpeed supply materials for upgrades.
 */
namespace Darodo.Menus.Tests.Garage;

public sealed class UpgradeScreenTests : MenuTest
{
    /// <summary>
    /// Only the materials for Speed are in hand, so one part counts as upgradeable; installing that
    /// stage uses the chance up and the count must follow without the panel being reopened.
    /// </summary>
    [Fact]
    public void The_top_bar_counts_the_parts_that_can_still_be_upgraded()
    {
        OpenMenu();
        AddMaterialsForSpeed();
        Click("b_carLevel");
        Run(1);
        var panel = The<CarUpgradePanel>();
        var count = panel.Node.GetBelow<TopBar>()!.l_upgradeable;
        Assert.Equal("1", count.Text);
        panel.CarpartSelected(CarParts.Speed);
        panel.UpgradeInstalledFromTutorial();
        Assert.Equal("0", count.Text);
    }

    [Fact]
    public void The_top_bar_counts_anew_after_a_sale_and_after_a_crate()
    {
        OpenMenu();
        AddMaterialsForSpeed();
        Click("b_carLevel");
        Click("materials_title");
        Run(1);
        var count = MenuController.Instance!.Node.GetBelow<TopBar>()!.l_upgradeable;
        // ConfirmSell acts on the static matForSale, so the choice has to be made first. Selling
        // it leaves a Speed slot short, which takes the count from 1 to 0.
        InventoryPrefab.matForSale = Inventory.GetMaterials()[0];
        InventoryPrefab.instance!.ConfirmSell();
        Assert.Equal("0", count.Text);
        AddMaterialsForSpeed();
        // The materials are added straight to the inventory; the label is read only after the
        // crate panel's click, which is the event that must bring the new count.
        The<OpenCratePanel>().OnClick();
        Assert.Equal("1", count.Text);
    }

    [Fact]
    public void Each_page_of_materials_comes_to_rest_at_the_same_place()
    {
        OpenMenu();
        Give("m_70", 24);
        Click("b_carLevel");
        Click("materials_title");
        Run(1);
        var pager = InventoryPrefab.instance!.scroll_grid.Node.Require<MoraqCenterOnChild>();
        // The query is lazy: pages are turned only while Assert.Single walks it, once per page.
        // Two seconds pass before each reading so that the scroll has come to rest, and rounding
        // to three decimals keeps float noise from making two places out of one.
        var places = Enumerable
            .Range(0, 3)
            .Select(page =>
            {
                pager.ChangePageTo(page);
                Run(2);
                return MathF.Round(pager.centeredObject!.Position.X, 3);
            });
        Assert.Single(places.Distinct());
    }

    [Fact]
    public void The_import_is_for_the_first_slot_that_is_short()
    {
        OpenMenu();
        var stage = Stages.DataOf(CarParts.Health);
        // The second slot is given a need of 3 and slotCount is raised so that it is used. The
        // first slot is filled completely and the second holds 1, so the import must be for 3 - 1
        // = 2 of m_83.
        stage.slots[1].Init("m_83", 3);
        stage.slotCount = 2;
        Give(stage.slots[0].materialId, stage.slots[0].materialCount);
        Give("m_83", 1);
        Click("b_carLevel");
        Click("Part Health");

        var panel = The<CarUpgradePanel>();
        Assert.Equal(("m_83", 2), (panel.GetProductName(), panel.GetNeededMaterials()));
        Assert.Equal(
            (0, Economy.Instance.GetImportCost("m_83", 2).prem),
            (panel.GetDollarPrice(), panel.GetCreditPrice())
        );
        // The glow marks the slot that the import is for, not the one already filled.
        Assert.Equal([false, true], panel.upgradeView.items.Select(item => item.s_glow.Node.Active));
    }

    [Fact]
    public void Thousands_are_shortened_beside_a_whole_gain_and_the_shop_leaves_out_the_cars_bonus()
    {
        Player.CarAdded(CarIDs.Rusty); // rams harder
        Player.CarID = CarIDs.Rusty;
        OpenMenu();
        Click("b_carLevel");
        Click("Part Health");
        // A figure in the thousands is cut to one decimal and a k, while the gain after it stays a
        // whole number between a colour code and its closing mark, as in 1.2k[99ff00]+80[-].
        Assert.Matches(@"^1\.\dk\[\w+\]\+\d+\[-\]$", The<CarUpgradePanel>().statsView.l_stat!.Text);

        var shop = The<CarsPanel>().carDataView;
        shop.UpdateData(CarIDs.Rusty);
        int ram = int.Parse(shop.stats.Find(stat => stat.Part == CarParts.Ram)!.Figure.Text);
        float bonus = Items.Instance.bonusClass.GetCarBonus(CarIDs.Rusty, CarParts.Ram);
        // The shop shows the bare figure and Stages.Points includes the car's bonus, cut to a
        // whole number. With 100 points and a bonus of 0.25 they would read 100 and 125.
        Assert.Equal(ram + (int)(bonus * ram), Stages.Points(CarParts.Ram));
        // Without this the equality above would also hold for a car that has no bonus, and would
        // prove nothing.
        Assert.True(bonus > 0);
    }

    /// <summary>
    /// The player drives Rusty and has been given nothing of RustyPro, so the differences come from
    /// comparing the two cars and not from progress towards the second.
    /// </summary>
    [Fact]
    public void The_better_version_of_a_car_shows_gains_before_any_blueprint_of_it_is_found()
    {
        Player.CarAdded(CarIDs.Rusty);
        Player.CarID = CarIDs.Rusty;
        OpenMenu();
        var shop = The<CarsPanel>().carDataView;
        shop.UpdateData(CarIDs.RustyPro);
        Assert.All(shop.stats, stat => Assert.Equal(shop.c_positive, stat.Difference.Foreground!.Color));
    }

    [Fact]
    public void A_diagnosis_takes_a_second_and_a_rebuild_names_the_car_and_its_count()
    {
        var car = Player.getCurrentCar()!;
        car.wearout_current = 5;
        car.wearout_upgrade = 2;
        // The mechanic has to be enabled before the menu opens and its button is clicked.
        GlobalClass.disableMechanic = false;
        OpenMenu();
        Click("b_carLevel");
        Click("Mechanic");
        Run(1);
        var mechanic = The<PanelMechanic>();
        mechanic.StartDiagnostic();
        Run(0.5f);
        // The condition is still hidden after half a second and must be visible after two and a
        // half, which brackets the one-second diagnosis.
        Assert.False(mechanic.t_condition.Active);
        Run(2);
        Assert.True(mechanic.t_condition.Active);
        Assert.Equal(mechanic.coditionColorRed.G, mechanic.pbWearout.Foreground!.Color.G, 3);

        string verdict = mechanic.l_mechanic_message.Text;
        // Clicking the mechanic swaps the message for another, and a second click brings the
        // verdict back.
        mechanic.MechanicClicked();
        Assert.NotEqual(verdict, mechanic.l_mechanic_message.Text);
        mechanic.MechanicClicked();
        Assert.Equal(verdict, mechanic.l_mechanic_message.Text);

        // The request is read before the rebuild, so extra1 carries the 2 rebuilds already made;
        // the rebuild then clears the wear and raises that count to 3.
        var request = PurchaseEntry.Body(mechanic.GetPurchaseRequest())["requests"][0];
        Assert.Equal(
            (EnumHandler.Get_CarName_ByID(car.carID) + "_rebuild", "2"),
            (request["name"].Text, request["extra1"].Text)
        );

        Click("mechanic_rebuild");
        Assert.Equal((0, 3), (car.wearout_current, car.wearout_upgrade));
    }

    [Fact]
    public void A_booster_taken_out_in_the_shop_is_still_held()
    {
        Economy.lockedFeatureLevel = 0;
        OpenGarage();
        Inventory.AddItem(ItemGenerator.HelperGenerateBoosterItem("booster_nitro"), "test");
        Click("boosters_title");
        Run(1);
        Click("Booster Nitro");
        Click("booster_install");
        Click("booster_uninstall");

        Assert.Empty(BoosterController.Instance.installedBoosters);
        // The install button stands for a booster still in hand: taking it out must empty the
        // fitted list without using the item up.
        Assert.True(The<BoostersPanel>().b_install.Active);
    }

    [Fact]
    public void The_tuners_show_the_gain_of_a_booster_fitted_before_and_cancelling_takes_all_out()
    {
        OpenGarage();
        BoosterController.Instance.InstallBooster(BoosterType.Nitro);
        // The booster is fitted and the event analysed before the panel is activated, so the gain
        // must be picked up when the panel opens and not from a click.
        SeasonController.RaceAdvisor.Instance.Analyze(SeasonController.Instance.GetEvent(43));
        The<TunersPanel>().Node.Active = true;
        var power = The<TunersPanel>().l_power;
        Assert.Contains("+", power.Text);
        string plain = power.Text.Split(' ')[0];
        // The same button both adds and removes. Nitro is already fitted, so this click takes it
        // out and only the plain figure before the space remains.
        Click("Add Nitro");
        Assert.Equal(plain, power.Text);

        Click("Add Nitro");
        Click("Add Damage");
        // Asking about a booster changes the description only; the count below stays at the two
        // that were added.
        Click("About Shield");
        Assert.Equal(Strings.Instance.get_boostdesc(BoosterType.Shield), The<TunersPanel>().l_desc.Text);
        Assert.Equal(2, BoosterController.Instance.installedBoosters.Count);

        Click("cancel");
        Assert.Empty(BoosterController.Instance.installedBoosters);
    }

    [Fact]
    public void Nothing_is_offered_beyond_the_last_stage()
    {
        var car = Player.getCurrentCar()!;
        car.SetStageForCarPart(CarParts.Ram, car.GetMaxFakeLevel());
        Player.GetReferenceWeapon()!.SetStage(HardcodedBalance._PRODUCTION_MAX_WEAPON_STAGE);
        // Materials are in hand for the rocket launcher, so the closing check that nothing can be
        // upgraded does not pass merely because they are lacking.
        foreach (var slot in Stages.DataOf(WeaponType.RocketLauncher).UsedSlots)
            Give(slot.materialId, slot.materialCount);
        OpenMenu();
        Click("b_carLevel");
        Run(1);

        var view = The<CarUpgradePanel>().upgradeView;
        Assert.Equal((false, true), (view.b_buy.Active, view.l_lvl_required.Node.Active));
        Click("Part Ram");
        Assert.Equal((false, false, true), (view.b_buy.Active, view.b_find.Active, view.l_maxed.Node.Active));
        Assert.False(CarUpgradePanel.ThereIsSomethingToUpgrade());
    }

    [Fact]
    public void A_count_under_way_does_not_write_over_the_next_selection()
    {
        OpenMenu();
        Click("b_carLevel");
        Click("Part Health");
        var panel = The<CarUpgradePanel>();
        // This starts a count towards the new Health figures. The selection changes at once, and
        // the texts are noted before any frame runs, so a count that went on would show as a
        // difference two seconds later.
        panel.UpgradeInstalledFromTutorial();
        panel.CarpartSelected(CarParts.Nitro);
        var shown = (panel.statsView.l_stat!.Text, panel.lineIndicatorNB.l_points.Text);
        Run(2);
        Assert.Equal(shown, (panel.statsView.l_stat.Text, panel.lineIndicatorNB.l_points.Text));
    }

    [Fact]
    public void The_details_of_each_weapon_on_sale_are_those_of_its_table()
    {
        var rows = ReadData("weapons2.json")["weapons"];
        Assert.All(
            WeaponUpgradePanel.weapons,
            weapon =>
            {
                // Single also fails when a weapon has no row in the table or more than one.
                var row = rows.Single(row => row["weapon"].Text == EnumHandler.Get_WeaponName_ByID(weapon));
                Assert.Equal(
                    [
                        $"{row["ammunition"].Int}",
                        $"{row["aimrangemin"].Float}",
                        $"{row["aimrangemax"].Float}",
                        $"{row["damageonbody"].Float * 100:0}% / {row["damageonshield"].Float * 100:0}%",
                        weapon is WeaponType.Mortar or WeaponType.Plasmaball
                            ? $"{row["damageradius"].Float}"
                            : "0",
                    ],
                    ((int[])[0, 2, 3, 4, 5]).Select(line =>
                        Strings.Instance.get_weapon_detail(weapon, $"_bp{line}")
                    )
                );
            }
        );
    }

    [Fact]
    public void A_slot_of_the_showroom_car_holds_one_weapon_and_one_shell()
    {
        OpenMenu();
        var mount = Find.First<MenuWeaponInitializer>()!;
        // The mount is emptied first, because asking for the weapon it already holds gives null,
        // as the second call shows.
        mount.RemoveWeapons();
        Assert.NotNull(mount.SwitchWeapon(WeaponType.Mine, isItFront: false, withHologram: true));
        Assert.Null(mount.SwitchWeapon(WeaponType.Mine, isItFront: false, withHologram: true));
        // The models are kept here because the switch to Oil replaces both references; afterwards
        // they are needed to see that the old weapon and its shell were destroyed.
        Node[] mine = [mount.initializedWeapons[1]!, mount.shellInstance!];

        mount.SwitchWeapon(WeaponType.Oil, isItFront: false, withHologram: true);
        RunFrames();
        Assert.All(mine, model => Assert.True(model.IsDestroyed));
        Assert.Equal(mount.Node.Position + new Vector3(-2.9f, 0, 0.5f), mount.shellInstance!.Position);
    }

    /// <summary>
    /// The positions put the button on both sides of the screen and both above and below its
    /// middle, so the two lines have to turn in different directions.
    /// </summary>
    [Theory]
    [InlineData(900, 300)]
    [InlineData(-700, 500)]
    [InlineData(-400, -600)]
    [InlineData(20, -400)]
    public void A_callout_from_a_button_reaches_its_dot(float buttonX, float buttonY)
    {
        OpenMenu();
        var callout = new LineIndicator
        {
            line1 = new() { Pivot = Pivot.Left },
            line2 = new() { Pivot = Pivot.Left },
            dot = new("Dot"),
            l_points = new(),
            s_text_bg = new(),
        };
        var button = new Node("Button").With(new Widget { Width = 200, Height = 100 });
        button.LocalPosition = new(buttonX, buttonY, 0);
        Node[] parts =
        [
            .. ((Widget[])[callout.line1, callout.line2, callout.l_points]).Select(part =>
                new Node("Part").With(part)
            ),
        ];
        // The button, the dot and the lines hang from one parent, so their local positions can be
        // compared directly.
        MenuController.Instance!.Node.With(
            new Node("Callout").With([button, callout.dot, .. parts]).With(callout)
        );
        callout.SetActiveButton(button);
        callout.SetTarget(MenuGarage2.instance!._carPivot);
        RunFrames();

        Assert.InRange(Vector3.Distance(EndOf(callout.line1), callout.line2.Node.LocalPosition), 0, 3);
        Assert.InRange(Vector3.Distance(EndOf(callout.line2), callout.dot.LocalPosition), 0, 3);

        // The lines have their pivot at the left, so the node lies at the start and the end is one
        // width away along the turned axis.
        static Vector3 EndOf(Sprite line) =>
            line.Node.LocalPosition + line.Node.LocalRotation.Apply(Direction.Right * line.Width);
    }

    /// <summary>
    /// A product of floats can land just under a whole number, and cutting 359.99997 to an int
    /// would show 359 instead of 360.
    /// </summary>
    [Fact]
    public void A_whole_figure_is_not_shown_as_one_less() =>
        Assert.Equal(
            (360, 1050, 2100),
            (
                Stages.Damage(WeaponType.Mine),
                Stages.Points(CarIDs.Stephanie, CarParts.Health, []),
                Stages.Points(CarIDs.Stephanie, CarParts.Nitro, [])
            )
        );

    /// <summary>
    /// A bonus of 1 adds the full base value, so the points double, while the gain is worked out
    /// without the bonus and stays as it was. Both are read before the table changes.
    /// </summary>
    [Fact]
    public void The_next_stage_of_a_part_is_worth_as_much_on_a_car_with_a_bonus_for_it()
    {
        var (points, gain) = (Stages.Points(CarParts.Shield), Stages.Gain(CarParts.Shield));
        Items.Instance.bonusClass.carBonusTable[Profile.CarID] = [new(CarParts.Shield, 1)];
        Assert.Equal((2 * points, gain), (Stages.Points(CarParts.Shield), Stages.Gain(CarParts.Shield)));
    }

    [Fact]
    public void A_weapons_next_stage_adds_the_damage_that_is_shown_beside_it()
    {
        foreach (var weapon in Items.UpgradableWeapons)
        {
            if (!Profile.WeaponOwned(weapon))
                Profile.WeaponAdded(weapon);
            // The promise has to be read before the upgrade, since both figures move on with the
            // stage. The weapon is part of the compared pair so that a failure names it.
            int promised = Stages.Damage(weapon) + Stages.Gain(weapon);
            Profile.UpgradeWeapon(weapon);
            Assert.Equal((weapon, promised), (weapon, Stages.Damage(weapon)));
        }
    }

    static void Give(string material, int amount) =>
        Inventory.AddItem(ItemGenerator.HelperGenerateMaterialItem(material, amount), "test");

    /// <summary>
    /// Amounts are read from the slots of the stage that is next at the time of the call, so after
    /// an upgrade the same call supplies a different stage.
    /// </summary>
    static void AddMaterialsForSpeed()
    {
        foreach (var slot in Stages.DataOf(CarParts.Speed).UsedSlots)
            Give(slot.materialId, slot.materialCount);
    }
}
