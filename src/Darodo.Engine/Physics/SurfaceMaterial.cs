namespace Darodo.Engine;

/// <summary>What a collider is made of. Wheels tell surfaces apart by the identity of this object.</summary>
/// <param name="friction">Of two touching surfaces the lower friction holds.</param>
/// <param name="bounce">0 to 1; of two touching surfaces the mean holds.</param>
public sealed class SurfaceMaterial(string name, float friction = 0.6f, float bounce = 0)
{
    public static readonly SurfaceMaterial Plain = new("Plain");

    public string Name { get; } = name;
    public float Friction { get; } = friction;
    public float Bounce { get; } = bounce;
}
