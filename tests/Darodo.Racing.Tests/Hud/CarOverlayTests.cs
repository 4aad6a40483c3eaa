/*
 * Checks what is drawn on and around cars: the blob shadow, the shield burst, the duel's boss
 * marker and the opponents' bars. The burst needs only a bare node; the other tests begin a race
 * through the base class, put a car into a pose or state, and read the resulting mesh, position or
 * renderer.
 */
using Darodo.Content;

namespace Darodo.Racing.Tests.Hud;

public sealed class CarOverlayTests : RaceScreenTest
{
    [Fact]
    public void The_blob_shadow_lies_on_the_road_fades_in_the_air_and_keeps_a_least_width()
    {
        Begin<UIRace>(RaceType.Race);
        var car = Race.PlayerCar;
        var shadow = car.Add(new CarShadow { mainMaterial = ScriptLooks.BlobShadow });
        RunFrames(2);
        var mesh = shadow.MainRenderer.Mesh!;
        Assert.All(mesh.Colors, color => Assert.InRange(color.A, 0.85f, 1));

        car.Require<CarLeash>().Enabled = false; // it would right the car
        // Rolled onto its side, the car would cast a narrow shadow, so the width stops at its
        // minimum of 3; 4 units up, the shadow has faded out.
        car.SetPose(car.Position + Direction.Up * 4, car.Rotation * Rotations.FromEuler(0, 0, 90));
        RunFrames(4);
        Assert.All(mesh.Colors, color => Assert.Equal(0, color.A));
        Assert.Equal(3, shadow.widthSize);

        shadow.UseAdditionalMaterial(true);
        RunFrames(2);
        Assert.Equal(6, shadow.widthSize);
    }

    [Fact]
    public void Each_corner_of_a_shield_burst_knows_its_triangle_and_the_burst_ends()
    {
        var burst = new Node("Car").Add(
            new CarShieldBoom { _mesh = Shapes.Sphere(2).ToMesh(), _shader = ScriptLooks.ShieldBurst }
        );
        RunFrames();
        var renderer = burst.Node.Child("ShieldBOOM")!.Require<DrawnMesh>();
        var mesh = renderer.Mesh!;
        // The sum is the same for the three corners of a triangle when tangent and uv carry the
        // positions of the other two, whatever their order.
        Vector3 Sum(int i) =>
            mesh.Positions[i]
            + mesh.Tangents[i].AsVector3()
            + new Vector3(mesh.Tangents[i].W, mesh.Uvs[i].X, mesh.Uvs[i].Y);
        // i - i % 3 is the first corner of the triangle: 7 gives 6.
        Assert.All(mesh.Indices, i => Assert.True(Vector3.Distance(Sum(i), Sum(i - i % 3)) < 1e-4f));

        burst.StartEffect();
        Run(2.9f);
        Assert.True(renderer.Enabled);
        Run(0.2f);
        Assert.False(renderer.Enabled);
    }

    [Fact]
    public void The_boss_marker_of_a_car_behind_sticks_to_the_bottom_edge_on_its_side()
    {
        var marker = Begin<UIDuel>(RaceType.Duel).s_boss_arrow;
        // A point behind the camera projects mirrored, so the marker's positive X proves that the
        // side was put right.
        Race.carsInfo[1].Node.Position = Camera.Main!.Node.PointToWorld(new(5, 0, -20));
        Race.carsInfo[1].Node.SkipInterpolation();
        RunFrames(2);
        Assert.Equal(-WidgetRoot.DesignHeight / 2, marker.LocalPosition.Y);
        Assert.True(marker.LocalPosition.X > 0);
    }

    [Fact]
    public void An_opponents_bars_are_hidden_while_it_cannot_be_hurt()
    {
        Begin<UIRace>(RaceType.Race);
        RunUntil(() => !Race.carsInfo.Exists(car => car.IsImmortal));
        // Car 0 is the player's and has no opponent's bars, so just car 2 is expected.
        Race.carsInfo[0].IsImmortal = Race.carsInfo[2].IsImmortal = true;
        Assert.Equal([Race.carsInfo[2]], WithoutBars());
        Race.carsInfo[2].IsImmortal = false;
        Assert.Empty(WithoutBars());

        static IEnumerable<CarInfo?> WithoutBars() =>
            CarStatsManager
                .instance!.enemyCarStats.Where(bars => !bars.healthBar.Require<Renderer>().Enabled)
                .Select(bars => bars.carInfo);
    }
}
