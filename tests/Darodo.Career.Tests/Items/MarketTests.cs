/*
 * Covers where items can be had outside a plain grant: the Junkyard and cup store stocks, the
 * ItemFinder that searches them along with crates and daily races, and the rule that crates leave
 * certain items to running online events. Stocks are filled from JSON offers, a list of sold
 * indices and, for the Junkyard, a list of prices. The finder and the crate pools then read those
 * shared singletons, so each test fills the stocks before it asks.
 */
namespace Darodo.Career.Tests.Items;

public class MarketTests : SmallCatalogueTest
{
    /// <summary>
    /// Each inner array is one offer and repeated entries become its amount, so the first sells
    /// three m_1. The sold and price lists refer to offers by their position here.
    /// </summary>
    static readonly Json Offers = Json.Parse(
        """
        [
          [{ "name": "m_1", "type": "m" }, { "name": "m_1", "type": "m" }, { "name": "m_1", "type": "m" }],
          [{ "name": "m_2", "type": "m" }],
          [{ "name": "c_oscar_pro_2", "type": "c" }],
          [{ "name": "c_oil_1", "type": "c" }],
          []
        ]
        """
    );

    static Junkyard Yard => Junkyard.Instance;

    [Fact]
    public void Sold_needless_and_empty_offers_are_unavailable_and_a_stray_index_is_ignored()
    {
        Give("c_oil_1");

        // Index 1 is sold, while 17 and -1 fall outside the five offers and must be ignored. Offer
        // 3 is unavailable because its piece is held, and offer 4 because it is empty. A price
        // entry of 1 means soft currency and 2 does not.
        Yard.InitializeStock(Offers, Json.Array(1, 17, -1), Json.Array(1, 0, 2, 1, 1), 60);

        Assert.Equal(
            [false, true, false, true, true],
            Enumerable.Range(0, 5).Select(index => Yard.GetItem(index).IsSoldOut())
        );
        Assert.Equal(
            (3, true, false),
            (Yard.GetItem(0).GetItem().amount, Yard.GetItem(0).IsSoldForSoft(), Yard.GetItem(2).IsSoldForSoft())
        );
    }

    [Fact]
    public void A_failed_or_ill_priced_answer_empties_the_stock()
    {
        // Two price entries for five offers make the answer unusable. The cup store is filled
        // first, so the null answer has to clear an existing stock rather than merely fail to
        // create one.
        Yard.InitializeStock(Offers, Json.Array(), Json.Array(1, 0), 60);
        OnlineCupStore.Instance.InitializeStock(Offers, Json.Array(), 60);
        OnlineCupStore.Instance.InitializeStock(null, null, -1);

        Assert.False(Yard.IsInitialized() || OnlineCupStore.Instance.IsInitialized());
    }

    /// <summary>
    /// A minus marks a place that doesn't have the item now, and those follow the active ones. m_2
    /// is inactive at the Junkyard because its offer is sold. Pieces are looked up by collection,
    /// so c_oscar_pro finds c_oscar_pro_2 there while plain c_oscar must not.
    /// </summary>
    [Theory]
    [InlineData("m_1", "m", "Junkyard Lottery LotteryVip -OnlineCupStore -DailyRaces")]
    [InlineData("m_2", "m", "Lottery LotteryVip -Junkyard -OnlineCupStore -DailyRaces")]
    [InlineData("m_13", "m", "LotteryVip -Junkyard -Lottery -OnlineCupStore -DailyRaces")]
    [InlineData("c_oscar", "c", "LotteryVip -Junkyard -Lottery -OnlineCupStore -DailyRaces")]
    [InlineData("c_oscar_pro", "c", "Junkyard -Lottery -LotteryVip -OnlineCupStore -DailyRaces")]
    [InlineData("booster_nitro", "b", "LotteryVip")]
    public void The_finder_lists_first_the_places_that_have_the_item(string name, string type, string expected)
    {
        Yard.InitializeStock(Offers, Json.Array(1), Json.Array(1, 1, 1, 1, 1), 60);

        var places = ItemFinder.Instance.WhereToFindItem(name, type);

        Assert.Equal(
            expected,
            string.Join(' ', places.Select(place => (place.isActive ? "" : "-") + place.source))
        );
    }

    [Fact]
    public void The_finder_no_longer_leads_to_the_crates_once_their_last_piece_is_held()
    {
        static bool InCrates() => ItemFinder.Instance.SearchLottery("c_oil", "c")[1].isActive;
        Assert.True(InCrates());

        Give("c_oil_2"); // the first piece is only to be won

        Assert.False(InCrates());
    }

    [Fact]
    public void The_finder_sees_the_prizes_of_daily_races_not_yet_run()
    {
        static bool InDailies(string name) => ItemFinder.Instance.SearchDailyRaces(name, "m")[0].isActive;
        _ = Profile;
        PlayerLevel.Init(3, 0);
        // The result is dropped: this search runs before the reward table is written, so that
        // anything a first search sets up can't replace m_13.
        InDailies("m_1");
        Profile.dailyRewardsMain[1, 0] = "m_13";

        Assert.True(InDailies("m_13"));
        Profile.IncrementDailyRaceProgress();
        Assert.False(InDailies("m_13"));
    }

    /// <summary>
    /// While events are alive, crates give up both oscar pieces of the unsold first offer and m_12,
    /// a series reward of rarity 3. c_oil_2 stays because its offer is sold, m_51 because rarity 2
    /// is too low, and m_1 although the store offers it.
    /// </summary>
    [Theory]
    [InlineData(OnlineEventStatus.Alive, "c_oscar_2 c_oscar_3 m_12")]
    [InlineData(OnlineEventStatus.Waiting, "")]
    public void Crates_leave_the_pieces_and_rare_materials_of_running_online_events_to_those(
        OnlineEventStatus status,
        string leftOut
    )
    {
        OpenOnlineEvents(status);
        OnlineEventsManager.Instance.onlineSeries.InitializeRewards(
            Json.Parse("""[{"name":"m_12","type":"m","rarity":3}, {"name":"m_51","type":"m","rarity":2}]"""),
            2
        );
        OnlineCupStore.Instance.InitializeStock(
            Json.Parse(
                """
                [
                  [{"name":"c_oscar_2","type":"c"}, {"name":"c_oscar_3","type":"c"}],
                  [{"name":"c_oil_2","type":"c"}],
                  [{"name":"m_1","type":"m"}]
                ]
                """
            ),
            Json.Array(1),
            60
        );

        // The pool is fetched only after the rewards and the stock are in place, since it has to
        // reflect both.
        var pool = Lottery.UpToDate().GetVipCratesBalanceData()!;

        var held = pool.materialItems.Concat(pool.collectableItems).Select(entry => entry.GetName());
        string[] offered = ["c_oscar_2", "c_oscar_3", "c_oil_2", "m_1", "m_12", "m_51"];
        Assert.Equal(leftOut, string.Join(' ', offered.Except(held)));
    }

    [Fact]
    public void Crates_stop_featuring_a_material_that_they_leave_to_the_cup_store()
    {
        static string[] Featured() =>
            [Lottery.GetFeaturedItem(true)!.name, Lottery.GetFeaturedItem(false)!.name];
        OpenOnlineEvents(OnlineEventStatus.Alive);
        // Owning the car and the weapon forces both crates to feature materials, which the later
        // check on before confirms.
        Profile.CarAdded(CarIDs.Oscar);
        Profile.WeaponAdded(WeaponType.Oil);
        Lottery.Instance.Initialize();
        string[] before = Featured();

        // The offers carry rarity 3 so that the crates give the materials up, and the second
        // Initialize is what makes them choose again.
        var offers = before.Select(name => $$"""[{"name":"{{name}}","type":"m","rarity":3}]""");
        OnlineCupStore.Instance.InitializeStock(Json.Parse($"[{string.Join(',', offers)}]"), Json.Array(), 60);
        Lottery.Instance.Initialize();

        Assert.All(before, name => Assert.StartsWith("m_", name));
        Assert.Empty(Featured().Intersect(before));
    }

    static void OpenOnlineEvents(OnlineEventStatus status)
    {
        _ = Profile;
        // Both level gates are lowered to 0 before the status is set, so a new player's level
        // can't keep the events closed.
        Economy.lockedFeatureLevel = 0;
        var online = OnlineEventsManager.Instance;
        online.onlineCup.levelRequirement = 0;
        online.ResetEventsStatus(status);
    }
}
