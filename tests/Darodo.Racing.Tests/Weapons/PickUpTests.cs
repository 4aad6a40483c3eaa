/*
 * Moves cars onto weapon modules and recharge pads and checks what they carry or regain. DriveOver
 * does the moving, and Shown reads the weapons that are visible on a car. Further tests count what
 * the tracks offer, and compare the aiming sight with its target on screen.
 */
using Darodo.Content;

namespace Darodo.Racing.Tests.Weapons;

public sealed class PickUpTests : FiringRangeTest
{
    [Fact]
    public void A_module_replaces_the_weapon_of_its_own_slot_for_every_car()
    {
        // The machinegun and the mortar share a slot, so the module should swap that one and leave
        // the mine. The rival starts with nothing and ends with the mortar alone.
        Arm(Player, WeaponType.Mine);
        Arm(Player, WeaponType.Machinegun);
        var module = PickUps.FlatModule(null, WeaponType.Mortar);
        module.Position = Place(12);
        module.Require<WeaponModuleFlat>().Init();

        DriveOver(Player, module);
        DriveOver(Rival, module);

        Assert.Equal([WeaponType.Mortar, WeaponType.Mine], Shown(Player));
        Assert.Equal([WeaponType.Mortar], Shown(Rival));
    }

    [Fact]
    public void A_pad_gives_all_then_half_until_it_has_recharged_and_keeps_its_charge_from_a_whole_car()
    {
        var node = RechargePads.Add(new Node("Pads") { Position = Place(12) }, ModuleType.Health);
        var pad = node.Require<RechargeModule>();
        pad.Init();
        float HealthAfterPassing(float share)
        {
            Player.health = share * Player.maxHealth;
            DriveOver(Player, node);
            return Player.health / Player.maxHealth;
        }

        // A whole car leaves the pad full. The next pass lifts 0.1 to 1, the one after adds half,
        // 0.1 + 0.5 = 0.6, and five seconds later it fills again. The count is 3 because the first
        // of the four passes took nothing.
        HealthAfterPassing(1);
        Assert.Equal(RechargeModule.ChargeState.Full, pad.chargeState);
        Assert.Equal(1, HealthAfterPassing(0.1f), 0.01f);
        Assert.Equal(0.6f, HealthAfterPassing(0.1f), 0.01f);
        Run(5);
        Assert.Equal(1, HealthAfterPassing(0.1f), 0.01f);
        Assert.Equal(3, Player.carAchievementStats!.numberOfHealthPickUps);
    }

    [Fact]
    public void A_pad_that_was_never_charged_gives_nothing()
    {
        var pad = RechargePads.Add(new Node("Idle pads"), ModuleType.Health);
        // Halved so that any healing would show.
        float health = Player.health /= 2;
        DriveOver(Player, pad);
        Assert.Equal(health, Player.health);
    }

    [Fact]
    public void Every_track_offers_nine_weapons_but_a_time_trial_only_nitro()
    {
        foreach (var track in Track.All)
        {
            var modules = Scene
                .All.Single(scene => scene.Index == track.Id)
                .BuildDormant()
                .SelectMany(root => root.GetAllBelow<WeaponModule>(includeInactive: true));
            Assert.Equal(9, modules.Select(module => module.weaponType).Distinct().Count());
        }

        BeginStanding(new() { Mode = RaceType.TimeTravel });

        Assert.Empty(Find.All<WeaponPickUp>());
        Assert.Equal([ModuleType.Nitro], Find.All<RechargeModule>().Select(pad => pad.moduleType).Distinct());
    }

    [Fact]
    public void The_sight_slides_onto_the_target_and_turns_red_without_ammunition()
    {
        Put(Rival, ahead: 30, right: 5);
        var gun = Arm(Player, WeaponType.RocketLauncher).WeaponGunInfo!;
        var sight = AimGUIDynamic.instance!;
        Run(2);

        // The sight and the rival are drawn by different cameras, so they can be compared only as
        // screen points.
        var drawnAt = sight.menuCamera.WorldToScreen(sight.Node.Position).AsVector2();
        Assert.True(Vector2.Distance(drawnAt, Camera.Main!.WorldToScreen(Rival.Node.Position).AsVector2()) < 5);

        gun.ammoQuantity = 0;
        Run(0.1f);
        Assert.Equal((Vector3.Zero, Color.Red), (sight.Node.LocalPosition, sight.sprite!.Color));
    }

    static IEnumerable<WeaponType> Shown(CarInfo car) =>
        car.Node.GetAllBelow<WeaponVisual>().Select(visual => visual.Node.Require<WeaponClass>().type);

    /// <summary>
    /// Sets the car on the pick-up and back where it was. The run after each move lets the contact
    /// begin and end, so that the next pass counts as a new one.
    /// </summary>
    void DriveOver(CarInfo car, Node pickUp)
    {
        var from = car.Node.Position;
        Put(car, pickUp.Position);
        Run(0.1f);
        Put(car, from);
        Run(0.1f);
    }
}
