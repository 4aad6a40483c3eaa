namespace Darodo.Game;

/// <summary>A race car's state.</summary>
public sealed class CarInfo : BaseInfo
{
    // TODO: everything but what the car's looks need.
    public Action? shieldBroken;
}
