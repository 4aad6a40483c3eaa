/*
 * Tests small components of the garage one by one, many of them on nodes that the test builds for
 * itself. OpenGarage supplies the surroundings they work on, such as the orbit camera, the
 * showroom and the top bar; the last two tests need none of it. Components that answer a click go
 * through Tap, which lays a button over the whole menu and clicks it. As adding a component to a
 * node may start it at once, its fields, tags and surroundings are prepared beforehand.
 */
namespace Darodo.Menus.Tests.Garage;

/// <summary>The garage's small components, those included that no screen carries.</summary>
public sealed class GarageWidgetTests : MenuTest
{
    static CamMouseOrbit Orbit => CamMouseOrbit.Instance!;

    [Fact]
    public void A_swipe_and_a_tilt_turn_the_camera_unless_its_input_is_off()
    {
        OpenGarage();
        // A drag of eight steps of 50, from 600 to 950, with a frame for each so that the camera
        // sees it as movement and not as a jump.
        Action swipe = () =>
        {
            for (int step = 0; step < 8; step++)
            {
                InputFeed.Touch(0, step == 0 ? TouchStage.Began : TouchStage.Moved, new(600 + 50 * step, 540));
                RunFrames();
            }
            InputFeed.Touch(0, TouchStage.Ended, new(950, 540));
        };

        // The ranges check the direction and rough size only, as the exact angle depends on how
        // the camera slows down. The swipe turns it one way and the tilt the other.
        Assert.InRange(TurnOf(swipe), 5, 45);
        Assert.InRange(TurnOf(() => InputFeed.Tilt(new(0.8f, 0, 0))), -45, -3);
        new Node("Popup").Add<CamDeactivator>();
        // The same swipe no longer counts; up to 2 degrees of turning left over from the tilt are
        // allowed.
        Assert.InRange(TurnOf(swipe), -2, 0);

        float TurnOf(Action input)
        {
            float before = Orbit.hAngle;
            input();
            Run(0.5f);
            return Orbit.hAngle - before;
        }
    }

    [Fact]
    public void Panels_that_come_and_go_stop_and_restore_the_camera()
    {
        OpenGarage();
        var follower = new Node("Follower").With(new CamFixTo { Pos = Orbit.Node });
        // Carries the id of the garage panel, because it is the closing of that panel that has to
        // stop the camera.
        var panel = new Node("Panel").With(
            new handlerPanelActivity { _id = MainMenu_Buttons.instance!._panelGarageId }
        );
        Orbit.SetCamRotation(90, 30);
        Run(2);
        Assert.Equal(Orbit.Node.Position, follower.Position);

        panel.Active = false;
        Assert.False(Orbit.IsActive);

        // Closing a node with a CamRestorer has to undo the rotation to 90 set above and bring the
        // camera back to 315.
        new Node("Other").With(new CamRestorer()).Active = false;
        Assert.Equal(315, Orbit.Node.Euler.Y, 1);
    }

    [Theory]
    [InlineData(CarIDs.Phantom, CarIDs.PhantomPro, true)]
    [InlineData(CarIDs.PhantomPro, CarIDs.Phantom, false)]
    [InlineData(CarIDs.Car33, CarIDs.Car33, false)]
    public void The_showroom_swaps_a_car_and_its_Pro_version(CarIDs shown, CarIDs swapped, bool toPro)
    {
        OpenGarage();
        bool? reported = null;
        MenuGarage2.proClicked += (isPro, _) => reported = isPro;

        MenuGarage2.instance!.selectNewCar(shown);
        // A car without a Pro version, as in the last row, must stay on show and report false.
        MenuGarage2.instance.ProClicked();

        Assert.Equal((swapped, toPro), (MenuGarage2.instance.CurrentCarId, reported));
    }

    [Fact]
    public void A_car_confirmation_locks_the_prices_the_top_bar_and_the_camera_while_it_shows()
    {
        OpenGarage();
        var price = new Node("Price").With(new Widget(), new HitBox()).Add<Button>();
        var home = The<GarageScreen>().Node;
        var store = home.Require<TopBarAdd>().GetTopBar().b_shop.Require<HitBox>();
        // Starts inactive, so that the first pass of the loop really opens it and the second
        // closes it.
        var popup = new Node("Confirmation", home) { Active = false }.With(
            new ConfirmCarPurchase { dollarButton = price, creditButton = price }
        );

        foreach (bool shows in (bool[])[true, false])
        {
            popup.Active = shows;
            Assert.Equal((!shows, !shows, !shows), (price.Usable, store.Enabled, Orbit.Enabled));
        }
    }

    [Fact]
    public void Shortcuts_lead_to_the_car_the_weapon_and_the_screen_that_they_name()
    {
        OpenGarage();
        // Only names the car. The shop is opened by the click after it and has to pick that choice
        // up.
        new GoToCarsPanel { carToSelect = CarIDs.Space }.GoToPanel();
        Click("garage_cars");
        RunUntil(() => MenuGarage2.instance!.CurrentCarId == CarIDs.Space);

        Run(1);
        Click("b_fuel");
        RunUntil(() => The<PanelFuel>().Node.Active);
        Tap(new BackFromFuel());
        // The fuel screen was opened from the shop, so the way back must lead there and not home.
        Assert.Equal((false, true), (The<PanelFuel>().Node.Active, The<CarsPanel>().Node.Active));

        Click("b_Back");
        Click("garage_weapons");
        Run(1);
        Tap(Selection(WeaponType.Mine));
        Assert.Equal(WeaponType.Mine, The<WeaponUpgradePanel>().selectedWeapon);
        // This weapon has to be collected, so the click opens the popup about that and leaves the
        // selection on the Mine.
        Tap(Selection(WeaponType.Mortar));
        Assert.Equal(
            (WeaponType.Mine, true),
            (The<WeaponUpgradePanel>().selectedWeapon, The<CollectablePopup>().Node.Active)
        );

        static WeaponSelection Selection(WeaponType weapon)
        {
            var button = new WeaponSelection
            {
                weaponType = weapon,
                s_icon = new(),
                s_collecting = new("Tag"),
                l_caption = new(),
            };
            // Called by hand once the fields are filled, since no screen sets this button up.
            button.Init();
            return button;
        }
    }

    [Fact]
    public void The_power_tip_tells_its_second_step_and_then_goes()
    {
        OpenGarage();
        List<string> told = [];
        CarPowerTip.tipShown += told.Add;
        var tip = new CarPowerTip
        {
            l_tip = new(),
            ta_tip = new Node("Fade").With(new Widget()).Add<AlphaTween>(),
        };

        // The first tap completes step 1 and brings up step 2, the second completes that and hides
        // the tip. With two taps the button is not destroyed, so the tip's node can still be
        // checked.
        Tap(tip, times: 2);

        Assert.Equal(["tip2_step1_completed", "tip2_step2_shown", "tip2_step2_completed"], told);
        Assert.False(tip.Node.Active);
    }

    [Fact]
    public void The_neon_sign_hides_the_interface_until_it_or_escape_brings_that_back()
    {
        OpenGarage();
        var lens = Find.Tagged("uiCamera")!.Require<Camera>();
        foreach (var bringBack in (Action[])[() => Click("Neon sign"), () => InputFeed.Tap(Key.Escape)])
        {
            Click("Neon sign");
            Assert.False(lens.Enabled);
            bringBack();
            RunFrames(2);
            Assert.True(lens.Enabled);
        }
        // The Escape that brought the interface back must not also ask about leaving the game.
        Assert.False(MenuController.Instance!.exitGamePopup.Active);
    }

    [Fact]
    public void The_plain_views_show_the_materials_the_thresholds_and_the_coming_tank()
    {
        OpenGarage();
        var icon = The<CarUpgradePanel>().upgradeView.itemTemplate;
        var row = new InventoryView { itemTemplate = icon, itemsContainer = new("Row") };
        var dots = new Node("Dots").Add(
            new UpgradeDots { dotPrefab = new(() => new Node("Dot").With(new Sprite())) }
        );
        // Set before the TankIncreasePanel is added, which shows the largest amount plus this 2.
        GlobalClass.Instance.tankIncrease = 2;
        Node note = new("Note");

        row.InitItems([ItemGenerator.HelperGenerateMaterialItem("m_70", 3)]);
        // A second InitItems has to replace the first row, not add to it: one item with "x2"
        // remains.
        row.InitItems([ItemGenerator.HelperGenerateMaterialItem("m_83", 2)]);
        var tank = new Node("Tank").Add(new TankIncreasePanel { l_tankCapacity = new() });
        new Node("Switch").Add(new DisableFuelNotification { elements = new() { deactivateUI = [note] } });
        var stock = UpgradeClass.Instance.GetTotalCarPartsUpgrade(
            Player.CarID,
            Inventory.GetInstalledUpgrades(Player.CarID)
        );

        Assert.Equal("x2", Assert.Single(row.items).l_amount.Text);
        // One dot for every ten levels, rounded down: 57 levels would give 5 dots.
        Assert.Equal(Items.Instance.virtualPtsPerLevel.Length / 10, dots.dots.Count);
        Assert.True(dots.CalculateMaxValue(stock, CarParts.Ram)[0] > stock.GetQuantity(CarParts.Ram));
        Assert.Equal(($"{Fuel2.MaxAmount + 2}", false), (tank.l_tankCapacity.Text, note.Active));
    }

    [Fact]
    public void A_weapon_gets_copies_of_its_materials_but_its_effects_keep_theirs()
    {
        var shared = new Material(Shader.Unlit);
        DrawnMesh[] parts = [new(null, shared), new(null, shared), new(null, shared)];
        var weapon = new Node("Weapon").With(parts.Select(part => new Node("Part").With(part)));
        // The tag has to be there before the component is added, as the materials are exchanged
        // during Add, without a frame being run.
        parts[2].Node.Tag = "SpecEffect";

        weapon.Add<SetShaderPerformOnWeapon>();

        Assert.NotSame(shared, parts[0].SharedMaterial);
        // The first two parts share one copy, so a material is copied once for the weapon and not
        // once for each mesh.
        Assert.Equal([parts[0].SharedMaterial, shared], [parts[1].SharedMaterial, parts[2].SharedMaterial]);
    }

    [Fact]
    public void A_projection_follows_its_camera()
    {
        var projector = new Node("Projector").Add<Camera>();
        var surface = new DrawnMesh(null, new Material(Shader.Unlit));
        new Node("Surface").With(
            surface,
            new TextureMultiProjector { Cam = [projector], MatrixNamesToBind = ["_View"] }
        );
        // A first frame with the camera at its old place makes sure that the matrix is renewed
        // after a move and not just set once.
        RunFrames();

        projector.Node.Position = new(1, 2, 3);
        RunFrames();

        Assert.Equal(projector.ViewProjection, surface.Material.GetMatrix("_View"));
    }

    /// <summary>Clicks a component on a button of its own, above the whole menu.</summary>
    void Tap(Component target, int times = 1)
    {
        // The depth of 1000 puts the button above whatever the menu shows, so the click in the
        // middle reaches the target.
        var button = Darodo
            .Content.Theme.FullScreen("Tapped")
            .With(new HitBox(), new Panel { Depth = 1000 }, target);
        MenuController.Instance!.Node.With(button);
        Run(1);
        for (int tap = 0; tap < times; tap++)
        {
            InputFeed.MovePointer(new(960, 540));
            InputFeed.Tap(Key.MouseLeft);
            Run(0.6f);
        }
        // After a single tap the button goes, or it would cover the menu for the clicks that
        // follow.
        if (times == 1)
            button.Destroy();
    }
}
