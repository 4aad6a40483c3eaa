namespace Darodo.Career;

/// <summary>What a pick-up on the track recharges.</summary>
public enum ModuleType
{
    Ammo,
    Health,
    Nitro,
}
