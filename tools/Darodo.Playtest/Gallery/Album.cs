namespace Darodo.Playtest;

/// <summary>Collects one section's pictures in a folder.</summary>
public sealed class Album(string folder, string language)
{
    /// <summary>"en" or "ru".</summary>
    public string Language => language;

    /// <summary>Adds the screen as it is now.</summary>
    public void Add(string name) => Add(name, Snapshot.OfWorld(polished: true));

    public void Add(string name, Texture picture) => picture.SavePng(Path.Combine(folder, name + ".png"));
}
