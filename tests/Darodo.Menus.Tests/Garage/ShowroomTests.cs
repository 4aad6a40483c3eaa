/*
 * Checks the moving parts of the showroom: the camera's angle limits, the car's lamps, the dust
 * sheet and the projector's sweep. Apart from the angle, which is plain arithmetic, each test
 * builds a bare node, starts an effect and advances game time to look at it before and after it
 * should end.
 */
namespace Darodo.Menus.Tests.Garage;

public sealed class ShowroomTests : GameTest
{
    /// <summary>
    /// Limits are compared round the circle. 200 is 152 degrees from -8 but 192 from 8, so it goes
    /// to -8. 314 equals -46 and is already inside. With 350 to 10 the range runs on past 360, so 5
    /// comes back as 365.
    /// </summary>
    [Theory]
    [InlineData(200, -8, 8, -8)]
    [InlineData(10, -8, 8, 8)]
    [InlineData(314, -54, -38, -46)]
    [InlineData(5, 350, 10, 365)]
    public void An_angle_is_kept_within_limits_by_the_shorter_way(
        float angle,
        float min,
        float max,
        float expected
    ) => Assert.Equal(expected, CamMouseOrbit.ClampAngle(angle, min, max));

    [Fact]
    public void The_lamps_blink_three_times_end_lit_and_are_not_interrupted()
    {
        var lamp = new DrawnMesh();
        var glow = new Flare { Brightness = 0.4f };
        var car = new Node("Car")
            .With(lamp, glow)
            .Add(new CarEffectVisualizer { headLights = [lamp], headLightsGlow = [glow] });
        car.StartEffect(CarEffectVisualizer.Effects.HeadLights, 0.5f);

        int switches = 0;
        for (int frame = 0; frame < 85; frame++)
        {
            bool wasLit = lamp.Enabled;
            // A shake is asked for in each pass while the lamps blink; were it to replace the
            // blinking, fewer than six switches would be counted.
            car.StartEffect(CarEffectVisualizer.Effects.CarShake, 0);
            RunFrames();
            switches += lamp.Enabled == wasLit ? 0 : 1;
        }
        Assert.Equal((6, true, 0.4f), (switches, lamp.Enabled, glow.Brightness));
    }

    [Theory]
    [InlineData(30, 10)]
    [InlineData(0, 0.1f)]
    public void The_dust_sheet_fades_in_a_bounded_time(float asked, float taken)
    {
        var sheet = new DrawnMesh(null, new Material(Shader.Unlit)) { Enabled = false };
        new Node("Cloth").With(sheet).Add<CarClothController>().FadeCloth(asked);
        // The sheet is looked at 0.05 seconds before and after the expected end, so a request of
        // 30 must stop at 10 and one of 0 must still take 0.1.
        Run(taken - 0.05f);
        Assert.True(sheet.Enabled);
        Run(0.1f);
        Assert.False(sheet.Enabled);
    }

    [Fact]
    public void A_sweep_that_is_begun_again_ends_once_and_back_at_its_start()
    {
        var rig = new Node("Rig").Add<ProjectorHandler>();
        int ends = 0;
        ProjectorHandler.MotionFinished += () => ends++;
        rig.StartMotion();
        Run(1);
        rig.StartMotion();
        // By now 2.3 seconds have passed since the first start but only 1.3 since the second, and
        // no end may have been reported.
        Run(1.3f);
        Assert.Equal(0, ends);
        Run(2);
        Assert.Equal((1, new Vector3(0.25f, 0, 0)), (ends, rig.Node.Position));
    }
}
