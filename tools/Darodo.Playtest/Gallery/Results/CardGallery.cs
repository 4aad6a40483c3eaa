/*
 * Lays out reward cards and item icons on temporary full-screen sheets over the open menu. Each
 * entry of the face table fills one new card, four further cards show the backs, and a few faces
 * get an extra such as a price or a cross. The cards then go onto two sheets by position, and a
 * third sheet holds the icons.
 */
using static Darodo.Content.Theme;

namespace Darodo.Playtest;

/// <summary>Pictures the reward card's backs and faces, and the art of the items.</summary>
public sealed class CardGallery : IGallerySet
{
    /// <summary>
    /// Order matters here: Shoot gives extras to cards 1, 5 and 8 by index, so a face inserted
    /// early would shift them to other cards.
    /// </summary>
    static readonly Action<CardInfo>[] Faces =
    [
        card => card.InitMaterial("m_73"),
        card => card.InitMaterial("m_80"),
        card => card.InitMaterial("m_90"),
        card => card.InitCurrency(Currencies.Cash, 12500),
        card =>
            card.InitItem(
                new()
                {
                    type = ItemTypes.Currency,
                    name = Currencies.Credits,
                    amount = 15,
                    isPending = true,
                },
                false
            ),
        card => card.InitCurrency(Currencies.Fuel, 1),
        card => card.InitCarBlueprint(CarIDs.RustyPro, false),
        card => card.InitWeaponBlueprint(WeaponType.Mortar, true),
        card => card.InitBooster(BoosterType.Health),
        card => card.InitPlayerLevelUp(7),
        card => card.InitCarLevelUp(),
        card => card.InitAreaUnlocked("unl_oc"),
        card => card.InitBoss(2),
        card => card.InitRankUp(3),
    ];

    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.OpenMenu(TestProfile.MidCampaign);
        Node[] cards =
        [
            .. Enumerable.Range(0, Faces.Length + 4).Select(_ => RewardCard.Template.Instantiate()),
        ];
        // Zip ends with the shorter side, so the last four cards get no face and stay free for the
        // backs.
        foreach (var (face, card) in Faces.Zip(cards.Select(card => card.Require<CardInfo>())))
        {
            face(card);
            card.SetOpen(true);
        }
        // Counting from the end puts back 1 on the last card and back 4 on the fourth from last.
        for (int back = 1; back <= 4; back++)
            cards[^back].Require<CardInfo>().InitClosed(back);
        cards[1].Require<CardInfo>().ShowMaterialRarity(1);
        cards[5].Require<CardInfo>().SetCrossed(true);
        cards[8].Require<CardInfo>().ShowPrice("25", true);
        // The 14 faces and 4 backs make 18 cards: ten fill this grid of 5 by 2, and eight the next
        // of 4 by 2. Another face needs a larger grid.
        Picture("reward-cards-1", Grid(5, 2, 530, 740, cards[..10]));
        Picture("reward-cards-2", Grid(4, 2, 530, 740, cards[10..]));

        string[] icons =
        [
            .. Enumerable.Range(70, 30).Select(number => $"m_{number}"),
            .. Enumerable.Range(-1, 6).Select(CardsPanel.GetChipSpriteNameByRarity),
            "booster_damage",
            "booster_nitro",
            "booster_shield",
            "booster_health",
            "piece",
        ];
        Picture("item-icons", Grid(9, 5, 296, 296, icons.Select(name => Image(ItemArt.Icons, name, 270, 270))));

        void Picture(string name, Node content)
        {
            var sheet = FullScreen(name, Backdrop(), content).OnLayer(PopupDepth);
            MenuController.Instance!.Node.With(sheet);
            album.AddAfter(0.2f, name);
            // Removed at once, so that it does not lie under the next sheet.
            sheet.DestroyNow();
        }
    }
}
