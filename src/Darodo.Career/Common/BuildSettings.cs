using System.Reflection;

namespace Darodo.Career;

/// <summary>Values that are fixed when the game is built; the project file has their defaults.</summary>
public static class BuildSettings
{
    public static string DataFileKey => Read(nameof(DataFileKey));
    public static string WebAddress => Read(nameof(WebAddress));
    public static string PositionLookupAddress => Read(nameof(PositionLookupAddress));
    public static string NetworkLookupAddress => Read(nameof(NetworkLookupAddress));

    static string Read(string property) =>
        typeof(BuildSettings)
            .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .Single(entry => entry.Key == property)
            .Value!;
}
