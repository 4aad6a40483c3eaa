namespace Darodo.Career;

/// <summary>A car or weapon won by completing a collection, kept until a screen has presented it.</summary>
public class CollectableItem
{
    public enum ItemType
    {
        Weapon,
        Car,
    }

    public ItemType itemType = ItemType.Weapon;
    public WeaponType weapon = WeaponType.None;
    public CarIDs car = CarIDs.None;
}
