using System.Reflection;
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
                .. libraries.Select(path =>
                    $"{Path.GetFileNameWithoutExtension(path)} {Assembly.LoadFile(path).ManifestModule.ModuleVersionId}"
                ),
            ]
        );
}
