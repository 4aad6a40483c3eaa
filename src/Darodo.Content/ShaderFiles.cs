namespace Darodo.Content;

/// <summary>Makes shaders from the texts in the Shaders folder.</summary>
public static class ShaderFiles
{
    public static Shader Define(string name, string file, params string[] defines) =>
        Shader.Define(name, Text(file), defines);

    public static string Text(string file) => ContentFiles.All.ReadText($"Shaders/{file}.glsl");
}
