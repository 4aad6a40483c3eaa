using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Writes every clip into folders named after its resource path, and a minute of a race as it is heard.</summary>
sealed class SoundsVerb() : Verb("sounds", "Writes every sound and piece of music, and a race's mix, as WAV")
{
    const float MixSeconds = 60;

    readonly Argument<string> folder = new("DIR");

    protected override IEnumerable<Symbol> Inputs => [folder];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        string[] paths = [.. Assets.Paths<SoundClip>()];
        foreach (string path in paths)
            Write(Assets.Load<SoundClip>(path)!, Path.Combine(given.GetValue(folder)!, path + ".wav"));
        report["clips"] = paths.Length;
        RecordRace(game, Path.Combine(given.GetValue(folder)!, "race-mix.wav"));
    }

    /// <summary>From the grid on, so that the countdown and the hand-over of the music are in it.</summary>
    static void RecordRace(Playtester game, string file)
    {
        game.LoadRace(new() { Level = RaceSetup.TopLevel / 2, Laps = 3 });
        using var recorder = new SoundRecorder();
        float end = Clock.RealNow + MixSeconds;
        game.UntilGo();
        Autopilot.Engage();
        game.Wait(end - Clock.RealNow);
        recorder.Save(file);
    }

    static void Write(SoundClip clip, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        WavFile.Write(file, clip.Render(), clip.Channels);
    }
}
