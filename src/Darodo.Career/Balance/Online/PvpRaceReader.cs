/*
 * Turns one race of the server's answer into a PvpEvent that is ready to drive. Read creates a
 * reader per race, and ReadRace then checks the track, generates the event, fills in the fixed
 * values, the rules and the terms, and adds the opponents last, since their number and profiles
 * depend on what was read before. Each opponent gets a car, its upgrades and its recorded run.
 * Levels above the cap are lowered with a remainder that the whole race shares, so the order of
 * opponents and upgrades affects the result. Bad tracks, cars or required members end the read
 * with an InvalidDataException.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Career;

/// <summary>Reads one race of the online-events answer, with its recorded opponents.</summary>
sealed class PvpRaceReader
{
    /// <summary>
    /// Used when the answer lists no profiles, so that the race still has a field of cars.
    /// </summary>
    const int DefaultOpponents = 5;

    readonly float cap = OnlineEventsManager.maxPvpOpponentsUpgradesLevelCap;

    // Under a cap of 10.5, capped levels take turns at 10 and 11. This carries the remainder from one to the next.
    float allowance = OnlineEventsManager.maxPvpOpponentsUpgradesLevelCap;

    /// <summary>
    /// Private, so that callers go through Read and each race starts with a fresh allowance.
    /// </summary>
    PvpRaceReader() { }

    /// <exception cref="InvalidDataException">A member is missing, or names a track or a car that the game lacks.</exception>
    public static PvpEvent Read(Json element, int index) => new PvpRaceReader().ReadRace(element, index);

    /// <summary>
    /// For members without which the race must be refused; only a null text throws.
    /// </summary>
    public static string Required(Json owner, string key) =>
        owner[key].TextOrNull ?? throw new InvalidDataException($"The online-events answer lacks \"{key}\".");

    PvpEvent ReadRace(Json element, int index)
    {
        // The track id becomes a scene index.
        int trackId = element["tid"].Int;
        // Tested before the event is generated, so an unknown track never gets as far as a race.
        if (EnumHandler.GetTrackNameByID(trackId) == "")
            throw new InvalidDataException($"An online race is on the unknown track {element["tid"]}.");

        var race = OnlineEventsManager.GeneratePvpEvent(index, trackId, element["rm"].Int, element["tdir"].Int);
        SetFixedValues(race);
        ReadRules(race, element);
        ReadTerms(race, element);
        // Needs enemiesCount from ReadRules and onlineEventStatus from ReadTerms. A race that is
        // not Alive keeps its number of opponents, but they are blank ones.
        for (int slot = 0; slot < race.enemiesCount; slot++)
            AddOpponent(
                race,
                race.onlineEventStatus == OnlineEventStatus.Alive ? element["pvp_profiles"][slot] : Json.Absent
            );
        return race;
    }

    void SetFixedValues(PvpEvent race)
    {
        race.destructibleObjects = true;
        // Prop damage follows the player's level up to the whole part of the cap: with a cap of
        // 10.5, level 14 counts as 10 and level 7 stays 7. A negative cap means no limit.
        race.ScalePropDamage(cap >= 0 ? Math.Min(PlayerLevel.Level, (int)cap) : PlayerLevel.Level);

        race.reward = [.. Enumerable.Repeat(Currencies.Cash, 4)];
        race.randNumber = Utils.RandIntInRange(0, 1000);
    }

    static void ReadRules(PvpEvent race, Json element)
    {
        // The mode is taken from the generated event, not from the answer again. Survival ignores
        // the answer's lap count.
        bool survival = race.raceMode == RaceType.Survival;
        race.totalLaps = survival ? EndlessLaps : element["tl"].Int;
        race.aiPreset = survival ? "survive" : "race";
        race.enemiesCount = race.enemiesCountForAdvisor = element["pvp_profiles"].Count is > 0 and var count
            ? count
            : DefaultOpponents;
        race.UseDelayedStart();
        race.weaponCondition = Required(element, "wc");
        // "-1" stands for no weapon condition, and requiredWeaponId then keeps the value it had.
        if (race.weaponCondition != "-1")
            race.requiredWeaponId = EnumHandler.Get_WeaponType_ByNamePart(race.weaponCondition);
        race.carCondition = element["cc"].Text;
        race.weatherFlag = element["w"].IntOr(race.weatherFlag);
    }

    static void ReadTerms(PvpEvent race, Json element)
    {
        race.eventType = EnumHandler.GetRaceEventTypeByString(Required(element, "type"));
        race.onlineEventStatus = EnumHandler.Get_OnlineEventStatus_ByNamePart(element["est"].Text);
        race.pvpRaceKey = element["prk"].Text;
        race.extra1 = element["e1"].Int;
        race.extra2 = element["e2"].Int;
        race.expirationTime = element["etm"].Int;
        race.activationTime = element["atm"].Int;
        race.rewardItems = [.. Item.ReadAll(element["items"])];
        // Null, not an empty list, when there are no auxiliary items.
        race.rewardItemsAux = element["itemsaux"].Count > 0 ? [.. Item.ReadAll(element["itemsaux"])] : null;
        // The rank's presence decides for all three world cup values; without it they are left
        // untouched.
        if (!element.Has("pvp_world_cup_rank"))
            return;
        race.pvpWorldCupRank = element["pvp_world_cup_rank"].Int;
        race.pvpWorldCupRating = element["pvp_world_cup_rating"].Int;
        race.pvpWorldCupPercent = element["pvp_world_cup_percent"].Int;
    }

    void AddOpponent(PvpEvent race, Json profile)
    {
        var enemy = new Enemy();
        // Gives every slot an entry, because Fit replaces only the upgrades that the profile
        // names.
        Array.Fill(enemy.carUpgrades, new Enemy.Upgrades(UpgradeType.None, 0));
        if (profile.Exists)
        {
            // Must come before Fit, which compares upgrade names with the weapons that are set
            // here.
            ReadCar(enemy, profile);
            foreach (var item in profile["items"].Where(item => item is { IsObject: true, Count: > 0 }))
                Fit(enemy, Required(item, "name"), item["level"].Int);
            CapLevels(enemy);
        }
        // Both lists grow together, so an index means the same opponent in each, even without a
        // profile.
        race.enemies.Add(enemy);
        race.pvpEnemyStats.Add(profile.Exists ? ReadStats(profile) : new());
    }

    static void ReadCar(Enemy enemy, Json profile)
    {
        enemy.backWeapon = EnumHandler.Get_WeaponType_ByNamePart(Required(profile, "bwid"));
        enemy.frontWeapon = EnumHandler.Get_WeaponType_ByNamePart(Required(profile, "fwid"));
        enemy.carID = EnumHandler.Get_CarID_ByNamePart(Required(profile, "carid"));
        if (enemy.carID == CarIDs.None)
            throw new InvalidDataException($"An online opponent drives the unknown car {profile["carid"]}.");

        // Any paint, wheel or window value that the profile lacks comes from the car's factory
        // preset.
        var factory = PresetSettings.GetBasePresetForCar(enemy.carID);
        enemy.customization = new PresetSettings
        {
            id_case = profile["carbci"].IntOr(factory.id_case),
            casePreset = (ColorPreset)profile["carbcti"].IntOr((int)factory.casePreset),
            id_wheel_color = profile["carwhci"].IntOr(factory.id_wheel_color),
            id_wheel_model = profile["carwhmi"].IntOr(factory.id_wheel_model),
            id_window = profile["carwci"].IntOr(factory.id_window),
        };
    }

    static void Fit(Enemy enemy, string upgradeName, int level)
    {
        // The enum value doubles as the slot index. A name that matches nothing is ignored, and a
        // repeated one overwrites the earlier level.
        for (var type = UpgradeType.Speed; type <= UpgradeType.Shield; type++)
            if (upgradeName == EnumHandler.GetUpgradeNameByType(type))
                enemy.carUpgrades[(int)type] = new(type, level);
        // A weapon takes its level only if it belongs on the side where it is mounted.
        if (
            upgradeName == EnumHandler.Get_WeaponUpgrade_ByID(enemy.frontWeapon)
            && EnumHandler.WeaponIsFront(enemy.frontWeapon)
        )
            enemy.frontWeponUpgrades.level = level;
        if (
            upgradeName == EnumHandler.Get_WeaponUpgrade_ByID(enemy.backWeapon)
            && !EnumHandler.WeaponIsFront(enemy.backWeapon)
        )
            enemy.backWeaponUpgrades.level = level;
    }

    // Speed and nitro stay as they are, or the car could not keep up with its own recording.
    void CapLevels(Enemy enemy)
    {
        // The loop starts at Health, so the order of UpgradeType decides which upgrades are
        // capped.
        for (var type = UpgradeType.Health; type <= UpgradeType.Shield; type++)
            Cap(ref enemy.carUpgrades[(int)type]);
        Cap(ref enemy.frontWeponUpgrades);
        Cap(ref enemy.backWeaponUpgrades);
    }

    void Cap(ref Enemy.Upgrades upgrade)
    {
        if (cap < 0 || upgrade.level <= cap)
            return;
        // With a cap of 10.5 the allowance starts at 10.5, below 11, so the first level becomes 10
        // and the allowance 11. The next level becomes 11 and the allowance 10.5 again. A whole
        // cap of 10 always gives 10.
        int above = (int)cap + 1;
        upgrade.level = allowance >= above ? above : above - 1;
        allowance += cap - upgrade.level;
    }

    static PvpEnemyStats ReadStats(Json profile) =>
        new()
        {
            id = profile["id"].Text,
            name = Utils.FromBase64(Required(profile, "name")),
            country = profile["country"].Text,
            avatar = profile["avatar"].Int,
            level = profile["level"].Int,
            league = profile["league"].Int,
            rating = profile["rating"].Int,
            avgSpeed = profile["avgspd"].Float,
            fwur = Math.Min(profile["fwur"].Int, OnlineEventsManager.maxPvpOpponentsFireRate),
            bwur = Math.Min(profile["bwur"].Int, OnlineEventsManager.maxPvpOpponentsFireRate),
            roadPoints = ReadRun(profile["roadpoints"]),
        };

    /// <summary>
    /// The run is a flat list of distance, speed and deviation: six numbers make two points. If the
    /// count is no multiple of three, the whole run is dropped.
    /// </summary>
    static List<RoadPoint> ReadRun(Json numbers) =>
        numbers.Count % 3 != 0
            ? []
            :
            [
                .. numbers
                    .Chunk(3)
                    .Select(point => new RoadPoint
                    {
                        distance = point[0].Float,
                        speed = point[1].Float,
                        deviation = point[2].Float,
                    }),
            ];
}
