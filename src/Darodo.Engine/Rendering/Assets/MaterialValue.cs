namespace Darodo.Engine;

/// <summary>What a material holds under one name. A number, a vector or a colour is in <see cref="Vector"/>.</summary>
public sealed class MaterialValue
{
    public Vector4 Vector;

    internal Matrix4x4 Matrix = Matrix4x4.Identity;
    internal Texture? Texture;
}
