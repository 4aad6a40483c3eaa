/*
 * Checks where weapon mounts sit on the car models, and that a respawn effect neither lights
 * muzzles nor makes two cars share one weapon material. The second test needs a standing race and
 * an initialised effect system before it switches the weapons on.
 */
using Darodo.Content;

namespace Darodo.Racing.Tests.Weapons;

public sealed class WeaponMountTests : RaceTest
{
    /// <summary>
    /// Heights must lie between 0.4 and the player-detail car's height plus 0.05.
    /// </summary>
    [Fact]
    public void No_mount_floats_above_its_car() =>
        Assert.All(
            CarModel.All,
            car =>
                Assert.All(
                    [car.Seats.Roof, car.Seats.Tail, car.Shell.Bonnet, car.Shell.GunMount],
                    mount => Assert.InRange(mount.Y, 0.4f, CarFigures.Of(car, CarDetail.Player).Height + 0.05f)
                )
        );

    [Fact]
    public void A_respawn_leaves_the_muzzles_dark_and_each_cars_weapons_have_their_own_light()
    {
        BeginStanding(new());
        EffectZones.instance!.InitEffectZoneSystem();
        var car = Hub.PlayerCar;
        var mount = car.GetBelow<WeaponInitializer>()!;
        Array.ForEach(mount.weapons!, weapon => weapon!.Active = true);
        RunFrames();
        List<Renderer> Shown() => mount.Node.GetAllBelow<Renderer>().FindAll(renderer => renderer.Enabled);
        // Taken after a frame with the weapons active, so a renderer that the effect leaves
        // switched on or off shows up as a difference.
        var before = Shown();

        car.Require<CarVisual>().RespawnEffect(true);
        car.Require<CarVisual>().RespawnEffect(false);
        Assert.Equal(before, Shown());

        Material MetalOf(Node racer) =>
            racer.GetBelow<WeaponInitializer>()!.weapons![0]!
                .GetBelow<DrawnMesh>(includeInactive: true)!
                .SharedMaterial!;
        Assert.Equal(1, MetalOf(car).GetFloat("_DiffuseInt"), 0.1);
        Assert.NotSame(MetalOf(car), MetalOf(Hub.carsInScene[1]));
    }
}
