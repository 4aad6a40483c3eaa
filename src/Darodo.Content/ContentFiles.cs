namespace Darodo.Content;

/// <summary>The files under Art and Shaders.</summary>
public static class ContentFiles
{
    public static EmbeddedFiles All { get; } = new(typeof(ContentFiles).Assembly);
}
