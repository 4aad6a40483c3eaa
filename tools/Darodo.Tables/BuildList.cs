using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text.Json.Nodes;
using Darodo.Career;

namespace Darodo.Tables;

/// <summary>Lists which builds of the tables and of the game's libraries go together.</summary>
static class BuildList
{
    public static void Write(string file, string profile, IEnumerable<string> libraries) =>
        File.WriteAllLines(
            file,
            [
                $"data {JsonNode.Parse(File.ReadAllText(profile))![ShippedRevision.Key]}",
                .. libraries.Select(path => $"{Path.GetFileNameWithoutExtension(path)} {BuildOf(path)}"),
            ]
        );

    // Read rather than loaded, since the library may be for another kind of processor.
    static Guid BuildOf(string library)
    {
        using var file = new PEReader(File.OpenRead(library));
        var metadata = file.GetMetadataReader();
        return metadata.GetGuid(metadata.GetModuleDefinition().Mvid);
    }
}
