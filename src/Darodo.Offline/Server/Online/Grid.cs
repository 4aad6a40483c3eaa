using static Darodo.Career.EnumHandler;

namespace Darodo.Offline;

/// <summary>The opponents of one race, in cars about as good as the player's and with a recorded run at a pace to match.</summary>
sealed class Grid(Race race, Player player)
{
    // By grid slot: upgrade levels relative to the player's, and speed relative to a flawless flying lap in such a car.
    // The standing start alone costs 3 %, and a player on keys another 3 to 7.
    static readonly (int Levels, float Pace)[] Form =
    [
        (1, 0.92f),
        (0, 0.9f),
        (-1, 0.88f),
        (-2, 0.85f),
        (-3, 0.82f),
    ];
    static readonly CarParts[] Parts =
    [
        CarParts.Speed,
        CarParts.Nitro,
        CarParts.Health,
        CarParts.Ram,
        CarParts.Shield,
    ];
    static readonly WeaponType[] FrontWeapons =
    [
        WeaponType.RocketLauncher,
        WeaponType.Machinegun,
        WeaponType.Mortar,
        WeaponType.Electrogun,
    ];
    static readonly WeaponType[] BackWeapons = [WeaponType.Mine, WeaponType.Funnybombs, WeaponType.Oil];

    readonly RingPace ring = new(race.Track, race.Forward, player);
    readonly int playerLevel = (int)Parts.Average(UserSettings.Instance.GetPlayerCarStageLevelForCarPart);

    public Json Profiles() =>
        Json.Array(
            race.Rivals.Zip(Form, (rival, form) => Profile(Rival.Roster[rival], form.Levels, form.Pace))
        );

    /// <summary>One of the cars of the highest grade that starts at or below the level.</summary>
    static CarIDs CarFor(Rival rival, int level)
    {
        var grade = Enum.GetValues<CarIDs>()
            .Where(car => car != CarIDs.None)
            .GroupBy(car => Items.Instance.carClassMgr.GetCarClassInfo(car).carBaseLevelOffset)
            .MinBy(cars => cars.Key <= level ? level - cars.Key : int.MaxValue)!
            .ToList();
        return grade[rival.Index % grade.Count];
    }

    Json Profile(Rival rival, int levelsAhead, float pace)
    {
        int level = Math.Clamp(playerLevel + levelsAhead, 0, HardcodedBalance._PRODUCTION_MAX_WEAPON_STAGE);
        var (front, back) = (
            FrontWeapons[rival.Index % FrontWeapons.Length],
            BackWeapons[rival.Index % BackWeapons.Length]
        );
        float speed = ring.SpeedAt(level) * pace;
        string[] upgrades =
        [
            .. Parts.Select(Get_CarUpgradeName_ByID),
            Get_WeaponUpgrade_ByID(front),
            Get_WeaponUpgrade_ByID(back),
        ];
        return new()
        {
            ["id"] = $"rival{rival.Index}",
            ["name"] = Utils.ToBase64(rival.Name),
            ["country"] = rival.Country,
            ["avatar"] = rival.Avatar,
            ["level"] = Math.Max(PlayerLevel.Level + levelsAhead, 0),
            ["rating"] = rival.Fame,
            ["league"] = Leagues.Of(rival.Fame).League,
            ["carid"] = Get_CarName_ByID(CarFor(rival, level)),
            ["fwid"] = Get_WeaponName_ByID(front),
            ["bwid"] = Get_WeaponName_ByID(back),
            ["fwur"] = 25,
            ["bwur"] = 15,
            ["avgspd"] = speed,
            ["roadpoints"] = ring.RunAt(speed),
            ["items"] = Json.Array(
                upgrades,
                name => new Json
                {
                    ["name"] = name,
                    ["type"] = ItemTypes.Upgrade,
                    ["level"] = level,
                }
            ),
        };
    }
}
