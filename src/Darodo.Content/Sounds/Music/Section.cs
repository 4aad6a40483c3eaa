namespace Darodo.Content;

/// <summary>
/// Some bars of a song. Lines are written a character a step and repeat to fill the section: a hexadecimal digit
/// is a degree of the scale (1 the root, 8 its octave), "-" holds the note, "." rests, and spaces are ignored.
/// </summary>
/// <param name="Chords">The degree of each bar's chord.</param>
sealed record Section(string Chords)
{
    /// <summary>Sixteenths: k kick, s snare, b both, 1 to 8 a tom.</summary>
    public string Drums { get; init; } = "";

    /// <summary>Sixteenths: h closed, o open.</summary>
    public string Hats { get; init; } = "";

    /// <summary>Replaces the end of <see cref="Drums"/> in the last bar.</summary>
    public string Fill { get; init; } = "";

    /// <summary>Sixteenths, counted from the bar's chord.</summary>
    public string Bass { get; init; } = "";

    /// <inheritdoc cref="Bass"/>
    public string Guitar { get; init; } = "";

    /// <inheritdoc cref="Bass"/>
    public string Arpeggio { get; init; } = "";

    /// <summary>Eighths, counted from the song's key.</summary>
    public string Lead { get; init; } = "";

    public bool Pad { get; init; }

    /// <summary>Whether a cymbal opens the section.</summary>
    public bool Crash { get; init; }
}
