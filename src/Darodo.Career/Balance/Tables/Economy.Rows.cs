/*
 * Defines the row types of the economy tables and fills the economy's arrays from economy2.json.
 * Init opens the file once and hands it to one reader for race rewards, one for prices and one for
 * level-up rewards, then reads the store packs and the settings itself. Rows keep the file's order
 * because many lookups go by index: an event, a level or a rarity. Cars, weapons, boosters and
 * packs carry an id instead and are found by it. A store pack with an unknown id stops the load
 * with an exception.
 */
namespace Darodo.Career;

public sealed partial class Economy
{
    /// <summary>The cash that each feat of a race pays; <c>death</c> may be negative.</summary>
    public readonly record struct Actions(
        int lapRecord,
        int pureDriving,
        int kill,
        int doubleKill,
        int tripleKill,
        int madnessKill,
        int death,
        int revenge = 0
    )
    {
        /// <summary>
        /// No column is read for revenge, so it keeps its default of 0.
        /// </summary>
        internal static Actions Read(Json row) =>
            new(
                row["lr"].Int,
                row["pd"].Int,
                row["k"].Int,
                row["dk"].Int,
                row["tk"].Int,
                row["mk"].Int,
                row["d"].Int
            );
    }

    /// <summary>The ranges of a currency drop, both ends included.</summary>
    public readonly record struct CurrencyRewards(
        int softmin,
        int softmax,
        int premmin,
        int premmax,
        int fuelmin,
        int fuelmax,
        int xpmin,
        int xpmax
    )
    {
        /// <summary>
        /// Fuel has no columns in these tables, so both ends of its range are 0.
        /// </summary>
        internal static CurrencyRewards Read(Json row) =>
            new(row["s1"].Int, row["s2"].Int, row["p1"].Int, row["p1"].Int, 0, 0, row["x1"].Int, row["x1"].Int);
    }

    /// <summary>
    /// Found by its booster type, not by its place in the table.
    /// </summary>
    public readonly record struct Booster(BoosterType booster, int soft, int prem);

    /// <summary>A price in cash (<c>soft</c>) and credits (<c>prem</c>).</summary>
    public record struct ItemPrice<T>(T id, int soft, int prem);

    /// <summary>Everything that a material or a blueprint of one rarity costs or fetches.</summary>
    public record struct ItemPriceExt<T>(
        T id,
        int soft = 0,
        int prem = 0,
        int premImport = 0,
        int premUnlock = 0,
        int softInstall = 0,
        int premInstall = 0,
        int medals = 0,
        int softSell = 0
    );

    /// <summary>What reaching a level gives; an unlock of "0" is none.</summary>
    public readonly record struct LevelUpReward(
        int soft,
        int prem,
        string unlock = NoUnlock,
        string unlock1 = NoUnlock,
        int fuel = 0
    );

    /// <summary>
    /// A store product's terms. Found by id, which ReadPack has checked against the names of
    /// IapPacks.
    /// </summary>
    public readonly record struct ItemPriceIap<T>(
        T id,
        bool isActive,
        float salePercent,
        bool mostPopular,
        int soft,
        int prem,
        int subprem,
        float usd
    );

    /// <summary>The rows of "economy_settings".</summary>
    public enum EconomySettingsParams
    {
        /// <summary>
        /// The value is the row index in the table, so members and rows must keep the same order.
        /// </summary>
        CashEventsRewardMultiplier0,
        CashEventsRewardMultiplier1,
        CashEventsRewardMultiplier2,
        StageToAskPremPerMaterial,
    }

    public sealed class EconomySettings
    {
        /// <summary>
        /// Indexed by a cash race's event id, which is clamped to the ends. With these starting
        /// values, event 1 and a first-place reward of 200 give a purse of 200 * 4 = 800.
        /// </summary>
        public int[] cashEventsRewardMultiplier = [3, 4, 5];
        /// <summary>
        /// The first stage index at which installing materials also costs credits; GetStageUpCost
        /// compares against it.
        /// </summary>
        public int stageToAskPremPerMaterial;

        internal static EconomySettings Read(Json rows)
        {
            // Picks the row by its position, whatever name the row carries.
            int Row(EconomySettingsParams row) => rows[(int)row]["value"].Int;
            return new()
            {
                cashEventsRewardMultiplier =
                [
                    Row(EconomySettingsParams.CashEventsRewardMultiplier0),
                    Row(EconomySettingsParams.CashEventsRewardMultiplier1),
                    Row(EconomySettingsParams.CashEventsRewardMultiplier2),
                ],
                stageToAskPremPerMaterial = Row(EconomySettingsParams.StageToAskPremPerMaterial),
            };
        }
    }

    /// <summary>
    /// Each step replaces its arrays outright, so running it again leaves no old rows behind. If a
    /// pack is refused, the exception leaves the arrays read before it already replaced and the
    /// settings as they were.
    /// </summary>
    public override void Init()
    {
        var file = TableFile.Read("economy2.json");
        ReadRaceRewards(file);
        ReadPrices(file);
        ReadLevelUpRewards(file);
        iap = file["iap2"].Rows(ReadPack);
        economySettings = EconomySettings.Read(file["economy_settings"]);
    }

    void ReadRaceRewards(Json file)
    {
        // The outer index is the event and the inner one the finishing place from 0, so "p1" lands
        // at index 0.
        seasonFinish = file["seasons_finish"].Rows(TableFile.ByPlace);
        seasonActions = file["seasons_actions"].Rows(Actions.Read);
        levelFinish = file["level_finish"].Rows(TableFile.ByPlace);
        levelActions = file["level_actions"].Rows(Actions.Read);
        seasonCurrencyRewards = file["season_currency_rewards"].Rows(CurrencyRewards.Read);
        levelCurrencyRewards = file["level_currency_rewards"].Rows(CurrencyRewards.Read);
    }

    void ReadPrices(Json file)
    {
        // Booster, car and weapon names become enum values while reading, so that later lookups
        // compare enums and not text.
        boostersPurchase = file["boosters_purchase"]
            .Rows(row => new Booster(
                EnumHandler.Get_BoosterType_ByNamePart(row["booster"].Text),
                row["soft"].Int,
                row["prem"].Int
            ));
        // The id is 0 in every row because the row's position is the material's rarity. Reordering
        // the rows would therefore swap the prices of rarities. Prices without a column here, such
        // as premUnlock, stay 0.
        materialPrices = file["materials_price"]
            .Rows(row => new ItemPriceExt<int>(
                0,
                row["cs"].Int,
                row["cp"].Int,
                premImport: row["cpi"].Int,
                softInstall: row["cssu"].Int,
                premInstall: row["cpsu"].Int,
                medals: row["cm"].Int,
                softSell: row["ss"].Int
            ));
        // These rows are also found by rarity, so their order counts as well. Install, import and
        // sell prices have no columns here and stay 0.
        collectablesPrices = file["collectables_price"]
            .Rows(row => new ItemPriceExt<int>(
                0,
                row["cs"].Int,
                row["cp"].Int,
                premUnlock: row["cpu"].Int,
                medals: row["cm"].Int
            ));
        // Row 0 is the price of one crate, row 1 of two, and so on; GetLotteryCost subtracts 1 to
        // match.
        lotteryPrices = file["lottery_price"].Rows(row => new ItemPrice<int>(0, row["cs"].Int, row["cp"].Int));
        carPurchase = file["car_purchase"]
            .Rows(row => Price(EnumHandler.Get_CarID_ByNamePart(row["car"].Text), row));
        weaponPurchase = file["weapon_purchase"]
            .Rows(row => Price(EnumHandler.Get_WeaponType_ByNamePart(row["weapon"].Text), row));
    }

    void ReadLevelUpRewards(Json file)
    {
        // The row index is the level. A null text in "a" becomes NoUnlock, so the rest of the code
        // compares with one value only. Only the first unlock is filled; unlock1 keeps its
        // default.
        skillUpRewards = file["skillup_rewards"]
            .Rows(row => new LevelUpReward(
                row["cs"].Int,
                row["cp"].Int,
                row["a"].TextOrNull ?? NoUnlock,
                fuel: row["f"].Int
            ));
        // Rank rows give cash and credits only, so fuel stays 0 and no feature is unlocked.
        rankUpRewards = file["rankup_rewards"].Rows(row => new LevelUpReward(row["cs"].Int, row["cp"].Int));
        carUpRewards = file["carup_rewards"]
            .Rows(row => new LevelUpReward(row["cs"].Int, row["cp"].Int, fuel: row["f"].Int));
    }

    /// <summary>
    /// Shared by cars and weapons, which differ only in the type of their id.
    /// </summary>
    static ItemPrice<T> Price<T>(T id, Json row) => new(id, row["soft"].Int, row["prem"].Int);

    static ItemPriceIap<IapPacks> ReadPack(Json row)
    {
        string id = row["pid"].Text;
        // IsDefined accepts exact member names only. Enum.Parse alone would also take a number
        // written as text, such as "3", and let an unknown product through.
        if (!Enum.IsDefined(typeof(IapPacks), id))
            throw new InvalidDataException($"economy2.json: \"{id}\" is not a store product.");
        // The dollar price is a whole number: "4.99" reads as 0.
        return new(
            Enum.Parse<IapPacks>(id),
            row["is_active"].IsOne,
            row["salepercent"].Float,
            row["mostpopular"].IsOne,
            row["soft"].Int,
            row["prem"].Int,
            row["subprem"].Int,
            row["usd"].IsWhole ? row["usd"].Int : 0
        );
    }
}
