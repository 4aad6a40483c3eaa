using System.Reflection;

namespace Darodo.Game;

/// <summary>Values that are fixed when the game is built; the project file has their defaults.</summary>
public static class BuildSettings
{
    public static string DataFileKey => Read(nameof(DataFileKey));
    public static string WebAddress => Read(nameof(WebAddress));

    static string Read(string property) =>
        typeof(BuildSettings)
            .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .Single(entry => entry.Key == property)
            .Value!;
}
