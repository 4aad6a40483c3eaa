namespace Darodo.Content;

/// <summary>Makes shaders from the texts in the Shaders folder.</summary>
public static class ShaderFiles
{
    const string Folder = "Shaders/";
    const string Extension = ".glsl";

    // A build on Windows names its resources with backslashes.
    static readonly Dictionary<string, string> Resources = typeof(ShaderFiles)
        .Assembly.GetManifestResourceNames()
        .Where(resource => resource.EndsWith(Extension, StringComparison.Ordinal))
        .ToDictionary(resource => resource.Replace('\\', '/')[Folder.Length..^Extension.Length]);

    public static IEnumerable<string> Names => Resources.Keys;

    public static Shader Define(string name, string file, params string[] defines) =>
        Shader.Define(name, Text(file), defines);

    public static string Text(string file)
    {
        using var reader = new StreamReader(
            typeof(ShaderFiles).Assembly.GetManifestResourceStream(Resources[file])!
        );
        return reader.ReadToEnd();
    }
}
