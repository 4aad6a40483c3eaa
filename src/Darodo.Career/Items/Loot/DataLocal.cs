/*
 * Builds the pool that ItemGenerator draws from. The constructor walks the catalogue, leaves out
 * excluded names and lets Register sort each remaining row into one of five lists, with admission
 * rules that depend on the drop type. It also fixes the ranges from which currency amounts are
 * rolled. The pool is a snapshot: a car or piece gained later does not leave it by itself, so a
 * caller drawing several items marks pieces through ExcludeAvailableReferenceCollectableItem.
 */
using static Darodo.Career.HardcodedBalance;

namespace Darodo.Career;

/// <summary>A drop pool: what one type of drop may give the player, as things stood when it was built.</summary>
public sealed partial class DataLocal
{
    static DataLocal? instanceForManualUpgradesGeneration;

    public readonly List<ReferenceItem> upgradeItems = [];
    public readonly List<ReferenceItem> materialItems = [];
    public readonly List<ReferenceItem> currencyItems = [];
    public readonly List<ReferenceItem> boosterItems = [];
    public readonly List<ReferenceItem> collectableItems = [];
    public readonly DropType dropType = DropType.Classic;
    /// <summary>
    /// The constructor without parameters leaves this at its default value.
    /// </summary>
    public Economy.CurrencyRewards rewardData;

    /// <summary>An empty pool.</summary>
    public DataLocal() { }

    public DataLocal(
        DropType dropType,
        int playerLevel,
        int pveProgress,
        List<Item>? optionalPoolOfItemsToExclude = null
    )
    {
        this.dropType = dropType;
        // A level from FirstNegativeLevel upwards is treated as 0, both for admission and for the
        // rewards.
        int level = playerLevel < Items.FirstNegativeLevel ? playerLevel : 0;
        // ToHashSet makes a new set, so adding the caller's names does not alter the shared
        // exclusion list.
        var excluded = Items.Instance.excludedItemsFromDrop.ToHashSet();
        excluded.UnionWith(optionalPoolOfItemsToExclude?.Select(item => item.name) ?? []);

        foreach (var row in Items.Instance.items.Where(row => !excluded.Contains(row.name)))
            Register(row, level, pveProgress);
        // Seasons pays by progress; the other drop types, Revenge among them, pay by level.
        rewardData =
            dropType == DropType.Seasons
                ? Economy.Instance.GetCurrencyRewardsPve(pveProgress)
                : Economy.Instance.GetCurrencyRewardsLevel(level);
    }

    /// <summary>The pool from which chips are made by name. It is kept for the whole run.</summary>
    public static DataLocal InstanceForManualUpgradesGeneration =>
        instanceForManualUpgradesGeneration ??= new(DropType.Seasons, 0, 0);

    // A race hands out whatever its event names, so only crates are held to level and progress.
    bool IsRaceDrop => dropType is DropType.Seasons or DropType.Revenge;

    /// <summary>
    /// This and the four getters after it return the pool's own lists, so a caller that edits one
    /// edits the pool.
    /// </summary>
    public List<ReferenceItem> GetAvailableReferenceUpgradeItems() => upgradeItems;

    public List<ReferenceItem> GetAvailableReferenceMaterialItems() => materialItems;

    public List<ReferenceItem> GetAvailableReferenceCurrencyItems() => currencyItems;

    public List<ReferenceItem> GetAvailableReferenceCollectableItems() => collectableItems;

    public List<ReferenceItem> GetAvailableReferenceBoosterItems() => boosterItems;

    /// <summary>
    /// The position in each chance table is the rarity, and the table is chosen by this pool's drop
    /// type.
    /// </summary>
    public double[] GetRarityGenerationChancesForMaterialItems() =>
        Items.Instance.materialChances.GetChancesRange(dropType);

    public double[] GetRarityGenerationChancesForCurrencyItems() =>
        Items.Instance.currencyChances.GetChancesRange(dropType);

    public double[] GetRarityGenerationChancesForCollectableItems() =>
        Items.Instance.collectableChances.GetChancesRange(dropType);

    public double[] GetRarityGenerationChancesForBoosterItems() =>
        Items.Instance.boosterChances.GetChancesRange(dropType);

    /// <summary>
    /// RandIntInRange leaves out its top, so 1 is added to make softmax reachable: a range of 10 to
    /// 20 is drawn as 10 up to but not including 21. The next two methods do the same.
    /// </summary>
    public int GetSoftCurrencyRewardAmount() =>
        Utils.RandIntInRange(rewardData.softmin, rewardData.softmax + 1);

    public int GetPremCurrencyRewardAmount() =>
        Utils.RandIntInRange(rewardData.premmin, rewardData.premmax + 1);

    public int GetXPCurrencyRewardAmount() => Utils.RandIntInRange(rewardData.xpmin, rewardData.xpmax + 1);

    public int GetEffectsCountBasedOnRarity(int rarity) => Items.Instance.EffectCount(rarity);

    /// <summary>Rarity scales the chip together with the 100 base points that it adds to.</summary>
    public double GetVirtualPointsForUpgrade(int level, int rarity) =>
        (Items.Instance.LevelRow(level).pts + 100) * Items.Instance.RarityRow(rarity).modifier - 100;

    /// <summary>
    /// Rarity moves the chip to a higher row instead of multiplying its points: level 3 with
    /// SpeedLevels 2 reads row 5. A negative level counts as 0 before the shift.
    /// </summary>
    public double GetVirtualPointsForSpeedUpgrade(int level, int rarity) =>
        Items.Instance.LevelRow(Math.Max(level, 0) + Items.Instance.RarityRow(rarity).SpeedLevels).ptsspeed;

    /// <summary>
    /// Works like the speed version, but with the rarity's NitroLevels and the nitro column.
    /// </summary>
    public double GetVirtualPointsForNitroUpgrade(int level, int rarity) =>
        Items.Instance.LevelRow(Math.Max(level, 0) + Items.Instance.RarityRow(rarity).NitroLevels).ptsnitro;

    /// <summary>Gives the piece a rarity that no roll can reach.</summary>
    public void ExcludeAvailableReferenceCollectableItem(string name) =>
        collectableItems.Find(piece => piece.name == name)?.rarity = -1;

    /// <summary>
    /// The appended 0 lets Max work on an empty list and is then the answer.
    /// </summary>
    public int GetMaxMaterialRarity() => materialItems.Select(material => material.rarity).Append(0).Max();

    /// <summary>
    /// A name ending in a digit is taken for a piece and cut to its collection, so "c_rusty_2" and
    /// "c_rusty" give the same count. Both rarity limits are included, and pieces marked -1 drop
    /// out when rarityMin is 0 or more.
    /// </summary>
    public int GetRemainigCollectableItemsCountFor(string collectableName, int rarityMin, int rarityMax)
    {
        string collection = char.IsDigit(collectableName.LastOrDefault())
            ? CollectionNames.OfPiece(collectableName)
            : collectableName;
        return collectableItems.Count(piece =>
            piece.rarity >= rarityMin
            && piece.rarity <= rarityMax
            && CollectionNames.Holds(collection, piece.name)
        );
    }

    /// <summary>The excluded material comes back only when the pool has no other; none when it has no material at all.</summary>
    public Item? GetRandomMaterialItem(string excludedItemName)
    {
        var others = materialItems.FindAll(material => material.name != excludedItemName);
        return RandomOf(others.Count > 0 ? others : materialItems);
    }

    /// <summary>
    /// The draw pays no attention to rarity; null when the list is empty.
    /// </summary>
    public Item? GetRandomCollectableItem() => RandomOf(collectableItems);

    /// <summary>
    /// Among materials of equal rarity the first in the list wins; null when there are none.
    /// </summary>
    public Item? GetHighestRarityMaterialItem() => materialItems.MaxBy(material => material.rarity)?.ToItem();

    public bool IsMaterialAvailableForDrop(string itemName) =>
        materialItems.Exists(material => material.name == itemName);

    /// <summary>Rare materials come only from crates that the server opens, but for some exempt numbers.</summary>
    public static bool DropsWithoutServer(int materialNumber, int rarity) =>
        rarity < _PRODUCTION_SERVER_SIDE_MIN_MATERIAL_RARITY
        || materialNumber >= _PRODUCTION_START_MATERIAL_INT_ID_EXEMPT_FROM_SERVER_SIDE_CHECKING
        || materialNumber % _PRODUCTION_MATERIAL_INT_ID_MOD_EXEMPT_FROM_SERVER_SIDE_CHECKING == 0;

    /// <summary>
    /// The empty case must be handled first, because indexing an empty list would throw.
    /// </summary>
    static Item? RandomOf(List<ReferenceItem> entries) =>
        entries.Count == 0 ? null : entries[Utils.RandIntInRange(0, entries.Count)].ToItem();

    /// <summary>
    /// A material or piece that fails its guard falls through to the null case, as does a type with
    /// no list, and the row is dropped. Boosters, currencies and chips have no guard.
    /// </summary>
    void Register(ItemData row, int level, int progress)
    {
        var list = row.type.ToLowerInvariant() switch
        {
            ItemTypes.Material when AdmitsMaterial(row, level) => materialItems,
            ItemTypes.Piece when AdmitsPiece(row, progress) => collectableItems,
            ItemTypes.Booster => boosterItems,
            ItemTypes.Currency => currencyItems,
            ItemTypes.Upgrade => upgradeItems,
            _ => null,
        };
        if (list == null)
            return;

        // The pool gets its own entry, so marking a piece with rarity -1 does not touch the
        // catalogue row.
        var entry = new ReferenceItem
        {
            name = row.name,
            type = row.type,
            parentItemId = row.parentItemId,
            rarity = row.rarity,
        };
        if (list == upgradeItems)
            DescribeChip(entry);
        list.Add(entry);
    }

    /// <summary>
    /// Effects are registered in table order, matched to the chip's name without regard to case.
    /// The order matters because Item.GenerateItemEffects uses the first ones.
    /// </summary>
    static void DescribeChip(ReferenceItem chip)
    {
        chip.subType = chip.parentItemId;
        foreach (var effect in Items.Instance.upgradeEffects)
            if (effect.upgrade.Equals(chip.name, StringComparison.OrdinalIgnoreCase))
                chip.RegisterReferenceItemEffect(effect.name, effect.ptscost);
    }

    /// <summary>
    /// Vip and Classic compare the level with different columns, and Classic also requires
    /// DropsWithoutServer. The other drop types admit materials of whatever level.
    /// </summary>
    bool AdmitsMaterial(ItemData row, int level) =>
        dropType switch
        {
            DropType.Vip => row.levelRequirement <= level,
            DropType.Classic => row.levelRequirementClassic <= level
                && DropsWithoutServer(row.nameAsInt, row.rarity),
            _ => true,
        };

    /// <summary>
    /// Outside races, a piece such as "c_rusty_1" is refused and the rest depend on progress. In
    /// races too, a piece is refused when its car or weapon is owned or the piece is already held.
    /// </summary>
    bool AdmitsPiece(ItemData row, int progress) =>
        (IsRaceDrop || (!row.name.EndsWith("_1") && ProgressAllows(row, progress)))
        && !CollectionNames.IsOwned(row.parentItemId)
        && !Inventory.HasCollectableItem(row.name);

    /// <summary>
    /// Ids below 100 are cars and the rest are weapons shifted by 100: parent 7 is car 7, parent
    /// 103 is weapon 3.
    /// </summary>
    static bool ProgressAllows(ItemData piece, int progress) =>
        piece.parentItemId < CollectionNames.WeaponParentBase
            ? Items.Instance.CanCollectCarGivenPveProgress(piece.parentItemId, piece.rarity, progress)
            : Items.Instance.CanCollectWeaponGivenPveProgress(
                piece.parentItemId - CollectionNames.WeaponParentBase,
                piece.rarity,
                progress
            );
}
