namespace Darodo.Game;

/// <summary>Mounts weapons on a car's pivots.</summary>
public sealed class WeaponInitializer : Component
{
    // TODO: creating and mounting the weapons.
}
