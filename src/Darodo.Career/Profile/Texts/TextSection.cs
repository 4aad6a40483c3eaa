namespace Darodo.Career;

/// <summary>One section of a texts file, which answers in one language.</summary>
public sealed class TextSection
{
    /// <summary>Each entry's English and Russian text, in file order. Null stands for a missing one.</summary>
    readonly OrderedDictionary<string, string?[]> entries = [];

    int language;

    public int Count => entries.Count;

    public static TextSection ById(Json section, int language) =>
        Read(section, language, (entry, _) => entry["id"].Text);

    public static TextSection ByPosition(Json section, int language) =>
        Read(section, language, (_, position) => position.ToString());

    /// <summary>The text of exactly this id, or null.</summary>
    public string? Find(string id) => entries.TryGetValue(id, out string?[]? texts) ? texts[language] : null;

    /// <summary>The text of a key in any letter case, or else the key.</summary>
    public string Text(string key) => Find(key.ToLowerInvariant()) ?? key;

    /// <summary>As <see cref="Text"/>, in capitals. A key that comes back keeps its case.</summary>
    public string Upper(string key) => Find(key.ToLowerInvariant())?.ToUpperInvariant() ?? key;

    /// <summary>Empty when the entry has no text in this language; null when there is no such entry.</summary>
    public string? FindOrBlank(string id) => entries.ContainsKey(id) ? Find(id) ?? "" : null;

    /// <summary>The text at a position; empty when there is none.</summary>
    public string At(int position) =>
        position >= 0 && position < Count ? entries.GetAt(position).Value[language] ?? "" : "";

    static TextSection Read(Json section, int language, Func<Json, int, string> keyOf)
    {
        var read = new TextSection { language = language };
        foreach (var (position, entry) in section.Index())
            read.entries[keyOf(entry, position)] = [entry["en"].TextOrNull, entry["ru"].TextOrNull];
        return read;
    }
}
