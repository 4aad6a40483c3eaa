namespace Darodo.Menus.Tests.Services;

/// <summary>The built-in server sends no offers, so no journey meets one.</summary>
public sealed class StoreOfferTests : MenuTest
{
    [Fact]
    public void The_deals_tile_counts_an_offer_down_from_when_it_was_received()
    {
        OpenGarage();
        UserSettings.OffersManager.Instance.Read(Json.Parse("""[{"t": "iap", "d": 40, "rt": 100, "rc": 5}]"""));
        TickClock.Skip(TimeSpan.FromSeconds(60));

        Click("b_shop");
        Run(10);

        var tile = The<ChooseCurrencyOffers>();
        Assert.Equal((true, false, "-40%"), (tile.carOffer.Active, tile.noCarOffer.Active, tile.discount.Text));
        Assert.InRange(tile.timeLeft, 28, 31);
        Run(35);
        Assert.Equal(Strings.SecondsToDHMS(0), tile.timer.Text);
    }

    [Fact]
    public void A_pack_that_cannot_be_bought_again_says_why()
    {
        OpenGarage();
        var popups = Find.First<PanelPopUpWindow>()!;
        (IapPacks Pack, bool Expired)[] cases =
        [
            (IapPacks.iap_cr_offer_01, true),
            (IapPacks.iap_cr_offer_03, true),
            (IapPacks.iap_cr_offer_04, false),
        ];
        foreach (var (pack, expired) in cases)
        {
            popups.OfferExpired.Active = false;
            popups.ShowIapAlreadyBought(pack);
            RunFrames();
            Assert.Equal((expired, !expired), (popups.OfferExpired.Active, popups.SubscriptBought.Active));
        }
    }
}
