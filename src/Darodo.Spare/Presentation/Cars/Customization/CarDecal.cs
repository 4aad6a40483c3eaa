namespace Darodo.Spare;

/// <summary>Names a car's decal textures.</summary>
public sealed class CarDecal : Component
{
    public string _carName = "Necrolancer_diffuse_decal";
    public Texture? _textureDefault;
    public Texture? _texture;
}
