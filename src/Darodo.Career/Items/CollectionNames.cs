namespace Darodo.Career;

/// <summary>How the pieces of a collection are named: "c_rusty_2" is a piece of "c_rusty".</summary>
public static class CollectionNames
{
    /// <summary>A weapon's collection has this plus the weapon type as its parent id; a car's has the car id.</summary>
    public const int WeaponParentBase = 100;

    public static string OfPiece(string pieceName) => pieceName[..Math.Max(0, pieceName.Length - 2)];

    /// <summary>A Pro collection's name contains the plain one's, yet its pieces do not belong to the plain collection.</summary>
    public static bool Holds(string collection, string pieceName) =>
        pieceName.Contains(collection) && (collection.Contains("pro") || !pieceName.Contains("pro"));

    /// <summary>The parent id that the piece has in the catalogue, or -1 when it names neither car nor weapon.</summary>
    public static int ParentId(string pieceName)
    {
        var car = EnumHandler.GetCarIdGivenCollectionPart(pieceName);
        if (car != CarIDs.None)
            return (int)car;
        var weapon = EnumHandler.GetWeaponIdGivenCollectionPart(pieceName);
        return weapon == WeaponType.None ? -1 : WeaponParentBase + (int)weapon;
    }

    public static bool IsOwned(int parentId) =>
        parentId < WeaponParentBase
            ? UserSettings.Instance.CarOwned((CarIDs)parentId)
            : UserSettings.Instance.WeaponOwned((WeaponType)(parentId - WeaponParentBase));
}
