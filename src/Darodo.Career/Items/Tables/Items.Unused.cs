namespace Darodo.Career;

public sealed partial class Items
{
    /// <summary>Whether the piece belongs to a car's collection rather than a weapon's.</summary>
    public bool IsCarCollectable(string pieceName) =>
        Find(pieceName)?.parentItemId < CollectionNames.WeaponParentBase;
}
