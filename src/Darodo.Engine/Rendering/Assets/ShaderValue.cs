namespace Darodo.Engine;

/// <summary>A value that a shader declares, and what it is for a material that does not set it.</summary>
sealed record ShaderValue(string Name, ShaderValue.Kinds Kind, Vector4 Default, Texture? DefaultTexture)
{
    public enum Kinds
    {
        Float,
        Vec2,
        Vec3,
        Vec4,
        Mat4,
        Sampler2D,
    }
}
