using System.Globalization;

namespace Darodo.Game;

// Special winning conditions. A condition is written as its code and its numbers: ">,3", "i,2,5", "b,true".
public sealed partial class SeasonController
{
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

    public Condition<int> ReadIntCondition(Json? table, string property) =>
        ParseCondition<int>(table?[property].Text);

    public Condition<float> ReadFloatCondition(Json? table, string property) =>
        ParseCondition<float>(table?[property].Text);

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
        static bool Parses(string text, out T number) =>
            T.TryParse(text, CultureInfo.InvariantCulture, out number);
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

    /// <summary>An extra goal of an event, and its prize.</summary>
    public sealed class SpecialCondition
    {
        public string description = "";
        public int award;
        public bool needToWin;
        public string allowedCars = "";
        public GlobalStatistics? globalStatistics;
        public List<KillCondition>? killList;
        public List<EliminationCondition>? eliminationList;
    }

    /// <summary>Conditions on the totals of a whole race.</summary>
    public sealed class GlobalStatistics
    {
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
        public List<int> weaponList = [];

        public enum ChallengeType
        {
            SomethingIsGiven,
            NoRestrictions,
            WeaponIsNeeded,
            CarIsNeeded,
        }
    }
}
