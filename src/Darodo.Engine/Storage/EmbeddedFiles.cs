using System.Reflection;

namespace Darodo.Engine;

/// <summary>The files embedded in an assembly, by paths with forward slashes whichever system built it.</summary>
public sealed class EmbeddedFiles(Assembly assembly)
{
    readonly Dictionary<string, string> resources = assembly
        .GetManifestResourceNames()
        .ToDictionary(name => name.Replace('\\', '/'));

    public IEnumerable<string> Paths => resources.Keys;

    public bool Has(string path) => resources.ContainsKey(path);

    public string ReadText(string path)
    {
        if (!resources.TryGetValue(path, out string? name))
            throw new FileNotFoundException($"{assembly.GetName().Name} has no file {path}.");
        using var reader = new StreamReader(assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd();
    }
}
