namespace Darodo.Career;

/// <summary>One online race at a time, with a world ranking that pays out when the cup ends.</summary>
public sealed partial class OnlineCup() : OnlineEvent(FeatureUnlock.OnlineCup)
{
    const int FirstUniqueId = 300;

    public SeasonController.PvpEvent pvpEvent = new();

    /// <summary>What the player collected at the end of the cup.</summary>
    public List<Item> rewards = [];
    public List<OnlineCupRewardTier> rewardTiers = [];

    /// <summary>What the last race earned.</summary>
    public List<OnlineCupPointsData> pointsData = [];

    // The player's standing; negative before their first race.
    public int rank;
    public int percent;
    public int rating;

    public void InitializeEvent(SeasonController.PvpEvent race)
    {
        pvpEvent = race;
        race.eventUniqueID = FirstUniqueId + race.eventID;
        InitializeRankings(race.pvpWorldCupRank, race.pvpWorldCupPercent, race.pvpWorldCupRating);
        rewardTiers = [.. (race.rewardItems ?? []).Select(TierOf)];
    }

    public void InitializeRankings(int rankIn, int percentIn, int ratingIn)
    {
        rank = rankIn;
        percent = percentIn;
        rating = ratingIn;
    }

    public void InitializeRewards(Json items) => rewards = Item.ReadAll(items);

    public void InitializePointsData(Json lines) =>
        pointsData = [
            .. lines
                .Select(line => new OnlineCupPointsData
                {
                    points = line["pts"].Int,
                    source = EnumHandler.GetOnlineCupPointsSourceGivenStringId(line["src"].Text),
                })
                .Where(line => line.source != OnlineCupPointsSource.None),
        ];

    public bool IsFirstRace() => rank < 0 || rating < 0 || percent < 0;

    /// <summary>The index of the first reward tier that the player's standing reaches, or -1.</summary>
    public int TierReached() =>
        IsFirstRace() ? -1 : rewardTiers.FindIndex(tier => rank < tier.rank || percent < tier.percent);

    public SeasonController.PvpEvent GetEvent() => pvpEvent;

    // The server puts the tier into the reward's level: -3 is the best three players, 10 the best tenth.
    static OnlineCupRewardTier TierOf(Item reward)
    {
        var tier = new OnlineCupRewardTier();
        tier.Initialize(reward.level, reward.level, reward);
        return tier;
    }
}
