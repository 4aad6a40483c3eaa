/*
 * Draws the rewards after a race. DrawItem picks a mock-up from dropList, Generate chooses a
 * generator by the mock-up's name, and AnyFrom steps in where that yields nothing. Pool sets the
 * drop type and level that they all work with. A won duel also adds a chapter reward to
 * chapterRewards, which DrawItem empties first.
 */
namespace Darodo.Game;

// From a reward's mock-up to the real item.
public sealed partial class CardsPanel
{
    /// <summary>Makes the reward that the outro of the duel's chapter hands over.</summary>
    public static void PrepareChapterReward(RaceEventType kind, SeasonController.RaceEvent duel)
    {
        DataLocal pool = Pool(kind, duel);
        List<Item> mockups = SeasonController.Instance.GetChapterRewardMockups(kind, duel);
        Item? item = mockups.Count > 0 ? Generate(pool, Rng.Pick(mockups).name) : null;
        // Only currency generated from a mock-up is multiplied; the fallback below keeps its
        // amount.
        if (item?.type == ItemTypes.Currency)
            item.amount *= HardcodedBalance._PRODUCTION_CHAPTER_REWARD_AMOUNT_MULTIPLIER;
        chapterRewards.Add(item ?? AnyFrom(pool));
    }

    static DataLocal Pool() => Pool(SeasonController.eventType, Race);

    /// <summary>
    /// Revenge and cash races draw at the level of the opponents, all others at the player's own.
    /// </summary>
    static DataLocal Pool(RaceEventType kind, SeasonController.RaceEvent race) =>
        kind is RaceEventType.Revenge or RaceEventType.CashRace
            ? new(DropType.Revenge, race.averageEnemyLevel, Profile.eventProgress.LastPlayedEventID)
            : new(DropType.Seasons, PlayerLevel.Level, Profile.eventProgress.LastPlayedEventID);

    static Item AnyFrom(DataLocal pool) =>
        ItemGenerator.GenerateRandomItem(pool, forceSameRarity: false, excludeGeneratedCollectables: true)
        ?? ItemGenerator.GenerateCurrencyItem(pool, Cash);

    static Item TakeServerItem()
    {
        if (Profile.PopReceivedItem() is not { } item)
            return AnyFrom(Pool());
        // A series pays when it is cashed out.
        item.isPending |= SeasonController.eventType == RaceEventType.OnlineSeries;
        return item;
    }

    Item DrawItem()
    {
        chapterRewards.Clear();
        // Counts a race on every call, so draw once per race.
        Profile.Races_comp++;
        DataLocal pool = Pool();
        List<Item> better = dropList.FindAll(mockup => mockup.name != Cash);
        // The first completion leaves cash out of the draw if anything else is listed: from cash,
        // a material and a collectable, only the last two can come up.
        Item? item = Generate(
            pool,
            Rng.Pick(pveRaceCompletedFirstTime && better.Count > 0 ? better : dropList).name
        );
        // Replaces the generated amount altogether. The multiplier is looked up by eventID, which
        // must exist in that table.
        if (item?.type == ItemTypes.Currency && SeasonController.eventType == RaceEventType.CashRace)
            item.amount =
                Economy.Instance.GetLevelFinish(Race.averageEnemyLevel, 0)
                * Economy.Instance.economySettings.cashEventsRewardMultiplier[Race.eventID];
        // Positions count from 0, so this is a won duel.
        if (Race.raceMode == RaceType.Duel && RaceResults.playerResult.position == 0)
            CloseChapter(SeasonController.eventType);
        return item ?? AnyFrom(pool);
    }

    static void CloseChapter(RaceEventType kind)
    {
        // The pending outro is stored as 1 for Seasons and 2 for Revenge. Other kinds store none
        // but still get a chapter reward.
        if (kind is RaceEventType.Seasons or RaceEventType.Revenge)
            LocalSettings.Set(SeasonOutroPrefab.PendingKey, kind == RaceEventType.Seasons ? 1 : 2);
        PrepareChapterReward(kind, Race);
    }

    /// <summary>
    /// Tests "currency" anywhere in the name before the prefixes. A collectable that is missing or
    /// has a rarity above 0 is swapped for a random item; an unknown prefix gives null, which the
    /// callers replace through AnyFrom.
    /// </summary>
    static Item? Generate(DataLocal pool, string name)
    {
        if (name.Contains("currency"))
            return ItemGenerator.GenerateCurrencyItem(pool, name);
        if (name.StartsWith("c_"))
            return ItemGenerator.GenerateCollectableItem(pool, name) is { rarity: <= 0 } piece
                ? piece
                : AnyFrom(pool);
        if (!name.StartsWith("m_"))
            return null;
        Item material = ItemGenerator.GenerateMaterialItem(pool, name);
        material.rarity = Items.Instance.GetMaterialRarity(name);
        return material;
    }
}
