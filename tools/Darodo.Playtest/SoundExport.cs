namespace Darodo.Playtest;

/// <summary>Writes every clip and piece of music as WAV, in folders named after their resource paths.</summary>
public static class SoundExport
{
    /// <summary>The content must be registered. Answers how many files were written.</summary>
    public static int WriteAll(string folder)
    {
        string[] paths = [.. Assets.Paths<SoundClip>()];
        Parallel.ForEach(paths, path =>
        {
            var clip = Assets.Load<SoundClip>(path)!;
            string file = Path.Combine(folder, path + ".wav");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            WavFile.Write(file, clip.Render(), clip.Channels);
        });
        return paths.Length;
    }
}
