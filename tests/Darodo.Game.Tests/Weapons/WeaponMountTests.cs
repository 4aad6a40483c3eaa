using Darodo.Content;

namespace Darodo.Game.Tests;

public sealed class WeaponMountTests : GameTest
{
    [Fact]
    public void No_mount_floats_above_its_car() =>
        Assert.All(
            CarModel.All.Select(model => model.Shell),
            shell =>
                Assert.All(
                    [shell.RoofMount, shell.TailMount, shell.Bonnet, shell.GunMount],
                    mount => Assert.InRange(mount.Y, 0.4f, shell.Whole.Extent.Max.Y + 0.05f)
                )
        );
}
