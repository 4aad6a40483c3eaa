/*
 * Answers where an item can be had by asking each source in turn: junkyard, crates, cup store and
 * daily races. Each search returns entries that name a source and say whether it has the item now,
 * so an inactive place is still listed. WhereToFindItem joins the lists and puts the active ones
 * first. The searches read live state, and some refresh it: the crate search rebuilds the pools
 * and the daily race search updates the timer.
 */
namespace Darodo.Career;

/// <summary>Tells where the player can get a material, a collection piece or a currency.</summary>
public sealed class ItemFinder
{
    public static ItemFinder Instance { get; } = new();

    /// <summary>The places that have the item now come first.</summary>
    public List<ItemFinderResult> WhereToFindItem(string itemName, string itemType)
    {
        // Currencies and other types are looked up in the crates alone.
        var places = itemType is ItemTypes.Material or ItemTypes.Piece
            ?
            [
                .. SearchJunkyard(itemName, itemType),
                .. SearchLottery(itemName, itemType),
                .. SearchOnlineCupStore(itemName, itemType),
                .. SearchOnlineSeries(itemName, itemType),
                .. SearchSeasons(itemName, itemType),
                .. SearchRevenge(itemName, itemType),
                .. SearchDailyRaces(itemName, itemType),
            ]
            : SearchLottery(itemName, itemType);
        // Only a type the crate search doesn't know leaves the list empty, and VIP crates are then
        // named. OrderBy is stable and puts false first: junkyard off, classic on, VIP off becomes
        // classic, junkyard, VIP.
        return places.Count == 0
            ? [At(ItemFinderSource.LotteryVip, true)]
            : [.. places.OrderBy(place => !place.isActive)];
    }

    /// <summary>
    /// Returns one entry in every case. Before the stock is loaded, a material is shown as active
    /// and a piece as inactive.
    /// </summary>
    public List<ItemFinderResult> SearchJunkyard(string name, string type)
    {
        // With no stock to look through, trust that materials come round again.
        var junkyard = Junkyard.Instance;
        return
        [
            At(
                ItemFinderSource.Junkyard,
                junkyard.IsInitialized() ? Sells(junkyard.Available, name, type) : type == ItemTypes.Material
            ),
        ];
    }

    public List<ItemFinderResult> SearchLottery(string name, string type)
    {
        // Rebuilds the pools so that the answer fits the present inventory and events. This also
        // resets the showcase reel and may replace featured items.
        var crates = Lottery.UpToDate();

        // Both pools are set by the Initialize call inside UpToDate.
        var classic = crates.classicData!;
        var vip = crates.vipData!;
        // Pieces are reported as inactive for classic crates and, for VIP crates, as active while
        // any remain at any rarity. Currency is not looked up and always points to VIP crates.
        return type switch
        {
            ItemTypes.Material =>
            [
                At(ItemFinderSource.Lottery, classic.IsMaterialAvailableForDrop(name)),
                At(ItemFinderSource.LotteryVip, vip.IsMaterialAvailableForDrop(name)),
            ],
            ItemTypes.Piece =>
            [
                At(ItemFinderSource.Lottery, false),
                At(
                    ItemFinderSource.LotteryVip,
                    vip.GetRemainigCollectableItemsCountFor(name, 0, Items.RarityCount - 1) > 0
                ),
            ],
            ItemTypes.Currency => [At(ItemFinderSource.LotteryVip, true)],
            _ => [],
        };
    }

    public List<ItemFinderResult> SearchOnlineCupStore(string name, string type)
    {
        // The stock is read only while the cup is running, as the test below stops at a false
        // value.
        bool open = OnlineEventsManager.Instance.onlineCup.IsAlive;
        return
        [
            At(ItemFinderSource.OnlineCupStore, open && Sells(OnlineCupStore.Instance.Available, name, type)),
        ];
    }

    // The finder never points to the series, the campaign or revenge races.
    public List<ItemFinderResult> SearchOnlineSeries(string name, string type) => [];

    public List<ItemFinderResult> SearchSeasons(string name, string type) => [];

    public List<ItemFinderResult> SearchRevenge(string name, string type) => [];

    public List<ItemFinderResult> SearchDailyRaces(string name, string type)
    {
        var profile = UserSettings.Instance;
        // Must run before the status is read below, so that the status reflects the current time.
        profile.UpdateDailyEventsTimer();
        // Needs the player's level, running events and a loaded event list, all three, before
        // rewards are looked at.
        bool open =
            PlayerLevel.Level >= Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.DailyRaces)
            && profile.GetDailyEventsStatus() == DailyEventStatus.Alive
            && SeasonController.Instance.GetDailyEventsList() != null;
        return [At(ItemFinderSource.DailyRaces, open && DailyRewardsLeft(profile).Any(Matches))];

        // A material must match the whole name. A piece matches when the reward contains the name,
        // so a collection's name finds its pieces, and pieces already consumed don't count.
        bool Matches(string reward) =>
            type switch
            {
                ItemTypes.Material => reward.StartsWith("m_") && reward == name,
                ItemTypes.Piece => reward.StartsWith("c_")
                    && reward.Contains(name)
                    && !profile.IsCollectableConsumed(reward),
                _ => false,
            };
    }

    /// <summary>
    /// Yields the rewards of races not yet run. The second index is the race and the first the
    /// slot: with 2 of 5 races completed it reads races 2, 3 and 4. A negative count starts at 0,
    /// and empty slots are skipped.
    /// </summary>
    static IEnumerable<string> DailyRewardsLeft(UserSettings profile)
    {
        string?[,] rewards = profile.dailyRewardsMain;
        for (int race = Math.Max(0, profile.DailyRacesCompleted); race < rewards.GetLength(1); race++)
        for (int slot = 0; slot < rewards.GetLength(0); slot++)
            if (rewards[slot, race] is { } reward)
                yield return reward;
    }

    /// <summary>
    /// Looks only at each offer's GetItem. The type must agree; pieces are then matched through
    /// CollectionNames.Holds, other items by exact name.
    /// </summary>
    static bool Sells(IEnumerable<MarketOffer> offers, string name, string type) =>
        offers
            .Select(offer => offer.GetItem())
            .Any(item =>
                item.type == type
                && (type == ItemTypes.Piece ? CollectionNames.Holds(name, item.name) : item.name == name)
            );

    static ItemFinderResult At(ItemFinderSource source, bool active) =>
        new() { source = source, isActive = active };
}
