/*
 * Holds fixed numbers for unlocks, events, boss revenge, crates and the compensation paid after a
 * profile fallback. Single figures are constants, which the compiler copies into the code that
 * uses them, so another assembly must be rebuilt to see a change. Tables are arrays filled once,
 * when the class is initialised, some written out and others built by the helpers at the end.
 * Their readonly fields fix the array but not its elements, so a write to an element is seen by
 * all readers.
 */
namespace Darodo.Career;

/// <summary>The balance numbers that are built into the game; no table or download replaces them.</summary>
public static partial class HardcodedBalance
{
    // Unlocks and limits
    public const int _PRODUCTION_CASH_RACE_UNLOCK_LEVEL = 2;
    public const int _PRODUCTION_DAILY_RACES_UNLOCK_LEVEL = 3;
    public const int _PRODUCTION_MAX_PLAYER_LEVEL = 74;
    public const int _PRODUCTION_MAX_WEAPON_STAGE = 74;
    public const int _PRODUCTION_LAST_SEASONS_EVENT_INDEX = 112;
    public const int _PRODUCTION_PLAYER_INVENTORY_LIMIT_ON_START = 100;

    // Events and races. Intervals and delays are in seconds.
    public const int _PRODUCTION_MAX_DAILY_EVENTS_COUNT = 5;
    /// <summary>
    /// 86400 seconds are 24 hours, and the daily events' 43200 are 12.
    /// </summary>
    public const int _PRODUCTION_CONSUMED_EVENTS_REFRESH_INTERVAL = 86400;
    public const int _PRODUCTION_CONSUMED_DAILY_EVENTS_REFRESH_INTERVAL = 43200;
    /// <summary>
    /// OnlineEventsManager.FetchRequired asks for a new fetch once more than this hour has passed
    /// since the last one.
    /// </summary>
    public const int _PRODUCTION_FORCED_ONLINE_EVENTS_FETCH_INTERVAL = 3600;
    public const int _PRODUCTION_PVP_EXP_FOR_FIRST_PLACE = 25;
    public const float _PRODUCTION_DELAYED_START_PER_CAR = 0.4f;
    public const int _PRODUCTION_DOS_DAMAGE_COEF = 3;
    public const int _PRODUCTION_TIME_TRIAL_MINES_DAMAGE_COEF = 3;
    public const int _PRODUCTION_CITIES_INTERVAL_TO_SPAWN_CASH_RACE = 1;
    public const int _PRODUCTION_FIRST_CITY_INDEX_TO_SPAWN_CASH_RACE = 0;
    /// <summary>
    /// Ten entries: 0 at indices 0 to 4 and 1 at 5 to 9.
    /// </summary>
    public static readonly int[] _PRODUCTION_DAILY_RACES_LEVEL_OFFSET = [0, 0, 0, 0, 1, 1, 1, 1, 1, 1];
    public const float _PRODUCTION_DAILY_RACE_BLUEPRINTS_MISS_CHANCE_POS0 = 0;
    public const float _PRODUCTION_DAILY_RACE_BLUEPRINTS_MISS_CHANCE_POS1 = 0.2f;
    public const float _PRODUCTION_DAILY_RACE_BLUEPRINTS_MISS_CHANCE_POS2 = 0.4f;
    public const int _PRODUCTION_CHAPTER_REWARD_AMOUNT_MULTIPLIER = 2;
    public static readonly float[] _PRODUCTION_DIFFICULTY_INCREMENT_GIVEN_OPPONENTS_COUNT = [1, 1, 1, 1, 1];

    // Boss revenge, by boss
    public static readonly int[] _PRODUCTION_MAX_REVENGE_EVENT_INDEX = Runs(4, 35, 55, 75, 95);
    /// <summary>
    /// One row for each boss in CarRoster.Bosses, ten columns wide.
    /// </summary>
    public static readonly int[,] _PRODUCTION_REVENGE_FIRST_CHAPTER_ADDITIONAL_OFFET = FirstRevengeOffsets();

    // Level offsets of generated opponents, by grid slot
    public static readonly int[] _PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_SPEED = new int[5];
    public static readonly int[] _PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_NITRO = new int[5];
    public static readonly int[] _PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_HEALTH = new int[5];
    public static readonly int[] _PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_SHIELD = new int[5];
    public static readonly int[] _PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_RAM = new int[5];
    public static readonly int[] _PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_FRONT_WPN = new int[5];
    public static readonly int[] _PRODUCTION_REVENGE_ENEMIES_LEVELS_OFFSET_BACK_WPN = new int[5];

    // Crates, drops and stores
    public static readonly bool _PRODUCTION_CAP_COLLECTABLES_RARITY_TO_0_IN_ECONOMY_CALCS = true;
    public const int _PRODUCTION_SERVER_SIDE_MIN_MATERIAL_RARITY = 2;
    public const int _PRODUCTION_START_MATERIAL_INT_ID_EXEMPT_FROM_SERVER_SIDE_CHECKING = 50;
    public const int _PRODUCTION_MATERIAL_INT_ID_MOD_EXEMPT_FROM_SERVER_SIDE_CHECKING = 2;
    public const int _PRODUCTION_CLASSIC_PLAYER_LEVEL_OFFSET_FOR_MATERIALS_LOTTERY_GENERATION = 0;
    public const int _PRODUCTION_MIN_CLASSIC_PLAYER_LEVEL_FOR_MATERIALS_LOTTERY_GENERATION = 3;
    public const int _PRODUCTION_CLASSIC_PVE_PROGRESS_OFFSET_FOR_COLLECTABLE_LOTTERY_GENERATION = 3;
    public const int _PRODUCTION_MIN_CLASSIC_PVE_PROGRESS_FOR_COLLECTABLE_LOTTERY_GENERATION = 15;
    public const int _PRODUCTION_VIP_PLAYER_LEVEL_OFFSET_FOR_MATERIALS_LOTTERY_GENERATION = 0;
    public const int _PRODUCTION_MIN_VIP_PLAYER_LEVEL_FOR_MATERIALS_LOTTERY_GENERATION = 6;
    public const int _PRODUCTION_VIP_PVE_PROGRESS_OFFSET_FOR_COLLECTABLE_LOTTERY_GENERATION = 3;
    public const int _PRODUCTION_MIN_VIP_PVE_PROGRESS_FOR_COLLECTABLE_LOTTERY_GENERATION = 15;
    public const int _PRODUCTION_LOTTERY_CRATES_REFRESH_INDEX = 1;
    public const int _PRODUCTION_MIN_MATERIAL_RARITY_TO_BE_EXCLUDED_FROM_LOTTERY_IF_FOUND_SOMEWHERE_ELSE = 3;
    public const int _PRODUCTION_NUMBER_OF_TIMES_TO_OPEN_CRATES_DURING_WHICH_REQUIRED_UPGRADES_DROP = 1;
    public const int _PRODUCTION_MAX_NUMBER_OF_COLLECTABLES_COUNT_TO_GENERATE_ON_MULTIPLE_CLASSIC_CRATES_OPENING =
        2;
    public const float _PRODUCTION_ELEVATED_MATERIAL_ITEM_ADDITIONAL_PASSES = 2;
    public const float _PRODUCTION_ELEVATED_COLLECTABLE_ITEM_ADDITIONAL_PASSES = 2;
    public const float _PRODUCTION_ELEVATED_MATERIAL_ITEM_LIST_ADDITIONAL_PASSES = 2;
    /// <summary>
    /// The entries fall from 4 at index 0 to 0.5 at index 4; an index beyond that throws.
    /// </summary>
    public static readonly float[] _PRODUCTION_ELEVATED_MATERIAL_ITEM_LIST_ADDITIONAL_PASSES_MULTIPLE_CRATES =
    [
        4,
        2,
        2,
        1,
        0.5f,
    ];

    // Credits granted when a profile had to fall back to an older copy
    public const int _PRODUCTION_PROFILE_FALLBACK_ONE_TIME_CURRENCY_COMPENSATION_AMOUNT = 50;
    /// <summary>
    /// Ten values in runs of five make 50 entries, for indices 0 to 49. Indices 0 to 4 give 0, 5 to
    /// 9 give 10, 10 to 14 give 15, and 45 to 49 give 50.
    /// </summary>
    public static readonly int[] _PRODUCTION_PROFILE_FALLBACK_CURRENCY_COMPENSATION_PER_LEVEL = Runs(
        5,
        0,
        10,
        15,
        20,
        25,
        30,
        35,
        40,
        45,
        50
    );
    /// <summary>
    /// Sixteen entries, for ids 0 to 15. Five of them hold 100 and the others 0, so a new weapon id
    /// needs a longer range as well as a place in the pattern.
    /// </summary>
    public static readonly int[] _PRODUCTION_PROFILE_FALLBACK_CURRENCY_COMPENSATION_PER_WEAPON =
    [
        .. Enumerable.Range(0, 16).Select(id => id is 5 or 7 or 9 or 10 or 13 ? 100 : 0),
    ];
    /// <summary>
    /// The length follows EnumHandler.CarCount, so each car index below that count has an entry, if
    /// only a zero.
    /// </summary>
    public static readonly int[] _PRODUCTION_PROFILE_FALLBACK_CURRENCY_COMPENSATION_PER_CAR =
    [
        .. Enumerable.Range(0, EnumHandler.CarCount).Select(CarCompensation),
    ];

    /// <summary>
    /// Repeats each value length times, in the order given, so entry i is values[i / length].
    /// Runs(4, 35, 55, 75, 95) gives 16 entries, with 35 at indices 0 to 3 and 55 at 4 to 7. The
    /// length comes first and is easily taken for a value.
    /// </summary>
    static int[] Runs(int length, params int[] values) =>
        [.. values.SelectMany(value => Enumerable.Repeat(value, length))];

    // The first four bosses open their revenge gently.
    static int[,] FirstRevengeOffsets()
    {
        // The new array starts at zero, so later bosses and columns 3 to 9 keep an offset of 0.
        // The loop needs at least four bosses in the roster; with fewer, the index would throw
        // while the class is being initialised, and no static field of it could then be used.
        int[,] offsets = new int[CarRoster.Bosses.Length, 10];
        for (int boss = 0; boss < 4; boss++)
            (offsets[boss, 0], offsets[boss, 1], offsets[boss, 2]) = (-2, -2, -1);
        return offsets;
    }

    /// <summary>
    /// A car that is not listed gets 0, so a newly added car pays no compensation until its index
    /// is put into one of the groups.
    /// </summary>
    static int CarCompensation(int car) =>
        car switch
        {
            8 or 9 or 11 or 12 => 200,
            16 or 17 or 18 or 21 or 24 or 25 or 27 or 28 => 250,
            _ => 0,
        };
}
