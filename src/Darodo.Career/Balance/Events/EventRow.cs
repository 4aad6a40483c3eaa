/*
 * Turns one row of JSON into a RaceEvent with its rivals. The order in Read matters: ReadRules
 * sets the race mode, which ReadGrid needs to settle the start and the number of rivals, and the
 * damage scaling comes last because it uses the average level of the rivals just read. ReadEnemy
 * builds one rival from the columns that carry its slot number.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Career;

/// <summary>Reads one row of a season file.</summary>
static class EventRow
{
    const int MostRivals = 5; // a row has columns for so many, and a time trial has them all

    static readonly string[] presetFamilies = ["race", "survive", "duel", "time"];
    static readonly string[] timeKeys = ["time1st", "time2nd", "time3rd", "time4th", "time5th"];

    // In the order of UpgradeType.
    static readonly string[] levelKeys =
    [
        "speedlevel",
        "nitrolevel",
        "healthlevel",
        "ramlevel",
        "shieldlevel",
        "aiweaponfrontlevel",
        "aiweaponbacklevel",
    ];

    static readonly NameTable<RaceType> modes = new(
        RaceType.Race,
        [.. ModeRoster.OfEvents.Select(mode => (mode.Type, mode.EventName!))]
    );

    static readonly NameTable<AIType> roles = new(
        AIType.Default,
        (AIType.Duelist, "duelist"),
        (AIType.Leader, "leader"),
        (AIType.Follower, "follower"),
        (AIType.Boss, "boss")
    );

    public static RaceEvent Read(Json row, int overwriteEnemiesCount)
    {
        var race = new RaceEvent { randNumber = Utils.RandIntInRange(0, 1000), eventID = row["index"].Int };
        ReadCampaignPlace(row, race);
        ReadRules(row, race);
        ReadGrid(row, race, overwriteEnemiesCount);
        race.UpdateAverageEnemyLevel();
        race.ScalePropDamage(race.averageEnemyLevel);
        race.ScaleMineDamage(race.averageEnemyLevel);
        return race;
    }

    public static string[] ReadRewards(Json row) =>
        [row["r0"].Text, row["r1"].Text, row["r2"].Text, row["r3"].Text];

    static void ReadCampaignPlace(Json row, RaceEvent race)
    {
        race.reward = ReadRewards(row);
        race.rewardChapter = row["rr"].Text;
        race.minCarPower = row["mcp"].Int;
        (race.posX, race.posY) = (row["x"].Float, row["y"].Float);
        (race.cashPosX, race.cashPosY) = (row["cx"].Float, row["cy"].Float);
        race.cityIndex = row["c"].Int;
        race.replayable = row["rep"].IsOne;
        race.skipEvent = row["skp"].IsOne;
        race.chapterBasedIndex = row["cbi"].Int;
        race.chapterIndex = row["chi"].Int;
        race.totalChapterEvents = row["tce"].Int;
    }

    static void ReadRules(Json row, RaceEvent race)
    {
        race.raceMode = modes.Match(row["racemode"].Text);
        race.TrackID = row["trackid"].Int;
        race.trackDirection = row["trackdirection"].Int;
        race.totalLaps = row["totallaps"].Int;
        race.weatherFlag = row["w"].Int;
        race.destructibleObjects = row["do"].IsOne;
        race.SetPositionTimes(row["tti"].Float, [.. timeKeys.Select(key => row[key].Float)]);
        race.eliminationInterval = row["eliminationinterval"].Int;
        race.breaksAreOn = row["brakeson"].Bool;
        race.shieldRegenOn = row["shieldregenon"].Bool;
        race.nitroIsOn = row["nitroon"].Bool;
        race.fragRevenge = row["fragrevenge"].Float;
        race.fragCasual = row["fragcasual"].Float;
    }

    static void ReadGrid(Json row, RaceEvent race, int overwriteEnemiesCount)
    {
        race.aiPreset = row["aipreset"].Text;
        // The first family in list order that occurs in the preset's name wins, so "duelmonkey"
        // gives "duel". A name with none of them counts as "race".
        race.aiPresetMax = presetFamilies.FirstOrDefault(race.aiPreset.Contains, "race");
        race.canUseShortcuts = row["shrtc"].IsOne;
        race.startPosition = row["startposition"].Int;

        // Only a pack takes the caller's number of opponents and the delayed start; time trials
        // and duels keep the row's own count.
        bool hasPack = !race.Mode.IsTimeTrial && race.raceMode != RaceType.Duel;
        // An override of 0 or less leaves the row's count in force. Either number is held to 0 to
        // 5, so 7 becomes 5 and the columns suffice.
        race.enemiesCount = Math.Clamp(
            hasPack && overwriteEnemiesCount > 0 ? overwriteEnemiesCount : row["enemiescount"].Int,
            0,
            MostRivals
        );
        race.enemiesCountForAdvisor = race.Mode.IsTimeTrial ? MostRivals : race.enemiesCount;
        race.startMode = hasPack ? StartType.Delayed : StartType.Standing;
        race.startDelay = row["sd"].Float;
        // The whole delay is shared out among the rivals: 10 over five gives 2 each. The lower
        // bound of 1 avoids a division by zero in an event without rivals.
        race.startDelayPerCar = race.startDelay / Math.Max(1, race.enemiesCountForAdvisor);
        for (int slot = 0; slot < race.enemiesCountForAdvisor; slot++)
            race.Rivals.Add(ReadEnemy(row, slot));
    }

    static Enemy ReadEnemy(Json row, int slot)
    {
        // Builds column names such as "car0id" for the first slot.
        Json Car(string key) => row[$"car{slot}{key}"];
        var enemy = new Enemy
        {
            carID = (CarIDs)Car("id").Int,
            aiType = roles.Match(Car("aitype").Text),
            frontWeapon = ReadWeapon(Car("aiweaponfront").Text, front: true),
            backWeapon = ReadWeapon(Car("aiweaponback").Text, front: false),
        };
        // The number of the upgrade type picks the column, so a change in the order of either the
        // enum or levelKeys would mix up the levels.
        enemy.SetLevels(type => Car(levelKeys[(int)type]).Int);
        // The paint depends on carID, which must be set by now. It also has to come before the
        // columns below, which replace single parts of it; a negative number there keeps the base
        // paint, and so does 0 for the finish.
        enemy.UseBasePaint();
        if (row[$"c{slot}bc"].Int is >= 0 and var body)
            enemy.customization.id_case = body;
        if (row[$"c{slot}bct"].Int is >= 1 and var finish)
            enemy.customization.casePreset = (ColorPreset)finish;
        if (row[$"c{slot}wc"].Int is >= 0 and var wheels)
            enemy.customization.id_wheel_color = wheels;
        return enemy;
    }

    static WeaponType ReadWeapon(string id, bool front)
    {
        // The lookup goes by part of a name, so the result is checked against the full name. A
        // weapon of the other side is refused too: a back weapon in a front column gives None.
        var weapon = EnumHandler.Get_WeaponType_ByNamePart(id);
        return id == EnumHandler.Get_WeaponName_ByID(weapon) && EnumHandler.WeaponIsFront(weapon) == front
            ? weapon
            : WeaponType.None;
    }
}
