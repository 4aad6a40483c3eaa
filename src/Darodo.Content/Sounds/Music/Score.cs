/*
 * Turns the text patterns of a song's sections into a flat array of notes, sorted by step. Of adds
 * the sections in turn, and a closing one if the song ends; each part of a section is stretched to
 * length, read for marks and appended to the shared list. The start field holds the section's
 * offset, so it may move on only after all the parts are added.
 */
namespace Darodo.Content;

/// <summary>Spells a song out as notes in time order.</summary>
sealed class Score
{
    public readonly record struct Note(int Step, Instrument Instrument, int Number, int Steps, float Force);

    const int Octave = 12;
    const int LowestRoot = 33; // 55 Hz

    readonly Song song;
    readonly List<Note> notes = [];
    int start; // the first step of the section being spelt

    Score(Song song) => this.song = song;

    public static Note[] Of(Song song)
    {
        var score = new Score(song);
        foreach (var section in song.Sections)
            score.Add(section);
        if (song.Ends)
            score.Add(
                new Section("11")
                {
                    Drums = "k".PadRight(32, '.'),
                    Bass = Ringing,
                    Guitar = Ringing,
                    Pad = true,
                    Crash = true,
                }
            );
        // Sections are added part by part, so the list is not yet in time order, which Performance
        // needs to walk it once. The sort is stable: notes on one step keep the order they were
        // added in.
        return [.. score.notes.OrderBy(note => note.Step)];
    }

    /// <summary>
    /// A note of 26 steps, then six of rest, to fill the 32 steps of the ending.
    /// </summary>
    static string Ringing => "1".PadRight(26, '-').PadRight(32, '.');

    void Add(Section section)
    {
        int steps = section.Chords.Length * Song.StepsPerBar;
        // The length is the fill's own count of marks, so this only strips the spaces. In a
        // section of 64 steps, a fill of 8 leaves 56 for the drums, and the hats fall silent under
        // it. A fill may not be longer than the section.
        string fill = Stretch(section.Fill, section.Fill.Replace(" ", "").Length);
        AddDrums(Stretch(section.Drums, steps - fill.Length) + fill);
        AddDrums(Stretch(section.Hats, steps - fill.Length));
        if (section.Crash)
            Hit(0, Instrument.Crash, 0, 1);

        AddRiff(section, section.Bass, Instrument.Bass, 0);
        AddRiff(section, section.Guitar, Instrument.LeftGuitar, Octave);
        AddRiff(section, section.Guitar, Instrument.RightGuitar, Octave);
        AddRiff(section, section.Arpeggio, Instrument.Arpeggio, 2 * Octave);
        // The lead is written in eighths, so it is read at half the steps, and positions and
        // lengths are doubled. Its degrees count from the key, not from the bar's chord.
        foreach (var (at, degree, length) in Read(Stretch(section.Lead, steps / 2)))
            notes.Add(new(start + at * 2, song.Lead, Number(degree) + 2 * Octave, length * 2, 1));
        if (section.Pad)
            AddPad(section);
        start += steps;
    }

    void AddDrums(string line)
    {
        for (int step = 0; step < line.Length; step++)
        {
            char mark = line[step];
            // Beats are loudest, the eighths between them softer and the remaining sixteenths
            // softest.
            float force =
                step % 4 == 0 ? 1
                : step % 2 == 0 ? 0.85f
                : 0.65f;
            if (mark is 'k' or 'b')
                Hit(step, Instrument.Kick, 0, force);
            if (mark is 's' or 'b')
                Hit(step, Instrument.Snare, 0, force);
            if (mark is 'h' or 'o')
                Hit(step, mark == 'h' ? Instrument.Hat : Instrument.OpenHat, 0, force);
            // Only decimal digits are toms, so "b" stays a kick with a snare, though it is a
            // hexadecimal digit elsewhere.
            if (char.IsDigit(mark))
                Hit(step, Instrument.Tom, Number(Degree(mark)) + Octave, force);
        }
    }

    /// <summary>
    /// Drums are given one step, and untuned ones the number 0, so their hits share one recording.
    /// </summary>
    void Hit(int step, Instrument drum, int number, float force) =>
        notes.Add(new(start + step, drum, number, 1, force));

    void AddRiff(Section section, string line, Instrument instrument, int transpose)
    {
        foreach (var (at, degree, length) in Read(Stretch(line, section.Chords.Length * Song.StepsPerBar)))
        {
            // The chord is that of the bar where the note starts; a note held over the bar line
            // does not change pitch.
            int number = Number(Chord(section, at / Song.StepsPerBar) + degree) + transpose;
            notes.Add(new(start + at, instrument, number, length, at % 2 == 0 ? 1 : 0.85f));
        }
    }

    /// <summary>
    /// Stacks two thirds on the chord's degree and wraps them. Chord 1 gives degrees 0, 2 and 4,
    /// and chord 6 gives 5, 0 and 2, so just one voice moves, by a step.
    /// </summary>
    void AddPad(Section section)
    {
        for (int bar = 0; bar < section.Chords.Length; bar++)
        for (int third = 0; third < 3; third++)
        {
            // Folded into one octave, so that the voices move by small steps from chord to chord.
            int degree = (Degree(section.Chords[bar]) + 2 * third) % 7;
            notes.Add(
                new(
                    start + bar * Song.StepsPerBar,
                    Instrument.Pad,
                    Number(degree) + 2 * Octave,
                    Song.StepsPerBar,
                    1
                )
            );
        }
    }

    // The sixth and seventh chords are played below the root, unless that is too low for a loudspeaker.
    int Chord(Section section, int bar)
    {
        // With a key of 40 and a scale whose sixth is 8 semitones up, chord 6 drops to 40 + 8 - 12
        // = 36 and is kept there. With a key of 36 it would reach 32, below the limit, so it stays
        // up.
        int degree = Degree(section.Chords[bar]);
        return degree >= 5 && Number(degree - 7) >= LowestRoot ? degree - 7 : degree;
    }

    /// <summary>
    /// Adding 7 keeps the index and the division right for degrees down to -7. Degree -2 takes
    /// Scale[5] an octave down, and degree 7 takes Scale[0] an octave up.
    /// </summary>
    int Number(int degree) => song.Key + song.Scale[(degree + 7) % 7] + ((degree + 7) / 7 - 1) * Octave;

    /// <summary>
    /// Counts from 0, so "1" is 0 and "8" is 7. A mark that is not a hexadecimal digit throws.
    /// </summary>
    static int Degree(char digit) => Convert.ToInt32(digit.ToString(), 16) - 1;

    /// <summary>
    /// Repeats the marks, cutting the last round short if need be. An empty line becomes rests.
    /// </summary>
    static string Stretch(string line, int length)
    {
        string marks = line.Length == 0 ? "." : line.Replace(" ", "");
        return string.Concat(Enumerable.Range(0, length).Select(i => marks[i % marks.Length]));
    }

    /// <summary>
    /// A note's length is 1 plus the dashes after it, so "1--.5" gives a note of 3 at 0 and one of
    /// 1 at 4. The line is stretched beforehand, so a hold can run into the next repeat but not
    /// past the section.
    /// </summary>
    static IEnumerable<(int At, int Degree, int Length)> Read(string line)
    {
        for (int at = 0; at < line.Length; at++)
            if (line[at] is not ('-' or '.'))
                yield return (
                    at,
                    Degree(line[at]),
                    1 + line.Skip(at + 1).TakeWhile(mark => mark == '-').Count()
                );
    }
}
