using System.Text.Json;

namespace Darodo.Tables;

/// <summary>The files to be shipped, by name: the hand-written tables and those the generators add.</summary>
public sealed class TableSet
{
    static readonly JsonDocumentOptions SourceSyntax = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
    };

    readonly SortedDictionary<string, JsonNode> files = new(StringComparer.Ordinal);
    readonly string sourceFolder;

    /// <summary>Starts with the top-level tables of the source folder; its sub-folders are for generators to read.</summary>
    public TableSet(string sourceFolder)
    {
        this.sourceFolder = sourceFolder;
        foreach (string name in SourcesIn(""))
            files[name] = ReadSource(name);
    }

    public IReadOnlyDictionary<string, JsonNode> Files => files;

    /// <summary>Ships a table: a JSON node, or anything that serialises, such as anonymous objects, dictionaries and sequences.</summary>
    public void Add(string fileName, object table)
    {
        if (!files.TryAdd(fileName, table as JsonNode ?? JsonSerializer.SerializeToNode(table)!))
            throw new InvalidDataException($"{fileName} is written twice");
    }

    /// <summary>The JSON files of a sub-folder, in name order, as paths for <see cref="ReadSource"/>.</summary>
    public IEnumerable<string> SourcesIn(string subFolder)
    {
        string folder = Path.Combine(sourceFolder, subFolder);
        if (!Directory.Exists(folder))
            return [];
        return Directory
            .GetFiles(folder, "*.json")
            .Select(path => Path.GetRelativePath(sourceFolder, path))
            .Order(StringComparer.Ordinal);
    }

    /// <summary>Parses a source file, which may hold comments and trailing commas.</summary>
    public JsonNode ReadSource(string relativePath)
    {
        try
        {
            string text = File.ReadAllText(Path.Combine(sourceFolder, relativePath));
            return JsonNode.Parse(text, documentOptions: SourceSyntax)
                ?? throw new JsonException("The file holds only null.");
        }
        catch (Exception error) when (error is JsonException or IOException)
        {
            throw new InvalidDataException($"data/{relativePath}: {error.Message}");
        }
    }
}
