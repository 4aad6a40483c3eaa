/*
 * Lists the recipes for weapon, drone and prop sounds and hands them to Placed, Looping or Booming
 * with a name and two numbers. Register goes through the groups in turn. The recipes are lambdas
 * built from Foley and Waves, so a signal comes into being when its lambda is invoked, and a
 * further invocation starts with fresh phases and filters. Signals hold state, which is why the
 * lambdas must not share one kept outside them.
 */
using static Darodo.Content.Foley;
using static Darodo.Content.PoolSounds;
using static Darodo.Content.Waves;

namespace Darodo.Content;

/// <summary>What weapons and props sound like. SH is the shot, ACT the flight or activity, DMG the hit.</summary>
static class WeaponSounds
{
    public static void Register()
    {
        Guns();
        Explosives();
        EnergyWeapons();
        Drones();
        Props();
    }

    static void Guns()
    {
        Placed("MG_SH", 0.24f, 0.55f, () => Gunshot(95, 0.22f) + Clang(1500, 0.05f).After(0.045f) * 0.25f);
        Placed("MG_ACT", 0.25f, 0.12f, () => Whoosh(5200, 1800, 0.24f));
        // The falling whine fades in over 20 ms, so the metal strike is heard before it.
        Placed(
            "MG_DMG",
            0.3f,
            0.4f,
            () =>
                Clang(820, 0.16f)
                + Snap(3000, 0.05f)
                + Sine(Glide(3900, 1700, 0.25f)).Decay(0.4f, 0.02f) * 0.15f
        );

        // The eight bubbles start 0.055 s apart from 0.1 s on, so the last begins at 0.485 s, as
        // the whoosh dies away.
        Placed(
            "OIL_SH",
            0.7f,
            0.55f,
            () =>
                Thump(90, 0.15f) * 0.6f
                + Whoosh(1600, 350, 0.45f).Flutter(27, 0.6f)
                + Bubbles(8, 170).After(0.1f) * 0.6f
        );
        // A vibrato centred on 1 is a factor: it bends the gliding pitch by 4% either way.
        Placed(
            "OIL_DMG",
            0.8f,
            0.55f,
            () =>
                Crunch(700, 0.4f) * 0.6f
                + Bubbles(9, 240) * 0.6f
                + Sine(Glide(1150, 700, 0.6f) * Vibrato(1, 0.04f, 17)).Swell(0.15f, 0.55f) * 0.2f
        );
    }

    static void Explosives()
    {
        Placed(
            "RL_SH",
            1.1f,
            0.7f,
            () =>
                Gunshot(70, 0.25f) * 0.8f
                + (Noise().BandPass(Glide(2000, 450, 0.9f)).LowPass(5000) * Wander(4, 0.7f, 90)).Decay(
                    1.7f,
                    0.04f
                )
        );
        // No layer has an envelope, so the sound stays steady from start to finish.
        Looping(
            "RL_ACT",
            1,
            0.35f,
            () =>
                (Noise().BandPass(1500, 0.8f) * Wander(2, 0.8f, 120) + Rumble(240) * 0.6f)
                    .Drive(1.3f)
                    .LowPass(3200)
        );
        // The room goes round the whole sum, so the blast and the metal ring in the same space.
        Booming("RL_DMG", 1.6f, 0.85f, () => (Blast(0.65f) + Clang(310, 0.4f) * 0.3f).InRoom(1.2f, 0.25f));

        Placed("MN_SH", 0.45f, 0.55f, () => Latch(620) + (Clang(210, 0.25f) + Thump(75, 0.2f)).After(0.15f));
        // Beeps at 1760 and 2350 Hz. Each lasts 0.08 s with its release, which leaves 0.03 s of
        // silence between them.
        Placed("MN_ACT", 0.3f, 0.25f, () => Repeat(2, 0.11f, i => Beep(1760 + 590 * i, 0.04f)));
        // The click stays outside the room and 30 ms ahead of the blast, so it is heard dry and
        // apart.
        Booming(
            "MN_DMG",
            1.5f,
            0.85f,
            () =>
                Clang(1300, 0.04f) * 0.5f
                + (Blast(0.55f) + Debris(3600, 0.9f) * 0.4f).After(0.03f).InRoom(1, 0.25f)
        );

        // So narrow a band lets little of the noise through; the gain of 16 brings it back up
        // before the saturation.
        Placed(
            "MT_SH",
            0.7f,
            0.7f,
            () =>
                (
                    Thump(78, 0.45f)
                    + Noise().BandPass(Glide(190, 420, 0.12f), 7).Decay(0.5f) * 16
                    + Snap(1300, 0.08f) * 0.6f
                ).Drive(1.5f)
        );
        // Tone and noise follow the same fall but need a Glide each, since a signal read in two
        // places would advance twice a sample. Hold and release add up to the 1.8 s of the glide.
        Placed(
            "MT_ACT",
            1.8f,
            0.16f,
            () =>
                (
                    Sine(Glide(2300, 850, 1.8f) * Wander(1, 0.008f, 30))
                    + Noise().BandPass(Glide(2300, 850, 1.8f), 5) * 3
                ).Hold(1.4f, 0.3f, 0.4f)
        );
        Booming(
            "MT_DMG",
            2,
            0.9f,
            () => (Blast(0.85f) + Debris(900, 1.4f).After(0.2f) * 0.6f).InRoom(1.4f, 0.3f)
        );

        // Saturating before the decay keeps the tone equally rough while it fades.
        Placed(
            "FB_SH",
            0.6f,
            0.5f,
            () =>
                Knock(240)
                + Sine(Glide(170, 460, 0.3f) * Vibrato(1, 0.13f, 21)).Drive(2).Decay(0.8f, 0.01f) * 0.6f
        );
        // Twelve knocks alternate between two pitches. The last starts at 2.2 s and is over before
        // the hiss ends at 2.5 s.
        Placed(
            "FB_ACT",
            2.5f,
            0.25f,
            () =>
                Hiss(2.5f).Flutter(19, 0.4f) * 0.5f
                + Repeat(12, 0.2f, i => Knock(i % 2 == 0 ? 900 : 680) * 0.6f)
        );
        // The crackles hop 1500, 2200, 2900, 1700, 2400, 3100, 1900 Hz while their gain falls from
        // 0.5 to 0.2.
        Booming(
            "FB_DMG",
            1.6f,
            0.8f,
            () =>
                (
                    Blast(0.5f)
                    + Repeat(7, 0.09f, i => Snap(1500 + i * 700 % 1900, 0.07f) * (0.5f - 0.05f * i))
                        .After(0.22f)
                ).InRoom(1, 0.3f)
        );
    }

    static void EnergyWeapons()
    {
        // The pitch sweeps upwards here and downwards in the next sound. Arc has no end of its
        // own, so Decay supplies one.
        Placed("DG_SH", 0.55f, 0.5f, () => Zap(300, 1900, 0.5f) + Arc(140).Decay(0.7f, 0.03f) * 0.7f);
        Placed("DG_ACT", 0.6f, 0.4f, () => Zap(950, 90, 0.8f) + Arc(80).Decay(0.3f) * 0.4f);
        // In 1.5 s the flutter turns 15 times and the square 90, both whole numbers, so they end
        // at the phase they began with.
        Looping("DG_DMG", 1.5f, 0.35f, () => Arc(110).Flutter(10, 0.45f) + Square(60).LowPass(500) * 0.3f);

        Placed("IG_SH", 0.55f, 0.6f, () => (Zap(3600, 240, 0.4f) + Thump(85, 0.2f) * 0.6f).InRoom(0.4f, 0.3f));
        // Multiplying by a 97 Hz sine splits each partial into two, 97 Hz above and below: 660 Hz
        // becomes 563 and 757. The result sounds metallic rather than tuned.
        Placed(
            "IG_ACT",
            0.4f,
            0.3f,
            () => (Chorus(660, 0.02f) * Sine(97)).BandPass(1900).Hold(0.3f, 0.02f, 0.09f)
        );
        Placed("IG_DMG", 0.55f, 0.55f, () => Arc(230).Decay(0.6f) + Snap(2600, 0.1f) + Thump(110, 0.2f) * 0.8f);

        // The high-pass thins out the 82 Hz fundamental and leaves that range to the thump, while
        // the resonant low-pass sweeps down through the overtones. The room follows the
        // saturation, so its echoes are not squashed along with the hit.
        Booming(
            "PB_SH",
            1.6f,
            0.8f,
            () =>
                (
                    Thump(48, 0.9f) * 0.9f
                    + Chorus(82, 0.03f).HighPass(180).LowPass(Glide(5000, 130, 0.9f), 5).Decay(1.8f) * 2
                    + Arc(190).Decay(0.7f) * 0.4f
                )
                    .Drive(1.4f)
                    .InRoom(1, 0.3f)
        );
    }

    static void Drones()
    {
        // The flutter itself speeds up, from 9 to 40 dips a second, as the pitch rises.
        Placed(
            "DRN_APPEAR",
            1.3f,
            0.6f,
            () =>
                Whoosh(300, 3000, 1.1f)
                + (Saw(Glide(110, 620, 0.9f)).LowPass(2200, 2).Flutter(Glide(9, 40, 1), 0.5f) * 0.4f).Swell(
                    0.7f,
                    0.55f
                )
        );
        // The saws beat twice a second. In 1.5 s they make 186 and 189 cycles, the flutter 33 and
        // the vibrato 6, so the tones come round whole; new pitches should keep to that.
        Looping(
            "DRN_ENGINE",
            1.5f,
            0.35f,
            () =>
                (Saw(124) + Saw(126)).LowPass(1100, 2).Flutter(22, 0.4f) * 0.5f
                + Sine(Vibrato(1480, 0.006f, 4)) * 0.07f
                + Noise().BandPass(2400) * 0.5f
        );
        Booming(
            "DRN_EXPL",
            1.8f,
            0.85f,
            () => (Blast(0.7f) + Zap(1500, 70, 1.4f) * 0.5f + Arc(160).Decay(1) * 0.3f).InRoom(1.1f, 0.25f)
        );
        Placed("DRN_BRL_SH", 0.8f, 0.55f, () => Latch(480) + Barrel(150).After(0.18f));
        Booming("DRN_BRL_DMG", 1.7f, 0.85f, () => (Blast(0.7f) + Barrel(135) * 0.5f).InRoom(1.2f, 0.25f));
    }

    static void Props()
    {
        // Fire burns without end, so Hold fades it in over 0.2 s and out by 2.1 s.
        Booming(
            "FBRL_DMG",
            2.2f,
            0.85f,
            () => (Blast(0.75f) + Fire().Hold(0.6f, 0.2f, 1.5f) * 0.6f).InRoom(1.2f, 0.25f)
        );
        Booming(
            "TBRL_DMG",
            1.8f,
            0.8f,
            () =>
                (
                    Blast(0.5f) + Barrel(170) * 0.5f + Hiss(1.5f) * 0.3f + Bubbles(14, 300).After(0.25f) * 0.25f
                ).InRoom(1, 0.25f)
        );
        // The second, quieter and slightly higher hit 0.22 s later is heard as a bounce.
        Placed(
            "TR_CRASH_1",
            0.9f,
            0.55f,
            () => Barrel(190) + Barrel(205).After(0.22f) * 0.45f + Crunch(900, 0.2f) * 0.6f
        );
        // The clangs climb 560, 690, 820, 950 Hz while their gain drops 0.8, 0.4, 0.27, 0.2.
        Placed(
            "TR_CRASH_2",
            0.8f,
            0.55f,
            () => Crunch(1300, 0.45f) + Repeat(4, 0.12f, i => Clang(560 + 130 * i, 0.25f) * (0.8f / (1 + i)))
        );
        Placed("TR_CRASH_3", 0.9f, 0.5f, () => Thump(90, 0.2f) + Crunch(700, 0.25f) * 0.7f + Glass(0.8f));
        Placed(
            "TR_CRASH_4",
            0.7f,
            0.55f,
            () => Thump(70, 0.3f) + Crunch(380, 0.4f) + Debris(1100, 0.65f) * 0.8f
        );
        Placed(
            "TR_CRASH_5",
            1,
            0.5f,
            () => Clang(340, 0.9f).Flutter(11, 0.6f) + Crunch(1700, 0.3f) * 0.7f + Thump(100, 0.15f) * 0.7f
        );
        // The gaps shrink from 0.15 to 0.11 to 0.07 s and the level drops with them, as with
        // something bouncing to rest.
        Placed(
            "CONE_DRP",
            0.5f,
            0.5f,
            () =>
                Knock(260)
                + Knock(310).After(0.15f) * 0.5f
                + Knock(285).After(0.26f) * 0.3f
                + Knock(330).After(0.33f) * 0.15f
        );
        // The knocks hop 210, 380, 550, 340, 510, 300, 470 Hz. The gain falls to 0.24 and would
        // turn negative from a tenth knock on, growing louder again.
        Placed(
            "WB_CRASH",
            0.8f,
            0.6f,
            () =>
                Thump(85, 0.2f) * 0.8f
                + Crunch(1500, 0.25f)
                + Repeat(7, 0.07f, i => Knock(210 + i * 170 % 380) * (0.9f - 0.11f * i))
        );
    }

    /// <summary>
    /// A thump an octave below gives the ringing shell its weight and is gone long before the ring:
    /// 150 Hz gets one at 75 Hz.
    /// </summary>
    static Signal Barrel(float hertz) => Clang(hertz, 0.7f) + Thump(hertz / 2, 0.2f) * 0.7f;
}
