namespace Darodo.Content;

/// <summary>Makes shaders from the texts in the Shaders folder.</summary>
public static class ShaderFiles
{
    public static Shader Define(string name, string file, params string[] defines)
    {
        var assembly = typeof(ShaderFiles).Assembly;
        // A build on Windows names its resources with backslashes.
        var resource = assembly
            .GetManifestResourceNames()
            .Single(each => each.Replace('\\', '/') == $"Shaders/{file}.glsl");
        using var text = new StreamReader(assembly.GetManifestResourceStream(resource)!);
        return Shader.Define(name, text.ReadToEnd(), defines);
    }
}
