/*
 * Loads two season tables into one list in which an event's id is its position, so the order of
 * files and rows matters to everything that stores or compares ids. Init resets the duel
 * bookkeeping and calls LoadEventList twice; rows become events through ReadEventInfo.
 * DemandKnownNames checks the loaded events against tracks, cars and items. Static fields carry
 * the selected race and its outcome apart from the catalogue, and ForgetRace clears them.
 */
namespace Darodo.Career;

/// <summary>The catalogue of race events, and the event about to be raced.</summary>
public sealed partial class SeasonController : BalanceTable<SeasonController>
{
    /// <summary>
    /// Chapter numbers are divided by this to get a season, and GetEventIdsForSeason returns this
    /// many entries.
    /// </summary>
    public const int ChaptersPerSeason = 4;

    /// <summary>The laps of a survival race, which ends by elimination long before.</summary>
    public const int EndlessLaps = 999;

    /// <summary>
    /// Marks a reward place as empty in the tables; DemandKnownNames does not look it up among the
    /// items.
    /// </summary>
    const string NoReward = "0";

    /// <summary>
    /// Init leaves the static race state alone. ForgetRace resets it, except
    /// unlockedCitiesBeforeRaceStart.
    /// </summary>
    public static RaceEventType eventType;
    public static RaceEvent? raceEventSelected;
    public static bool raceWon;

    /// <summary>The last campaign race was lost or left.</summary>
    public static bool raceLost;

    /// <summary>A boss's revenge race was won, and the map has not shown that yet.</summary>
    public static bool revengeWon;
    public static int unlockedCitiesBeforeRaceStart;

    /// <summary>Where the races of the online series lie on the map (0..1).</summary>
    public static readonly float[] genericEventPosX =
    [
        0.4f,
        0.82f,
        0.13f,
        0.46f,
        0.87f,
        0.31f,
        0.75f,
        0.13f,
        0.54f,
        0.87f,
        0.25f,
        0.69f,
        0.13f,
        0.46f,
        0.87f,
        0.31f,
    ];
    /// <summary>
    /// Pairs with genericEventPosX by index, so both need the same length: the first race lies at
    /// (0.4, 0.08).
    /// </summary>
    public static readonly float[] genericEventPosY =
    [
        0.08f,
        0.58f,
        0.58f,
        0.07f,
        0.41f,
        0.16f,
        0.41f,
        0.41f,
        0.07f,
        0.58f,
        0.4f,
        0.16f,
        0.58f,
        0.07f,
        0.41f,
        0.16f,
    ];

    public List<RaceEvent> events = [];
    public RaceEvent tutorialEvent = new();
    /// <summary>
    /// Entry n is the position of the n-th duel, with one place for each boss. Places without a
    /// duel stay 0, which is also a valid position.
    /// </summary>
    public readonly int[] eventIndexAtDuel = new int[CarRoster.Bosses.Length];
    /// <summary>
    /// The next free place in eventIndexAtDuel. It lives outside LoadEventList so that the second
    /// file goes on counting where the first stopped.
    /// </summary>
    public int tempDuelCounter;

    // Generated events are built from these rows.
    public Json seasons1JSON = Json.Absent;
    public Json seasons2JSON = Json.Absent;

    /// <summary>Forgets the last race and how it ended, which the training would go by.</summary>
    public static void ForgetRace()
    {
        eventType = default;
        raceEventSelected = RaceAdvisor.Instance.eventInfo = null;
        raceWon = raceLost = revengeWon = false;
    }

    public override void Init()
    {
        // LoadEventList never resets the counter or the array, so both are cleared before loading.
        // The file that clears the list has to come first, or it would throw away the other's
        // events.
        tempDuelCounter = 0;
        Array.Clear(eventIndexAtDuel);
        seasons1JSON = LoadEventList("seasons12.json", clearEventsList: true);
        seasons2JSON = LoadEventList("seasons22.json", clearEventsList: false);
    }

    public Json LoadEventList(string seasonFile, bool clearEventsList)
    {
        if (clearEventsList)
            events = [];
        var file = ReadSeasonFile(seasonFile);
        foreach (var row in file["seasons"])
        {
            var race = ReadEventInfo(row, -1);
            // Progress counts positions, which a longer first file moves on.
            race.eventUniqueID = race.eventID = events.Count;
            // Added after its ids are set, because the count before adding equals the new
            // position: after a first file of 100 rows, the second file starts at 100.
            events.Add(race);
            // Duels beyond the number of bosses stay in events but are not recorded here, which
            // keeps the index inside the array.
            if (IsDuel(race) && tempDuelCounter < eventIndexAtDuel.Length)
                eventIndexAtDuel[tempDuelCounter++] = race.eventID;
        }
        if (clearEventsList)
            tutorialEvent = ReadTutorialEventInfo();
        return file;
    }

    /// <param name="overwriteEnemiesCount">When positive, replaces the row's count, except in duels and time trials.</param>
    public RaceEvent ReadEventInfo(Json eventTable, int overwriteEnemiesCount) =>
        EventRow.Read(eventTable, overwriteEnemiesCount);

    public RaceEvent ReadTutorialEventInfo() =>
        new()
        {
            eventID = -1,
            raceMode = RaceType.Tutorial,
            startMode = StartType.Delayed,
            weatherFlag = 1,
            TrackID = 1,
            aiPreset = "raceveryfirst",
            startPosition = 0,
            totalLaps = -1,
            trackDirection = -1,
            enemiesCount = 3,
            enemies =
            [
                TutorialEnemy(CarIDs.Rusty, WeaponType.Machinegun, WeaponType.Mine, pace: 3),
                TutorialEnemy(CarIDs.SpacePro, WeaponType.Homing, WeaponType.Funnybombs, pace: 4),
                TutorialEnemy(CarIDs.Inspector, WeaponType.Homing, WeaponType.Mine, pace: 5),
            ],
        };

    protected override void DemandKnownNames()
    {
        // Finds the first event with an unknown track, a car id outside 0 to CarCount - 1, or a
        // reward or chapter reward missing from the items. One bad event is enough to throw.
        var strange = events.Find(race =>
            EnumHandler.GetTrackNameByID(race.TrackID) == ""
            || race.Rivals.Exists(rival => (int)rival.carID < 0 || (int)rival.carID >= EnumHandler.CarCount)
            || race.reward.Append(race.rewardChapter)
                .Any(name => name != NoReward && Items.Instance.Find(name) == null)
        );
        if (strange != null)
            throw new InvalidDataException(
                $"Event {strange.eventID} asks for a track, car or reward that the game does not have."
            );
    }

    static Enemy TutorialEnemy(CarIDs car, WeaponType front, WeaponType back, int pace)
    {
        var enemy = new Enemy
        {
            carID = car,
            frontWeapon = front,
            backWeapon = back,
        };
        enemy.UseBasePaint();
        // Only speed and nitro follow the pace, so the three rivals, at 3, 4 and 5, differ in how
        // fast they are and not in other upgrades.
        enemy.SetLevels(type => type is UpgradeType.Speed or UpgradeType.Nitro ? pace : 0);
        enemy.RebuildAllUpgradesForAllWeapons(frontWeapons: true, 0);
        enemy.RebuildAllUpgradesForAllWeapons(frontWeapons: false, 0);
        return enemy;
    }

    static Json ReadSeasonFile(string seasonFile)
    {
        // A file error ends in Json.Absent, so the caller gets a value and not an exception.
        // Errors that IsFileError does not recognise go on to the caller.
        try
        {
            return TableFile.Read(seasonFile);
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            TqDebug.Log("No " + seasonFile + "found");
            return Json.Absent;
        }
    }

    static bool IsDuel(RaceEvent race) => race.raceMode == RaceType.Duel;
}
