namespace Darodo.Playtest;

/// <summary>Collects one section's pictures in a folder.</summary>
public sealed class Album(string folder, string language)
{
    /// <summary>"en" or "ru". The game is already set to it.</summary>
    public string Language => language;

    public int Count { get; private set; }

    /// <summary>Adds the screen as it is now. A raw text key, a cut-off text or an unknown sprite on it fails the gallery.</summary>
    public void Add(string name)
    {
        Add(name, Snapshot.OfWorld(polished: true));
        foreach (string problem in WidgetProbe.Problems())
            Log.Error($"{name}: {problem}");
    }

    public void Add(string name, Texture picture)
    {
        picture.SavePng(Path.Combine(folder, name + ".png"));
        Count++;
    }
}
