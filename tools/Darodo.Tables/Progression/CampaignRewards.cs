using Darodo.Game;
using static Darodo.Tables.Pace;

namespace Darodo.Tables;

/// <summary>
/// The card that each campaign win gives. A chapter drops the three materials that keep the weapons level
/// with the opponents, three for the car, and from the boss the first blueprint of that car's Pro version.
/// </summary>
static class CampaignRewards
{
    const string None = "0";

    // Health comes first: the tutorial upgrades it with the first event's card.
    static readonly CarParts[] PartsInTurn = [CarParts.Health, CarParts.Speed, CarParts.Shield, CarParts.Nitro, CarParts.Speed, CarParts.Ram];

    // A collection's first piece never comes from a crate.
    static readonly Dictionary<int, WeaponType> BlueprintsByEvent = new()
    {
        [18] = WeaponType.Mortar, [32] = WeaponType.Oil, [46] = WeaponType.Electrogun, [60] = WeaponType.Plasmaball, [74] = WeaponType.DrainGun,
    };

    /// <summary>The four reward entries. The last stands in for a blueprint that is used up; a first of "0" offers a pick of three.</summary>
    public static string[] Of(CampaignEvent race)
    {
        int turn = race.Chapter * 3 + race.Step / 2;
        string part = PartMaterial(turn, race.Level);
        if (race.IsClosingRace)
            return ["currency_soft", None, None, None];
        if (race.Mode == "duel")
            return [EnumHandler.Get_CarCollectable_ByID(EnumHandler.GetProCarByCarID(race.Boss)) + "_1", None, None, part];
        if (BlueprintsByEvent.TryGetValue(race.Index, out var weapon))
            return [EnumHandler.Get_WeaponCollectable_ByID(weapon) + "_1", None, None, part];
        return race.Step switch
        {
            1 or 3 or 5 => [WeaponMaterial(race.Chapter * LevelsPerChapter + race.Step / 2), None, None, None],
            4 => [None, .. new[] { CarParts.Shield, CarParts.Nitro, CarParts.Ram }.Select(kind => Material(kind, race.Level))],
            _ => [part, None, None, None],
        };
    }

    public static string PartMaterial(int turn, int level) => Material(PartsInTurn[turn % PartsInTurn.Length], level);

    public static string WeaponMaterial(int level) => Material(CarParts.None, level);

    static string Material(CarParts part, int level) => "m_" + (70 + 6 * Math.Min(4, level / 12) + (int)part);
}
