/*
 * Builds the short clips that the menus play and registers each one under the UiSounds folder.
 * Register runs four groups, whose work is to call Add with a name, a length in seconds, a level
 * and a design. A design is a function that layers signals from Waves and Foley; Add wraps it in
 * another function, so Assets receives a recipe and not a finished clip. Within a design, After
 * delays only the layer or bracketed group it is called on, so the delays read as a timeline
 * counted from the start of the clip.
 */
using static Darodo.Content.Foley;
using static Darodo.Content.Waves;

namespace Darodo.Content;

/// <summary>The menus' sounds; play one with <see cref="UiSounds"/>.</summary>
static class InterfaceSounds
{
    public static void Register()
    {
        Controls();
        Rewards();
        Workshop();
        Story();
    }

    static void Controls()
    {
        // The layers start together. The sine falls from 950 to 620 Hz within 0.03 seconds, a
        // third of its decay, so the ear takes it for a tap and not a note.
        Add(
            "click",
            0.1f,
            0.45f,
            () =>
                Clang(1400, 0.03f) * 0.5f + Sine(Glide(950, 620, 0.03f)).Decay(0.09f) + Thump(160, 0.05f) * 0.4f
        );
        Add("back", 0.14f, 0.4f, () => Knock(520) + Knock(390).After(0.04f) * 0.7f);
        Add("toggle", 0.2f, 0.4f, () => Latch(1300));
        // Note numbers count semitones, with 33 at 55 Hz, so 69 is 440 Hz and 76 the fifth above
        // it.
        Add("confirm", 0.5f, 0.5f, () => Notes(Pluck, 0.07f, 69, 76) + Knock(300) * 0.4f);
        // The two saws are about a semitone apart, 147 against 156 Hz, and grate on each other.
        Add("error", 0.35f, 0.4f, () => Repeat(2, 0.14f, _ => (Saw(147) + Saw(156)).LowPass(1300).Hold(0.08f)));
        Add("page", 0.25f, 0.3f, () => Whoosh(700, 2600, 0.22f));
        Add("popup", 0.35f, 0.35f, () => Whoosh(500, 2200, 0.14f) * 0.5f + Pluck(587).After(0.07f));
        Add("slider", 0.15f, 0.5f, () => Beep(660, 0.06f));
    }

    static void Rewards()
    {
        // The slap comes at 0.17, just before the 0.2 second whoosh ends, so that the two join
        // without a gap.
        Add(
            "card_turn",
            0.35f,
            0.5f,
            () => Whoosh(900, 4200, 0.2f) + (Snap(2000, 0.05f) * 0.6f + Knock(330) * 0.5f).After(0.17f)
        );
        // The pitch triples in one second. The hold and its fade end at about 0.95 + 0.12 = 1.07
        // seconds, inside the 1.1 of the clip.
        Add(
            "bar_fill",
            1.1f,
            0.3f,
            () => Square(Glide(330, 990, 1)).LowPass(2600).Flutter(24, 0.8f).Hold(0.95f, 0.03f, 0.12f)
        );
        // Eighteen ticks, 0.055 seconds apart, put the last at 17 * 0.055 = 0.935, which leaves it
        // time to decay before 1.05. Each is 28 Hz above the one before.
        Add(
            "count_up",
            1.05f,
            0.35f,
            () => Repeat(18, 0.055f, i => Sine(1500 + 28 * i).Decay(0.07f) + Snap(4000, 0.01f) * 0.2f)
        );
        // One step of the count_up recipe at a fixed pitch near the middle of its climb; change
        // both together to keep them alike.
        Add("tick", 0.06f, 0.3f, () => Sine(1750).Decay(0.06f) + Snap(4000, 0.01f) * 0.2f);
        Add("collect", 0.9f, 0.55f, () => (Coins(5) * 0.7f + Notes(Chime, 0.07f, 81, 88)).InRoom(0.6f, 0.3f));
        Add(
            "cash",
            1,
            0.55f,
            () => Latch(700) + (Chime(2093) + Chime(2637)).After(0.13f) * 0.7f + Coins(6).After(0.2f) * 0.5f
        );
        // The numbers climb through one major chord: 81, 85 and 88, then the first two again an
        // octave higher.
        Add("credits", 1.1f, 0.5f, () => Notes(Chime, 0.05f, 81, 85, 88, 93, 97).InRoom(0.8f, 0.4f));
        Add(
            "purchase",
            1,
            0.6f,
            () =>
                (
                    Latch(600) + Notes(Pluck, 0.06f, 64, 71, 76).After(0.1f) + Coins(4).After(0.15f) * 0.5f
                ).InRoom(0.6f, 0.3f)
        );
        // The whoosh sweeps downwards here, where the others in this class sweep up.
        Add("sell", 0.7f, 0.5f, () => Whoosh(2400, 700, 0.2f) * 0.6f + Coins(6).After(0.1f));
        // The bubbles rise in pitch as a vessel does while it fills. The last pair starts at 0.15
        // + 5 * 0.12 = 0.75, so the chime at 0.85 follows the filling.
        Add(
            "refill",
            1.3f,
            0.55f,
            () =>
                Latch(450) * 0.7f
                + Repeat(6, 0.12f, i => Bubbles(2, 150 + 28 * i)).After(0.15f) * 0.7f
                + Chime(1175).After(0.85f)
        );
        // A timeline: the latch at 0, the hiss at 0.12, the heavy lid at 0.38, then chimes from
        // 0.5 to 0.74.
        Add(
            "crate",
            1.8f,
            0.7f,
            () =>
                (
                    Latch(380)
                    + Hiss(0.5f).After(0.12f) * 0.5f
                    + (Clang(140, 0.5f) + Thump(60, 0.4f)).After(0.38f)
                    + Notes(Chime, 0.06f, 74, 78, 81, 86, 90).After(0.5f) * 0.6f
                ).InRoom(1, 0.3f)
        );
        // The fanfare and the chimes use the notes of one major chord, 62, 66 and 69 and their
        // octaves, so they may overlap without clashing.
        Add(
            "level_up",
            2.4f,
            0.7f,
            () => Fanfare([62, 66, 69], [62, 69, 74, 78]) + Notes(Chime, 0.06f, 86, 90, 93).After(0.45f) * 0.4f
        );
    }

    static void Workshop()
    {
        Add(
            "paint",
            1.2f,
            0.4f,
            () => Repeat(3, 0.09f, _ => Clang(1900, 0.06f) * 0.6f) + Hiss(0.85f).After(0.3f)
        );
        Add("rims", 1, 0.55f, () => Wrench(0.25f) + Wrench(0.2f).After(0.38f) + Clang(420, 0.35f).After(0.62f));
        Add(
            "upgrade",
            1.5f,
            0.65f,
            () =>
                (
                    Wrench(0.4f)
                    + (Clang(260, 0.4f) + Thump(65, 0.3f)).After(0.5f)
                    + Notes(Pluck, 0.07f, 62, 69, 74).After(0.58f)
                ).InRoom(0.8f, 0.3f)
        );
        Add(
            "upgrade_weapon",
            1.4f,
            0.65f,
            () =>
                (Ratchet(7, 0.045f) + Latch(480).After(0.38f) + Zap(260, 2100, 0.8f).After(0.5f)).InRoom(
                    0.7f,
                    0.3f
                )
        );
        // The arc fades out by about 0.45 + 0.1 = 0.55, just as the first of three rising strikes
        // lands. The strikes fall at 0.55, 0.75 and 0.95, and the chime closes at 1.1.
        Add(
            "rebuild",
            1.8f,
            0.65f,
            () =>
                (
                    Arc(120).Hold(0.45f, 0.02f, 0.1f) * 0.4f
                    + Repeat(3, 0.2f, i => Clang(390 + 30 * i, 0.4f)).After(0.55f)
                    + Chime(1175).After(1.1f)
                ).InRoom(0.8f, 0.3f)
        );
        Add(
            "weapon_bought",
            1.4f,
            0.7f,
            () => (Latch(420) + Latch(560).After(0.2f) + Stab(38, 0.5f).After(0.4f)).InRoom(0.8f, 0.3f)
        );
        // Rev fades out 1.3 + 0.35 = 1.65 seconds after it starts, so from 0.3 it ends near 1.95,
        // within the 2.2 of the clip.
        Add(
            "car_bought",
            2.2f,
            0.7f,
            () =>
                Ratchet(5, 0.07f) * 0.6f
                + EngineNote.Muscle.Rev().After(0.3f)
                + Notes(Chime, 0.08f, 74, 81, 86).After(0.5f) * 0.6f
        );
        // Each pass of the loop has its own engine variable, so a design that runs later still
        // revs the right one. An engine added to EngineNote.All gets its clip here, under its own
        // Name.
        foreach (var engine in EngineNote.All)
            Add($"select_{engine.Name}", 1.7f, 0.6f, () => engine.Rev().InRoom(0.5f, 0.2f));
    }

    static void Story()
    {
        // A gap of 0 sounds the notes as one chord. Its top two, 50 and 51, are a semitone apart,
        // which gives the chord its menace.
        Add(
            "boss_new",
            2.8f,
            0.8f,
            () =>
                (
                    Whoosh(200, 1800, 0.5f) * 0.6f
                    + (Blast(0.6f) * 0.6f + Notes(hertz => Brass(hertz, 1.2f), 0, 38, 45, 50, 51)).After(0.35f)
                ).InRoom(1.6f, 0.35f)
        );
        // Hits fall evenly at 0, 0.15 and 0.3. The first two are short; the last is long, a fifth
        // higher, and carries a major chord.
        Add(
            "boss_defeated",
            2.6f,
            0.8f,
            () =>
                (
                    Stab(38, 0.11f)
                    + Stab(38, 0.11f).After(0.15f)
                    + (
                        Stab(45, 1.2f)
                        + Clang(220, 1.2f) * 0.5f
                        + Notes(hertz => Brass(hertz, 0.9f), 0, 69, 73, 76) * 0.6f
                    ).After(0.3f)
                ).InRoom(1.4f, 0.35f)
        );
        // The impact at 0.6 lands while the 0.9 second whoosh is still rising. The brass plays
        // root, fifth and octave, so the chord is neither major nor minor.
        Add(
            "chapter",
            3,
            0.8f,
            () =>
                (
                    Whoosh(150, 3500, 0.9f) * 0.6f
                    + (
                        Thump(42, 1.4f) * 1.3f
                        + Clang(110, 2)
                        + Notes(hertz => Brass(hertz, 1), 0, 50, 57, 62) * 0.7f
                    ).After(0.6f)
                ).InRoom(1.8f, 0.4f)
        );
        // The static and the whistle share one envelope, which has closed by about 0.85 + 0.15 = 1
        // second; the beep then sounds alone.
        Add(
            "radio_noise",
            1.3f,
            0.35f,
            () =>
                (
                    (Noise() * Wander(1, 1, 18) + Ticks(90) * 0.5f).BandPass(1900, 0.9f)
                    + Sine(Through((0, 2600), (0.25f, 700), (0.5f, 1500), (0.9f, 1100))) * 0.08f
                ).Hold(0.85f, 0.02f, 0.15f)
                + Beep(1400, 0.05f).After(1) * 0.2f
        );
    }

    // Screens play these at the player's volume alone, so the balance between them is part of the clip.
    static void Add(string name, float seconds, float level, Func<Signal> design) =>
        Assets.Register(UiSounds.Folder + name, () => Mastering.OneShot(name, seconds, design, level));
}
