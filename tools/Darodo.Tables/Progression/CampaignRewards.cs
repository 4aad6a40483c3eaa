using Darodo.Career;
using static Darodo.Tables.Materials;

namespace Darodo.Tables;

/// <summary>
/// The card that each campaign win gives. Every other event drops what keeps the weapons level with the
/// opponents, the rest a material for the car; a boss gives the first blueprint of that car's Pro version.
/// </summary>
static class CampaignRewards
{
    const string None = "0";

    // Health comes first: the tutorial upgrades it with the first event's card.
    static readonly Family[] PartsInTurn =
    [
        Family.Health,
        Family.Speed,
        Family.Shield,
        Family.Nitro,
        Family.Speed,
        Family.Ram,
    ];

    // A collection's first piece never comes from a crate.
    static readonly Dictionary<int, WeaponType> BlueprintsByEvent = new()
    {
        [16] = WeaponType.Mortar,
        [30] = WeaponType.Oil,
        [44] = WeaponType.Electrogun,
        [58] = WeaponType.Plasmaball,
        [72] = WeaponType.DrainGun,
    };

    /// <summary>The four reward entries. The last stands in for a blueprint that is used up; a first of "0" offers a pick of three.</summary>
    public static string[] Of(CampaignEvent race)
    {
        string part = PartMaterial(race.Index / 2, race.Level);
        if (race.IsClosingRace)
            return [Currencies.Cash, None, None, None];
        if (race.Mode == "duel")
            return
            [
                EnumHandler.Get_CarCollectable_ByID(EnumHandler.GetProCarByCarID(race.Boss)) + "_1",
                None,
                None,
                part,
            ];
        if (BlueprintsByEvent.TryGetValue(race.Index, out var weapon))
            return [EnumHandler.Get_WeaponCollectable_ByID(weapon) + "_1", None, None, part];
        return race.Step switch
        {
            1 or 3 or 5 => [WeaponMaterial(race.Level), None, None, None],
            0 when race.Chapter % 2 == 1 => [WeaponMaterial(race.Level), None, None, None],
            4 =>
            [
                None,
                .. new[] { Family.Shield, Family.Nitro, Family.Ram }.Select(kind => Material(kind, race.Level)),
            ],
            _ => [part, None, None, None],
        };
    }

    public static string PartMaterial(int turn, int level) =>
        Material(PartsInTurn[turn % PartsInTurn.Length], level);

    public static string WeaponMaterial(int level) => Material(Family.Weapon, level);

    static string Material(Family family, int level) => "m_" + Number(family, RarityAt(level));
}
