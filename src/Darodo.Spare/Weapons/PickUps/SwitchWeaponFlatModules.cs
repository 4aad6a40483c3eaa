namespace Darodo.Spare;

/// <summary>A tool for laying out a track: puts a weapon module in the place of each flat one.</summary>
public sealed class SwitchWeaponFlatModules : Component
{
    public Node positionsParent = null!;
    public Template modulePrefab = null!;

    public void ExecuteCopy()
    {
        foreach (var flat in positionsParent.Children.ToArray())
            modulePrefab.Instantiate(flat.Position, flat.Rotation, Node).Require<WeaponModule>().weaponType =
                flat.Require<WeaponModuleFlat>().weaponType;
    }
}
