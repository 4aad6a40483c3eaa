/*
 * Keeps the clocks of the free classic and premium crates, and prices and opens premium ones. Deal
 * settles the price at once but leaves the changes to its delivery function, which runs only when
 * the purchase is affordable. Open then builds a Pool, lets Favour set the odds in ItemGenerator,
 * draws, and clears those odds again, because they are static and would carry over into later
 * draws. Pool also supplies the markets and the series, which pick from it without Favour.
 */
using static Darodo.Career.HardcodedBalance;

namespace Darodo.Offline;

/// <summary>The clocks of the two free crates, and the opening of premium ones.</summary>
static class Crates
{
    const int MostAtOnce = 10;
    const string NamePrefix = "Vip_x";

    static readonly TimeSpan ClassicInterval = TimeSpan.FromHours(4);
    static readonly TimeSpan PremiumInterval = TimeSpan.FromHours(24);

    public static void AddTimers(Player player, Json answer)
    {
        answer["classictime"] = player.FreeClassicCrate.SecondsLeft;
        answer["viptime"] = player.FreePremiumCrate.SecondsLeft;
    }

    /// <param name="opened">1 when the free classic crate was just opened, 2 for the premium one.</param>
    public static Json Timers(Player player, int opened)
    {
        // Any other number restarts nothing and just reads the clocks. A restart comes before
        // AddTimers, so the answer already shows the new time.
        if (opened == 1)
            player.FreeClassicCrate = Deadline.In(ClassicInterval);
        if (opened == 2)
            player.FreePremiumCrate = Deadline.In(PremiumInterval);
        var answer = new Json();
        AddTimers(player, answer);
        return answer;
    }

    public static Deal Deal(Player player, Json entry)
    {
        // Counts start at 1, so 0 can only mean that no name matched: "Vip_x10" gives 10, while
        // "Vip_x11" gives 0 and is refused.
        int count = Enumerable.Range(1, MostAtOnce).FirstOrDefault(n => entry["name"].Text == NamePrefix + n);
        if (count == 0)
            throw new Refusal("No such crate.");
        // The request does not say that it is for the free crate.
        bool free = count == 1 && player.FreePremiumCrate.SecondsLeft == 0;
        return new(
            free ? 0 : Economy.Instance.GetLotteryCost(count, isPremium: true),
            () =>
            {
                // The price and this restart rest on the same captured flag. Restarting only on
                // delivery means that a purchase which fails does not use up the free crate.
                if (free)
                    player.FreePremiumCrate = Deadline.In(PremiumInterval);
                return Open(count, entry);
            }
        );
    }

    /// <summary>What premium crates may hold at a level and a point of the campaign.</summary>
    public static DataLocal Pool(int level, int progress, List<Item>? excluded = null) =>
        new(
            DropType.Vip,
            Math.Max(
                level + _PRODUCTION_VIP_PLAYER_LEVEL_OFFSET_FOR_MATERIALS_LOTTERY_GENERATION,
                _PRODUCTION_MIN_VIP_PLAYER_LEVEL_FOR_MATERIALS_LOTTERY_GENERATION
            ),
            Math.Max(
                progress + _PRODUCTION_VIP_PVE_PROGRESS_OFFSET_FOR_COLLECTABLE_LOTTERY_GENERATION,
                _PRODUCTION_MIN_VIP_PVE_PROGRESS_FOR_COLLECTABLE_LOTTERY_GENERATION
            ),
            excluded
        );

    static List<Goods> Open(int count, Json entry)
    {
        var profile = UserSettings.Instance;
        var soldElsewhere = entry["extra4"].Select(name => new Item { name = name.Text });
        var pool = Pool(profile.LotteryLevel, profile.LotteryPveProgress, [.. soldElsewhere]);
        Favour(pool, entry);
        // The list is filled here and now. A lazy sequence would draw only after the odds below
        // had been cleared.
        List<Goods> prizes = [.. Enumerable.Range(0, count).Select(_ => Goods.Of(Draw(pool)))];
        ItemGenerator.SetElevationData("-1", -1, 0);
        ItemGenerator.SetElevatedMaterialsList(null, 0);
        return prizes;
    }

    static Item Draw(DataLocal pool) =>
        ItemGenerator.GenerateRandomItem(pool, forceSameRarity: false, excludeGeneratedCollectables: true)
        ?? ItemGenerator.GenerateCurrencyItem(pool, Currencies.Cash);

    static void Favour(DataLocal pool, Json entry)
    {
        var featured = entry["extra0"];
        string type = entry["extra1"].Text;
        // A featured piece is named by the number of its car or its weapon, without saying which.
        var piece = pool.collectableItems.Find(piece =>
            type == ItemTypes.Piece && piece.parentItemId % 100 == featured.Int
        );
        // A material is favoured by name and a piece by its parent's id; "-1" and -1 stand for
        // none. With the remainder by 100, a featured 3 finds a piece whose parent is 203.
        ItemGenerator.SetElevationData(
            type == ItemTypes.Material ? featured.Text : "-1",
            piece?.parentItemId ?? -1,
            piece == null
                ? _PRODUCTION_ELEVATED_MATERIAL_ITEM_ADDITIONAL_PASSES
                : _PRODUCTION_ELEVATED_COLLECTABLE_ITEM_ADDITIONAL_PASSES
        );
        // The factor stays within 1 and 5: an extra3 of 0 counts as 1, and 8 as 5.
        ItemGenerator.SetElevatedMaterialsList(
            [.. entry["extra2"].Select(name => name.Text)],
            _PRODUCTION_ELEVATED_MATERIAL_ITEM_LIST_ADDITIONAL_PASSES * Math.Clamp(entry["extra3"].Float, 1, 5)
        );
    }
}
