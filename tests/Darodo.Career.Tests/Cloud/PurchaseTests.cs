/*
 * Buys goods through the premium purchase request and compares the balances, the goods received
 * and the reported event with price tables that the constructor edits. Entry turns a short text
 * into one request line, and Buy wraps one or more lines in a request and returns the event as
 * text. The stores and crates also need CloudRequestGetOnlineItems first, which loads their offers
 * or clocks. SaveAndRestart and TickClock then show what outlasts a restart and what time renews.
 */
using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Career.Tests.Cloud;

public sealed class PurchaseTests : CloudTest
{
    /// <summary>
    /// The first number is the outcome: 1 for bought, 0 for a slot already sold, and a negative
    /// number for the amount that was lacking.
    /// </summary>
    const string Done = "premiumPurchaseSuccess 1 -1 -1";

    public PurchaseTests()
    {
        // Round prices, and credits where the shipped tables ask only for cash.
        EditData(
            "economy2.json",
            economy =>
            {
                void Set(string table, string key, int price) =>
                    economy[table].ToList().ForEach(row => row[key] = price);
                Set("materials_price", "cpsu", 3);
                Set("materials_price", "cpi", 4);
                Set("collectables_price", "cpu", 20);
                Set("car_purchase", "prem", 90);
                Set("weapon_purchase", "prem", 35);
                Set("boosters_purchase", "prem", 6);
                Set("customization", "prem", 7);
                // This must follow the line that sets the whole table to 7, or it would be
                // overwritten. The test cases show that paint_windows is charged by this row.
                economy["customization"].First(row => row["param"].Text == "paint_rims")["prem"] = 8;
                economy["economy_settings"][3]["value"] = 1;
            }
        );
        EditData(
            "globals2.json",
            table => table["globals"][(int)GlobalClass.GlobalParam.TicketRefillCost2]["value"] = 13
        );
        Register();
        // Every test counts from these balances. Cash is not set here and stands at 500 in the new
        // profile.
        Profile.Credits = 500;
        Profile.Xp = 5000;
        Profile.Medals = 1000;
    }

    /// <summary>
    /// Counts multiply the unit price: three m_73 at 4 make 12, and two unlocks at 20 make 40. With
    /// an empty category the name alone decides, as for the mortar at 35.
    /// </summary>
    [Theory]
    [InlineData("install", "upgrade_speed_install", "upgrade_level=2 extra0=0", 3, "")]
    [InlineData("install", "upgrade_missile_install", "upgrade_level=2 extra0=0", 3, "")]
    [InlineData("importm", "m_73", "extra0=3", 12, "m_73 m_73 m_73")]
    [InlineData("car", "5", "", 90, "")]
    [InlineData("unlockc", "21", "extra0=2", 40, "")]
    [InlineData("tickets", "cupTicket", "extra0=1 extra1=2", 13, "")]
    [InlineData("booster", "booster_nitro", "", 6, "booster_nitro")]
    [InlineData("customization", "paint_chameleon", "", 7, "")]
    [InlineData("customization", "paint_windows", "", 8, "")]
    [InlineData("", "weapon_mortar", "", 35, "")]
    [InlineData("", "booster_shield", "", 6, "booster_shield")]
    public void A_deal_costs_what_the_tables_say(
        string category,
        string name,
        string extras,
        int price,
        string items
    )
    {
        // One credit too few must be answered with -1 and take nothing. The exact price must then
        // leave zero credits and the other three balances as they were.
        Profile.Credits = price - 1;
        Assert.Equal("premiumPurchaseSuccess -1 -1 -1", Buy(Entry(category, name, extras)));
        Profile.Credits = price;
        Assert.Equal(Done, Buy(Entry(category, name, extras)));
        Assert.Equal((0, 5000, 1000, 500), (Profile.Credits, Profile.Xp, Profile.Medals, Profile.Cash));
        Assert.Equal(items, string.Join(' ', Received.Select(item => item.name)));
    }

    /// <summary>
    /// A negative count is the costly case: -5 pieces at 4 would add 20 credits if it were simply
    /// multiplied.
    /// </summary>
    [Theory]
    [InlineData("importm", "m_73", "extra0=-5")]
    [InlineData("importm", "c_rusty_pro_2", "extra0=1")]
    [InlineData("unlockc", "21", "extra0=-2")]
    [InlineData("car", "99", "")]
    [InlineData("lottery", "Vip_x500", "")]
    [InlineData("", "-1", "")]
    [InlineData("wearout", "car_rusty_rebuild", "")]
    public void What_is_not_for_sale_is_refused(string category, string name, string extras)
    {
        Assert.Equal("premiumPurchaseException", Buy(Entry(category, name, extras)));
        Assert.Equal(500, Profile.Credits);
    }

    [Fact]
    public void Credits_earned_and_at_once_spent_leave_an_exact_balance_after_a_sync_and_a_restart()
    {
        Succeed(CloudRequestSyncProfile);
        Profile.GiveCurrency(9, UserSettings.CreditsCode, "race");
        // Also earned in every frame that the request is on its way.
        int meanwhile = 0;
        // Earning in each frame moves the balance between sending and answer, so a reply that just
        // overwrote it would lose credits.
        new Node("Earner").Add(new Earner(() => meanwhile++));
        Assert.Equal(Done, Buy(Entry("fuel", "fuel")));
        // Stopped before the sum is made, or the balance would go on rising while it is compared.
        Find.All<Earner>().Single().Enabled = false;

        int exact = 500 + 9 + meanwhile - (int)GlobalClass.Instance.globals.fuelRefillCost;
        // Without this the test could pass with nothing earned while the request was under way.
        Assert.True(meanwhile > 0);
        Assert.Equal(exact, Profile.Credits);
        Succeed(CloudRequestSyncProfile);
        Assert.Equal(exact, Profile.Credits);
        SaveAndRestart();
        Succeed(CloudRequestSyncProfile);
        Assert.Equal((exact, 5000, 1000), (Profile.Credits, Profile.Xp, Profile.Medals));
    }

    [Fact]
    public void A_car_level_costs_experience_and_a_pack_of_boosters_their_sum()
    {
        var car = Profile.getCurrentCar()!;
        car.Exp = 10;
        Assert.Equal(Done, Buy(Entry("levelup", EnumHandler.Get_CarName_ByID(car.carID), "upgrade_level=0")));
        Assert.Equal(Done, Buy(Entry("booster", "booster_nitro"), Entry("booster", "booster_health")));
        // Two boosters at 6 take 500 down to 488. The car already had 10 experience, so the level
        // costs MaxExp less 10.
        Assert.Equal((488, 5000 - car.MaxExp + 10), (Profile.Credits, Profile.Xp));
        Assert.Equal(["b", "b"], Received.Select(item => item.type));
    }

    [Fact]
    public void One_premium_crate_a_day_is_free_and_the_clocks_outlast_a_restart()
    {
        int one = Economy.Instance.GetLotteryCost(1, true);
        int ten = Economy.Instance.GetLotteryCost(10, true);
        // A pack of ten is charged in full and leaves the free crate of the day unused, so the
        // single crate bought next costs nothing.
        Assert.Equal(Done, Buy(Entry("lottery", "Vip_x10", "extra0=m_73 extra1=m")));
        Assert.Equal((10, 500 - ten), (Received.Length, Profile.Credits));
        Assert.Equal(Done, Buy(Entry("lottery", "Vip_x1")));
        Assert.Equal((1, 500 - ten), (Received.Length, Profile.Credits));
        Succeed(() => CloudRequestGetOnlineItems(CrateTimersType, 1, 1));

        TickClock.Skip(TimeSpan.FromHours(1));
        SaveAndRestart();
        Assert.Equal(Done, Buy(Entry("lottery", "Vip_x1")));
        Assert.Equal(500 - ten - one, Profile.Credits);
        Succeed(() => CloudRequestGetOnlineItems(CrateTimersType, 0, 1));
        // An hour has passed, which fits clocks of 4 and 24 hours that ran on through the restart.
        Assert.Equal((3 * 3600, 23 * 3600), (Lottery.GetFreeCrateTime(true), Lottery.GetFreeCrateTime(false)));
    }

    [Fact]
    public void The_junkyard_stocks_wanted_materials_and_sells_each_slot_once_until_it_is_restocked()
    {
        Lottery.Instance.Initialize();
        Succeed(() => CloudRequestGetOnlineItems(JunkyardType, 0, 1));
        var offers = Junkyard.Instance.Available.ToList();
        Assert.Contains(
            offers[0].items[0].name,
            Lottery.Instance.GetElevatedItemsList(true).Select(name => name.Text)
        );
        // Distinct keeps the order of first appearance, so the first offer is one sold for soft
        // and both kinds are in stock.
        Assert.Equal([true, false], offers.Select(offer => offer.isSoldForSoft).Distinct());
        foreach (var (slot, offer) in offers.Index())
        {
            // Worked out before buying. Only the prem part of the cost is taken, and Cash must
            // stay at 500 even for offers with isSoldForSoft.
            long expected =
                Profile.Credits - Economy.Instance.GetJunkyardItemCost(offer.items, offer.isSoldForSoft).prem;
            Assert.Equal(Done, Buy(Entry("jkstore", offer.items[0].name, $"extra0={slot}")));
            Assert.Equal(offer.items.Select(item => item.name), Received.Select(item => item.name));
            // The same slot again answers 0 and takes nothing more.
            Assert.Equal(
                "premiumPurchaseSuccess 0 -1 -1",
                Buy(Entry("jkstore", offer.items[0].name, $"extra0={slot}"))
            );
            Assert.Equal((expected, 500), (Profile.Credits, Profile.Cash));
        }

        SaveAndRestart();
        Succeed(() => CloudRequestGetOnlineItems(JunkyardType, 0, 1));
        // Sold slots are still listed after a restart, but none of them is in stock.
        Assert.Equal((offers.Count, 0), (Junkyard.Instance.GetItemsCount(), Junkyard.Instance.GetStockCount()));
        // One second short of the time shown, the next request already finds the full stock and a
        // new count of four hours.
        TickClock.Skip(TimeSpan.FromSeconds(Junkyard.Instance.GetRefreshTime() - 1));
        Succeed(() => CloudRequestGetOnlineItems(JunkyardType, 0, 1));
        Assert.Equal(
            (offers.Count, 4 * 3600),
            (Junkyard.Instance.GetStockCount(), Junkyard.Instance.GetRefreshTime())
        );
    }

    [Fact]
    public void The_cup_store_takes_medals_and_keeps_a_slot_that_could_not_be_paid()
    {
        Succeed(() => CloudRequestGetOnlineItems(CupStoreType, 0, 1));
        var offer = OnlineCupStore.Instance.GetItem(1);
        var entry = Entry("ocstore", offer.items[0].name, "extra0=1");
        int price = Economy.Instance.GetOnlineCupStoreItemCost(offer.items).medals;
        // Five medals too few are reported as -5, and the slot must stay open, since the same
        // entry is bought right afterwards.
        Profile.Medals = price - 5;
        Assert.Equal("premiumPurchaseSuccess -5 -1 -1", Buy(entry));
        Profile.Medals = price + 1;
        Assert.Equal(Done, Buy(entry));
        Assert.Equal((1, 500, offer.items.Count), (Profile.Medals, Profile.Credits, Received.Length));
    }

    /// <summary>
    /// Extras are pairs parted by spaces, so "extra0=3 extra1=m" sets extra0 to "3" and extra1 to
    /// "m", both as strings. A pair without an equals sign would throw.
    /// </summary>
    static Json Entry(string category, string name, string extras = "")
    {
        var entry = new Json { ["name"] = name, ["category"] = category };
        foreach (
            string[]? pair in extras
                .Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(pair => pair.Split('='))
        )
            entry[pair[0]] = pair[1];
        return entry;
    }

    /// <summary>
    /// The name and category at the top repeat those of the first entry, so at least one entry must
    /// be given.
    /// </summary>
    string Buy(params Json[] entries) =>
        Ask(() =>
            CloudRequestPremiumPurchase(
                new()
                {
                    ["id"] = Profile.Id,
                    ["requests"] = Json.Array(entries),
                    ["name"] = entries[0]["name"],
                    ["category"] = entries[0]["category"],
                }
            )
        );

    sealed class Earner(Action earned) : Component
    {
        protected override void OnFrame()
        {
            Profile.GiveCurrency(1, UserSettings.CreditsCode, "test");
            // Called straight after the credit is given, so the caller's count and the credits
            // earned stay equal.
            earned();
        }
    }
}
