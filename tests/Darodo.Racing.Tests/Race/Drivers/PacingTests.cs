/*
 * Checks how rivals are sped up or held back by their distance to others, and how the presets for
 * that are looked up. Skill is read back from the drivetrain by SkillOf, so the tests see what
 * reaches the engine.
 */
namespace Darodo.Racing.Tests.Race.Drivers;

public class PacingTests : SquareCircuit
{
    /// <summary>
    /// Car and player stand on the side where the road runs along x, so lead is metres along the
    /// road. Pacing starts between 16 and 17 seconds; until then skill is 1. At 170 ahead skill
    /// falls to 0.3 and nitro is denied.
    /// </summary>
    [Theory]
    [InlineData(-30, 0.8f, 36)]
    [InlineData(-90, 1.8f, 46)]
    [InlineData(170, 0.3f, 36)]
    public void The_slow_group_is_boosted_far_behind_and_eases_off_ahead(
        float lead,
        float skill,
        float topSpeed
    )
    {
        AddCar(new(100, 0, 200));
        AddCar(new(400, 0, 0));
        AddCar(new(400, 0, -20));
        var car = AddCar(new(100 + lead, 0, 200));
        new Node("Pace").Add<AIGlobalManager>();
        Release(CarHandler.ActionPart.Life);

        Run(16);
        Assert.Equal(1, SkillOf(car));
        Run(1);
        Assert.Equal(skill, SkillOf(car), 0.001f);
        Assert.Equal((topSpeed, skill > 0.3f), (car.MaxSpeed, car.aiDriverController.nitroAllowed));
    }

    [Fact]
    public void In_a_hunt_the_boss_waits_for_the_player_and_the_escort_for_the_boss()
    {
        AddCar(new(100, 0, 200));
        CarHandler[] field = [AddCar(new(300, 0, 200)), AddCar(new(320, 0, 200)), AddCar(new(80, 0, 200))];
        var pacer = AIGlobalManagerHunt.Instance;
        Assert.Same(pacer, AIGlobalManagerHunt.Instance);
        Release(CarHandler.ActionPart.Life);

        // The first car is 200 ahead of the player. The second, 20 ahead of the first, is slowed
        // more, and the third, 220 behind the first, gets double power.
        Assert.Equal([0.4, 0.2, 2], field.Select(car => Math.Round(SkillOf(car), 2)));
    }

    [Fact]
    public void Every_preset_that_the_campaign_names_is_shipped()
    {
        var names = ((string[])["seasons12.json", "seasons22.json"])
            .SelectMany(file => ReadData(file).Members.SelectMany(table => table.Value))
            .Select(row => row["aipreset"].Text)
            .Where(name => name != "")
            .ToHashSet();

        // Assert.All passes on an empty set, so this proves that names were found.
        Assert.NotEmpty(names);
        Assert.All(
            names,
            name => Assert.True(AIModification.Instance.PresetAvailable(name.ToUpperInvariant()), name)
        );
    }

    /// <summary>
    /// A field that a found preset leaves out reads 0, as oil does in the first row, and not the
    /// default of 50.
    /// </summary>
    [Theory]
    [InlineData("""{"ai": [{"presetname": "first", "sgskillmax": 0.5}]}""", 0.5f, 0)]
    [InlineData("""{"ai": []}""", 0.8f, 50)]
    [InlineData("{ broken", 0.8f, 50)]
    public void An_unknown_preset_is_the_first_or_else_the_defaults(string table, float skill, int oil)
    {
        WriteData("ai2.json", table);
        var preset = AIModification.Instance.LoadAISettings("unknown");

        Assert.Equal((skill, oil), (preset.sgSkillMax, preset.oilagr));
    }

    static float SkillOf(CarHandler car) => car.kcDrivetrain!.powerMultiplier / 0.9f;
}
