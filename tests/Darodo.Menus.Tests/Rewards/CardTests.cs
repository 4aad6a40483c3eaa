/*
 * Checks the reward card by itself, without a menu around it, and the pictures that cards rely on.
 * NewCard instantiates the shared template, and the tests then initialise, turn or click the card
 * and read its nodes directly. The number of cards still to open is static and shared between
 * cards, so the counting test sets it before clicking.
 */
namespace Darodo.Menus.Tests.Rewards;

public sealed class CardTests : GameTest
{
    static CardInfo NewCard() => RewardCard.Template.Instantiate().Require<CardInfo>();

    [Fact]
    public void Taps_count_the_closed_cards_down_but_an_offer_never_counts()
    {
        List<string> heard = [];
        CardInfo.clickOnCard += _ => heard.Add($"{CardInfo.cardsToOpen}");
        CardInfo.noMoreCards += () => heard.Add("done");
        CardInfo.cardsToOpen = 2;
        var card = NewCard();
        for (int taps = 0; taps < 3; taps++)
            card.Clicked();
        card.SetCardForSale(true);
        card.Clicked();
        // Listeners hear the count before it is lowered: 2, then 1, and "done" once it reaches
        // zero. Of the two remaining clicks just one is heard, at 0, and neither takes the count
        // below zero.
        Assert.Equal(["2", "1", "done", "0"], heard);
        Assert.Equal(0, CardInfo.cardsToOpen);
    }

    [Fact]
    public void A_turn_shows_the_open_face_halfway_and_ends_flat()
    {
        var card = NewCard();
        card.InitClosed(CardInfo.MysteryBack);
        card.TurnTo(ItemGenerator.HelperGenerateMaterialItem("m_80", 1));
        // At 0.1 seconds the turn has not reached its middle, so the open face is still hidden. By
        // 0.6 the faces have swapped and the rotation is back at zero.
        Run(0.1f);
        Assert.False(card.t_open.Active);
        Run(0.5f);
        Assert.Equal(
            (true, false, Vector3.Zero),
            (card.t_open.Active, card.t_closed.Active, card.Node.LocalEuler)
        );
    }

    [Fact]
    public void A_reused_card_shows_only_its_new_icon()
    {
        var card = NewCard();
        card.InitCurrency(Currencies.Cash, 0);
        card.InitAreaUnlocked("unl_oc");
        // Clears the cash and cup icons left by the two earlier uses; without it they would show
        // through beside the credits.
        card.CloseEverything();
        card.InitCurrency(Currencies.Credits, 5);
        Assert.False(card.s_icon_currency_cash.Node.Active || card.s_icon_mode_cup.Node.Active);
        Assert.True(card.s_icon_currency_chips.Node.Active && card.l_currency_amt.Node.Active);
    }

    [Theory]
    [InlineData("lvl", "lvl_pvp", "_rank_up")]
    [InlineData("lvl", "LVL_CAR", "_level_up")]
    [InlineData("unl", "unl_ref1", "new sortiment")]
    [InlineData("unl", "unl_bst", "feature unlocked")]
    [InlineData("unl", "unl_oc", "area unlocked")]
    public void An_item_is_announced_by_the_header_of_its_kind(string type, string name, string header)
    {
        var card = NewCard();
        card.InitItem(new() { type = type, name = name }, isPreview: false);
        Assert.Equal(
            (true, Strings.Instance.get_u(header)),
            (card.t_orange_header.Active, card.l_orange_header.Text)
        );
    }

    [Fact]
    public void A_booster_card_promises_what_the_table_gives()
    {
        // The two boosters keep their values in different columns, so the card must pick both the
        // right row and the right column to show 35.
        BoosterController.Instance.boosters =
        [
            new(BoosterType.Nitro, 50, 0, 0, 0, ""),
            new(BoosterType.Health, 0, 35, 0, 0, ""),
        ];
        var card = NewCard();

        card.InitBooster(BoosterType.Health);

        Assert.Equal("+35%", card.l_booster_amt.Text);
    }

    [Fact]
    public void Every_car_weapon_chip_and_material_has_a_picture()
    {
        Assert.All(
            Enum.GetValues<CarIDs>().Where(car => car != CarIDs.None),
            car =>
                Assert.True(
                    ItemArt.Cars.Has(PictureNames.GetCarSprite(car, true).spriteName)
                        && ItemArt.Cars.Has(PictureNames.GetCarSpriteName(car))
                )
        );
        Assert.All(
            CardInfo.PicturedWeapons,
            weapon => Assert.True(ItemArt.Weapons.Has(PictureNames.GetWeaponSpriteName(weapon)))
        );
        // The second argument is a count, so the rarities run from -1 to 5, and the material
        // numbers below from 70 to 99.
        Assert.All(
            Enumerable.Range(-1, 7),
            rarity => Assert.True(ItemArt.Icons.Has(CardsPanel.GetChipSpriteNameByRarity(rarity)))
        );
        Assert.All(Enumerable.Range(70, 30), number => Assert.True(ItemArt.Materials.Has($"m_{number}")));
    }
}
