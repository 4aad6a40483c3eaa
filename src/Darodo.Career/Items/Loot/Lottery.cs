/*
 * Keeps a pool of possible drops and a featured item for each of the two crate kinds, along with
 * the waiting times for free crates. Initialize builds the pools from the saved lottery level and
 * progress, leaving out prizes that running online events offer, and replaces featured items that
 * are spent. Pool does this on first use, while UpToDate does it on each call. The featured items
 * and times are static, the pools belong to the instance.
 */
using static Darodo.Career.HardcodedBalance;

namespace Darodo.Career;

/// <summary>The crate machine. Classic crates are opened here; for VIP crates the server only gets hints.</summary>
public sealed partial class Lottery
{
    /// <summary>
    /// Limits the search for a featured piece, as a pool may have none to give.
    /// </summary>
    const int FeaturedItemDraws = 20;

    static Lottery? instance;
    static int classicFreeCrateRemainingTime = -1; // seconds; -1 until the server has answered
    static int vipFreeCrateRemainingTime = -1;
    static Item? classicFeaturedItem;
    static Item? vipFeaturedItem;

    /// <summary>When the times of the free crates were received.</summary>
    public static DateTime lastServerUpdate;

    public DataLocal? classicData;
    public DataLocal? vipData;

    /// <summary>
    /// Handed to both pools when they are built, and exposed by name through
    /// GetItemsAvailableInOnlineEvents.
    /// </summary>
    List<Item> itemsAvailableInOnlineEvents = [];

    public static Lottery Instance => instance ??= new();

    static UserSettings Profile => UserSettings.Instance;

    public bool IsInitialized() => classicData != null && vipData != null;

    public static Item? GetFeaturedItem(bool classicCrates) =>
        classicCrates ? classicFeaturedItem : vipFeaturedItem;

    public static int GetFreeCrateTime(bool classicCrates) =>
        classicCrates ? classicFreeCrateRemainingTime : vipFreeCrateRemainingTime;

    /// <summary>The server's figure, less the whole seconds since it came.</summary>
    public static int TimeUntilFree(bool classicCrates) =>
        int.CreateSaturating(
            GetFreeCrateTime(classicCrates) - (long)(TickClock.UtcNow - lastServerUpdate).TotalSeconds
        );

    /// <summary>
    /// A negative time is stored, but the timestamp moves only when both times are zero or more.
    /// </summary>
    public static void InitCrateTimings(int classicCrateTimeLeft, int vipCrateTimeLeft)
    {
        classicFreeCrateRemainingTime = classicCrateTimeLeft;
        vipFreeCrateRemainingTime = vipCrateTimeLeft;
        if (classicCrateTimeLeft >= 0 && vipCrateTimeLeft >= 0)
            lastServerUpdate = TickClock.UtcNow;
    }

    /// <summary>
    /// True only at a new level that is a multiple of the index. If the index were 5, reaching
    /// level 10 would refresh and reaching 11 would not.
    /// </summary>
    public static bool RefreshRequired() =>
        PlayerLevel.Level != Profile.LotteryLevel
        && PlayerLevel.Level % _PRODUCTION_LOTTERY_CRATES_REFRESH_INDEX == 0;

    /// <summary>The crate machine, with pools that fit what the player holds by now.</summary>
    public static Lottery UpToDate()
    {
        // Rebuilds even when the pools exist, which also restarts the showcase reel.
        Instance.Initialize();
        return Instance;
    }

    /// <summary>Rebuilds both pools, and draws new featured items after a level-up or when one can no longer drop.</summary>
    public void Initialize()
    {
        // Has to be read before the level is saved below, since saving makes the levels equal and
        // the answer false.
        bool refresh = RefreshRequired();
        if (refresh)
        {
            // Level and progress are saved only on a refresh, so between refreshes the pools are
            // built from the older figures.
            Profile.LotteryLevel = PlayerLevel.Level;
            Profile.LotteryPveProgress = Profile.eventProgress.LastPlayedEventID;
        }
        // Gathered before the pools, which both take this list.
        itemsAvailableInOnlineEvents = [.. PrizesOfTheCupStore(), .. PrizesOfTheSeries()];
        // Each figure is the saved one plus an offset, but not below a minimum, so a new player
        // still gets a usable range.
        classicData = new(
            DropType.Classic,
            Math.Max(
                Profile.LotteryLevel + _PRODUCTION_CLASSIC_PLAYER_LEVEL_OFFSET_FOR_MATERIALS_LOTTERY_GENERATION,
                _PRODUCTION_MIN_CLASSIC_PLAYER_LEVEL_FOR_MATERIALS_LOTTERY_GENERATION
            ),
            Math.Max(
                Profile.LotteryPveProgress
                    + _PRODUCTION_CLASSIC_PVE_PROGRESS_OFFSET_FOR_COLLECTABLE_LOTTERY_GENERATION,
                _PRODUCTION_MIN_CLASSIC_PVE_PROGRESS_FOR_COLLECTABLE_LOTTERY_GENERATION
            ),
            itemsAvailableInOnlineEvents
        );
        vipData = new(
            DropType.Vip,
            Math.Max(
                Profile.LotteryLevel + _PRODUCTION_VIP_PLAYER_LEVEL_OFFSET_FOR_MATERIALS_LOTTERY_GENERATION,
                _PRODUCTION_MIN_VIP_PLAYER_LEVEL_FOR_MATERIALS_LOTTERY_GENERATION
            ),
            Math.Max(
                Profile.LotteryPveProgress
                    + _PRODUCTION_VIP_PVE_PROGRESS_OFFSET_FOR_COLLECTABLE_LOTTERY_GENERATION,
                _PRODUCTION_MIN_VIP_PVE_PROGRESS_FOR_COLLECTABLE_LOTTERY_GENERATION
            ),
            itemsAvailableInOnlineEvents
        );

        // The classic item is compared with the VIP item still in place; the VIP draw below then
        // sees the new classic one. That order keeps the two from featuring pieces of the same
        // collection.
        if (refresh || IsSpent(classicFeaturedItem, classicData))
            classicFeaturedItem = DrawFeaturedItem(classicData, vipFeaturedItem);
        if (refresh || IsSpent(vipFeaturedItem, vipData))
            vipFeaturedItem = DrawFeaturedItem(vipData, classicFeaturedItem);

        // The reel's history belongs to the old pools.
        ResetShowcaseReel();
        currentStagesRequiredMaterials = GetMaterialsRequiredForCurrentCarAndWeaponStages(true, true, false);
        // Nothing is favoured outside an opening; GenerateRandomItems sets the list itself.
        ItemGenerator.SetElevatedMaterialsList(null, 0);
    }

    /// <summary>A material's name; for a piece, the number of its car or weapon; otherwise "-1".</summary>
    public static string GetVipFeaturedItemNameForServerSideElevation() =>
        vipFeaturedItem?.type switch
        {
            ItemTypes.Material => vipFeaturedItem.name,
            ItemTypes.Piece => (
                CollectionNames.ParentId(vipFeaturedItem.name) % CollectionNames.WeaponParentBase
            ).ToString(),
            _ => "-1",
        };

    /// <summary>
    /// Goes with the name method above: the type tells whether that name is a material or the
    /// number of a car or weapon.
    /// </summary>
    public static string GetVipFeaturedItemTypeForServerSideElevation() => vipFeaturedItem?.type ?? "-1";

    public Json GetItemsAvailableInOnlineEvents() =>
        Json.Array(itemsAvailableInOnlineEvents, item => item.name);

    /// <summary>
    /// Neither pool is null after Initialize, which is what the null-forgiving mark relies on.
    /// </summary>
    DataLocal Pool(bool classicCrates)
    {
        if (!IsInitialized())
            Initialize();
        return (classicCrates ? classicData : vipData)!;
    }

    /// <summary>
    /// The test looks at the offer's GetItem alone, but an offer that passes contributes all its
    /// items.
    /// </summary>
    static IEnumerable<Item> PrizesOfTheCupStore() =>
        OnlineEventsManager.Instance.onlineCup.IsAlive
            ? OnlineCupStore
                .Instance.Available.Where(offer => IsExclusive(offer.GetItem()))
                .SelectMany(offer => offer.items)
            : [];

    static IEnumerable<Item> PrizesOfTheSeries()
    {
        var series = OnlineEventsManager.Instance.onlineSeries;
        return series.IsAlive
            ? series.GetRewardTiers().Select(tier => tier.GetReward()).Where(IsExclusive)
            : [];
    }

    /// <summary>
    /// Pieces count whatever their rarity, materials only from the threshold up.
    /// </summary>
    static bool IsExclusive(Item prize) =>
        prize.type == ItemTypes.Piece
        || (
            prize.type == ItemTypes.Material
            && prize.rarity
                >= _PRODUCTION_MIN_MATERIAL_RARITY_TO_BE_EXCLUDED_FROM_LOTTERY_IF_FOUND_SOMEWHERE_ELSE
        );

    /// <summary>
    /// A missing item counts as spent, so the first Initialize draws one even without a refresh.
    /// Types other than pieces and materials never run out here.
    /// </summary>
    static bool IsSpent(Item? featured, DataLocal pool) =>
        featured?.type switch
        {
            null => true,
            ItemTypes.Piece => CollectionNames.IsOwned(CollectionNames.ParentId(featured.name))
                || PiecesLeft(featured, pool) == 0,
            // The cup store may have taken it out of the crates.
            ItemTypes.Material => !pool.IsMaterialAvailableForDrop(featured.name),
            _ => false,
        };

    /// <summary>
    /// The last argument is 0 for classic crates and the highest rarity for VIP crates, so the same
    /// piece can have a different count in each.
    /// </summary>
    static int PiecesLeft(Item piece, DataLocal pool) =>
        pool.GetRemainigCollectableItemsCountFor(
            piece.name,
            0,
            pool.dropType == DropType.Classic ? 0 : Items.RarityCount - 1
        );

    /// <summary>Looks for a piece of a collection that the other crate does not feature, and settles for less after the last draw.</summary>
    static Item? DrawFeaturedItem(DataLocal pool, Item? rival)
    {
        // A piece ends the loop, but any other item is overwritten by the next draw. Material,
        // material, piece stops at the third draw; without a piece, the result of draw 20 stands.
        Item? featured = null;
        for (int draw = 0; draw < FeaturedItemDraws && featured?.type != ItemTypes.Piece; draw++)
        {
            featured = ItemGenerator.GenerateRandomItem(pool, true, false);
            // Currency is not worth featuring, and a piece from the rival's collection is refused,
            // so the search goes on.
            if (featured?.type == ItemTypes.Currency || ShareACollection(featured, rival))
                featured = null;
        }
        // Reached with null when the last draw was refused or empty. The result can still be null
        // if the pool has no material either.
        featured ??= pool.GetHighestRarityMaterialItem();
        featured?.isFeatured = true;
        return featured;
    }

    /// <summary>
    /// Null or a non-piece on either side gives false, so two crates may feature the same material.
    /// </summary>
    static bool ShareACollection(Item? one, Item? other) =>
        one?.type == ItemTypes.Piece
        && other?.type == ItemTypes.Piece
        && CollectionNames.ParentId(one.name) == CollectionNames.ParentId(other.name);
}
