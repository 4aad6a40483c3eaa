namespace Darodo.Developer;

/// <summary>A texture and the size in pixels that it is to be given.</summary>
public sealed record TextureElement(Texture _texture, Vector2 _size);
