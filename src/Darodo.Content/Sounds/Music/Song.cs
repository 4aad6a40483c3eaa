namespace Darodo.Content;

/// <summary>A piece of music, as written.</summary>
/// <param name="Key">The note number of the bass's root.</param>
/// <param name="Scale">Semitones above the root of the seven degrees.</param>
sealed record Song(string Name, int BeatsPerMinute, int Key, int[] Scale, Instrument Lead, Section[] Sections)
{
    public const int StepsPerBar = 16;

    /// <summary>Whether it ends on a ringing chord rather than running back into its start.</summary>
    public bool Ends { get; init; }

    public int FramesPerStep => SoundClip.SampleRate * 15 / BeatsPerMinute;

    public int Frames =>
        (Sections.Sum(section => section.Chords.Length) + (Ends ? 3 : 0)) * StepsPerBar * FramesPerStep;

    public SoundClip ToClip() => SoundClip.Streamed(Name, Frames, frame => new Performance(this, frame));
}
