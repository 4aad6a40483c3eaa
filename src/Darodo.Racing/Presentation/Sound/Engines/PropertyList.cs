/*
 * Reads, edits and writes a property list directly on its XML elements, where each key element is
 * followed by its value as the next sibling. Lookups go through Find, which pairs a key with that
 * sibling, and the typed getters and setters build on it. Nested dictionaries are wrapped rather
 * than copied, so a change to one shows in its parent.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Darodo.Racing;

/// <summary>A dictionary of an XML property list. It keeps the XML, so a rewrite loses nothing it did not understand.</summary>
/// <remarks>Whatever is malformed throws <see cref="InvalidDataException"/>.</remarks>
public sealed partial class PropertyList
{
    readonly XElement dictionary;

    public PropertyList() => dictionary = new("dict");

    /// <summary>
    /// A null element is refused too, so a list with an empty root throws.
    /// </summary>
    PropertyList(XElement? element) =>
        dictionary =
            element?.Name == "dict"
                ? element
                : throw new InvalidDataException($"A dictionary was expected in place of: {element}");

    /// <summary>
    /// Evaluated lazily: a value that is not a dictionary throws when the enumeration reaches it.
    /// </summary>
    public IEnumerable<(string Key, PropertyList Value)> Dictionaries =>
        Keys.Select(key => (key.Value, new PropertyList(ValueOf(key))));

    public IEnumerable<(string Key, string Text)> Entries =>
        Keys.Select(key => (key.Value, ValueOf(key)?.Value ?? ""));

    IEnumerable<XElement> Keys => dictionary.Elements("key");

    /// <summary>Reads a file of the player's data folder; a missing one is empty.</summary>
    public static PropertyList Read(string fileName) => ReadPath(PathOf(fileName));

    public static PropertyList ReadPath(string path)
    {
        if (!File.Exists(path))
        {
            Log.Info($"There is no property list at {path}.");
            return new();
        }
        try
        {
            using var file = File.OpenRead(path);
            // Property lists commonly carry a DOCTYPE, which the reader's default settings would
            // reject.
            using var reader = XmlReader.Create(
                file,
                new() { DtdProcessing = DtdProcessing.Ignore, IgnoreWhitespace = true }
            );
            return new(XElement.Load(reader).Elements().FirstOrDefault());
        }
        catch (XmlException error)
        {
            throw new InvalidDataException($"{path} is not a property list: {error.Message}", error);
        }
    }

    public void Write(string fileName)
    {
        // The dictionary is copied because adding it directly would attach it to this temporary
        // root if it had no parent yet.
        var root = new XElement("plist", new XAttribute("version", "1.0"), new XElement(dictionary));
        AtomicFile.Write(PathOf(fileName), $"<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n{root}\n");
    }

    public string Text(string key) => Find(key)?.Value ?? "";

    public float Real(string key) => (float)Number(key);

    /// <summary>
    /// Halves round to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    public int Integer(string key) => (int)Math.Round(Number(key));

    public void Set(string key, string value) => Set(key, new XElement("string", value));

    public void Set(string key, float value) => Set(key, new XElement("real", value));

    /// <summary>
    /// An element without a parent is attached as it is, so later changes to the value show here;
    /// one that already has a parent is cloned.
    /// </summary>
    public void Set(string key, PropertyList value) => Set(key, value.dictionary);

    static string PathOf(string fileName) => $"{ShippedToPersistentCopy.getPath()}/{fileName}";

    static XElement? ValueOf(XElement key) => key.ElementsAfterSelf().FirstOrDefault();

    /// <summary>
    /// With duplicate keys the first one wins.
    /// </summary>
    XElement? Find(string key) => Keys.Where(each => each.Value == key).Select(ValueOf).FirstOrDefault();

    double Number(string key)
    {
        if (Find(key) is not { } value)
            return 0;
        // The invariant culture keeps "0.5" readable where the system uses a decimal comma.
        return double.TryParse(value.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)
            ? number
            : throw new InvalidDataException($"\"{key}\" must be a number, not \"{value.Value}\".");
    }

    void Set(string key, XElement value)
    {
        // Replacing in place keeps the order of the entries.
        if (Find(key) is { } old)
            old.ReplaceWith(value);
        else
            dictionary.Add(new XElement("key", key), value);
    }
}
