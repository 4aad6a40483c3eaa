namespace Darodo.Game;

/// <summary>A race car's state.</summary>
public sealed class CarInfo : Component
{
    // TODO: everything but what the car's looks need.
    public int carInfoIndex = -1;
    public Action? shieldBroken;

    public bool IsPlayer { get; set; }
}
