/*
 * Builds the game's songs once, as static data made from short strings. A song is a list of
 * sections, and a section holds one chord character per bar and a pattern for each part. Riff,
 * Verse, Refrain, Lull and Build supply ready-made sections, which a song varies through
 * with-expressions; the copies leave their source unchanged. Race, Intro and Anthem assemble
 * sections into a song. SoundContent registers each song's ToClip under its Name, so songs that
 * share a folder need different names. Static fields are set from top to bottom, so the scales
 * must stay above the songs that read them.
 */
namespace Darodo.Content;

/// <summary>Every piece of music in the game.</summary>
static class Songbook
{
    /// <summary>
    /// Note numbers for Song.Key. A and B lie below C rather than above it, which keeps the bass
    /// roots between 33 and 41.
    /// </summary>
    const int C = 36,
        D = 38,
        E = 40,
        F = 41,
        A = 33,
        B = 35;

    /// <summary>
    /// A scale needs seven entries, one per degree, counted in semitones from the root: in E minor
    /// the third degree is 40 + 3 = 43. Songs hold these arrays by reference, so writing to one
    /// would change each song that uses it.
    /// </summary>
    static readonly int[] Minor = [0, 2, 3, 5, 7, 8, 10];
    /// <summary>
    /// Minor with the sixth degree raised from 8 to 9.
    /// </summary>
    static readonly int[] Dorian = [0, 2, 3, 5, 7, 9, 10];
    static readonly int[] Phrygian = [0, 1, 3, 5, 7, 8, 10];
    /// <summary>
    /// Phrygian with the third degree raised from 3 to 4, which leaves a gap of three semitones
    /// above the second.
    /// </summary>
    static readonly int[] Desert = [0, 1, 4, 5, 7, 8, 10];
    /// <summary>
    /// Dorian with the third degree raised from 3 to 4.
    /// </summary>
    static readonly int[] Mixolydian = [0, 2, 4, 5, 7, 9, 10];

    /// <summary>
    /// Spaces aside, this pattern has 16 characters, as many as a bar has steps. Broken and
    /// HalfTime have 32, Pulse has 4 and Eighths 2, so these lengths divide a bar evenly or fill
    /// two.
    /// </summary>
    const string Rock = "k... s... k.k. s...";
    const string Driving = "k... b... k... b...";
    const string Broken = "k... s..k ..k. s... k.k. s..k .kk. s..s";
    const string Gallop = "k.kk s.kk k.kk s.k.";
    const string HalfTime = "k... ..k. s... ...k k.k. .... s... ..k.";
    const string Heartbeat = "k..k .... .... ....";
    const string Pulse = "k...";
    const string WarDrums = "k..1 ..1. k... 5.3.";
    const string Eighths = "h.";
    const string Sixteenths = "h";
    const string OffBeat = "h.o.";
    const string Washing = "o...";
    /// <summary>
    /// Fills differ in length: 8 characters here, 16 in SnareRoll and 4 in the plain "s.ss" that
    /// Verse uses.
    /// </summary>
    const string TomFill = "s.ss 8531";
    const string SnareRoll = "b.s. b.s. bsss bsss";

    const string Pumping = "1-";
    const string Octaves = "1-8-";
    const string Whole = "1--- ---- ---- ----";
    const string Pushed = "1--- --1- ---- 1-1-";
    const string Glitter = "8ac8 ac8a";

    public static readonly Song Garage = Lounge();

    /// <summary>
    /// MusicPlayerNode passes these names on in this order. The clips go into the same folder as
    /// the garage, cut-scene, chapter and results music, so a new name must not clash with those
    /// either.
    /// </summary>
    public static readonly Song[] Races = [PistonRiot(), ScrapStorm(), DieselDawn(), BrokenAxle()];

    /// <summary>In the order in which the music player picks them by track.</summary>
    public static readonly Song[] TrackIntros =
    [
        Intro(
            "steel",
            112,
            D,
            Phrygian,
            Instrument.Horn,
            WarDrums,
            "1121",
            "1.1. 8.1. 5.1. 8.5.",
            "5--- --3- 1--- ---. 4--- 6--- 5--- ---."
        ),
        Intro(
            "speedway",
            140,
            E,
            Mixolydian,
            Instrument.SawLead,
            Driving,
            "1741",
            "1358",
            "5-8- --a- 9--7 --4- 6-8- --b- a--8 ---."
        ),
        Intro(
            "slums",
            104,
            F,
            Minor,
            Instrument.SawLead,
            Rock,
            "1645",
            "1585 a858",
            "5--- 3-5- 6--- 8--. 8--6 --4- 5--- ---."
        ),
        Intro(
            "sands",
            108,
            E,
            Desert,
            Instrument.GuitarLead,
            WarDrums,
            "1127",
            "1.15 .15. 8.5. 15..",
            "5-65 3-23 1--- ---. 4-56 4-2- 4--2 ---."
        ),
        Intro(
            "ruins",
            92,
            C,
            Dorian,
            Instrument.Bell,
            HalfTime,
            "1374",
            "1.5. 8.9. a.9. 8.5.",
            "8--- c-a- c--- --e- b--- 9-7- 8--- d---"
        ),
        Intro(
            "harbour",
            120,
            A,
            Minor,
            Instrument.Horn,
            Broken,
            "1637",
            "1.58 .58. 1.58 .a8.",
            "8--- --c- a--- 8--. a--c --e- b--- 9--."
        ),
    ];

    public static readonly Song Cutscene = Briefing();

    /// <summary>
    /// Anthem plays the eight chords twice, so this is 16 bars, or about 40 seconds at 96 beats per
    /// minute. Ends stays false, so the last bar runs back into the first.
    /// </summary>
    public static readonly Song ChapterIntro = Anthem(
        "chapter_intro",
        96,
        D,
        Minor,
        WarDrums,
        "11641675",
        "1--- 5--- 8--- 7-5- 6--- 8-a- 8--- ---. 5--- 8-9- a--- 8-6- 7--- 9-b- 9--- ---."
    );

    /// <summary>
    /// Also 16 bars, but at 116 beats per minute they take about 33 seconds.
    /// </summary>
    public static readonly Song ChapterOutro = Anthem(
        "chapter_outro",
        116,
        E,
        Mixolydian,
        Rock,
        "17411744",
        "5--5 8-a- 9--- 7--- 8--6 8-b- a--- ---. 5--5 8-c- b--- 9-7- 8--- b-a- 8--- ---."
    );

    public static readonly Song Results = CoolDown();

    // Plain rock: riff, verse and chorus, then a lull that builds to the last choruses.
    static Song PistonRiot()
    {
        // The riff has 32 characters, two bars' worth, against the four bars of chords that Riff
        // sets.
        var theme = Riff("1-11 3-11 4-11 3-1- 1-11 3-11 5-4- 3-1-", Rock);
        // Blanking Bass leaves the guitar alone with the riff. Hats and Fill still come from the
        // theme.
        var opening = theme with { Bass = "", Drums = Pulse, Crash = false };
        var verse = Verse("11671167", Rock) with
        {
            Lead = "5--3 5-8- 7-5- ---. 6--5 6-8- 7--- 4--. 5--3 5-8- 9-a- 8--. a--9 8-6- 7--- 9---",
        };
        // Leads are written with eight characters per chord, here 64 for eight chords. A change to
        // the number of chords needs a lead to match.
        var chorus = Refrain("63716377") with
        {
            Lead = "a--- 8-a- c--a --7- b--a 9-7- 8--- --89 a--- 8-a- c--e --c- b--a 9-a- 9--- ----",
        };
        var stomp = theme with { Drums = HalfTime, Hats = Washing };
        // The sections add up to 76 bars and the ending adds 3. A bar at 150 beats per minute
        // lasts 1.6 seconds, so the song takes about 126 seconds.
        return Race(
            "piston_riot",
            150,
            E,
            Minor,
            Instrument.GuitarLead,
            [
                opening,
                theme,
                verse,
                chorus,
                theme,
                verse with
                {
                    Arpeggio = "1.5.8.5.",
                },
                chorus,
                stomp,
                Lull(chorus.Chords),
                Build("6377"),
                chorus with
                {
                    Arpeggio = Glitter,
                },
                theme,
                theme,
            ]
        );
    }

    // A gallop that never lets up: the chorus drops to half time, and a solo stands in for the lull.
    static Song ScrapStorm()
    {
        var theme = Riff("1-11 1-11 2-11 1-11 1-11 1-11 4-3- 2---", Gallop);
        // Built from a bare Section because none of the helpers fits: it is two bars long and sets
        // no bass, hats or lead. It opens the song and returns after the first chorus.
        var drums = new Section("11")
        {
            Drums = WarDrums,
            Guitar = "1-.. .... .... 1.11",
            Fill = SnareRoll,
            Crash = true,
        };
        var verse = Verse("11211127", Gallop) with
        {
            Bass = "1-11",
            Hats = Eighths,
            Lead = "8-.8 7-5- 8-.8 9-8- 9--- 6-4- 5--- ---. 8-.8 7-5- 8-.8 a-8- 9-b- 9-6- 7--- 9---",
        };
        // Replaces most of what Refrain sets, but keeps its pad, tom fill and crash. The last
        // chorus puts the gallop back, so the song speeds up again before it ends.
        var chorus = Refrain("42174621") with
        {
            Drums = HalfTime,
            Hats = Washing,
            Bass = Pumping,
            Guitar = "1--- ----",
            Lead = "b--- 8-b- d--b --9- c--a 8-a- 9--- 7-9- b--- 8-b- d--- a-8- 9--b 9-6- 8--- ----",
        };
        // Starts from Verse rather than Lull, so the pumping bass and the crash carry on beneath
        // the lead.
        var solo = Verse("66774422", "k.s.") with
        {
            Guitar = "1",
            Hats = Washing,
            Fill = SnareRoll,
            Lead = "68a8 68a8 d-a- 8-6- 79b9 79b9 b-9- 7-9- 8-68 6-8b b-8- 6-4- 6-9b 9-6- 9--- b---",
        };
        var stomp = theme with { Drums = HalfTime, Hats = Washing };
        // 84 bars and 3 for the ending, at about 1.43 seconds each, make some 124 seconds.
        return Race(
            "scrap_storm",
            168,
            D,
            Phrygian,
            Instrument.SawLead,
            [
                drums,
                theme,
                theme,
                verse,
                theme,
                verse with
                {
                    Hats = OffBeat,
                },
                chorus,
                drums,
                stomp,
                solo,
                theme,
                verse,
                chorus,
                chorus with
                {
                    Drums = Gallop,
                    Guitar = "1.11",
                },
                theme,
            ]
        );
    }

    // Dance music: the hook comes first, over an off-beat bass, and the guitars keep out of the first verse.
    static Song DieselDawn()
    {
        var theme = Riff("1--1 --1- .11. 3-4- 1--1 --1- .11. 5-4-", Driving);
        // Verse brings a guitar of its own, so it has to be blanked here. The second verse in the
        // list puts it back.
        var verse = Verse("11441167", Driving) with
        {
            Bass = Octaves,
            Guitar = "",
            Arpeggio = "1.58 .58. 1.58 .585",
            Lead = "8-c- a-8- 9a-8 ---. 8-b- d-b- cb-8 ---. 8-c- a-8- 9a-c ---. d-c- a-8- 9--b --e-",
        };
        var chorus = Refrain("16371645") with
        {
            Bass = "..1-",
            Guitar = "1--1 --1-",
            Lead = "f--c --f- f--d --a- e--c --a- b--- 9-b- f--c --f- f--d --f- d--b --8- c--- ----",
        };
        // Kept in a variable because it is used twice: to open the song, without guitar and with a
        // crash, and unchanged to lead from the lull into the chorus.
        var build = Build("1645");
        // 72 bars and 3 for the ending, at about 1.74 seconds each, make some 130 seconds.
        return Race(
            "diesel_dawn",
            138,
            A,
            Minor,
            Instrument.SawLead,
            [
                build with
                {
                    Guitar = "",
                    Crash = true,
                },
                chorus,
                theme,
                verse,
                verse with
                {
                    Guitar = "1.11",
                },
                theme,
                Lull(chorus.Chords) with
                {
                    Lead = chorus.Lead,
                },
                build,
                chorus,
                theme with
                {
                    Hats = OffBeat,
                },
                chorus with
                {
                    Arpeggio = Glitter,
                },
                theme,
            ]
        );
    }

    // A break beat: bass and drums carry it, and the guitars answer in stabs.
    static Song BrokenAxle()
    {
        var theme = Riff("1-.1 .13- 1-.1 .14- 1-.1 .15- 4--3 --1-", Broken);
        // Riff gives guitar and bass the same string, so blanking the guitar still leaves the riff
        // in the bass.
        var groove = theme with { Guitar = "", Hats = Sixteenths };
        var verse = Verse("11341137", Broken) with
        {
            Bass = "1-.1 .11- 1-.1 .18-",
            Guitar = ".... 1-.1 .... 1-..",
            Lead = "8-a8 b-a- 8--- ..78 a--c --a- b--- ---. 8-a8 b-a- c--- ..ce c--a --7- 9--- b---",
        };
        // Steady drums and bass replace Refrain's own, for contrast with the verse. The last
        // chorus brings the broken beat back by overriding Drums once more.
        var chorus = Refrain("37413744") with
        {
            Drums = Rock,
            Bass = Pumping,
            Lead = "c--- e-c- b--9 --b- d--b --8- a-c- --.c e--- c-e- e--b --9- b--d --f- f--- ----",
        };
        // The guitar pattern is 32 characters long, like HalfTime, and rests through the first 16.
        // Pad has to be switched on here because Verse does not set it.
        var bridge = Verse("44117733", HalfTime) with
        {
            Hats = Eighths,
            Guitar = ".... .... .... .... 1-.1 .11- .... ....",
            Pad = true,
            Fill = SnareRoll,
            Lead = "b-d- b-8- .... 8-b- c-a- 8-a- .... ..ac e-b- 9-b- .... 9-b- c-a- c-e- c--- ----",
        };
        // 80 bars and 3 for the ending, at 1.5 seconds each, make about 124 seconds.
        return Race(
            "broken_axle",
            160,
            B,
            Dorian,
            Instrument.GuitarLead,
            [
                groove,
                theme,
                verse,
                theme,
                verse with
                {
                    Guitar = "1.11",
                },
                chorus,
                groove,
                bridge,
                theme,
                verse with
                {
                    Hats = OffBeat,
                },
                chorus,
                chorus with
                {
                    Drums = Broken,
                    Arpeggio = Glitter,
                },
                theme,
            ]
        );
    }

    /// <summary>
    /// Ends makes Song.Frames three bars longer, which leaves room for the last chord to ring.
    /// </summary>
    static Song Race(string name, int tempo, int key, int[] scale, Instrument lead, Section[] sections) =>
        new(name, tempo, key, scale, lead, sections) { Ends = true };

    /// <summary>
    /// Four bars on the first chord, with guitar and bass in unison. To change the riff for just
    /// one of them, override that part in a with-expression.
    /// </summary>
    static Section Riff(string riff, string beat) =>
        new("1111")
        {
            Guitar = riff,
            Bass = riff,
            Drums = beat,
            Hats = Eighths,
            Fill = TomFill,
            Crash = true,
        };

    /// <summary>
    /// Takes its length from the chords and sets no lead, so each song adds its own melody.
    /// </summary>
    static Section Verse(string chords, string beat) =>
        new(chords)
        {
            Drums = beat,
            Hats = Sixteenths,
            Bass = Pumping,
            Guitar = "1.11",
            Fill = "s.ss",
            Crash = true,
        };

    /// <summary>
    /// Fuller than Verse through the pad, the octave bass and the open off-beat hats. It sets no
    /// lead either.
    /// </summary>
    static Section Refrain(string chords) =>
        new(chords)
        {
            Drums = Driving,
            Hats = OffBeat,
            Bass = Octaves,
            Guitar = Pushed,
            Pad = true,
            Fill = TomFill,
            Crash = true,
        };

    /// <summary>
    /// Sets no guitar, hats, lead or fill. A song that wants its melody to go on passes one in, as
    /// DieselDawn does with the chorus's lead.
    /// </summary>
    static Section Lull(string chords) =>
        new(chords)
        {
            Pad = true,
            Arpeggio = "1585 a858",
            Bass = Whole,
            Drums = Heartbeat,
            Crash = true,
        };

    /// <summary>
    /// Keeps the pad and the arpeggio of Lull and replaces the rest. Crash must be turned off here
    /// because Lull turns it on.
    /// </summary>
    static Section Build(string chords) =>
        Lull(chords) with
        {
            Drums = Pulse,
            Hats = Sixteenths,
            Bass = Pumping,
            Guitar = "1",
            Fill = SnareRoll,
            Crash = false,
        };

    /// <summary>
    /// Three passes over the same chords, each fuller than the one before. Four chords make 12
    /// bars: "steel" at 112 beats per minute lasts about 26 seconds and then starts over, as Ends
    /// is not set.
    /// </summary>
    static Song Intro(
        string name,
        int tempo,
        int key,
        int[] scale,
        Instrument lead,
        string beat,
        string chords,
        string arpeggio,
        string melody
    )
    {
        var waiting = new Section(chords)
        {
            Pad = true,
            Arpeggio = arpeggio,
            Bass = Pumping,
            Drums = Pulse,
            Hats = Eighths,
            Lead = melody,
            Fill = "s.ss",
        };
        // The copy would carry the melody along, so Lead is blanked. That lets the last section
        // bring it back over the full beat.
        var rising = waiting with { Drums = beat, Hats = Sixteenths, Guitar = "1.11", Lead = "", Crash = true };
        return new(
            name,
            tempo,
            key,
            scale,
            lead,
            [waiting, rising, rising with { Guitar = Pushed, Lead = melody, Fill = TomFill }]
        );
    }

    /// <summary>
    /// Plays the chords and the melody twice, first over a held bass and then with guitar, hats and
    /// arpeggio added. The lead is fixed to the horn, so there is no parameter for it.
    /// </summary>
    static Song Anthem(string name, int tempo, int key, int[] scale, string beat, string chords, string melody)
    {
        var call = new Section(chords)
        {
            Pad = true,
            Bass = Whole,
            Drums = beat,
            Lead = melody,
            Fill = SnareRoll,
            Crash = true,
        };
        // Copied from call, so a change to the chords or melody there reaches both halves.
        var answer = call with
        {
            Guitar = Pushed,
            Bass = Pumping,
            Hats = Eighths,
            Arpeggio = "1585",
            Fill = TomFill,
        };
        return new(name, tempo, key, scale, Instrument.Horn, [call, answer]);
    }

    /// <summary>
    /// Seven sections of eight bars make 56 bars, about 134 seconds at 100 beats per minute. Ends
    /// is not set, so the music returns to the quiet idle section.
    /// </summary>
    static Song Lounge()
    {
        var idle = new Section("11671145")
        {
            Pad = true,
            Bass = "1--. ..1- ..1. 5-8.",
            Arpeggio = "1.58 .5a. 8.5. 8.5.",
            Hats = Eighths,
            Drums = Heartbeat,
        };
        var groove = idle with { Drums = Broken, Fill = "s.ss" };
        // Only the lead is added to groove. The sections below start from groove instead, so they
        // do not inherit this melody.
        var tune = groove with
        {
            Lead = "5--- 8-9- a--- ---. a-9- 8-6- 7--- ---. 5--- 8-9- a--- c--. b-a- 8-6- 5--- ---.",
        };
        var lift = groove with
        {
            Chords = "63716345",
            Guitar = Pushed,
            Hats = OffBeat,
            Crash = true,
            Fill = TomFill,
            Lead = "a--- --8- c--- a--- b--- 9-7- 8--- ---. a--- --d- c--- a-c- b--- 8--- 9--- ---.",
        };
        // New chords under the arpeggio that groove took from idle. With the pad off, guitar and
        // bass stand in front.
        var strut = groove with
        {
            Chords = "11111144",
            Pad = false,
            Guitar = "1..1 ..1. .... 3-1.",
            Bass = "1-.1 -.1- ..1. 3-1.",
            Hats = Sixteenths,
            Crash = true,
        };
        return new(
            "garage",
            100,
            D,
            Minor,
            Instrument.Bell,
            [idle, groove, tune, lift, strut, tune with { Drums = HalfTime }, lift]
        );
    }

    /// <summary>
    /// Three sections of eight bars at 92 beats per minute last about 63 seconds before the music
    /// starts over.
    /// </summary>
    static Song CoolDown()
    {
        var idle = new Section("16371645")
        {
            Pad = true,
            Bass = "1--. ..1- ..1. 5-8.",
            Arpeggio = "1.58 .58. 1.58 .a8.",
            Hats = Eighths,
            Drums = Heartbeat,
        };
        // The melody comes in with the second section and stays for the third, which adds only a
        // guitar.
        var tune = idle with
        {
            Drums = HalfTime,
            Fill = "s.ss",
            Lead = "8--- a--- a--- 8--- a--- c--- b--- 9--- 8--- c-a- a--- d--- b--- d--- c--- b-9-",
        };
        return new("results", 92, D, Minor, Instrument.Bell, [idle, tune, tune with { Guitar = Pushed }]);
    }

    /// <summary>
    /// 24 bars at 84 beats per minute, about 69 seconds. StoryMusic loops the clip, so a longer
    /// scene hears it again from the hush.
    /// </summary>
    static Song Briefing()
    {
        var hush = new Section("11661145")
        {
            Pad = true,
            Bass = Whole,
            Arpeggio = "1... 5... 8... 5.8.",
            Drums = Heartbeat,
        };
        // Pad, arpeggio and heartbeat carry over from hush, so the tension comes from the broken
        // bass, the sparse hats and the lead.
        var threat = hush with
        {
            Bass = "1-.. 1-.. 1-.1 -...",
            Hats = "..h.",
            Lead = "8--- ---- ..a- 9--- 8--- ---- ..6- ---- 5--- ---- ..8- 9--- b--- 8--- 9--- ----",
        };
        return new(
            "cutscene",
            84,
            C,
            Minor,
            Instrument.Bell,
            [hush, threat, threat with { Drums = HalfTime, Fill = "5.3.1.1." }]
        );
    }
}
