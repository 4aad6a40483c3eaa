/*
 * Holds the game's item tables in memory and answers questions about them. Init fills the tables;
 * before that they are empty and the progress grids let nothing drop. Stage lookups go from a car
 * or weapon to its chain and on to a stage, while chip strength combines a level row with a rarity
 * row. Many lookups answer a bad index with an empty or zero result, so DemandKnownNames is where
 * broken references between tables come to light.
 */
namespace Darodo.Career;

/// <summary>The item database: the catalogue, drop chances, upgrade chains and the base values of cars and weapons.</summary>
public sealed partial class Items : BalanceTable<Items>
{
    public const int RarityCount = 5;

    /// <summary>Levels below zero are stored from this number up: 200 is level -1, 202 is level -3.</summary>
    public const int FirstNegativeLevel = 200;

    /// <summary>In the order of <see cref="weaponStageChains"/>.</summary>
    public static readonly WeaponType[] UpgradableWeapons = [.. WeaponRoster.InOrder().Order()];

    public CarStageChainData[] carStageChains = [];
    public WeaponStageChainData[] weaponStageChains = [];
    public ItemData[] items = [];
    /// <summary>
    /// Indexed by material number, so "m_12" is at 12. A number without a material holds 0, which
    /// is also a real rarity.
    /// </summary>
    public readonly int[] materialsRarityLookupTable = new int[100];
    public UpgradeEffect[] upgradeEffects = [];
    public UpgradesCostClass upgradeCosts = new([]);
    public ChancesClass materialChances = new();
    public ChancesClass currencyChances = new();
    public ChancesClass collectableChances = new();
    public ChancesClass boosterChances = new();
    public RarityModifier[] rarityModifiers = [];
    public VirtualPtsPerLevel[] virtualPtsPerLevel = [];
    public int[] effectsCountBasedOnRarity = [];
    public string[] excludedItemsFromDrop = [];
    public CarBaseUpgradeClass carBaseUpgrades = new();
    public WeaponBaseUpgradeClass weaponBaseUpgrades = new();
    public SpeedSettingsClass speedEffectSettings = new();
    public StaticRamClass staticRamClass = new();
    public BonusClass bonusClass = new();
    public CarClassManager carClassMgr = new();

    /// <summary>By rarity and car or weapon: the campaign progress from which a piece may drop, or -1 for never.</summary>
    public int[,] collectableCarsPveProgressRequirement = NewProgressGrid();
    public int[,] collectableWeaponsPveProgressRequirement = NewProgressGrid();

    /// <summary>
    /// Goes from the car to its class record and from there to the chain it shares with other cars.
    /// A car without a class row has preset 0 and so reads chain 0.
    /// </summary>
    public StageData GetCarPartStageData(CarParts part, CarIDs car, int stage) =>
        carStageChains
            .ElementAtOrDefault(carClassMgr.GetCarClassInfo(car).materialsPreset)
            ?.GetStageData(part, stage)
        ?? new();

    /// <summary>
    /// A weapon that is not upgradable has index -1, which finds no chain and gives an empty stage.
    /// </summary>
    public StageData GetWeaponStageData(WeaponType weapon, int stage) =>
        weaponStageChains.ElementAtOrDefault(Array.IndexOf(UpgradableWeapons, weapon))?.GetStageData(stage)
        ?? new();

    /// <summary>An id that names no material has rarity 0.</summary>
    public int GetMaterialRarity(string materialId)
    {
        TqDebug.Log("materialId = " + materialId);
        return materialsRarityLookupTable.ElementAtOrDefault(MaterialNumber(materialId));
    }

    /// <summary>The number in an id such as "m_12", or -1.</summary>
    public static int MaterialNumber(string materialId) =>
        int.TryParse(materialId.AsSpan(materialId.IndexOf('_') + 1), out int number) ? number : -1;

    public int GetMaxCollectables(string collection) =>
        items.Count(row => CollectionNames.Holds(collection, row.name));

    public int GetMaxCollectablesFirstRarity(string collection) =>
        items.Count(row => row.rarity == 0 && CollectionNames.Holds(collection, row.name));

    /// <summary>
    /// A car missing from the catalogue gives null here, which is not 1, so it counts as not
    /// collectable.
    /// </summary>
    public bool GetCarIsCollectable(CarIDs car) => Find(EnumHandler.Get_CarName_ByID(car))?.collectable == 1;

    public bool GetWeaponIsCollectable(WeaponType weapon) =>
        Find(EnumHandler.Get_WeaponName_ByID(weapon))?.collectable == 1;

    public bool CanCollectCarGivenPveProgress(int carIndex, int rarity, int progress) =>
        Reached(collectableCarsPveProgressRequirement, carIndex, rarity, progress);

    public bool CanCollectWeaponGivenPveProgress(int weaponIndex, int rarity, int progress) =>
        Reached(collectableWeaponsPveProgressRequirement, weaponIndex, rarity, progress);

    /// <summary>
    /// Scans the whole catalogue and returns the first row whose name matches exactly, including
    /// case, or null.
    /// </summary>
    public ItemData? Find(string name) => Array.Find(items, row => row.name == name);

    /// <summary>
    /// Stored levels below 200 are returned as they are; from there on the result is 199 minus the
    /// stored number, so 200 gives -1 and 202 gives -3.
    /// </summary>
    public static int TransformNegativeLevel(int level) =>
        level < FirstNegativeLevel ? level : FirstNegativeLevel - 1 - level;

    /// <summary>The signed level that a chip amounts to once its rarity is counted.</summary>
    public int GetAdjustedUpgradeLevelGivenRarity(UpgradeType type, int level, int rarity)
    {
        // Stored levels are not negative, so a negative level or rarity stands for no usable chip
        // and counts as level 0.
        if (level < 0 || rarity < 0)
            return 0;

        var modifiers = RarityRow(rarity);
        // Speed and nitro chips gain whole levels from their rarity. For other chips rarity
        // multiplies the points: a level worth 20 with a modifier of 1.5 becomes the first level
        // worth at least 30. Levels stored as negative are caught before that, since LevelRow
        // would read the nearest row for them and give a high level.
        return TransformNegativeLevel(
            type switch
            {
                UpgradeType.Speed => level + modifiers.SpeedLevels,
                UpgradeType.Nitro => level + modifiers.NitroLevels,
                _ when level >= FirstNegativeLevel => level,
                _ => FirstLevelWith(LevelRow(level).pts * modifiers.modifier),
            }
        );
    }

    /// <summary>A level outside the table reads the nearest row.</summary>
    public VirtualPtsPerLevel LevelRow(int level) => virtualPtsPerLevel.RowAt(level);

    public RarityModifier RarityRow(int rarity) => rarityModifiers.RowAt(rarity);

    public int EffectCount(int rarity) => effectsCountBasedOnRarity.RowAt(rarity);

    protected override void DemandKnownNames()
    {
        // Checks all cars, including those without a class row. Their record is all zero, so grade
        // 0 needs a name and there must be at least one chain.
        if (
            carClassMgr.carClassData.Any(car =>
                EnumHandler.GetCarGradeName(car.carClass, 0) == ""
                || car.materialsPreset >= carStageChains.Length
            )
        )
            throw new InvalidDataException("A car is of a grade or has upgrades that the game does not have.");

        var stages = carStageChains
            .SelectMany(chain => chain.Stages)
            .Concat(weaponStageChains.SelectMany(chain => chain.weaponStages));
        // Unused slots are left out, so an empty stage passes. The error names the first unknown
        // material.
        var strange = stages
            .SelectMany(stage => stage.UsedSlots)
            .FirstOrDefault(slot => Find(slot.materialId) == null);
        if (strange != null)
            throw new InvalidDataException(
                $"An upgrade needs {strange.materialId}, which the game does not have."
            );
    }

    /// <summary>
    /// Relies on points rising with the level, as the first match is taken. Points beyond the table
    /// give its last level.
    /// </summary>
    int FirstLevelWith(double points)
    {
        int level = Array.FindIndex(virtualPtsPerLevel, row => row.pts >= points);
        return level >= 0 ? level : virtualPtsPerLevel.Length - 1;
    }

    /// <summary>
    /// The range checks come first because reading the grid outside its bounds would throw. A cell
    /// of 15 admits progress 15 but not 14, and a cell of -1 admits none, however high the
    /// progress.
    /// </summary>
    static bool Reached(int[,] grid, int index, int rarity, int progress) =>
        rarity is >= 0 and < RarityCount
        && index is >= 0 and < GridColumns
        && grid[rarity, index] >= 0
        && progress >= grid[rarity, index];
}
