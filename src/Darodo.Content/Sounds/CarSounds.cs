/*
 * Designs a car's sounds in code and serves them as clips. Register files a function for each clip
 * under the CarSounds/ folder, through Loop for sounds that repeat and OneShot for single events;
 * the properties and engine methods then load clips by the same names. Register therefore has to
 * run before a clip is asked for. Engine clips are filed per engine and not per car, and EngineOf
 * makes the link between the two.
 */
using static Darodo.Content.Foley;
using static Darodo.Content.Waves;

namespace Darodo.Content;

/// <summary>The clips for a car's sound controller. Only the engine differs from car to car.</summary>
public static class CarSounds
{
    const string Folder = "CarSounds/";
    /// <summary>
    /// At a third of full volume this comes out at about 0.5.
    /// </summary>
    const float EngineLevel = 1.5f; // a car plays its engine at about a third of full volume
    /// <summary>
    /// Four tyres together reach 0.8.
    /// </summary>
    const float RollingLevel = 0.2f; // four tyres play it, each at full volume

    public static SoundClip StartEngine => Load("starter");
    public static SoundClip Transmission => Load("transmission");
    public static SoundClip BrakeNoise => Load("brake");
    public static SoundClip Skid => Load("skid");
    public static SoundClip CrashHiSpeed => Load("crash_hard");
    public static SoundClip CrashLowSpeed => Load("crash_soft");
    public static SoundClip ScrapeNoise => Load("scrape");
    public static SoundClip AbsTrigger => Load("abs");
    public static SoundClip ShiftTrigger => Load("shift");
    public static SoundClip ShiftShot => Load("backfire");
    public static SoundClip Wind => Load("wind");
    public static SoundClip RollingNoiseGrass => Load("rolling_grass");
    public static SoundClip RollingNoiseSand => Load("rolling_sand");
    public static SoundClip RollingNoiseOffroad => Load("rolling_offroad");

    /// <summary>
    /// Cars with the same engine share a clip, because the name comes from the engine.
    /// </summary>
    public static SoundClip EngineThrottle(CarIDs car) => Load($"{EngineOf(car).Name}_on");

    public static SoundClip EngineNoThrottle(CarIDs car) => Load($"{EngineOf(car).Name}_off");

    /// <summary>The rev that greets a car picked in the garage.</summary>
    public static SoundClip Selection(CarIDs car) => UiSounds.Clip($"select_{EngineOf(car).Name}")!;

    internal static void Register()
    {
        // Two clips per engine, with and without throttle, of equal length and level. The suffixes
        // have to match those in EngineThrottle and EngineNoThrottle.
        foreach (var engine in EngineNote.All)
        {
            Loop($"{engine.Name}_on", 2, engine.OnThrottle, EngineLevel);
            Loop($"{engine.Name}_off", 2, engine.OffThrottle, EngineLevel);
        }
        Loop(
            "starter",
            1,
            () => (Saw(Vibrato(150, 0.14f, 7)).BandPass(900) + Rumble(220) * 0.6f).Flutter(7, 0.7f)
        );
        // Three tones at one, two and three times 420 Hz, with the noise band centred on the
        // second. Only the tones flutter; the noise is added after that and stays even.
        Loop(
            "transmission",
            1,
            () =>
                (Sine(420) + Sine(840) * 0.4f + Sine(1260) * 0.15f).Flutter(21, 0.25f)
                + Noise().BandPass(840, 4) * 2,
            level: 0.15f
        );
        Loop("brake", 1.5f, () => Noise().BandPass(1400) * 1.5f + Noise().BandPass(3100, 40) * 7, level: 0.6f);
        // Two squeals at 830 and 1090 Hz, which are not multiples of each other, so they are heard
        // as a rough pair and not as one note.
        Loop(
            "skid",
            2,
            () => Squeal(830) + Squeal(1090) * 0.7f + Noise().BandPass(1300, 1.2f) * 1.2f,
            level: 0.2f // a car's four tyres play it in step, which adds up to four times this
        );
        Loop("scrape", 1.5f, Grinding);
        Loop(
            "wind",
            3,
            () => Noise().BandPass(Wander(620, 0.4f, 1.5f), 0.8f) * 3 + Rumble(130) * 0.5f,
            level: 0.55f
        );
        Loop(
            "rolling_grass",
            2,
            () => Noise().BandPass(1300, 0.6f).LowPass(3500) * Wander(1.5f, 0.7f, 22) + Rumble(110) * 0.5f,
            level: RollingLevel
        );
        Loop(
            "rolling_sand",
            2,
            () => Noise().BandPass(1800, 0.6f).LowPass(4000) * Wander(1.3f, 0.3f, 9) + Rumble(260) * 0.5f,
            level: RollingLevel
        );
        // Made of ticks where the other two surfaces use noise, and raised to a level of 0.28.
        Loop(
            "rolling_offroad",
            2,
            () => Ticks(420).BandPass(Wander(1400, 0.6f, 60), 2) + Rumble(150) * Wander(0.6f, 0.8f, 16),
            level: RollingLevel * 1.4f
        );

        // The glass comes in 0.04 s after the impact and is added behind the Drive, so it is not
        // distorted with the rest.
        OneShot(
            "crash_hard",
            1.2f,
            () =>
                (Thump(52, 0.45f) + Crunch(800, 0.7f) + Clang(230, 0.5f) * 0.6f).Drive(1.5f)
                + Glass(1).After(0.04f) * 0.45f
        );
        OneShot(
            "crash_soft",
            0.5f,
            () => (Thump(72, 0.24f) * 0.8f + Crunch(620, 0.35f) * 1.2f + Clang(240, 0.3f) * 0.7f).Drive(1.3f)
        );
        OneShot("abs", 0.05f, () => Knock(190), level: 0.4f);
        OneShot("shift", 0.22f, () => Latch(430).LowPass(2500), level: 0.35f);
        // Two shots 0.075 s apart, the second at half strength.
        OneShot(
            "backfire",
            0.4f,
            () => (Gunshot(68, 0.2f) + Gunshot(85, 0.12f).After(0.075f) * 0.5f).LowPass(2600),
            level: 0.5f
        );
    }

    /// <summary>
    /// The last Wander multiplies the signal after Drive, so the changes in loudness are not
    /// flattened by the distortion.
    /// </summary>
    internal static Signal Grinding() =>
        (
            Noise().BandPass(Wander(2300, 0.25f, 30), 9) * 5
            + Noise().BandPass(Wander(950, 0.3f, 20), 6) * 5
            + Ticks(300).BandPass(4200) * 0.4f
        ).Drive(1.5f) * Wander(1, 0.5f, 55);

    /// <summary>
    /// The engine found here has to be one of EngineNote.All, since Register files engine clips for
    /// those alone.
    /// </summary>
    static EngineNote EngineOf(CarIDs car) => CarModel.Of(car).Design.Engine;

    static Signal Squeal(float hertz) => Sine(Wander(hertz, 0.05f, 35)).Drive(1.6f) * Wander(0.4f, 0.7f, 14);

    /// <summary>
    /// The name must be one that Register has filed; the folder is put in front here just as it is
    /// there.
    /// </summary>
    static SoundClip Load(string name) => Assets.Load<SoundClip>(Folder + name)!;

    /// <summary>
    /// Only files a function, so the sound is not rendered by this call. The level applies to the
    /// finished clip and is full when left out.
    /// </summary>
    static void Loop(string name, float seconds, Func<Signal> design, float level = 1) =>
        Assets.Register(Folder + name, () => Mastering.Loop(name, seconds, design, level));

    static void OneShot(string name, float seconds, Func<Signal> design, float level = 1) =>
        Assets.Register(Folder + name, () => Mastering.OneShot(name, seconds, design, level));
}
