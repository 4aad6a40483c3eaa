/*
 * Checks the game's audio content and, at the end, the sound slider. Effects and songs come from
 * the same set of SoundClip assets and are told apart by IsStreamed. The level tests render a clip
 * to samples and judge the numbers, while the slider test plays a click through the running game
 * and measures what a recorder hears. PoolNames feeds the lookup test and is built by Combine.
 */
namespace Darodo.Racing.Tests.Presentation.Sound;

public sealed class SoundContentTests : GameTest
{
    /// <summary>
    /// Split() without arguments cuts at whitespace and keeps empty entries, so a doubled space
    /// would add an empty name to look up. Combine joins each first part to each second: "FLL HLF
    /// EMPT" with "HLTH NTR WPN" gives nine names, from FLL_HLTH to EMPT_WPN.
    /// </summary>
    static readonly string[] PoolNames =
    [
        .. """
            CAR_XPL CAR_SCRATCH GRND_HIT NITRO_XPL NITRO_BRN TAR_ON TAR_OFF AFTER_PENLT AIM_WRN FIRE_WRN SHELL_EMPT
            OIL_SH OIL_DMG PB_SH DRN_EXPL DRN_APPEAR DRN_ENGINE DRN_BRL_SH DRN_BRL_DMG FBRL_DMG TBRL_DMG CONE_DRP WB_CRASH
            CAR_RSPN LAP_PASS FIN_FRST FIN_SEC FIN_LAST ELIM LOW_HLTH TIMER
            """.Split(),
        .. Combine("FLL HLF EMPT", "HLTH NTR WPN"),
        .. Combine("MG MN RL MT DG FB IG", "SH ACT DMG"),
        .. Combine("TR_CRASH", "1 2 3 4 5"),
        .. Combine("START", "GO ONE TWO THREE"),
        .. Combine("KILL", "ORDN DBL TRPL CRZ"),
        .. Combine("SHLD", "HIT BRK ACT"),
    ];

    [Fact]
    public void Every_sound_the_game_asks_for_is_there()
    {
        // Comparing the source name catches both missing data, which compares as null, and data
        // that belongs to another name.
        Assert.All(
            PoolNames,
            name => Assert.Equal(name, AudioFactory.Instance.GetData(name, temporary: false, out _)?.sourceName)
        );
        Assert.All(
            Enum.GetValues<CarIDs>().Except([CarIDs.None]),
            car =>
                Assert.DoesNotContain(
                    null,
                    new[]
                    {
                        CarSounds.EngineThrottle(car),
                        CarSounds.EngineNoThrottle(car),
                        CarSounds.Selection(car),
                    }
                )
        );
        // Reflection picks up a newly added public property by itself; GetValue(null) works
        // because the properties are static.
        Assert.All(typeof(CarSounds).GetProperties(), clip => Assert.NotNull(clip.GetValue(null)));
    }

    [Fact]
    public void No_clip_is_silent_or_clipped_or_jumps_where_its_end_meets_its_start()
    {
        var effects = Assets
            .Paths<SoundClip>()
            .Select(path => Assets.Load<SoundClip>(path)!)
            .Where(clip => !clip.IsStreamed);
        Assert.All(
            effects,
            clip =>
            {
                float[] samples = [.. clip.Render()];
                // Root mean square of the steps between neighbouring samples, the yardstick for
                // the seam below: with 0.01 here, last and first sample must differ by less than
                // 0.04.
                float usualStep = MathF.Sqrt(
                    samples.Zip(samples.Skip(1), (a, b) => (a - b) * (a - b)).Average()
                );
                // Max ranks NaN below any number, so a NaN could slip past the level range;
                // IsFinite catches it.
                Assert.True(
                    samples.Max(MathF.Abs) is > 0.03f and < 0.71f && samples.All(float.IsFinite),
                    $"{clip.Name}: level"
                );
                Assert.True(MathF.Abs(samples[0] - samples[^1]) < 4 * usualStep, $"{clip.Name}: seam");
            }
        );
    }

    [Fact]
    public void Every_song_is_about_as_loud_as_the_rest_and_has_louder_and_quieter_passages()
    {
        var songs = Assets
            .Paths<SoundClip>()
            .Select(path => Assets.Load<SoundClip>(path)!)
            .Where(clip => clip.IsStreamed);
        Assert.All(
            songs,
            song =>
            {
                // The last chunk may be cut short and is dropped. A song that fills no more than
                // one chunk leaves no levels, and Average throws.
                float[] levels =
                [
                    .. song.Render()
                        .ToArray()
                        .Chunk(4 * SoundClip.SampleRate)
                        .SkipLast(1)
                        .Select(passage => MathF.Sqrt(passage.Average(x => x * x))),
                ];
                Assert.True(levels.Average() is > 0.045f and < 0.1f, $"{song.Name}: level {levels.Average()}");
                Assert.True(levels.Max() > 1.1f * levels.Min(), $"{song.Name}: flat");
            }
        );
    }

    [Fact]
    public void The_sound_slider_sets_the_level_of_menu_sounds()
    {
        Assert.Equal(PeakOfClick(1) / 4, PeakOfClick(0.25f), 0.001f);

        float PeakOfClick(float volume)
        {
            UserSettings.Instance.SoundVolume = volume;
            using var recorder = new SoundRecorder();
            UiSounds.Play("click");
            Run(0.2f);
            float peak = recorder.Stereo.ToArray().Max();
            // Without this, two silent recordings would satisfy the comparison, as 0 / 4 equals 0.
            Assert.True(peak > 0);
            return peak;
        }
    }

    static IEnumerable<string> Combine(string firsts, string seconds) =>
        firsts.Split().SelectMany(first => seconds.Split().Select(second => $"{first}_{second}"));
}
