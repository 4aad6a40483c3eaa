/*
 * Buys its way through the fuel refill, the store shelves, the crates and both markets, picturing
 * the steps. The Shopper does the travelling and turns the cards, and the game takes the clicks in
 * between. The local functions share one session and spend from one player, and each begins where
 * the one before it ended.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the refills, the store, the crates and the markets, by clicking through them.</summary>
public sealed class ShopGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        var shopper = new Shopper(game);
        shopper.Enter(TestProfile.Rich);
        Fuel();
        Store();
        Crates();
        shopper.GoTo("garage_junkyard");
        Market("junkyard");
        shopper.GoToBlackMarket();
        Market("black-market");

        void Picture(string name, float after = 0.7f) => album.AddAfter(after, "shop-" + name);

        void Fuel()
        {
            // Leaves 2 units of fuel, so there is a refill to buy: a stock of 10 would lose 8.
            Fuel2.SpendFuel(Fuel2.Amount - 2);
            game.Click("b_fuel");
            Picture("fuel");
            game.Click("shop_get_fuel");
            Picture("confirmation");
            game.Click("yes");
            Picture("fuel-full");
            CupTickets.Spend(CupTickets.Amount);
            shopper.Visit(MenuPage.CupTickets);
            Picture("tickets");
        }

        void Store()
        {
            game.Click("b_shop");
            Picture("store");
            // Covers each value of the enum, so a new shelf is pictured too, provided that its
            // control is named after the value. The click on b_Back returns to the store for the
            // next round.
            foreach (var shelf in Enum.GetValues<IapStoreShelf>())
            {
                game.Click($"{shelf} shelf");
                Picture($"store-{shelf}".ToLowerInvariant());
                game.Click("b_Back");
            }
        }

        void Crates()
        {
            shopper.GoTo("garage_crates");
            Picture("crates-classic", 0);
            game.Click("_lott_premium_crate");
            game.Click("shop_open_free");
            // The two waits pick moments of the animation: the crate after its landing, then 0.7
            // seconds after the click that opens it.
            Picture("crate-landed", 1.4f);
            game.Click("open");
            Picture("crate-bursting", 0.7f);
            shopper.TurnCards();
            Picture("crates-premium");
            game.Click("openx5");
            game.Click("yes");
            game.Click("open");
            // Turns 4 cards for the picture; the call without a count comes after it, before
            // another crate is chosen.
            shopper.TurnCards(count: 4);
            Picture("crate-ten-cards");
            shopper.TurnCards();
            game.Click("_lott_classic_crate");
            game.Click("openx5");
            game.Click("yes");
            game.Click("open");
            shopper.TurnCards(count: 3);
            Picture("crate-cards");
            shopper.TurnCards();
        }

        // Exchanges first, so the delivery is pictured with one card turned, and the market itself
        // only after the exchange. "junkyard" gives shop-junkyard-delivery and shop-junkyard.
        void Market(string name)
        {
            game.Click("exchange");
            game.Click("yes");
            shopper.TurnCards(count: 1);
            Picture(name + "-delivery");
            shopper.TurnCards();
            Picture(name);
        }
    }
}
