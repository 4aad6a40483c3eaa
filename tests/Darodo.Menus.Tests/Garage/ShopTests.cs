/*
 * Checks the shop's catalogue, the body of a purchase request and the rule for suggesting the Pro
 * car. The first two tests feed small inputs and compare the whole result. The third moves the
 * shared player settings on race by race and notes when the popup opens itself.
 */
namespace Darodo.Menus.Tests.Garage;

public sealed class ShopTests : GameTest
{
    [Fact]
    public void The_catalogue_is_ordered_for_the_shelves_and_drops_an_offer_that_is_not_running()
    {
        var catalogue = new StoreInfo();
        // The products arrive out of shelf order, so the expected order has to come from
        // LoadItems: credits by oindex, then cash by oindex, then the subscription. iap_soft_02
        // and iap_soft_03 tie at 2 and keep the order they came in.
        catalogue.LoadItems(
            Json.Parse(
                """
                {"iap_products":[
                  {"pid":"iap_cr_offer_02","type":"offer","prem":5,"soft":5},
                  {"pid":"iap_cr_offer_04","type":"subscription","prem":5},
                  {"pid":"iap_soft_02","soft":900,"oindex":2},
                  {"pid":"iap_soft_03","soft":100,"oindex":2},
                  {"pid":"iap_prem_03","prem":70,"soft":5000,"oindex":3},
                  {"pid":"iap_soft_01","soft":100,"oindex":1},
                  {"pid":"iap_prem_01","prem":10,"oindex":1,"usd":2,"rusd":3}]}
                """
            )
        );

        Assert.Equal(
            ["iap_prem_01", "iap_prem_03", "iap_soft_01", "iap_soft_02", "iap_soft_03", "iap_cr_offer_04"],
            catalogue.items.Select(item => item.Sku)
        );
        // iap_prem_03 also carries 5000 soft, yet the best cash value stays 900, so a product that
        // gives credits does not count as a cash one.
        Assert.Equal((900, 70), (catalogue.bestCashValue, catalogue.bestCreditsValue));
        Assert.Equal(
            ("USD", 2f, 3f),
            (catalogue.items[0].currencyCode, catalogue.items[0].usd, catalogue.items[0].rusd)
        );
    }

    [Fact]
    public void A_purchase_sends_its_numbers_as_text_and_several_entries_as_a_pack()
    {
        var one = PurchaseEntry.Body([
            new("cupTicket", "tickets") { ["extra0"] = 1, ["extra2"] = Json.Array("m_70") },
        ]);
        var two = PurchaseEntry.Body([new("booster_nitro", "booster"), new("booster_health", "booster")]);

        Assert.Equal(
            """{"id":"-1","requests":[{"name":"cupTicket","extra0":"1","extra2":["m_70"],"category":"tickets"}],"name":"cupTicket","category":"tickets"}""",
            one.ToString()
        );
        // With more than one entry the outer name is built from the category and the count, here
        // booster and 2.
        Assert.Equal(
            ("booster_pack2", "booster", 2),
            (two["name"].Text, two["category"].Text, two["requests"].Count)
        );
    }

    [Fact]
    public void The_Pro_car_is_suggested_after_lost_races_two_apart_and_five_times_at_most()
    {
        var profile = UserSettings.Instance;
        while (profile.eventProgress.LastPlayedEventID < 6)
            profile.UpdateSeasonsProgress(0);
        var popup = new ProCarPopup { car = new() };
        new Node("Popup") { Active = false }.With(popup);
        List<int> shownAfter = [];

        for (int race = 1; race <= 20; race++)
        {
            profile.Races_comp = race;
            // Race 4 is won, so the showing due two races after 2 slips to 5; from there it goes
            // 7, 9, 11 and then stops at five.
            LocalSettings.Set("last_place", race == 4 ? 0 : 1);
            popup.CheckIfNeedsOpened();
            if (popup.Node.Active)
                shownAfter.Add(race);
            popup.Node.Active = false;
        }

        Assert.Equal([2, 5, 7, 9, 11], shownAfter);
    }
}
