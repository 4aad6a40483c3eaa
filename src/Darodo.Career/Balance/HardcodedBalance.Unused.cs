/*
 * Adds further balance figures to the class, some of them arrays expanded by its Runs helper or
 * projected from CarRoster when the class is initialised.
 */
namespace Darodo.Career;

public static partial class HardcodedBalance
{
    public const int _PRODUCTION_AUTH_PREM_REWARD = 5;
    public const int _PRODUCTION_FIRST_REQUIRED_LEVEL_FOR_STAGE_UP = 4;
    public const int _PRODUCTION_ITEM_FINDER_MAX_ACTIVE_LOCATION_TO_INCLUDE = 5;
    public const int _PRODUCTION_ITEM_FINDER_MAX_INACTIVE_LOCATION_TO_INCLUDE = 3;
    public const int _PRODUCTION_MAX_IMPORTS_PER_SEASONS_RACE_MOD_1 = 3;
    public const int _PRODUCTION_MAX_IMPORTS_PER_SEASONS_RACE_MOD_2 = 2;

    public static readonly int[] _PRODUCTION_CAR_PRESET_MIN_REQUIRED_BLUEPRINTS_TO_UNLOCK =
    [
        0,
        2,
        5,
        10,
        0,
        4,
        8,
        12,
    ];

    public static readonly float[] _PRODUCTION_CAR_PRESET_ALT_STORE_CAR_UNLOCK_COEF_COST =
    [
        1,
        1.5f,
        3,
        5,
        1.25f,
        2,
        4,
        6,
    ];

    /// <summary>
    /// Follows the order of CarRoster.Bosses, so reordering that roster reorders these car ids too.
    /// </summary>
    public static readonly int[] _PRODUCTION_INDICES_OF_SEASONS_BOSSES_AS_ENCOUNTERED =
    [
        .. CarRoster.Bosses.Select(boss => (int)boss.Id),
    ];

    /// <summary>
    /// Gives 714 entries: indices 0 to 481 hold 1, and 482 to 713 hold 0.
    /// </summary>
    public static readonly int[] _PRODUCTION_SEASON_BASED_IMPORT_AVAILABILITY =
    [
        .. Runs(482, 1),
        .. Runs(232, 0),
    ];
    public const int _PRODUCTION_FREE_REPLAYS_COUNT = 3;
    /// <summary>
    /// The first 4 is the run length, not a value: indices 0 to 3 hold 4, 4 to 7 hold 6, up to 10
    /// at 12 to 15.
    /// </summary>
    public static readonly int[] _PRODUCTION_MAX_REVENGE_INDEX = Runs(4, 4, 6, 8, 10);
}
