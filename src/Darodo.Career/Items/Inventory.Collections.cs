/*
 * Tracks collection pieces and trades a full set for its car or weapon. AddItem passes a piece to
 * AddPiece, which stores it and calls CheckIfCollectedSomething; that compares the pieces held
 * with the number needed, removes them, grants the prize and raises collectionComplete. Pieces
 * live in nonUpgradeItems among the other items and are recognised by type and name. Each prize
 * also leaves a record in collectedItems until one of the GetFirst methods takes it out.
 */
namespace Darodo.Career;

// Collection pieces, and the cars and weapons that a complete set grants.
public static partial class Inventory
{
    /// <summary>
    /// AddItem clears this at its start and a finished trade sets it, so it speaks for the latest
    /// item added, of whatever kind.
    /// </summary>
    static bool newCarWeaponJustAdded;
    public static List<CollectableItem> collectedItems = [];

    /// <summary>Carries the item name of the car or weapon just granted.</summary>
    public static event Action<string>? collectionComplete;

    public static bool DidWeReceiveANewCarOrWeaponWhenWeAddedLastItem() => newCarWeaponJustAdded;

    /// <summary>
    /// Hands out the live list; Init puts another list in its place, so a kept reference can go
    /// stale.
    /// </summary>
    public static List<CollectableItem> GetCollectedItems() => collectedItems;

    public static CollectableItem? GetFirstCollectedCar() =>
        TakeFirst(collectedItems, record => record.itemType == CollectableItem.ItemType.Car);

    public static CollectableItem? GetFirstCollectedWeapon() =>
        TakeFirst(collectedItems, record => record.itemType == CollectableItem.ItemType.Weapon);

    public static bool HasCollectableItem(string itemName) => Held(ItemTypes.Piece, itemName) != null;

    /// <summary>
    /// The car is looked up first, and the weapon lookup runs just when the name matches no car.
    /// </summary>
    public static List<Item> GetCollectables(string name)
    {
        var car = EnumHandler.Get_CarID_ByNamePart(name);
        return car == CarIDs.None
            ? GetCollectablesForWeapon(EnumHandler.Get_WeaponType_ByNamePart(name))
            : GetCollectablesForCar(car);
    }

    /// <summary>
    /// A plain substring test is enough here, whereas cars go through CollectionNames.Holds to keep
    /// plain and Pro pieces apart.
    /// </summary>
    public static List<Item> GetCollectablesForWeapon(WeaponType weapon) =>
        Pieces(name => name.Contains(EnumHandler.Get_WeaponCollectable_ByID(weapon)));

    public static List<Item> GetCollectablesForCar(CarIDs car) =>
        Pieces(name => CollectionNames.Holds(EnumHandler.Get_CarCollectable_ByID(car), name));

    public static bool HasACollectablePartForWeapon(WeaponType weapon) =>
        GetCollectablesForWeapon(weapon).Count > 0;

    public static bool HasACollectablePartForCar(CarIDs car) => GetCollectablesForCar(car).Count > 0;

    public static bool HasACollectablePartForAWeapon() => Pieces(IsWeaponPiece).Count > 0;

    public static bool HasACollectablePartForACar() => Pieces(name => !IsWeaponPiece(name)).Count > 0;

    public static void RemoveCollectablesForCar(CarIDs targetCarId) =>
        RemovePieces(GetCollectablesForCar(targetCarId));

    /// <summary>When the piece's collection is complete, trades its pieces for the car or weapon.</summary>
    public static CollectableItem? CheckIfCollectedSomething(Item drop)
    {
        // The needed count is looked up by collection name, so "c_rusty_2" is first cut to
        // "c_rusty".
        int need = Items.Instance.GetMaxCollectables(CollectionNames.OfPiece(drop.name));
        var pieces = GetCollectables(drop.name);
        TqDebug.Log($"Collectable drop. Have: {pieces.Count}. Need: {need}");
        if (pieces.Count < need)
            return null;

        var record = new CollectableItem
        {
            weapon = EnumHandler.Get_WeaponType_ByNamePart(drop.name),
            car = EnumHandler.Get_CarID_ByNamePart(drop.name),
        };
        // A new record starts as a weapon, so a car has to change the type or GetFirstCollectedCar
        // would not find it.
        if (record.car != CarIDs.None)
            record.itemType = CollectableItem.ItemType.Car;

        // Granting saves the profile at once, so the rest of the trade comes first.
        collectedItems.Add(record);
        RemovePieces(pieces);
        if (record.weapon != WeaponType.None)
            GrantWeapon(record.weapon);
        if (record.car != CarIDs.None)
            GrantCar(record.car);
        // Set after the grants, because an AddItem call made by a collectionComplete handler would
        // clear it again.
        newCarWeaponJustAdded = true;
        return record;
    }

    /// <summary>
    /// A second piece of the same name is not stored, which keeps the count in
    /// CheckIfCollectedSomething a count of different pieces. The check still runs for a duplicate.
    /// </summary>
    static void AddPiece(Item piece)
    {
        GlobalClass.Instance.collectableRecieved = piece;
        if (!HasCollectableItem(piece.name))
            nonUpgradeItems.Add(piece.clone());
        CheckIfCollectedSomething(piece);
    }

    /// <summary>
    /// A weapon already owned is not added again, yet the event is still raised.
    /// </summary>
    static void GrantWeapon(WeaponType weapon)
    {
        if (!UserSettings.Instance.WeaponOwned(weapon))
            UserSettings.Instance.WeaponAdded(weapon);
        collectionComplete?.Invoke(EnumHandler.Get_WeaponName_ByID(weapon));
    }

    static void GrantCar(CarIDs car)
    {
        UserSettings.Instance.CarAdded(car);
        collectionComplete?.Invoke(EnumHandler.Get_CarName_ByID(car));
    }

    /// <summary>
    /// FindAll builds a new list, so RemovePieces can shrink nonUpgradeItems while reading the
    /// result.
    /// </summary>
    static List<Item> Pieces(Predicate<string> nameMatches) =>
        nonUpgradeItems.FindAll(item => item.type == ItemTypes.Piece && nameMatches(item.name));

    static void RemovePieces(List<Item> pieces) => nonUpgradeItems.RemoveAll(pieces.Contains);

    /// <summary>
    /// A piece that matches none of the upgradable weapons is treated as a car piece by
    /// HasACollectablePartForACar.
    /// </summary>
    static bool IsWeaponPiece(string name) =>
        Items.UpgradableWeapons.Any(weapon => name.Contains(EnumHandler.Get_WeaponCollectable_ByID(weapon)));
}
