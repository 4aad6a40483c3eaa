/*
 * Describes the sounds of the signature weapons as synthesiser formulas and registers them through
 * PoolSounds in one pass, started by SoundContent. Each is heard from where it happens; those
 * registered with Booming are also mastered at a higher level and carry 2.2 times as far. The name
 * forms the asset path, so it must be unique and match what the weapon code asks for.
 */
using static Darodo.Content.Foley;
using static Darodo.Content.PoolSounds;
using static Darodo.Content.Waves;

namespace Darodo.Content;

/// <summary>What the signature weapons sound like. SH is the use, ACT what follows from it, DMG the hit.</summary>
static class SignatureSounds
{
    public static void Register()
    {
        // The saws form a root, its fifth and its octave, near 82, 123 and 165 Hz. Drive comes
        // before the filter, so the closing LowPass also dulls the overtones that the distortion
        // adds.
        Booming(
            "SW_WAVE_SH",
            1.4f,
            0.8f,
            () =>
                (
                    Thump(50, 0.6f)
                    + (Saw(82) + Saw(123) + Saw(165)).Drive(5).LowPass(Glide(4200, 500, 1.1f), 2).Decay(1.4f)
                        * 0.6f
                ).InRoom(0.9f, 0.3f)
        );
        Placed(
            "SW_SKULL_SH",
            1.1f,
            0.6f,
            () =>
                Whoosh(500, 2200, 0.8f) * 0.6f
                + Saw(Glide(420, 150, 1) * Vibrato(1, 0.07f, 11)).BandPass(900, 3).Swell(0.15f, 0.85f)
        );
        // Multiplication and remainder run from left to right, so the knocks scatter instead of
        // climbing: 520, 750, 980, 710, 940 and 670 Hz.
        Booming(
            "SW_SKULL_DMG",
            1.5f,
            0.85f,
            () => (Blast(0.55f) + Repeat(6, 0.06f, i => Knock(520 + i * 230 % 500) * 0.5f)).InRoom(1, 0.25f)
        );
        // The whoosh is inside the Repeat, so each of the four snaps, from 2400 to 3900 Hz, brings
        // its own.
        Placed(
            "SW_SPIKE_SH",
            0.6f,
            0.6f,
            () => Repeat(4, 0.035f, i => Snap(2400 + 500 * i, 0.06f) + Whoosh(5000, 1500, 0.3f) * 0.5f)
        );
        Placed("SW_SPIKE_DMG", 0.5f, 0.5f, () => Clang(1150, 0.35f).Flutter(32, 0.6f) + Thump(130, 0.1f));
        Placed(
            "SW_BOLT_SH",
            0.6f,
            0.6f,
            () => Snap(4200, 0.08f) + Zap(5200, 700, 0.3f) * 0.6f + Arc(310).Decay(0.5f)
        );
        Booming(
            "SW_BOLT_DMG",
            1.4f,
            0.75f,
            () => (Snap(2200, 0.15f) + Arc(120).Decay(0.5f) + Rumble(160).Decay(1.3f, 0.05f)).InRoom(1, 0.3f)
        );
        Placed(
            "SW_BALM_SH",
            0.8f,
            0.55f,
            () =>
                Knock(150)
                + Sine(Glide(120, 520, 0.25f)).Decay(0.4f, 0.01f)
                + Bubbles(10, 320).After(0.08f) * 0.5f
        );
        // Pitch and flutter slow down over the same 1.2 seconds, like a motor that stalls.
        Placed(
            "SW_BALM_DMG",
            1.5f,
            0.65f,
            () =>
                Glass(0.6f)
                + Hiss(1.2f) * 0.3f
                + Saw(Glide(110, 30, 1.2f)).LowPass(500).Flutter(Glide(24, 5, 1.2f), 0.8f).Decay(1.5f, 0.02f)
        );
        // Three swipes, each duller than the last: the whooshes start at 6000, 5100 and 4200 Hz
        // and the clangs sit at 1900, 1550 and 1200.
        Placed(
            "SW_CLAW_SH",
            0.9f,
            0.7f,
            () =>
                Repeat(3, 0.07f, i => Whoosh(6000 - 900 * i, 1200, 0.2f) + Clang(1900 - 350 * i, 0.3f) * 0.35f)
                + Saw(70).LowPass(600, 3).Flutter(28, 0.8f).Swell(0.12f, 0.7f) * 0.7f
        );
        // Both sines rise by the same ratio, so the interval between them holds. Vibrato on just
        // one keeps them from blending into a single tone.
        Placed(
            "SW_GHOST_SH",
            1.8f,
            0.5f,
            () =>
                (
                    Sine(Glide(330, 740, 1.2f) * Vibrato(1, 0.02f, 6))
                    + Sine(Glide(466, 1046, 1.2f)) * 0.5f
                    + Noise().BandPass(1200, 4)
                )
                    .Swell(0.4f, 0.9f)
                    .InRoom(1, 0.5f)
        );
        // The brackets delay thump and fire together, so the launch follows the charging sweep.
        Booming(
            "SW_JUMP_SH",
            1.6f,
            0.8f,
            () =>
                Zap(160, 3200, 0.3f) * 0.6f
                + Whoosh(400, 5000, 0.35f)
                + (Thump(55, 0.5f) + Fire().Hold(0.4f, 0.05f, 0.8f) * 0.6f).After(0.25f)
        );
        // Each beep is 1.26 times the one before, about four semitones: 660, 832, 1048 and 1320
        // Hz, an octave in three steps.
        Placed(
            "SW_WALL_SH",
            0.6f,
            0.5f,
            () => Repeat(4, 0.06f, i => Beep(660 * MathF.Pow(1.26f, i), 0.07f)) * 0.6f + Whoosh(900, 3000, 0.5f)
        );
        Placed(
            "SW_WALL_ACT",
            1.1f,
            0.65f,
            () => Latch(300) + Chorus(147, 0.02f).LowPass(Glide(300, 3000, 0.3f), 3).Swell(0.2f, 0.8f) * 0.6f
        );
        Booming(
            "SW_WALL_DMG",
            1.1f,
            0.8f,
            () =>
                Thump(60, 0.4f)
                + Crunch(900, 0.35f)
                + Sine(Glide(520, 110, 0.6f) * Vibrato(1, 0.1f, 24)).Decay(0.9f, 0.01f) * 0.6f
        );
        // The beeps climb evenly through 1320, 1760 and 2200 Hz while the saw rises beneath them
        // like a motor starting.
        Placed(
            "SW_DRONE_SH",
            1.3f,
            0.5f,
            () =>
                Latch(900)
                + Repeat(3, 0.09f, i => Beep(1320 + 440 * i, 0.05f)) * 0.4f
                + Saw(Glide(90, 380, 0.9f)).LowPass(2400).Flutter(45, 0.4f).Swell(0.6f, 0.6f) * 0.5f
        );
    }
}
