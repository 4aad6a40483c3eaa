/*
 * Runs two shops, the junkyard and the cup store, whose slots live in the player's stock. Stock
 * answers by request type and refills a shop only when it is asked for and its refresh is due. A
 * purchase names a slot by index and item; the deal methods price the whole stack and return null
 * when SlotOf finds no match. Sell marks the slot only on delivery, and it stays sold until the
 * next restock.
 */
namespace Darodo.Offline;

/// <summary>Stocks the junkyard and the cup store, and sells each slot once.</summary>
static class Markets
{
    const int Slots = 6;
    const int WantedSlots = 3;
    const int LargestStack = 3;

    static readonly TimeSpan JunkyardInterval = TimeSpan.FromHours(4);
    static readonly TimeSpan CupStoreInterval = TimeSpan.FromHours(12);

    public static bool IsMaterial(string name) => Items.Instance.Find(name)?.type == ItemTypes.Material;

    /// <summary>
    /// The range is checked first, so the last arm gets only a type from 0 to 2 that the other two
    /// do not name.
    /// </summary>
    public static Json Stock(Player player, Json body) =>
        Refusal.Number(body, "type", 0, 2) switch
        {
            CloudCustomRequests.CrateTimersType => Crates.Timers(player, body["freereset"].Int),
            CloudCustomRequests.CupStoreType => CupStore(player.CupStore, body),
            _ => Junkyard(player.Junkyard, body),
        };

    public static Deal? CupStoreDeal(Player player, Json entry) =>
        SlotOf(player.CupStore, entry) is { } slot
            ? new(
                Economy.Instance.GetOnlineCupStoreItemCost(ItemsOf(slot)).medals,
                () => Sell(slot),
                Deal.Medals
            )
            : null;

    public static Deal? JunkyardDeal(Player player, Json entry) =>
        SlotOf(player.Junkyard, entry) is { } slot
            ? new(Economy.Instance.GetJunkyardItemCost(ItemsOf(slot), slot.ForCash).prem, () => Sell(slot))
            : null;

    static Json CupStore(Stock stock, Json body)
    {
        RestockIfDue(stock, CupStoreInterval, pieces: 2, body);
        return Describe(stock, prefix: "");
    }

    static Json Junkyard(Stock stock, Json body)
    {
        RestockIfDue(stock, JunkyardInterval, pieces: 1, body);
        var answer = Describe(stock, prefix: "jk");
        answer["jkitemspr"] = Json.Array(stock.Slots, slot => slot.ForCash ? 1 : 0);
        return answer;
    }

    /// <summary>
    /// Sold slots stay in the items, because purchases go by index. With slots 1 and 4 sold, all
    /// the slots are still listed and "itemsso" holds 1 and 4.
    /// </summary>
    static Json Describe(Stock stock, string prefix) =>
        new()
        {
            [prefix + "items"] = Json.Array(
                stock.Slots,
                slot => Json.Array(slot.Unpack(), goods => goods.ToJson())
            ),
            [prefix + "itemsso"] = Json.Array(
                stock.Slots.Index().Where(slot => slot.Item.Sold),
                slot => slot.Index
            ),
            [prefix + "refreshtime"] = stock.Refresh.SecondsLeft,
        };

    static void RestockIfDue(Stock stock, TimeSpan interval, int pieces, Json body)
    {
        if (!stock.Refresh.IsDue)
            return;
        var pool = Crates.Pool(PlayerLevel.Level, body["pve_progress"].Int);
        // Made a list because it is read twice below, for its count and for its pieces, and
        // Shuffled gives a new order on each pass.
        var blueprints = Shuffled(pool.collectableItems)
            .Take(pieces)
            .Select(piece => Goods.Of(piece.ToItem()))
            .ToList();
        var wanted = Shuffled(body["extra0"].Select(name => name.Text).Where(IsMaterial).Distinct())
            .Take(WantedSlots);
        var current = pool.materialItems.Where(material => material.rarity >= pool.GetMaxMaterialRarity() - 1);
        // Union drops duplicates and keeps the wanted names in front. With two blueprints four
        // slots are left: up to three wanted materials, then others from the pool.
        var materials = wanted
            .Union(Shuffled(current.Select(material => material.name)))
            .Take(Slots - blueprints.Count);

        stock.Refresh = Deadline.In(interval);
        // Every third material is not for cash. With one blueprint the materials take slots 0 to
        // 4, so slot 2 and the blueprint in slot 5 are the ones not sold for cash. Stacks hold 1
        // to 3, as the upper bound is exclusive.
        stock.Slots =
        [
            .. materials.Select(
                (name, slot) =>
                    new Stock.Slot(Goods.Material(name), Rng.Int(1, LargestStack + 1), ForCash: slot % 3 != 2)
            ),
            .. blueprints.Select(piece => new Stock.Slot(piece, 1, ForCash: false)),
        ];
    }

    static IEnumerable<T> Shuffled<T>(IEnumerable<T> things) => things.OrderBy(_ => Rng.Fraction());

    /// <summary>
    /// A missing index becomes -1, which finds nothing. The name has to match as well, since a
    /// restock may have put something else in the slot that the player saw.
    /// </summary>
    static Stock.Slot? SlotOf(Stock stock, Json entry) =>
        stock.Slots.ElementAtOrDefault(entry["extra0"].IntOr(-1)) is { Sold: false } slot
        && slot.Goods.Name == entry["name"].Text
            ? slot
            : null;

    static IEnumerable<Item> ItemsOf(Stock.Slot slot) => slot.Unpack().Select(goods => goods.ToItem());

    static Goods[] Sell(Stock.Slot slot)
    {
        slot.Sold = true;
        return slot.Unpack();
    }
}
