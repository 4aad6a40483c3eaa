using static Darodo.Career.SeasonController;

namespace Darodo.Career;

/// <summary>A chain of online races across the map, each with a reward.</summary>
public sealed partial class OnlineSeries() : OnlineEvent(FeatureUnlock.OnlineSeries)
{
    const int FirstUniqueId = 400;
    const int NothingToCollect = 2;
    const int RacesPerCity = 3;
    const int FillerCash = 1000;

    public List<PvpEvent> pvpEvents = [];
    public List<Item> rewardsMain = [];

    /// <summary>For each race, what is given in place of a blueprint that the player cannot use.</summary>
    public List<Item> rewardsAux = [];

    /// <summary>The blueprints that the server has reserved for this series.</summary>
    public List<Item> customCollectableItems = [];

    /// <summary>Below 2, rewards wait to be collected; 1 means that the series was won.</summary>
    public int rewardsStatus = NothingToCollect;
    public int startedRacesCount;
    public int winRacesCount;

    /// <summary>Puts the races in the order that their <c>extra1</c> gives; those without a place of their own are left out.</summary>
    /// <exception cref="InvalidDataException">A race lacks its reward.</exception>
    public void InitializeEvents(List<PvpEvent> races)
    {
        pvpEvents =
        [
            .. races
                .Where(race => race.extra1 >= 0 && race.extra1 < races.Count)
                .DistinctBy(race => race.extra1)
                .OrderBy(race => race.extra1),
        ];
        LayOutOnMap();
        rewardsStatus = NothingToCollect;
        rewardsAux = [.. pvpEvents.Select(race => race.rewardItemsAux?.FirstOrDefault() ?? Filler())];
        rewardsMain = WithReservedBlueprints(pvpEvents.Select(MainRewardOf));
    }

    public void InitializeCustomCollectableItems(Json items) => customCollectableItems = Item.ReadAll(items);

    /// <summary>Takes the rewards that the server has really granted.</summary>
    public void InitializeRewards(Json items, int rewardsStatusIn)
    {
        rewardsStatus = rewardsStatusIn;
        rewardsMain = Item.ReadAll(items);
        rewardsAux = [.. rewardsMain.Select(_ => Filler())];
        customCollectableItems = rewardsMain.FindAll(IsBlueprint);
    }

    public void SetStartWinCount(int startCountIn, int winCountIn)
    {
        startedRacesCount = startCountIn;
        winRacesCount = winCountIn;
    }

    /// <summary>0 after a lost race, 2 when the whole series was won, otherwise 1.</summary>
    public int GetResultPerformance() =>
        startedRacesCount != winRacesCount ? 0
        : startedRacesCount == pvpEvents.Count ? 2
        : 1;

    public int GetActiveEventIndex() =>
        Math.Max(pvpEvents.FindIndex(race => race.onlineEventStatus == OnlineEventStatus.Alive), 0);

    public List<Item> GetRewards()
    {
        var rewards = WithReservedBlueprints(rewardsMain);
        for (int i = 0; i < rewards.Count; i++)
        {
            if (IsBlueprint(rewards[i]) && UserSettings.Instance.IsCollectableConsumed(rewards[i].name))
                rewards[i] = rewardsAux[i];
            rewards[i].isPending = false;
        }
        return rewards;
    }

    public List<Item> GetCollectedRewards() => rewardsStatus < NothingToCollect ? GetRewards() : [];

    public List<OnlineSeriesRewardTier> GetRewardTiers()
    {
        int active = GetActiveEventIndex();
        var tiers = new List<OnlineSeriesRewardTier>();
        foreach (var (i, reward) in GetRewards().Index())
        {
            reward.isPending = true;
            var tier = new OnlineSeriesRewardTier();
            tier.Initialize(active >= i, active == i, reward);
            tiers.Add(tier);
        }
        return tiers;
    }

    /// <summary>The races of the city that lies so many cities after that of the given race, as far as they are near it.</summary>
    public List<PvpEvent> GetAllEventsForCity(int activeEventIndex, int cityOffset)
    {
        int active = pvpEvents.FindIndex(race => race.eventID == activeEventIndex);
        if (active < 0)
            return [];
        int city = pvpEvents[active].cityIndex + cityOffset;
        int first = active - RacesPerCity + RacesPerCity * Math.Min(cityOffset, 0);
        int end = active + RacesPerCity + RacesPerCity * Math.Max(cityOffset, 0);
        return [.. pvpEvents.Where((race, i) => i >= first && i < end && race.cityIndex == city)];
    }

    static bool IsBlueprint(Item item) => item.type == ItemTypes.Piece;

    static Item Filler() => ItemGenerator.HelperGenerateCurrencyItem(Currencies.Cash, FillerCash);

    static Item MainRewardOf(PvpEvent race) =>
        race.rewardItems switch
        {
            null => Filler(),
            [{ type: not "" } first, ..] => first,
            _ => throw new InvalidDataException($"Series race {race.extra1} has no reward."),
        };

    void LayOutOnMap()
    {
        int city = 0;
        foreach (var (i, race) in pvpEvents.Index())
        {
            if (i > 0 && race.TrackID != pvpEvents[i - 1].TrackID)
                city++;
            race.cityIndex = city;
            race.eventID = race.extra1;
            race.eventUniqueID = FirstUniqueId + race.eventID;
            race.posX = genericEventPosX[race.eventID];
            race.posY = genericEventPosY[race.eventID];
        }
    }

    // Each blueprint stands for the next reserved one, or for its race's other reward once those have run out.
    List<Item> WithReservedBlueprints(IEnumerable<Item> rewards)
    {
        var reserved = new Queue<Item>(customCollectableItems);
        return
        [
            .. rewards.Select(
                (reward, i) =>
                    !IsBlueprint(reward) ? reward
                    : reserved.TryDequeue(out var blueprint) ? blueprint
                    : rewardsAux[i]
            ),
        ];
    }
}
