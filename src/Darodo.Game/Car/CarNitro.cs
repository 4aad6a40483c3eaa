namespace Darodo.Game;

/// <summary>A race car's nitro.</summary>
public sealed class CarNitro : Component
{
    // TODO: everything but what the car's looks need.
    public bool isNitro;
}
