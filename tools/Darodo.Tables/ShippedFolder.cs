using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Darodo.Career;

namespace Darodo.Tables;

/// <summary>Turns a finished set of tables into the folder that ships beside the game.</summary>
static class ShippedFolder
{
    static readonly string[] Profiles = ["playerSettings2.json", "defaultPlayerSettings2.json"];
    static readonly JsonSerializerOptions Compact = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static void Write(TableSet tables, string folder)
    {
        StampRevision(tables);
        var files = tables.Files.ToDictionary(
            file => file.Key,
            file => Encoding.UTF8.GetBytes(Text(file.Value))
        );

        Directory.CreateDirectory(folder);
        foreach (string stale in NamesIn(folder).Except([.. files.Keys, ShippedFileList.FileName]))
            File.Delete(Path.Combine(folder, stale));
        foreach (var (name, bytes) in files)
            WriteIfChanged(Path.Combine(folder, name), bytes);
        SaveShippedFileList(folder);
    }

    static void SaveShippedFileList(string folder) =>
        WriteIfChanged(
            Path.Combine(folder, ShippedFileList.FileName),
            ShippedFileList.Of(NamesIn(folder)).ToBytes()
        );

    static string[] NamesIn(string folder) =>
        [.. new DirectoryInfo(folder).GetFiles().Select(file => file.Name).Order(StringComparer.Ordinal)];

    // An installed game renews its copies of the tables when the revision differs, so it must follow every change.
    static void StampRevision(TableSet tables)
    {
        Stamp("");
        Stamp(
            ShippedRevision.Of(tables.Files.Select(file => KeyValuePair.Create(file.Key, Text(file.Value))), "")
        );

        void Stamp(string revision)
        {
            foreach (string name in Profiles.Where(tables.Files.ContainsKey))
                tables.Files[name][ShippedRevision.Key] = revision;
        }
    }

    static string Text(JsonNode table) => JsonSerializer.Serialize(table, Compact);

    // An untouched file keeps its time stamp, and the build does not copy it again.
    static void WriteIfChanged(string path, byte[] bytes)
    {
        if (!File.Exists(path) || !File.ReadAllBytes(path).SequenceEqual(bytes))
            File.WriteAllBytes(path, bytes);
    }
}
