namespace Darodo.Menus;

/// <summary>One weapon in the list of a slot.</summary>
public sealed class GarageWeaponInfo : Component
{
    /// <summary>None for the choice of an empty slot.</summary>
    public WeaponType type;
    public bool isBought;
    public Sprite s_icon = null!;
    public Sprite? s_glow;
}
