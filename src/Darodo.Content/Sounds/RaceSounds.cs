/*
 * Describes the race's sounds as small synthesiser formulas and registers them by name.
 * SoundContent calls Register, which runs one method per group; these pass a name, a length in
 * seconds, a volume and a formula to PoolSounds. The method chosen there decides how the sound is
 * heard: Placed and Booming at a position, Flat without one, Looping until its owner stops it. The
 * name becomes the asset path, so it must be unique and match what callers ask for.
 */
using static Darodo.Content.Foley;
using static Darodo.Content.PoolSounds;
using static Darodo.Content.Waves;

namespace Darodo.Content;

/// <summary>What a race sounds like apart from its engines and weapons.</summary>
static class RaceSounds
{
    public static void Register()
    {
        Cars();
        Warnings();
        // The three kinds share their melodies and differ in voice and root. Each call registers
        // three sounds, here FLL_HLTH, HLF_HLTH and EMPT_HLTH.
        PickUps("HLTH", Chime, root: 76);
        PickUps("NTR", hertz => Pluck(hertz) + Whoosh(hertz * 2, hertz * 7, 0.3f) * 0.3f, root: 69);
        PickUps("WPN", hertz => Latch(hertz * 1.5f) * 0.6f + Beep(hertz, 0.06f) * 0.25f, root: 64);
        Announcements();
        Kills();
    }

    static void Cars()
    {
        // The second, smaller blast and the glass come a moment after the first, and the shared
        // room ties the layers together.
        Booming(
            "CAR_XPL",
            2.8f,
            1,
            () =>
                (
                    Blast(1)
                    + Blast(0.5f).After(0.17f) * 0.5f
                    + Crunch(900, 0.7f) * 0.4f
                    + Glass(1.4f).After(0.15f) * 0.25f
                ).InRoom(1.8f, 0.3f)
        );
        Placed("CAR_SCRATCH", 0.6f, 0.4f, () => CarSounds.Grinding().Hold(0.25f, 0.015f, 0.35f));
        // Drive covers the thump and the crunch. The clang is added outside the brackets, so it
        // stays undistorted.
        Placed(
            "GRND_HIT",
            0.5f,
            0.7f,
            () =>
                (Thump(62, 0.32f) * 0.8f + Crunch(420, 0.35f) * 1.2f).Drive(1.5f)
                + Clang(270, 0.3f).After(0.04f) * 0.7f
        );
        Placed(
            "NITRO_XPL",
            1,
            0.7f,
            () => Gunshot(58, 0.4f) * 0.8f + Whoosh(400, 3800, 0.8f) + Hiss(0.4f) * 0.5f
        );
        // The formula has no decay or swell, because a fade would be heard again on each pass of
        // the two-second loop.
        Looping(
            "NITRO_BRN",
            2,
            0.5f,
            () =>
                (Rumble(300) * Wander(1, 0.5f, 45) + Noise().BandPass(1300, 0.7f) * Wander(1.6f, 0.5f, 70))
                    .Drive(1.4f)
                    .LowPass(3200)
                + Sine(Wander(1900, 0.006f, 8)) * 0.04f
        );
        Flat(
            "CAR_RSPN",
            1.3f,
            0.6f,
            () =>
                (Whoosh(250, 4500, 0.6f) * 0.6f + Notes(Pluck, 0.07f, 57, 64, 69, 76, 81).After(0.15f)).InRoom(
                    0.9f,
                    0.4f
                )
        );

        // Multiplying two sines leaves their sum and difference: 900 and 173 Hz give 1073 and 727
        // Hz, which sounds metallic rather than like a plain tone.
        Placed(
            "SHLD_HIT",
            0.45f,
            0.45f,
            () => (Sine(Glide(900, 520, 0.2f)) * Sine(173)).Decay(0.5f) + Arc(300).Decay(0.15f) * 0.4f
        );
        Placed("SHLD_BRK", 1.1f, 0.65f, () => Glass(1) + Zap(1500, 80, 1.1f) + Thump(70, 0.3f) * 0.7f);
        Placed(
            "SHLD_ACT",
            1,
            0.45f,
            () =>
                (Chorus(220, 0.012f) + Chorus(330)).LowPass(Glide(250, 4500, 0.5f), 4).Swell(0.4f, 0.5f) * 0.5f
                + Chime(1320).After(0.38f) * 0.6f
        );
    }

    static void Warnings()
    {
        // On and off share the first beep and then part: up to 1980 Hz here, down to 880 Hz for
        // TAR_OFF.
        Flat("TAR_ON", 0.2f, 0.22f, () => Beep(1320, 0.03f) + Beep(1980, 0.05f).After(0.07f));
        Flat("TAR_OFF", 0.2f, 0.16f, () => Beep(1320, 0.03f) + Beep(880, 0.05f).After(0.07f));
        Flat("AIM_WRN", 0.3f, 0.25f, () => Repeat(2, 0.13f, _ => Beep(990, 0.06f)));
        // The index counts from 0, so beeps 0, 2 and 4 are high and 1 and 3 low.
        Flat("FIRE_WRN", 0.42f, 0.3f, () => Repeat(5, 0.07f, i => Beep(i % 2 == 0 ? 1660 : 1245, 0.035f)));
        Flat("SHELL_EMPT", 0.16f, 0.45f, () => Clang(1250, 0.05f) + Knock(420).After(0.04f) * 0.6f);
        Flat(
            "LOW_HLTH",
            1.1f,
            0.4f,
            () => Repeat(3, 0.33f, _ => Saw(Glide(720, 470, 0.24f)).LowPass(2000, 2).Hold(0.2f, 0.01f))
        );
        Flat("TIMER", 0.18f, 0.4f, () => Knock(1050) + Beep(1050, 0.04f) * 0.4f);
        Flat(
            "AFTER_PENLT",
            1.2f,
            0.6f,
            () => (Latch(520) + Latch(700).After(0.17f) + Stab(40, 0.4f).After(0.34f)).InRoom(0.8f, 0.25f)
        );
    }

    // A full pad climbs a whole chord, a half pad its first two notes, and an empty one falls.
    static void PickUps(string kind, Func<float, Signal> voice, int root)
    {
        // Four semitones, seven and an octave above the root make a major chord: root 76 gives 76,
        // 80, 83 and 88.
        Flat(
            $"FLL_{kind}",
            0.9f,
            0.55f,
            () => Notes(voice, 0.07f, root, root + 4, root + 7, root + 12).InRoom(0.6f, 0.3f)
        );
        Flat($"HLF_{kind}", 0.7f, 0.45f, () => Notes(voice, 0.08f, root, root + 4).InRoom(0.5f, 0.3f));
        // Starts an octave below the root and drops six semitones more: root 76 gives 64, then 58.
        Flat(
            $"EMPT_{kind}",
            0.45f,
            0.35f,
            () => Notes(voice, 0.11f, root - 12, root - 18).LowPass(1300) + Knock(150) * 0.5f
        );
    }

    static void Announcements()
    {
        // The beep stays the same while the thud rises with the count. Each pass has its own name
        // and thud, so the formulas do not share the last value.
        foreach (var (name, thud) in new[] { ("START_THREE", 55f), ("START_TWO", 65f), ("START_ONE", 78f) })
            Flat(name, 0.75f, 0.6f, () => (Beep(440, 0.26f) * 0.6f + Thump(thud, 0.35f)).InRoom(0.6f, 0.25f));
        // The beep is an octave above the countdown's 440 Hz and much longer, which sets the start
        // apart.
        Flat(
            "START_GO",
            1.5f,
            0.7f,
            () => (Beep(880, 0.65f) * 0.6f + Stab(45, 0.7f) * 0.7f).InRoom(0.9f, 0.3f)
        );

        Flat(
            "LAP_PASS",
            1,
            0.5f,
            () => (Notes(Chime, 0.1f, 79, 86) + Whoosh(3500, 900, 0.35f) * 0.3f).InRoom(0.8f, 0.35f)
        );
        Flat(
            "FIN_FRST",
            3,
            0.8f,
            () =>
                Fanfare([60, 64, 67, 72, 67], [60, 67, 72, 76, 79])
                + Notes(Chime, 0.07f, 84, 88, 91, 96).After(0.75f) * 0.4f
        );
        Flat("FIN_SEC", 2.4f, 0.7f, () => Fanfare([55, 60, 62], [48, 60, 64, 67]));
        // The first notes fall by semitones and the filter closes from 4000 to 500 Hz, so the
        // fanfare droops.
        Flat(
            "FIN_LAST",
            2.4f,
            0.65f,
            () => Fanfare([58, 57, 56], [43, 50, 55, 58]).LowPass(Glide(4000, 500, 2))
        );
        // The second hit is lower and longer: the saws go from 155 and 164 to 117 and 124 Hz, and
        // the hold from 0.2 to 0.5.
        Flat(
            "ELIM",
            1.6f,
            0.7f,
            () =>
                (
                    Repeat(
                        2,
                        0.28f,
                        i => (Saw(155 - 38 * i) + Saw(164 - 40 * i)).LowPass(1800).Hold(0.2f + 0.3f * i) * 0.7f
                    ) + Thump(45, 0.8f)
                ).InRoom(1, 0.3f)
        );
    }

    // Each further kill adds a chord and ends higher.
    static void Kills()
    {
        Kill("KILL_ORDN", 40);
        Kill("KILL_DBL", 40, 43);
        Kill("KILL_TRPL", 40, 43, 47);
        Kill("KILL_CRZ", 40, 43, 45, 47, 52);

        // Needs at least one note, as the last one sets the chime three octaves up. Stabs start
        // 0.15 seconds apart and the last rings longest, with the chime on top: five notes put it
        // at 0.6 seconds in a clip of 1.75.
        static void Kill(string name, params int[] notes) =>
            Flat(
                name,
                1 + 0.15f * notes.Length,
                0.65f,
                () =>
                    (
                        Repeat(notes.Length, 0.15f, i => Stab(notes[i], i == notes.Length - 1 ? 0.55f : 0.11f))
                        + Chime(Hertz(notes[^1] + 36)).After(0.15f * (notes.Length - 1)) * 0.7f
                    ).InRoom(0.8f, 0.3f)
            );
    }
}
