/*
 * Answers what things cost and what races and levels pay, from arrays that start empty and are
 * filled by Init. Lookups by number go through RowAt, which clamps to the first or last row, while
 * lookups by id use Array.Find and give zeros when no row matches. MaterialPrice and StockPrice
 * turn an item into its price row, and the stage, import, junkyard and cup costs are built on
 * them. Level-up rewards become lists of item cards, and the skill table also tells at which level
 * a feature opens. DemandKnownNames checks the loaded unlock names.
 */
namespace Darodo.Career;

/// <summary>Every price and currency reward. A row asked for outside its table answers with the nearest one.</summary>
public sealed partial class Economy : BalanceTable<Economy>
{
    public const int maxWearoutFree = 5;

    /// <summary>
    /// Marks an empty unlock slot. It must stay equal to the text the table uses for none, or that
    /// text would be taken for a feature.
    /// </summary>
    const string NoUnlock = "0";

    /// <summary>The unlock level of boosters, boss revenge and the online series: beyond any player's reach.</summary>
    public static int lockedFeatureLevel = 1000;

    public int[][] seasonFinish = [];
    public Actions[] seasonActions = [];
    public int[][] levelFinish = [];
    public Actions[] levelActions = [];
    public CurrencyRewards[] seasonCurrencyRewards = [];
    public CurrencyRewards[] levelCurrencyRewards = [];
    public Booster[] boostersPurchase = [];
    public ItemPrice<CarIDs>[] carPurchase = [];
    public ItemPriceExt<int>[] materialPrices = [];
    public ItemPriceExt<int>[] collectablesPrices = [];
    public ItemPrice<int>[] lotteryPrices = [];
    public ItemPrice<WeaponType>[] weaponPurchase = [];
    public LevelUpReward[] skillUpRewards = [];
    public LevelUpReward[] carUpRewards = [];
    public LevelUpReward[] rankUpRewards = [];
    public ItemPriceIap<IapPacks>[] iap = [];
    public EconomySettings economySettings = new();

    /// <summary>
    /// Both indexes are clamped, so a negative event id reads the first row here, unlike in
    /// GetSeasonFinishes. The 0 covers an empty table.
    /// </summary>
    public int GetSeasonFinish(int eventID, int position) => seasonFinish.RowAt(eventID)?.RowAt(position) ?? 0;

    /// <summary>None for the tutorial, whose id is negative.</summary>
    public int[]? GetSeasonFinishes(int eventID) => eventID < 0 ? null : seasonFinish.RowAt(eventID);

    /// <summary>
    /// Position counts from 0 for the winner; one past the last place pays what the last place
    /// does.
    /// </summary>
    public int GetLevelFinish(int level, int position) => GetLevelFinishes(level).RowAt(position);

    /// <summary>
    /// Never null: an empty table gives six zeros, one for each of "p1" to "p6".
    /// </summary>
    public int[] GetLevelFinishes(int level) => levelFinish.RowAt(level) ?? new int[6];

    /// <summary>What winning a cash race pays on top of the finish reward.</summary>
    public int GetCashRacePurse(SeasonController.RaceEvent race) =>
        GetLevelFinish(race.averageEnemyLevel, 0)
        * economySettings.cashEventsRewardMultiplier.RowAt(race.eventID);

    public Actions GetSeasonActions(int eventID) => seasonActions.RowAt(eventID);

    public Actions GetLevelActions(int level) => levelActions.RowAt(level);

    public CurrencyRewards GetCurrencyRewardsPve(int pveEventId) => seasonCurrencyRewards.RowAt(pveEventId);

    public CurrencyRewards GetCurrencyRewardsLevel(int level) => levelCurrencyRewards.RowAt(level);

    public int GetLotteryCost(int cratesCount, bool isPremium)
    {
        // One crate is row 0. A count of 0 gives index -1, which is clamped to the same row, and a
        // count above the table gets the last row's price.
        var price = lotteryPrices.RowAt(cratesCount - 1);
        return isPremium ? price.prem : price.soft;
    }

    public int GetBoosterPrice(BoosterType boosterIn, bool premium)
    {
        // A booster without a row yields the default struct, hence a price of 0.
        var price = Array.Find(boostersPurchase, row => row.booster == boosterIn);
        return premium ? price.prem : price.soft;
    }

    /// <summary>
    /// A car without a row gets a default price, with zero cash, zero credits and the enum's zero
    /// value as id.
    /// </summary>
    public ItemPrice<CarIDs> GetCarPrice(CarIDs carID) => Array.Find(carPurchase, row => row.id == carID);

    public ItemPrice<WeaponType> GetWeaponPrice(WeaponType weapon) =>
        Array.Find(weaponPurchase, row => row.id == weapon);

    public ItemPriceIap<IapPacks> GetIap(IapPacks pack) => Array.Find(iap, row => row.id == pack);

    public int GetMaterialSellCost(string materialName) => MaterialPrice(materialName).softSell;

    /// <summary>
    /// Sums the install price of the materials in all slots. Two slots with 3 units at 100 and 2
    /// units at 50 cost 300 + 100 = 400 cash.
    /// </summary>
    public ItemPrice<int> GetStageUpCost(StageData sd, int stageIndex)
    {
        // ItemPrice is a mutable record struct, so the sums can build up in this local copy
        // without touching a table.
        var cost = new ItemPrice<int>();
        for (int i = 0; i < sd.slotCount; i++)
        {
            var slot = sd.GetSlotData(i);
            var price = MaterialPrice(slot.materialId);
            cost.soft += price.softInstall * slot.materialCount;
            // Credits are added only from the configured stage on, and on top of the cash. With a
            // setting of 2, stages 0 and 1 cost cash alone.
            if (stageIndex >= economySettings.stageToAskPremPerMaterial)
                cost.prem += price.premInstall * slot.materialCount;
        }
        return cost;
    }

    /// <summary>
    /// Imports are paid in credits only, so the cash part is 0.
    /// </summary>
    public ItemPrice<int> GetImportCost(string materialName, int materialsCount) =>
        new(0, 0, materialsCount * MaterialPrice(materialName).premImport);

    /// <summary>
    /// Uses row 0, the lowest rarity, for all blueprints, because only a count is passed in.
    /// </summary>
    public ItemPrice<int> GetUnlockCost(int blueprintsCount) =>
        new(0, 0, blueprintsCount * collectablesPrices.RowAt(0).premUnlock);

    /// <summary>
    /// Fills just the chosen currency and leaves the other at 0. An empty sequence sums to 0.
    /// </summary>
    public ItemPrice<int> GetJunkyardItemCost(IEnumerable<Item> junkyardItems, bool isSoldForSoftCurrency) =>
        isSoldForSoftCurrency
            ? new(0, junkyardItems.Sum(item => StockPrice(item).soft), 0)
            : new(0, 0, junkyardItems.Sum(item => StockPrice(item).prem));

    /// <summary>
    /// The cup store charges medals alone; the other prices in the result keep their default of 0.
    /// </summary>
    public ItemPriceExt<int> GetOnlineCupStoreItemCost(IEnumerable<Item> onlineStoreItems) =>
        new(0, medals: onlineStoreItems.Sum(item => StockPrice(item).medals));

    public List<Item> GenerateGenericLevelUpItemsList(int levelIn, LevelUpReward[] levelRewardsArray)
    {
        // A level past the last row repeats the last row's reward, and an empty table gives a
        // default reward whose unlocks are null, not "0".
        var reward = levelRewardsArray.RowAt(levelIn);
        (string Name, int Amount)[] currencies =
        [
            (Currencies.Credits, reward.prem),
            (Currencies.Cash, reward.soft),
            (Currencies.Fuel, reward.fuel),
        ];
        // The filter below drops both null and NoUnlock, since either can stand for an empty slot.
        string[] unlocks = [reward.unlock, reward.unlock1];
        List<Item> items =
        [
            .. currencies
                .Where(currency => currency.Amount > 0)
                .Select(currency => ItemGenerator.HelperGenerateCurrencyItem(currency.Name, currency.Amount)),
            .. unlocks
                .Where(unlock => unlock is not (null or NoUnlock))
                .Select(ItemGenerator.HelperGenerateUnlockItem),
        ];
        // The list is already built at this point, so the card back is set on the very items that
        // are returned.
        foreach (var item in items)
            item.shirtIndex = ItemGenerator.LevelUpCardBack;
        return items;
    }

    /// <summary>
    /// The first argument names the level card that LevelUpItems adds at the end.
    /// </summary>
    public List<Item> GenerateSkillUpItems(int levelIn) => LevelUpItems("lvl_pve", levelIn, skillUpRewards);

    public List<Item> GenerateRankUpItems(int levelIn) => LevelUpItems("lvl_pvp", levelIn, rankUpRewards);

    public List<Item> GenerateCarUpItems(int levelIn) => LevelUpItems("lvl_car", levelIn, carUpRewards);

    /// <summary>
    /// The online cup's own requirement counts only when it is 0 or more. A negative one fails the
    /// guard and falls to the last arm, which searches the skill table by the feature's name.
    /// </summary>
    public int GetFeatureUnlockLevel(FeatureUnlock featureId) =>
        featureId switch
        {
            FeatureUnlock.OnlineCup
                when OnlineEventsManager.Instance.onlineCup.levelRequirement is >= 0 and var level => level,
            FeatureUnlock.OnlineSeries or FeatureUnlock.Revenge or FeatureUnlock.Boosters => lockedFeatureLevel,
            FeatureUnlock.CashRace => HardcodedBalance._PRODUCTION_CASH_RACE_UNLOCK_LEVEL,
            FeatureUnlock.DailyRaces => HardcodedBalance._PRODUCTION_DAILY_RACES_UNLOCK_LEVEL,
            _ => FirstLevelThatUnlocks(EnumHandler.GetFeatureUnlockTypeNameById(featureId)),
        };

    public int GetUpgradesInstall() => 1;

    public int GetWearoutUpgradeCost(int rebuildCount) => 0;

    public int ModifySoftCostGivenWearoutIndex(int currentWearoutIndex, int softCost) => softCost;

    protected override void DemandKnownNames()
    {
        // Finds the first unlock text that maps to no feature. Checking unlock is enough, as
        // reading the file never sets unlock1.
        string? strange = skillUpRewards
            .Select(reward => reward.unlock)
            .FirstOrDefault(unlock =>
                unlock != NoUnlock && EnumHandler.Get_FeatureUnlock_ByNamePart(unlock) == FeatureUnlock.None
            );
        if (strange != null)
            throw new InvalidDataException($"A level unlocks {strange}, which the game does not have.");
        Customization.Rehearse(); // it reads the same file
    }

    /// <summary>
    /// Uses the material's rarity as row index, so the Items table must be able to answer first.
    /// </summary>
    ItemPriceExt<int> MaterialPrice(string materialName) =>
        materialPrices.RowAt(Items.Instance.GetMaterialRarity(materialName));

    /// <summary>
    /// Prices one item of a stock by its type. Types other than materials and pieces get the
    /// default row, and so add 0 to a sum.
    /// </summary>
    ItemPriceExt<int> StockPrice(Item item) =>
        item.type switch
        {
            ItemTypes.Material => MaterialPrice(item.name),
            ItemTypes.Piece => collectablesPrices.RowAt(
                HardcodedBalance._PRODUCTION_CAP_COLLECTABLES_RARITY_TO_0_IN_ECONOMY_CALCS ? 0 : item.rarity
            ),
            _ => default,
        };

    /// <summary>
    /// Puts the level card after the rewards. It is added once the card backs are set, so it does
    /// not get LevelUpCardBack here.
    /// </summary>
    List<Item> LevelUpItems(string card, int level, LevelUpReward[] rewards) =>
        [
            .. GenerateGenericLevelUpItemsList(level, rewards),
            ItemGenerator.HelperGenerateLevelupItem(card, level),
        ];

    /// <summary>
    /// Scans upwards, so the lowest level wins if two rows name the same feature.
    /// </summary>
    int FirstLevelThatUnlocks(string id)
    {
        for (int level = 0; level < skillUpRewards.Length; level++)
            if (skillUpRewards[level].unlock == id || skillUpRewards[level].unlock1 == id)
                return level;
        // A feature named by no row gets the same answer as one unlocked at level 0.
        return 0;
    }
}
