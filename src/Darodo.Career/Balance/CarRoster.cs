/*
 * Builds the fixed table of cars and the lists derived from it. Rows is written by hand; Bosses,
 * Sold and ById are computed from it once, when the class initialises. Static fields initialise in
 * the order they are written, so Rows has to stay above the other three, or they would read null.
 * EnumHandler builds its car names from Rows and Bosses, while Find calls back into EnumHandler to
 * turn a Pro id into its base id. The two do not wait on each other at start, because the rows use
 * only the constant ProOffset.
 */
using static Darodo.Career.CarBuild;
using static Darodo.Career.ColorPreset;

namespace Darodo.Career;

/// <summary>What the rules say of each car. Whatever lists cars takes its list from here.</summary>
public static class CarRoster
{
    /// <summary>In the order of the shop. The cars that have a Pro version are the bosses', as the campaign meets them.</summary>
    public static readonly CarRow[] Rows =
    [
        new(
            CarIDs.Necrolancer,
            "necrolancer",
            Grade: 0,
            Balanced,
            CarParts.Health,
            WeaponType.Machinegun,
            (3, Metallic)
        )
        {
            // Setting ProPaint is what gives a car its Pro version: HasPro tests it for null, and
            // with it the row enters Bosses and yields a second id, Id + 16, in Versions. Leaving
            // it out, as for Car33, makes a car with one id and no place among the bosses.
            ProPaint = (4, Metallic),
        },
        new(
            CarIDs.Stephanie,
            "stephanie",
            Grade: 0,
            Tuned,
            CarParts.Nitro,
            WeaponType.RocketLauncher,
            (2, Glossy)
        )
        {
            ProPaint = (0, Chameleon),
            CardPicture = "stephanieBeach",
        },
        new(
            CarIDs.Inspector,
            "inspector",
            Grade: 1,
            Fast,
            CarParts.Shield,
            WeaponType.Machinegun,
            (7, Metallic)
        )
        {
            ProPaint = (2, Metallic),
            CardPicture = "inspectorCop",
        },
        new(CarIDs.Rusty, "rusty", Grade: 1, Balanced, CarParts.Ram, WeaponType.Mine, (3, Matte))
        {
            ProPaint = (2, Matte),
            CardPicture = "rustyCaptain",
        },
        new(CarIDs.Car33, "car33", Grade: 7, Fast, CarParts.Health, WeaponType.Machinegun, (2, Metallic))
        {
            Picture = "warlock",
            Paints = "Car_33",
        },
        new(CarIDs.Prickly, "prickly", Grade: 2, Heavy, CarParts.Ram, WeaponType.Funnybombs, (1, Metallic))
        {
            ProPaint = (1, Chameleon),
            CardPicture = "pricklyKate",
        },
        new(CarIDs.Space, "space", Grade: 2, Fast, CarParts.Shield, WeaponType.Electrogun, (4, Metallic))
        {
            ProPaint = (0, Chameleon),
        },
        new(CarIDs.Armorman, "armorman", Grade: 3, Heavy, CarParts.Health, WeaponType.Mortar, (7, Metallic))
        {
            ProPaint = (5, Metallic),
        },
        new(CarIDs.Oscar, "oscar", Grade: 3, Balanced, CarParts.Nitro, WeaponType.Oil, (0, Glossy))
        {
            ProPaint = (3, Metallic),
        },
        new(CarIDs.Lightning, "lightning", Grade: 4, Fast, CarParts.Nitro, WeaponType.Electrogun, (1, Glossy))
        {
            ProPaint = (4, Chameleon),
        },
        new(CarIDs.Beaver, "beaver", Grade: 4, Heavy, CarParts.Ram, WeaponType.Mine, (7, Metallic))
        {
            ProPaint = (1, Metallic),
        },
        new(CarIDs.Phantom, "phantom", Grade: 5, Fast, CarParts.Shield, WeaponType.DrainGun, (7, Metallic))
        {
            ProPaint = (5, Metallic),
        },
        new(CarIDs.Mountain, "mountain", Grade: 5, Heavy, CarParts.Health, WeaponType.Mortar, (7, Glossy))
        {
            ProPaint = (4, Metallic),
            CardPicture = "mountainD",
            Paints = "MountainD",
        },
        new(
            CarIDs.Panthera,
            "pantherra",
            Grade: 6,
            Fast,
            CarParts.Nitro,
            WeaponType.RocketLauncher,
            (6, Metallic)
        )
        {
            ProPaint = (2, Glossy),
            CardPicture = "panther",
        },
        new(
            CarIDs.Vendravoodoo,
            "vendravoodoo",
            Grade: 6,
            Balanced,
            CarParts.Health,
            WeaponType.Plasmaball,
            (3, Glossy)
        )
        {
            ProPaint = (6, Matte),
            Picture = "voodoo",
            Paints = "Voodoo",
        },
        new(CarIDs.Hacker, "hacker", Grade: 7, Balanced, CarParts.Shield, WeaponType.DrainGun, (7, Chameleon))
        {
            ProPaint = (6, Metallic),
        },
        new(
            CarIDs.Motorheart,
            "motorheart",
            Grade: 7,
            Heavy,
            CarParts.Ram,
            WeaponType.RocketLauncher,
            (7, Metallic)
        )
        {
            ProPaint = (7, Matte),
        },
        new(CarIDs.Car34, "car34", Grade: 7, Heavy, CarParts.Nitro, WeaponType.Funnybombs, (2, Metallic))
        {
            Paints = "Car_33",
            IsSold = false,
        },
        new(CarIDs.Car35, "car35", Grade: 7, Balanced, CarParts.Shield, WeaponType.Plasmaball, (2, Metallic))
        {
            Paints = "Car_33",
            IsSold = false,
        },
    ];

    /// <summary>
    /// The position in this array is the boss id that EnumHandler.BossIdToCar takes, so moving,
    /// adding or removing a row with a Pro version renumbers the bosses after it. Rows without one
    /// are skipped: Car33 stands fifth in Rows, yet index 4 here is Prickly.
    /// </summary>
    public static readonly CarRow[] Bosses = [.. Rows.Where(row => row.HasPro)];

    /// <summary>In the order of the shop, a Pro version behind its model.</summary>
    public static readonly CarIDs[] Sold = [.. Rows.Where(row => row.IsSold).SelectMany(row => row.Versions)];

    /// <summary>
    /// Keyed by base ids alone, which is why Find converts a Pro id first; Rusty's Pro id, for one,
    /// is looked up as Rusty. An id without a row gives null. Two rows with the same id would make
    /// ToDictionary throw, and the whole class would then fail to initialise.
    /// </summary>
    static readonly Dictionary<CarIDs, CarRow> ById = Rows.ToDictionary(row => row.Id);

    /// <summary>A Pro version has its model's row.</summary>
    public static CarRow? Find(CarIDs car) => ById.GetValueOrDefault(EnumHandler.GetNormalCarByCarID(car));
}
