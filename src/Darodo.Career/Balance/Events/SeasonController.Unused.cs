/*
 * Turns JSON tables of winning conditions into typed objects, and answers questions about chapters
 * and rewards from the loaded events. The list and statistics readers go through ReadEntries and
 * the condition readers, which in the end parse one short text per property. Chapters are not
 * stored: a chapter is the run of events up to and including a duel, found by searching events.
 * The nested classes hold what the readers produce, together with event restrictions.
 */
using System.Globalization;

namespace Darodo.Career;

public sealed partial class SeasonController
{
    public int unlockedEvent = -1;
    public List<Season>? seasons;
    public string seasonsInfoFile = "";
    public string? eventsFilename;

    public int GetBossesCount() => events.Count(IsDuel);

    // Special winning conditions. A condition is written as its code and its numbers: ">,3", "i,2,5", "b,true".
    public Condition<bool> ReadBoolCondition(Json? table, string property) =>
        table?[property].Text.Split(',') switch
        {
            [['b', ..], var flag and ("true" or "false"), ..] => new()
            {
                condition = 'b',
                value = flag == "true",
            },
            _ => new(),
        };

    /// <summary>
    /// A null table passes a null text on, which parses to the same default as a malformed one.
    /// </summary>
    public Condition<int> ReadIntCondition(Json? table, string property) =>
        ParseCondition<int>(table?[property].Text);

    public Condition<float> ReadFloatCondition(Json? table, string property) =>
        ParseCondition<float>(table?[property].Text);

    /// <summary>
    /// A state may name just the properties it cares about. The others get default conditions, and
    /// the two weapon lists become null when they have no entries.
    /// </summary>
    CarStateCondition ReadCarState(Json state) =>
        new()
        {
            isPlayer = ReadBoolCondition(state, "isPlayer"),
            position = ReadIntCondition(state, "position"),
            nitroWasFull = ReadBoolCondition(state, "nitroWasFull"),
            nitroWasEmpty = ReadBoolCondition(state, "nitroWasEmpty"),
            nitroWasUsed = ReadBoolCondition(state, "nitroWasUsed"),
            speed = ReadFloatCondition(state, "speed"),
            wasMomentWithTurning = ReadBoolCondition(state, "wasMomentWithTurning"),
            wasMomentWithoutTurning = ReadBoolCondition(state, "wasMomentWithoutTurning"),
            totalAmmoLeft = ReadIntCondition(state, "totalAmmoLeft"),
            totalShotsMade = ReadIntCondition(state, "totalShotsMade"),
            shotsMade = ReadByWeapon(state["shotsMade"], "numberOfShots"),
            ammoLeft = ReadByWeapon(state["ammoLeft"], "ammoLeft"),
        };

    /// <summary>
    /// The weapon ids are used for sorting and then dropped, so the order is what tells the
    /// conditions apart: entries for weapons 7 and 3 come out with weapon 3 at index 0.
    /// </summary>
    List<Condition<int>>? ReadByWeapon(Json entries, string property) =>
        ReadEntries(
            entries.OrderBy(entry => entry["weaponID"].Int),
            entry => ReadIntCondition(entry, property)
        );

    // None instead of an empty list.
    static List<T>? ReadEntries<T>(IEnumerable<Json> entries, Func<Json, T> read) =>
        entries.Where(entry => entry.IsObject).Select(read).ToList() is { Count: > 0 } list ? list : null;

    // A malformed text gives the condition that any value meets.
    static Condition<T> ParseCondition<T>(string? text)
        where T : struct, INumber<T>
    {
        // The invariant culture keeps "1.5" readable on devices whose language writes a decimal
        // comma; the comma separates the parts here.
        static bool Parses(string text, out T number) =>
            T.TryParse(text, CultureInfo.InvariantCulture, out number);
        // Only the first character of the first part is the code, and parts beyond the needed ones
        // are ignored. "<,3" gives code '<' with value 3, and "i,2,5" gives min 2 and max 5.
        // "i,5,2" fails the max >= min test and falls to the default, as do ">,x" and a null text.
        return text?.Split(',') switch
        {
            [[('<' or '=' or '>') and var code, ..], var number, ..] when Parses(number, out var value) => new()
            {
                condition = code,
                value = value,
            },
            [[('i' or 'o') and var code, ..], var low, var high, ..]
                when Parses(low, out var min) && Parses(high, out var max) && max >= min => new()
            {
                condition = code,
                min = min,
                max = max,
            },
            _ => new(),
        };
    }

    public Condition<int> ReadIntCondition(string? condition) => ParseCondition<int>(condition);

    /// <summary>
    /// Null when the table lists no kills. In each entry an absent property sets no limit, so a
    /// kill is judged by the named ones alone. Field and property names differ in one place:
    /// specialWeaponUsage is read from "beforeSpecialWeaponWasUsed".
    /// </summary>
    public List<KillCondition>? ReadKillList(Json table) =>
        ReadEntries(
            table["killList"],
            kill => new KillCondition
            {
                numberOfAppearances = ReadIntCondition(kill, "numberOfAppearances"),
                isBoss = ReadBoolCondition(kill, "isBoss"),
                weaponID = ReadIntCondition(kill, "weaponID"),
                specialWeaponUsage = ReadBoolCondition(kill, "beforeSpecialWeaponWasUsed"),
                lapNumber = ReadIntCondition(kill, "lapNumber"),
                combo = ReadIntCondition(kill, "combo"),
                revenge = ReadBoolCondition(kill, "revenge"),
                duringElimination = ReadBoolCondition(kill, "duringElimination"),
                time = ReadFloatCondition(kill, "time"),
            }
        );

    public GlobalStatistics? ReadGlobalStatistics(Json table)
    {
        var totals = table["globalStatistics"];
        // Null tells that the event sets no totals at all, whereas an empty object gives a full
        // set of default conditions.
        if (!totals.IsObject)
            return null;
        // Several fields drop or change the table's wording, such as totalShots from
        // "numberOfShotsMade", so search for the property text when tracing a value from the
        // table.
        return new()
        {
            numberOfDoubleKills = ReadIntCondition(totals, "numberOfDoubleKills"),
            numberOfTripleKills = ReadIntCondition(totals, "numberOfTripleKills"),
            numberOfMadnessKills = ReadIntCondition(totals, "numberOfMadnessKills"),
            nitroUsage = ReadIntCondition(totals, "numberOfNitroUsage"),
            shortcutUsage = ReadIntCondition(totals, "numberOfShortcutUsage"),
            deaths = ReadIntCondition(totals, "numberOfDeaths"),
            healthPickUps = ReadIntCondition(totals, "numberOfHealthPickUps"),
            nitroPickUps = ReadIntCondition(totals, "numberOfNitroPickUps"),
            ammoPickUps = ReadIntCondition(totals, "numberOfAmmoPickUps"),
            environmentHits = ReadIntCondition(totals, "numberOfEnvironmentHits"),
            totalShots = ReadIntCondition(totals, "numberOfShotsMade"),
            totalCarHits = ReadIntCondition(totals, "numberOfCarHits"),
            totalPickups = ReadIntCondition(totals, "totalPickups"),
            timeToWin = ReadFloatCondition(totals, "timeToWin"),
            carHits = ReadEntries(
                totals["carHits"],
                hits => new GlobalStatistics.CarHits(hits["carID"].Int, ReadIntCondition(hits, "numberOfHits"))
            ),
            shotsByWeapon = ReadEntries(
                totals["shotsByWeapon"],
                shots => new GlobalStatistics.WeaponShots(
                    shots["weaponID"].Int,
                    ReadIntCondition(shots, "numberOfShots")
                )
            ),
        };
    }

    public List<EliminationCondition>? ReadEliminationList(Json table) =>
        ReadEntries(
            table["EliminationStatistics"].Where(entry => entry.Any(member => member.IsObject)),
            entry => new EliminationCondition
            {
                eliminationNumber = entry["eliminationNumber"].Int,
                carStates = ReadEntries(entry, ReadCarState)!,
            }
        );

    /// <summary>
    /// The end is exclusive: a caller that wants endEvent counted passes one more, as
    /// GetSeasonProgress does.
    /// </summary>
    public int GetValidRacesUntilEvent(int startEvent, int endEvent) =>
        Positions(startEvent, endEvent).Count(IsPlayed);

    /// <summary>
    /// Integer division: chapters 0 to 3 are season 0, and chapter 9 is season 2.
    /// </summary>
    public int GetSeason(int eventId) => GetChapterIndexGivenEvent(eventId) / ChaptersPerSeason;

    /// <summary>The share of its chapter that is done with this event; 1 at the duel.</summary>
    public float GetSeasonProgress(int eventIndex)
    {
        // The search stops before eventIndex, so a duel still belongs to the chapter that it
        // closes. With no earlier duel, -1 + 1 starts the chapter at event 0.
        int first = Positions(0, eventIndex).LastOrDefault(IsDuelAt, -1) + 1;
        int duel = Positions(first, events.Count).FirstOrDefault(IsDuelAt, events.Count);
        // The added 1 stands for the duel and, being a float, prevents integer division. With a
        // chapter of events 0 to 4, all played and the duel at 4, event 1 gives 2 / 5 = 0.4 and
        // event 4 gives 5 / 5. After the last duel the divisor counts to the end of events, so the
        // share stays below 1.
        return GetValidRacesUntilEvent(first, eventIndex + 1) / (GetValidRacesUntilEvent(first, duel) + 1f);
    }

    /// <summary>Looks at most seven events ahead, and never at the last row.</summary>
    public CarIDs GetBossForEvent(int eventIndex)
    {
        // The default of -1 is needed because 0 is a valid position. From event 10 in a long list,
        // positions 10 to 17 are searched.
        int duel = Positions(eventIndex, Math.Min(eventIndex + 8, events.Count - 1))
            .FirstOrDefault(IsDuelAt, -1);
        // The same car answers for two cases: no duel within reach, and a duel without a first
        // enemy.
        return duel < 0 ? CarIDs.Necrolancer : events[duel].GetEnemyByOrder(0)?.carID ?? CarIDs.Necrolancer;
    }

    /// <summary>The event that opens the next chapter; none when no duel is ahead.</summary>
    public RaceEvent? GetNextBossFirstEvent(int currentEventId) =>
        NextDuel(currentEventId) is int duel ? events[GetNextValidEventId(duel)] : null;

    /// <summary>For each chapter of a season: its first event while it lies ahead, the current event inside it, then its duel.</summary>
    public int[] GetEventIdsForSeason(int season)
    {
        int current = UserSettings.Instance.GetProgress().LastPlayedEventID;
        // Index n holds the duel that closes chapter n. With duels at 4, 9 and 14 and the current
        // event 6 in chapter 1, season 0 gives 4, 6, the next valid event after 9 and the next
        // valid event after 14.
        int[] duels = [.. Positions(0, events.Count).Where(IsDuelAt)];
        return [.. Enumerable.Range(season * ChaptersPerSeason, ChaptersPerSeason).Select(EventOfChapter)];

        int EventOfChapter(int chapter)
        {
            // A chapter equal to duels.Length is allowed: it is the stretch after the last duel.
            // Anything beyond would index past the array below, so it gives 0.
            if (chapter < 0 || chapter > duels.Length)
                return 0;
            // This test comes before the one for the current event, so a duel that is itself the
            // current event is returned here.
            if (chapter < duels.Length && duels[chapter] <= current)
                return duels[chapter];
            // The position comes from the player's progress and can lie past the end of events, so
            // it is checked before its chapter is looked up.
            if (current < events.Count && GetChapterIndexGivenEvent(current) == chapter)
                return current;
            return chapter == 0 ? 0 : GetNextValidEventId(duels[chapter - 1]);
        }
    }

    /// <summary>
    /// Goes by parity alone and does not look at the event's own raceMode: 3 gives Race, 4 gives
    /// Survival. A negative index gives Survival, since -1 % 2 is -1.
    /// </summary>
    public RaceType GetRaceType(int eventIndex) => eventIndex % 2 == 1 ? RaceType.Race : RaceType.Survival;

    /// <summary>
    /// Searches the event's own rewards, not its chapter reward, and gives an empty list when
    /// nothing matches. Types other than Piece need the exact name.
    /// </summary>
    public List<RaceEvent> GetAllEventsWithReward(string rewardName, string rewardType) =>
        events.FindAll(race => !race.skipEvent && Offers(race.reward, rewardName, rewardType));

    /// <summary>A blueprint is asked for by its collection's name, which must not match the Pro collection.</summary>
    internal static bool Offers(string[] rewards, string name, string type) =>
        rewards.Any(reward => type == ItemTypes.Piece ? CollectionNames.Holds(name, reward) : reward == name);

    public partial class RaceEvent
    {
        public string RaceImage => raceImage;

        public string GetChapterRewardName() => rewardChapter;

        /// <summary>
        /// Written as exclusions, so a mode added to RaceType counts as a lap event until it is
        /// named here.
        /// </summary>
        public bool IsLapEvent() => raceMode is not (RaceType.Survival or RaceType.Hunt or RaceType.Tutorial);

        public bool NeedToInvertScore() =>
            raceMode is RaceType.Race or RaceType.Block or RaceType.Survival or RaceType.Duel;

        /// <summary>
        /// Not the same set as in NeedToInvertScore: Race and Block are in both, Deathmatch is only
        /// here, Survival and Duel are only there.
        /// </summary>
        public bool NeedToAddSomeFakeTime() =>
            raceMode is RaceType.Race or RaceType.Block or RaceType.Deathmatch;
    }

    /// <summary>An extra goal of an event, and its prize.</summary>
    public sealed class SpecialCondition
    {
        public string description = "";
        public int award;
        public bool needToWin;
        public string allowedCars = "";
        /// <summary>
        /// This and the two lists may be null, in line with their readers, which return null
        /// instead of something empty. Check before walking them.
        /// </summary>
        public GlobalStatistics? globalStatistics;
        public List<KillCondition>? killList;
        public List<EliminationCondition>? eliminationList;
    }

    /// <summary>Conditions on the totals of a whole race.</summary>
    public sealed class GlobalStatistics
    {
        /// <summary>
        /// Each condition starts as the default, which any value meets, so an unset total restricts
        /// nothing and needs no null check.
        /// </summary>
        public Condition<int> numberOfDoubleKills = new();
        public Condition<int> numberOfTripleKills = new();
        public Condition<int> numberOfMadnessKills = new();
        public Condition<int> nitroUsage = new();
        public Condition<int> shortcutUsage = new();
        public Condition<int> deaths = new();
        public Condition<int> healthPickUps = new();
        public Condition<int> nitroPickUps = new();
        public Condition<int> ammoPickUps = new();
        public Condition<int> environmentHits = new();
        public Condition<int> totalShots = new();
        public Condition<int> totalCarHits = new();
        public Condition<int> totalPickups = new();
        public Condition<float> timeToWin = new();
        public List<WeaponShots>? shotsByWeapon;
        public List<CarHits>? carHits;

        public sealed record WeaponShots(int weaponID, Condition<int> shotsMade) : IComparable<WeaponShots>
        {
            /// <summary>
            /// Orders by weapon alone and puts null first. Record equality also compares shotsMade,
            /// so a result of 0 does not mean that two entries are equal.
            /// </summary>
            public int CompareTo(WeaponShots? other) => other == null ? 1 : weaponID.CompareTo(other.weaponID);
        }

        public sealed record CarHits(int carID, Condition<int> numberOfHits) : IComparable<CarHits>
        {
            public int CompareTo(CarHits? other) => other == null ? 1 : carID.CompareTo(other.carID);
        }
    }

    /// <summary>A restriction on the car or the weapons that an event may be entered with.</summary>
    public sealed class Challenge
    {
        public ChallengeType type;
        public Condition<int> weaponID = new();
        public Condition<int> carID = new();
        /// <summary>
        /// Empty rather than null when no weapons are listed, unlike the lists in GlobalStatistics.
        /// </summary>
        public List<int> weaponList = [];

        public enum ChallengeType
        {
            /// <summary>
            /// Being the first member, this is the type of a new Challenge until it is set;
            /// NoRestrictions has to be assigned explicitly.
            /// </summary>
            SomethingIsGiven,
            NoRestrictions,
            WeaponIsNeeded,
            CarIsNeeded,
        }
    }
}
