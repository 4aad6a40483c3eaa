namespace Darodo.Engine;

/// <summary>How a texture is read between its pixels.</summary>
public enum TextureFilter
{
    /// <summary>Blended, and from smaller copies when seen from afar.</summary>
    Mipmapped,
    Linear,
    Nearest,
}
