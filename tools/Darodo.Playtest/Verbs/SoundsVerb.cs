using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Writes every clip into folders named after its resource path.</summary>
sealed class SoundsVerb() : Verb("sounds", "Writes every sound and piece of music as WAV")
{
    readonly Argument<string> folder = new("DIR");

    protected override IEnumerable<Symbol> Inputs => [folder];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        string[] paths = [.. Assets.Paths<SoundClip>()];
        foreach (string path in paths)
            Write(Assets.Load<SoundClip>(path)!, Path.Combine(given.GetValue(folder)!, path + ".wav"));
        report["clips"] = paths.Length;
    }

    static void Write(SoundClip clip, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        WavFile.Write(file, clip.Render(), clip.Channels);
    }
}
