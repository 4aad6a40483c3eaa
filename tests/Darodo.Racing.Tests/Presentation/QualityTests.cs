/*
 * Checks how the simulated hardware's model, graphics name, memory and picture size lead to a
 * performance level, and what that level then changes. The first test asks PerformanceAnalyzer
 * directly with a table of its own, while the later start-up tests activate the DeviceSetup node
 * and run frames. Hardware.Current, Quality.Current, LocalSettings and PerformanceSettings are
 * shared state, so hardware values and data files are put in place before the code that reads them
 * runs.
 */
namespace Darodo.Racing.Tests.Presentation;

public sealed class QualityTests : GameTest
{
    const string File = "quality_preset2.json";
    /// <summary>
    /// The entry without a key must be passed over, since no row expects its 8. Alpha and beta
    /// match in two lists with different outcomes, so the result shows which list wins.
    /// </summary>
    const string Table = """
        {
          "device_model_hardcoded_ANDROID": [{ "key": "Alpha", "qp": 7, "ct": 1 }],
          "device_model": [{ "preset": 8 }, { "key": "alpha", "preset": 1 }, { "key": "Beta Two", "preset": 6 }],
          "device_model_512": [{ "key": "beta" }, { "key": "tiny" }],
          "graphics_device_name": [
            { "key": "Fast", "minres": 9, "preset": 1 }, { "key": "fast", "minres": 9, "preset": 3 },
            { "key": "Slow", "minres": 1, "preset": 3 }, { "key": "Huge", "minres": 9, "preset": 9 }
          ],
          "ram": [{ "key": 1000, "preset": 1 }, { "key": 2000, "preset": 2 }],
          "resolution_cap": [{ "key": 1, "preset": 4 }, { "key": 3, "preset": 9 }]
        }
        """;

    /// <summary>
    /// A model match beats graphics and memory, even when it yields 0 as for "tiny". "Slow" and
    /// "fast" share preset 3, but a minres of 1 instead of 9 brings "Slow" down to 2, and "Huge" is
    /// held to 4 by the resolution cap. A memory key must be exceeded: 2000 still gives 1, 2001
    /// gives 2.
    /// </summary>
    [Theory]
    [InlineData("ALPHA mark 2", "Fast", 0, 7)]
    [InlineData("beta", "Fast", 0, 6)]
    [InlineData("other", "FAST", 0, 3)]
    [InlineData("other", "Slow", 0, 2)]
    [InlineData("other", "Huge", 0, 4)]
    [InlineData("other", "", 2000, 1)]
    [InlineData("other", "", 2001, 2)]
    [InlineData("tiny", "Fast", 9000, 0)]
    public void The_preset_goes_by_model_then_graphics_then_memory(
        string model,
        string graphics,
        int memory,
        int preset
    )
    {
        WriteData(File, Table);
        Hardware.Current.Model = model;
        Hardware.Current.GraphicsName = graphics;
        Hardware.Current.MemoryMegabytes = memory;
        Assert.Equal(preset, PerformanceAnalyzer.CalcPerformanceIndex());
    }

    [Theory]
    [InlineData("win-x64", 8000, "high", 0)]
    [InlineData("win-x64", 2000, "mid", 0)]
    [InlineData("win-x86", 8000, "mid", 1)]
    public void The_start_applies_the_shipped_table(string model, int memory, string level, int skippedMipmaps)
    {
        Hardware.Current.Model = model;
        Hardware.Current.MemoryMegabytes = memory;
        string? announced = null;
        // Subscribed before the node becomes active, or the announcement made during the start
        // could be missed.
        PerformanceSettings.performanceEvent += (name, _) => announced = name;
        DeviceSetup.Node().Active = true;
        RunFrames();
        Assert.Equal(level, announced);
        Assert.Equal(level, LocalSettings.Text("performance"));
        Assert.Equal(level == "high", PerformanceSettings.rainEffect);
        Assert.Equal(skippedMipmaps, Quality.Current.SkippedMipmaps);
    }

    /// <summary>
    /// The level does not simply fall with size: about 2.07 million pixels give mid, 0.92 million
    /// give high, and the tiny 480 by 320 picture gives mid again, with a mipmap skipped.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, "mid", 0)]
    [InlineData(1280, 720, "high", 0)]
    [InlineData(480, 320, "mid", 1)]
    public void Old_built_in_graphics_draw_a_large_picture_plainly(
        int width,
        int height,
        string level,
        int skippedMipmaps
    )
    {
        Hardware.Current.GraphicsName = "Intel(R) HD Graphics";
        Hardware.Current.PixelSize = (width, height);
        DeviceSetup.Node().Active = true;
        RunFrames();
        Assert.Equal(level, LocalSettings.Text("performance"));
        Assert.Equal(skippedMipmaps, Quality.Current.SkippedMipmaps);
    }

    [Fact]
    public void A_corrupt_table_still_lets_the_interface_and_the_sky_appear()
    {
        WriteData(File, "{ broken");
        var ui = new Node("UI") { Active = false };
        DeviceSetup.Node(ui).Active = true;
        var sky = new Node("Sky").With(
            new DrawnMesh(null, new Material(Shader.Unlit, "Sky")),
            new SkyboxFollowsPlayer()
        );
        RunFrames();
        Assert.True(ui.Active);
        Assert.NotNull(sky.Require<Renderer>().Material.Texture);
        // No level may be stored after a failed read, although the start goes on and the failure
        // is reported as an error.
        Assert.False(LocalSettings.Has("performance"));
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void The_reduced_size_mode_draws_onto_a_screen_that_fills_the_view()
    {
        PerformanceSettings.SetRenderTextureUse(true, 2);
        var material = new Material(Shader.Unlit);
        var screen = new Node("Screen");
        var source = new Node("Scene").With(new Camera(), new SetTargetRendText { screenMat = material });
        var viewer = new Node("Viewer")
            .With(
                new Camera { Far = 10 },
                new VirtScreenController { virtScreen = screen },
                new DynamicCulligMask()
            )
            .Require<Camera>();
        RunFrames();
        Assert.Same(source.Require<Camera>().Target, material.Texture);
        Assert.Equal(960, material.Texture!.Width);
        // Half a unit right and up is the corner of a screen one unit wide. It may overshoot the
        // view's edge at 1 by one percent but must not fall short, which would leave a gap.
        var corner = viewer.WorldToViewport(screen.PointToWorld(new(0.5f, 0.5f, 0)));
        Assert.All([corner.X, corner.Y], edge => Assert.InRange(edge, 1, 1.01f));
        Assert.False(Layers.Holds(viewer.SeenLayers, 28));
    }
}
