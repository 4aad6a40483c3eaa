namespace Darodo.Engine;

/// <summary>A set of named pictures, each looked up once, on first use. Names are private to the atlas.</summary>
public sealed class Atlas(string name, Func<string, Picture?> source)
{
    readonly Dictionary<string, Picture?> pictures = [];

    public string Name => name;

    /// <summary>When set, every sprite of this atlas is drawn from that one instead.</summary>
    public Atlas? Replacement { get; set; }

    /// <summary>An atlas of the SVG files embedded from the given folders, named by file name without ".svg".</summary>
    public static Atlas FromSvgFiles(string name, EmbeddedFiles files, params string[] folders) =>
        new(
            name,
            sprite =>
                folders.Select(folder => $"{folder}/{sprite}.svg").FirstOrDefault(files.Has) is { } path
                    ? SvgPicture.Parse(files.ReadText(path))
                    : null
        );

    public Picture? Find(string sprite)
    {
        if (Replacement is not null)
            return Replacement.Find(sprite);
        if (!pictures.TryGetValue(sprite, out var picture))
            pictures[sprite] = picture = sprite.Length > 0 ? source(sprite) : null;
        return picture;
    }

    public bool Has(string sprite) => Find(sprite) is not null;
}
