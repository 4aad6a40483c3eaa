namespace Darodo.Career;

// The reward cards of every kind of event.
public sealed partial class SeasonController
{
    const int RewardCards = 3;

    static readonly float[] blueprintMissChances =
    [
        HardcodedBalance._PRODUCTION_DAILY_RACE_BLUEPRINTS_MISS_CHANCE_POS0,
        HardcodedBalance._PRODUCTION_DAILY_RACE_BLUEPRINTS_MISS_CHANCE_POS1,
        HardcodedBalance._PRODUCTION_DAILY_RACE_BLUEPRINTS_MISS_CHANCE_POS2,
    ];

    public List<Item> GetChapterRewardMockups(RaceEventType eventTypeIn, RaceEvent raceEventIn) =>
        AsCards(
            eventTypeIn is RaceEventType.Seasons or RaceEventType.Revenge
                ? [ItemOf(raceEventIn.rewardChapter)]
                : []
        );

    /// <summary>The cards that an event offers for a finishing position (0 is first).</summary>
    /// <param name="forceFirstTimeEvent">Makes no difference: every campaign run is a first one.</param>
    public List<Item> GetRewardMockups(
        RaceEventType eventTypeIn,
        RaceEvent raceEventIn,
        bool forceFirstTimeEvent,
        int position
    ) =>
        AsCards(
            eventTypeIn switch
            {
                RaceEventType.Seasons => CampaignRewards(raceEventIn),
                RaceEventType.Revenge => DailyRewards(raceEventIn.eventID, position) is [_, ..] daily
                    ? daily
                    : CampaignRewards(raceEventIn),
                RaceEventType.CashRace => [ItemOf(Currencies.Cash)],
                RaceEventType.OnlineCup => [(raceEventIn as PvpEvent)?.rewardItemsAux?.FirstOrDefault()],
                RaceEventType.OnlineSeries =>
                [
                    OnlineEventsManager
                        .Instance.onlineSeries.GetRewardTiers()
                        .ElementAtOrDefault(raceEventIn.eventID)
                        ?.GetReward(),
                ],
                _ => [],
            }
        );

    static List<Item> AsCards(IEnumerable<Item?> rewards)
    {
        List<Item> cards = [.. rewards.OfType<Item>()];
        foreach (var card in cards)
        {
            if (card.type == ItemTypes.Material)
                card.SetRarity(Items.Instance.GetMaterialRarity(card.name));
            card.shirtIndex = cards.Count > 1 ? 1 : 0;
        }
        return cards;
    }

    static List<Item?> CampaignRewards(RaceEvent race)
    {
        List<Item?> rewards = [];
        for (int card = 0; card < RewardCards; card++)
        {
            string firstType = rewards.FirstOrDefault()?.type ?? NoReward;
            if (ItemOf(race.GetRewardName(card, firstType, firstTimeEvent: true)) is { } item)
                rewards.Add(rewards.Exists(other => other?.name == item.name) ? ItemOf(Currencies.Cash) : item);
        }
        return rewards;
    }

    // None for a boss's later races, nor for any before the day's races are drawn.
    static List<Item?> DailyRewards(int race, int position) =>
        [
            .. Enumerable
                .Range(0, race < HardcodedBalance._PRODUCTION_MAX_DAILY_EVENTS_COUNT ? RewardCards : 0)
                .Select(card => ItemOf(DailyRewardName(card, race, position)))
                .OfType<Item>(),
        ];

    static string? DailyRewardName(int card, int race, int position)
    {
        var profile = UserSettings.Instance;
        string? main = profile.dailyRewardsMain[card, race];
        if (main == null || !IsBlueprint(main))
            return main;
        bool won =
            !profile.IsCollectableConsumed(main)
            && position >= 0
            && position < blueprintMissChances.Length
            && Utils.RandFloatInRange(0, 1) > blueprintMissChances[position];
        return won ? main : profile.dailyRewardsAux[card, race];
    }

    static Item? ItemOf(string? name) =>
        name is null or NoReward ? null : ItemGenerator.HelperGenerateItem(name);

    static bool IsBlueprint(string name) => name.StartsWith("c_", StringComparison.Ordinal);

    public partial class RaceEvent
    {
        /// <summary>
        /// The item id on one of the three cards, "0" for none. A first entry of "0" offers the other three
        /// as a mystery prize; otherwise the first entry is the only card, unless it is a blueprint that is used up.
        /// </summary>
        public string GetRewardName(int rewardIndex, string firstGeneratedRewardType, bool firstTimeEvent)
        {
            if (rewardIndex >= RewardCards)
                return Currencies.Cash;
            string first = Entry(0);
            if (first == NoReward || (first.Contains("currency") && !firstTimeEvent))
                return RewardAt(rewardIndex + 1);
            bool blueprintGiven = firstGeneratedRewardType == ItemTypes.Piece && firstTimeEvent;
            return rewardIndex == 0 || (IsBlueprint(first) && !blueprintGiven)
                ? RewardAt(rewardIndex)
                : NoReward;
        }

        string Entry(int slot) => reward.ElementAtOrDefault(slot) ?? NoReward;

        string RewardAt(int slot)
        {
            string name = Entry(slot);
            return IsBlueprint(name)
                ? NextMissingPiece(name) ?? (slot == 0 ? Entry(3) : Currencies.Cash)
                : name;
        }

        static string? NextMissingPiece(string piece)
        {
            string collection = Utils.GetCollectableStringCommonPart(piece);
            if (!int.TryParse(piece[collection.Length..], out int number))
                return null;
            for (int last = Items.Instance.GetMaxCollectablesFirstRarity(collection); number <= last; number++)
                if (!UserSettings.Instance.IsCollectableConsumed(collection + number))
                    return collection + number;
            return null;
        }
    }
}
