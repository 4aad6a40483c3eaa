/*
 * Turns a mock-up, of which only the name is used, into the item the player gets. DrawItem picks
 * from the cards on show, while DrawPrize picks from freshly fetched mock-ups without touching the
 * profile; both go through DrawFrom and Generate. TakeServerItem serves online races instead. A
 * won duel also fills chapterRewards for the outro. Where no item can be made, AnyFrom supplies a
 * random one.
 */
namespace Darodo.Menus;

// From a reward's mock-up to the real item.
public sealed partial class CardsPanel
{
    internal static bool ClosesChapter =>
        Race.raceMode == RaceType.Duel && RaceResults.playerResult.position == 0;

    /// <summary>The value of <see cref="UserSettings.PendingOutroKey"/> after a won duel.</summary>
    internal static int OutroToShow =>
        SeasonController.eventType switch
        {
            RaceEventType.Seasons => 1,
            RaceEventType.Revenge => 2,
            _ => 0,
        };

    /// <summary>Makes the reward that the outro of the duel's chapter hands over.</summary>
    public static void PrepareChapterReward(RaceEventType kind, SeasonController.RaceEvent duel)
    {
        var pool = Pool(kind, duel);
        var mockups = SeasonController.Instance.GetChapterRewardMockups(kind, duel);
        // Without mock-ups the item stays null and is replaced by a random one below.
        var item = mockups.Count > 0 ? Generate(pool, Rng.Pick(mockups).name) : null;
        if (item?.type == ItemTypes.Currency)
            item.amount *= HardcodedBalance._PRODUCTION_CHAPTER_REWARD_AMOUNT_MULTIPLIER;
        chapterRewards.Add(item ?? AnyFrom(pool));
    }

    /// <summary>Draws one of the race's rewards, and grants nothing.</summary>
    internal static Item DrawPrize() => DrawFrom(Mockups());

    static DataLocal Pool() => Pool(SeasonController.eventType, Race);

    /// <summary>
    /// Revenge and cash races scale rewards by the opponents' average level, other races by the
    /// player's own.
    /// </summary>
    static DataLocal Pool(RaceEventType kind, SeasonController.RaceEvent race) =>
        kind is RaceEventType.Revenge or RaceEventType.CashRace
            ? new(DropType.Revenge, race.averageEnemyLevel, Profile.eventProgress.LastPlayedEventID)
            : new(DropType.Seasons, PlayerLevel.Level, Profile.eventProgress.LastPlayedEventID);

    /// <summary>
    /// Cash is the last resort when the generator returns nothing.
    /// </summary>
    static Item AnyFrom(DataLocal pool) =>
        ItemGenerator.GenerateRandomItem(pool, forceSameRarity: false, excludeGeneratedCollectables: true)
        ?? ItemGenerator.GenerateCurrencyItem(pool, Currencies.Cash);

    static Item TakeServerItem()
    {
        // Popping takes the item off the profile, so this must run once per claim.
        if (Profile.PopReceivedItem() is not { } item)
            return AnyFrom(Pool());
        // A series pays when it is cashed out.
        item.isPending |= SeasonController.eventType == RaceEventType.OnlineSeries;
        return item;
    }

    Item DrawItem()
    {
        // Cleared before PrepareChapterReward adds to it, so rewards from an earlier duel do not
        // reach this outro.
        chapterRewards.Clear();
        Profile.Races_comp++;
        var item = DrawFrom(dropList);
        if (!ClosesChapter)
            return item;
        // Event types without an outro give 0 and leave the stored setting as it was.
        if (OutroToShow != 0)
            LocalSettings.Set(UserSettings.PendingOutroKey, OutroToShow);
        PrepareChapterReward(SeasonController.eventType, Race);
        return item;
    }

    static Item DrawFrom(List<Item> mockups)
    {
        var pool = Pool();
        // On a first completion cash is left out as long as something else is offered: from cash
        // and one material, the material is certain. Later runs pick among the whole list.
        var better = mockups.FindAll(mockup => mockup.name != Currencies.Cash);
        var item = Generate(
            pool,
            Rng.Pick(pveRaceCompletedFirstTime && better.Count > 0 ? better : mockups).name
        );
        // A cash race pays its own purse, whatever amount the generator chose.
        if (item?.type == ItemTypes.Currency && SeasonController.eventType == RaceEventType.CashRace)
            item.amount = Economy.Instance.GetCashRacePurse(Race);
        return item ?? AnyFrom(pool);
    }

    /// <summary>
    /// The name decides the kind of item, and null for an unknown name tells the caller to use
    /// AnyFrom. The currency test comes first, so it wins over the prefixes.
    /// </summary>
    static Item? Generate(DataLocal pool, string name)
    {
        if (name.Contains("currency"))
            return ItemGenerator.GenerateCurrencyItem(pool, name);
        // A collectable of rarity above 0, or none at all, is swapped for a random item.
        if (name.StartsWith("c_"))
            return ItemGenerator.GenerateCollectableItem(pool, name) is { rarity: <= 0 } piece
                ? piece
                : AnyFrom(pool);
        if (!name.StartsWith("m_"))
            return null;
        var material = ItemGenerator.GenerateMaterialItem(pool, name);
        material.rarity = Items.Instance.GetMaterialRarity(name);
        return material;
    }
}
