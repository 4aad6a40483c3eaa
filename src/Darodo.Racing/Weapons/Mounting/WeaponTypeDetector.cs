namespace Darodo.Racing;

/// <summary>Marks where a kind of weapon is mounted. The machine gun's first two children are its two guns' places.</summary>
public sealed class WeaponTypeDetector : Component
{
    public WeaponType weaponType;
}
