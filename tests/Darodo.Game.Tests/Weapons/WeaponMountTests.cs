using Darodo.Content;

namespace Darodo.Game.Tests;

public sealed class WeaponMountTests : GameTest
{
    [Fact]
    public void No_mount_floats_above_its_car() =>
        Assert.All(
            CarModel.All,
            car =>
                Assert.All(
                    [car.Seats.Roof, car.Seats.Tail, car.Shell.Bonnet, car.Shell.GunMount],
                    mount =>
                        Assert.InRange(mount.Y, 0.4f, car.Build(CarDetail.Player).Whole.Extent.Max.Y + 0.05f)
                )
        );
}
