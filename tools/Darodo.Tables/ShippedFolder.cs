using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Darodo.Game;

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
        var files = tables.Files.ToDictionary(file => file.Key, file => Bytes(file.Value));

        Directory.CreateDirectory(folder);
        foreach (var stale in NamesIn(folder).Except([.. files.Keys, ShippedFileList.FileName]))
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
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var (name, table) in tables.Files)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(name));
            hash.AppendData(Bytes(table));
        }
        var revision = Convert.ToHexStringLower(hash.GetHashAndReset(), 0, 6);
        foreach (var name in Profiles.Where(tables.Files.ContainsKey))
            tables.Files[name]["gamerev"] = revision;
    }

    static byte[] Bytes(JsonNode table) => JsonSerializer.SerializeToUtf8Bytes(table, Compact);

    // An untouched file keeps its time stamp, and the build does not copy it again.
    static void WriteIfChanged(string path, byte[] bytes)
    {
        if (!File.Exists(path) || !File.ReadAllBytes(path).SequenceEqual(bytes))
            File.WriteAllBytes(path, bytes);
    }
}
