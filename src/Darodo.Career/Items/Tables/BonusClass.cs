/*
 * Translates the numbered columns of a car's bonus row into parts first and weapons after them,
 * and keeps the fractions by car. Items.ReadBonuses calls SetBonus for each column below
 * ColumnCount, and the getters then search the car's short lists.
 */
namespace Darodo.Career;

/// <summary>The bonuses that each car gives to its parts and to weapons, as fractions: 0.1 is a tenth more.</summary>
public sealed class BonusClass
{
    public sealed record Bonus<T>(T effect, float percent);

    public static int ColumnCount => PartColumns.Length + WeaponColumns.Length;

    /// <summary>
    /// The position here is the column number in the data, so reordering would hand one part's
    /// bonus to another.
    /// </summary>
    static readonly CarParts[] PartColumns =
    [
        CarParts.Shield,
        CarParts.Health,
        CarParts.Ram,
        CarParts.Nitro,
        CarParts.Speed,
    ];
    static readonly WeaponType[] WeaponColumns = WeaponRoster.InOrder(
        WeaponType.Machinegun,
        WeaponType.RocketLauncher,
        WeaponType.Mortar,
        WeaponType.Electrogun,
        WeaponType.Plasmaball,
        WeaponType.Mine,
        WeaponType.Funnybombs,
        WeaponType.DrainGun,
        WeaponType.Oil
    );

    public readonly Dictionary<CarIDs, List<Bonus<CarParts>>> carBonusTable = [];
    public readonly Dictionary<CarIDs, List<Bonus<WeaponType>>> wpBonusTable = [];

    public static CarParts GetCarEffect(int column) =>
        column >= 0 && column < PartColumns.Length ? PartColumns[column] : CarParts.None;

    /// <summary>
    /// Weapon columns follow the five parts, so column 5 is the first weapon. A column outside the
    /// weapons yields the enum's default value.
    /// </summary>
    public static WeaponType GetWeaponEffect(int column) =>
        WeaponColumns.ElementAtOrDefault(column - PartColumns.Length);

    public static int ColumnOf(CarParts part) => Array.IndexOf(PartColumns, part);

    public static int ColumnOf(WeaponType weapon) => PartColumns.Length + Array.IndexOf(WeaponColumns, weapon);

    /// <summary>
    /// Setting the same car and column twice appends a second entry, but the getters return the
    /// first. A column that maps to neither a part nor a weapon adds nothing.
    /// </summary>
    public void SetBonus(CarIDs car, int column, float percent)
    {
        carBonusTable.TryAdd(car, []);
        wpBonusTable.TryAdd(car, []);
        if (GetCarEffect(column) is var part and not CarParts.None)
            carBonusTable[car].Add(new(part, percent));
        else if (GetWeaponEffect(column) is var weapon and not WeaponType.None)
            wpBonusTable[car].Add(new(weapon, percent));
    }

    /// <summary>
    /// A car without a row and a part without an entry both give 0, which means no bonus.
    /// </summary>
    public float GetCarBonus(CarIDs car, CarParts part) =>
        carBonusTable.GetValueOrDefault(car)?.Find(bonus => bonus.effect == part)?.percent ?? 0;

    public float GetWeaponBonus(CarIDs car, WeaponType weapon) =>
        wpBonusTable.GetValueOrDefault(car)?.Find(bonus => bonus.effect == weapon)?.percent ?? 0;

    /// <summary>The weapon bonus as power ratings and the weapon screen count it, which is not at all.</summary>
    public float GetWeaponBonus2(CarIDs car, WeaponType weapon) => 0;
}
