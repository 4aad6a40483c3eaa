/*
 * Gathers English and Russian texts from the source files and the weapons' table into one
 * in-memory store, then ships them as two files. Generate drives it: AddSection checks the shape
 * of a section, AddEntry checks each pair and stores it, and Shipped turns the stored sections
 * into output. All sources must be read before the first Shipped call, since the tables are
 * serialised as they are added. Any bad input throws and names the source at fault.
 */
namespace Darodo.Tables;

/// <summary>
/// Joins data/texts/*.json into the two shipped text files. A source maps each section to its entries, by id or as a
/// list, and an entry is the pair [English, Russian].
/// </summary>
sealed class TextTables : ITableGenerator
{
    const string CloudSection = "currencystore"; // the server may replace it
    const string CaseSensitiveSection = "tutorial";

    static readonly string[] Lists = ["eventnames", "racenames", "suffixes", "names"];
    static readonly string[] Maps =
    [
        CloudSection,
        "boosts",
        "carnames",
        "weaponnames",
        "carparts",
        "racemodes",
        "materials",
        "materials_info",
        "cutscenes",
        "storyline",
        "strings",
        CaseSensitiveSection,
        "hints",
        "controls",
    ];

    /// <summary>
    /// Each known section exists from the start, so one that no source fills still ships, as an
    /// empty list. Entries keep the order in which they were first added.
    /// </summary>
    readonly Dictionary<string, OrderedDictionary<string, Entry>> sections = Maps.Concat(Lists)
        .ToDictionary(name => name, _ => new OrderedDictionary<string, Entry>());

    public void Generate(TableSet tables)
    {
        foreach (string source in tables.SourcesIn("texts"))
        foreach (
            var (section, entries) in tables.ReadSource(source) as JsonObject
                ?? throw Fault(source, "must be an object of sections")
        )
            AddSection(source, section, entries);
        // Generated weapon texts pass the same checks as the others, so a hand-written entry with
        // the same id must match the figures exactly.
        AddSection(WeaponFigures.Source, "weaponnames", WeaponFigures.Texts(tables));

        tables.Add("vendralux_texts_cloud2.json", Shipped([CloudSection]));
        tables.Add("vendralux_texts_local2.json", Shipped(sections.Keys.Except([CloudSection])));
    }

    static InvalidDataException Fault(string source, string problem) => new($"data/{source}: {problem}");

    /// <summary>
    /// A list entry takes its position as id, so the third gets "2". Counting restarts at 0 in each
    /// source, so two sources filling the same list clash unless their texts agree at each shared
    /// position.
    /// </summary>
    void AddSection(string source, string section, JsonNode? entries)
    {
        if (entries is JsonArray list && Lists.Contains(section))
            for (int position = 0; position < list.Count; position++)
                AddEntry(source, section, position.ToString(), list[position]);
        else if (entries is JsonObject map && Maps.Contains(section))
            foreach (var (id, pair) in map)
                AddEntry(source, section, id, pair);
        else
            throw Fault(
                source,
                $"\"{section}\" is neither a list ({string.Join(", ", Lists)}) nor a map ({string.Join(", ", Maps)})"
            );
    }

    void AddEntry(string source, string section, string id, JsonNode? pair)
    {
        if (section != CaseSensitiveSection && id.Any(char.IsUpper))
            throw Fault(source, $"{section} \"{id}\" would never be found: ids are lower case");
        if (
            pair is not JsonArray { Count: 2 }
            || TextOf(pair[0]) is not { } english
            || TextOf(pair[1]) is not { } russian
        )
            throw Fault(source, $"{section} \"{id}\" must be [\"English\", \"Russian\"]");

        // Two areas may both need a word, as long as they agree on it.
        var entry = new Entry(source, english, russian);
        // Record equality includes Source, so the stored entry is compared as if it came from the
        // new source, leaving only the texts to differ. On a match the first entry stays.
        if (
            !sections[section].TryAdd(id, entry)
            && sections[section][id] is var known
            && known with { Source = source } != entry
        )
            throw Fault(source, $"{section} \"{id}\" has another text in data/{known.Source}");
    }

    static string? TextOf(JsonNode? node) =>
        node is JsonValue value && value.TryGetValue(out string? text) && text != "" ? text : null;

    /// <summary>
    /// The property names id, en and ru become the keys in the shipped JSON.
    /// </summary>
    Dictionary<string, IEnumerable<object>> Shipped(IEnumerable<string> names) =>
        names.ToDictionary(
            name => name,
            IEnumerable<object> (name) =>
                sections[name]
                    .Select(entry => new
                    {
                        id = entry.Key,
                        en = entry.Value.English,
                        ru = entry.Value.Russian,
                    })
        );

    sealed record Entry(string Source, string English, string Russian);
}
