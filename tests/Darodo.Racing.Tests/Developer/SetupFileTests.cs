/*
 * Checks how KCSetup moves values between a running car and the text of a setup file, and how
 * KCForceFeedback turns a steering moment into a force. The constructor parks the car, mounts both
 * components and points the setup at car.txt, the file that Text reads and writes. The tests put
 * text in through that file or through setupFileText, call the setup, and then look at the car,
 * the text or the logged errors.
 */
using System.Text.RegularExpressions;

namespace Darodo.Racing.Tests.Developer;

public sealed class SetupFileTests : ProvingGround
{
    readonly KCSetup setup = new();

    public SetupFileTests()
    {
        Park();
        Car.With(new KCForceFeedback(), setup);
        setup.filePath = "car.txt";
        setup.usePersistentDataPath = true;
    }

    string Text
    {
        get => File.ReadAllText(PathOf("car.txt"));
        set => File.WriteAllText(PathOf("car.txt"), value);
    }

    [Fact]
    public void Every_value_of_an_edited_file_comes_back_from_the_car()
    {
        // One extra axle with a left wheel only, so the file must name otherAxle1 for each axle
        // part but list just one wheel of it.
        Dynamics.axles.otherAxles = [new() { leftWheel = new() }];
        Assert.True(setup.SaveSetup());
        Assert.Equal(
            ["suspensions-otherAxle1", "brakes-otherAxle1", "tires-otherAxle1", "wheels-otherAxle1-left"],
            Regex.Matches(Text, @"[\w-]+otherAxle[\w-]+").Select(match => match.Value)
        );
        Assert.Matches(@"(?s)^\[body]\nweight=.*\w\n\n\[engine]\n.*\[forcefeedback].*=False\z", Text);

        // Another value for each number and flag, but for the shift speeds and the number of gears.
        int next = 1;
        // Numbers that differ from each other expose two values swapped on the way: the first
        // becomes 1, the second 2, and so on. A line with a comma, such as a pair of a torque
        // curve, doesn't match.
        string edited = Regex.Replace(Text, @"(?m)(?<!shift(Up|Down)RPM|gears)=[-\d.]+$", _ => $"={next++}");
        edited = Regex.Replace(edited, "True|False", flag => $"{flag.Value == "False"}");
        edited = Regex.Replace(edited, "=AWD", "=FWD");
        Text = edited;
        setup.LoadSetup();
        // With the file and the cached text gone, the next save can only take its values from the
        // car.
        File.Delete(PathOf("car.txt"));
        setup.setupFileText = "";
        setup.SaveSetup();

        Assert.Equal(edited, Text);
    }

    /// <summary>
    /// A commented-out key doesn't count, a missing key goes after the last filled line of its
    /// section, and a missing section is added at the end. The space before a # belongs to the
    /// value, so "2 " is read and the space goes when 9 replaces it.
    /// </summary>
    [Theory]
    [InlineData("[a]\n#k=1\nk=2", "2", "[a]\n#k=1\nk=9")]
    [InlineData("[a]\n# old: k=1\n\n[b]\nx=1", "", "[a]\n# old: k=1\nk=9\n\n[b]\nx=1")]
    [InlineData("[a]\nx=\nk=2 # why", "2 ", "[a]\nx=\nk=9# why")]
    [InlineData("[a]\r\nk=2\r\n", "2", "[a]\r\nk=9\r\n")]
    [InlineData("[a]\nkk=1\n[b]\nk=3", "3", "[a]\nkk=1\nk=9\n[b]\nk=3")]
    [InlineData("[b]\nk=3", "", "[b]\nk=3\n\n[a]\nk=9")]
    public void One_value_is_read_and_replaced_in_place(string text, string read, string saved)
    {
        setup.setupFileText = text;
        Assert.Equal(read, setup.LoadValue("k", "a"));
        setup.SaveValue("k", "9", "a");
        Assert.Equal(saved, setup.setupFileText);
    }

    [Fact]
    public void A_malformed_value_is_reported_and_the_rest_is_loaded()
    {
        float mass = Body.Mass;
        float first = Drivetrain.gearRatios[2];
        Text =
            "[body]\nweight=heavy\n\n[engine]\nmaxRPM=0\nmaxPower=1\ntorque-curve=1000,200\n#torque-curve=2000,1\ntorque-curve=3000\ntorque-curve=4000,350\ntorque-curve=7000,0"
            + "\n\n[transmission]\ntransmissionType=XWD\ngears=3\ngear-ratio-1=x\ngear-ratio-2=2\n\n[tires-frontAxle]\ntireType=TRUCK_REAR\r\n\n[tires-rearAxle]\ntireType=slick";
        setup.LoadSetup();

        Assert.Equal(4, Logged.Count(line => line.Contains("is malformed") || line.Contains("doesn't exist")));
        Assert.Equal(
            (mass, 4, 4000, Transmissions.AWD, false),
            (
                Body.Mass,
                Drivetrain.torqueRPMValuesLen,
                Drivetrain.maxRPM,
                Drivetrain.transmission,
                setup.loadingSetup
            )
        );
        Assert.NotEqual(1, Drivetrain.maxPower);
        // gear-ratio-1 belongs to slot 2 and is malformed, so the old ratio stays; gear-ratio-2
        // fills slot 3, and the third gear, which has no line, is 0.
        Assert.Equal([0, 0, first, 2, 0], Drivetrain.gearRatios);
        Assert.Equal(Tires.truck_rear, Dynamics.axles.frontAxle.tires);
    }

    [Fact]
    public void A_file_that_cannot_be_used_is_reported()
    {
        setup.LoadSetup();
        Directory.CreateDirectory(PathOf("car.txt"));
        Assert.False(setup.SaveSetup());
        Directory.Delete(PathOf("car.txt"));
        Text = "[body]\nweight=5";
        // The lock makes the read fail, and a save that can't read the old text must leave it
        // alone.
        using (File.Open(PathOf("car.txt"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.False(setup.SaveSetup());

        Assert.Equal("[body]\nweight=5", Text);
        Assert.Collection(
            TakeErrors(),
            error => Assert.Contains("couldn't be found", error),
            error => Assert.Contains("couldn't be written", error),
            error => Assert.Contains("couldn't be read", error)
        );
    }

    /// <summary>
    /// A small moment gives no force, and -35 stops at the limit of -10000.
    /// </summary>
    [Theory]
    [InlineData(7.3f, false, 3000)]
    [InlineData(7.3f, true, -3000)]
    [InlineData(-35, false, -10000)]
    [InlineData(1.9f, false, 0)]
    public void The_steering_moment_becomes_a_clamped_whole_force(float moment, bool inverted, int force)
    {
        var feedback = Car.Require<KCForceFeedback>();
        Clock.Scale = 0;
        Dynamics.forceFeedback = moment;
        feedback.invertForceFeedback = inverted;
        RunFrames();
        Assert.Equal(force, feedback.force);
    }
}
