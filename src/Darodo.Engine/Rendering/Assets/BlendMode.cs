namespace Darodo.Engine;

/// <summary>How a drawn colour joins what is already in the picture.</summary>
public enum BlendMode
{
    Opaque,
    Alpha,

    /// <summary>As <see cref="Alpha"/>, for a colour already multiplied by its alpha.</summary>
    Premultiplied,

    /// <summary>Adds the colour times its alpha.</summary>
    Add,
    Multiply,
}
