/*
 * Builds the node tree of a reward card and hands its parts to a CardInfo. Build makes the
 * CardInfo first; Back, Front, Cross, Selection and Price then store their nodes in its fields
 * through Into, so that the card's own code can choose what to show. The front stacks one hidden
 * face per kind of reward, with the title, rarity and headers over them. Positions are measured
 * from the card's centre, with y upwards. Only the plain back starts visible, and the turn, fade
 * and selection tweens start disabled, so a fresh card stays closed until something acts on it.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The look of a <see cref="CardInfo"/>. Its headers stand 60 above the card and its price hangs 80 below.</summary>
public static class RewardCard
{
    public const int Width = 460;
    public const int Height = 620;

    /// <summary>
    /// The title box is 84 high, so at 250 it spans 208 to 292, inside the card's top edge at 310.
    /// </summary>
    const int TitleY = 250;
    /// <summary>
    /// The line on which the rarity plate and the stars are centred. The 64 high plate spans -284
    /// to -220, inside the bottom edge at -310.
    /// </summary>
    const int FootY = -252;
    /// <summary>
    /// The first index in Palette.Rarities whose face shines: 0 and 1 stay plain, 2 and up get rays
    /// and a blinking frame.
    /// </summary>
    const int GlowingRarity = 2;
    static readonly Color Blueprint = Color.Hex(0x62b4ff);

    /// <summary>The root has an idle <see cref="AlphaTween"/> to fade the card in.</summary>
    public static Template Template { get; } = new(Build);

    /// <summary>A prize, which is to be turned over: by key, too.</summary>
    public static Template Prize { get; } = new(() => Build().PressedBy(ButtonKeys.Accept));

    static Node Build()
    {
        // Every Into below writes to this instance, so it must exist before the tree. Its
        // gradeColors skip one rarity: grade index 3 takes colour 4, so the palette needs at least
        // five entries.
        var card = new CardInfo
        {
            rarity_text_colors = [.. Palette.Rarities],
            gradeColors = [Palette.Rarities[0], Palette.Rarities[1], Palette.Rarities[2], Palette.Rarities[4]],
            tween_rot = new()
            {
                To = new(0, 90, 0),
                Duration = 0.2f,
                Curve = Curve.EaseIn,
                Enabled = false,
            },
        };
        // After the quarter turn the card stands edge-on and shows neither side. Rotated runs at
        // that moment; with a smaller angle it would run while a side can still be seen.
        card.tween_rot.Finished.Add(card.Rotated);
        // The blue count sits at 460 / 2 - 64 = 166 across and -252 + 4 = -248 down, in the lower
        // right corner. Its number and the group around it go to separate fields, because hiding
        // the number alone would leave the two discs behind.
        return Box(
                Width,
                Height,
                Back(card).Into(out card.t_closed),
                Front(card).Hidden().Into(out card.t_open),
                Cross().Hidden().Into(out card.s_crossed),
                Selection(card).Hidden().Into(out card.selection),
                Price().Hidden().Into(out card.l_price),
                Group(
                        Shape("disc", 104, 104).Tinted(Palette.Ink),
                        Shape("disc", 92, 92).Tinted(Palette.Cyan),
                        Value().Tinted(Palette.Ink).Size(76, 70).Into(out card.l_blue_count)
                    )
                    .Offset(Width / 2 - 64, FootY + 4)
                    .Hidden()
                    .Into(out card.l_blue_count_obj)
            )
            .Named("Card")
            .With(card, card.tween_rot, new AlphaTween { Duration = 0.3f, Enabled = false })
            .Clickable(card.Clicked)
            .Set<Button>(button => button.Sound = null);
    }

    /// <summary>
    /// The icons share the centre and start hidden one by one, so a closed card can hint at its
    /// content. The two question marks differ only in tint: the card shows one node or the other
    /// instead of recolouring one.
    /// </summary>
    static Node Back(CardInfo card) =>
        Group(
                Image(ItemArt.Card, "bg_card1", Width, Height).Into(out card.s_bg_closed),
                Icon("credits", 170).Hidden().Into(out card.t_cr_icon),
                Value("?", TextStyle.Banner)
                    .FontSize(200)
                    .Tinted(Palette.White, Blueprint)
                    .Hidden()
                    .Into(out card.t_qm_icon_blueish),
                Value("?", TextStyle.Banner)
                    .FontSize(200)
                    .Tinted(Palette.White, Palette.Red)
                    .Hidden()
                    .Into(out card.t_qm_icon_reddish),
                Icon("upgrade", 170).Tinted(Palette.White, Palette.Green).Hidden().Into(out card.t_up_icon)
            )
            .Named("Back");

    /// <summary>
    /// The faces fill the same box, so two shown together would cover each other. The title and
    /// rarity plate are listed after them to stay on top. Each header node goes into two fields of
    /// the card. The header column is pinned by its bottom edge 6 above the card's top, so a lone
    /// 56 high header ends at 62, and a taller column grows away from the card.
    /// </summary>
    static Node Front(CardInfo card) =>
        Box(
                Width,
                Height,
                Material(card).Hidden().Into(out card.t_drop_material),
                Currency(card).Hidden().Into(out card.t_drop_currency),
                CarBlueprint(card).Hidden().Into(out card.t_car_blueprint),
                WeaponBlueprint(card).Hidden().Into(out card.t_weapon_blueprint),
                Booster(card).Hidden().Into(out card.t_booster),
                Face(
                        Palette.Green,
                        true,
                        CarPicture().Offset(0, -10).Into(out card.s_car_lvlup),
                        Figure(64).Into(out card.l_lvlup_car_info)
                    )
                    .Hidden()
                    .Into(out card.t_lvlup_car),
                PlayerLevelUp(card).Hidden().Into(out card.t_lvlup_player),
                Unlocked(card).Hidden().Into(out card.t_mode_unlocked),
                Face(
                        Palette.Red,
                        false,
                        Image(ItemArt.Card, "a0", 440, 440).Offset(0, -78).Into(out card.s_boss)
                    )
                    .Hidden()
                    .Into(out card.t_boss),
                Value()
                    .FontSize(42)
                    .Tinted(Palette.Ink)
                    .Wrapped(Width - 50)
                    .Size(Width - 50, 84)
                    .Offset(0, TitleY)
                    .Verbatim()
                    .Into(out card.l_title),
                Image(ItemArt.Card, "bg_rarity1", 360, 64)
                    .With(Value().FontSize(38).Size(310, 54).Into(out card.l_rarity))
                    .Offset(0, FootY)
                    .Hidden()
                    .Into(out card.s_rarity),
                Column(
                        Header(Palette.Cyan).Into(out card.l_blue_header).Into(out card.t_blue_header),
                        Header(Palette.Amber).Into(out card.l_orange_header).Into(out card.t_orange_header)
                    )
                    .Gap(4)
                    .With(
                        new Pin
                        {
                            Side = Pivot.Top,
                            Own = Pivot.Bottom,
                            Offset = new(0, 6),
                        }
                    )
            )
            .Named("Front");

    /// <summary>A lit ground and a frame in one colour, under the content. A precious one shines beyond its edge.</summary>
    static Node Face(Color accent, bool precious, params IEnumerable<Node> content) =>
        Box(Width, Height, [Ground(accent), .. precious ? Shine(accent) : [], .. content]);

    /// <summary>
    /// The accent's SVG text is the name of the picture, so a changed accent asks CardFaces for a
    /// different one.
    /// </summary>
    static Node Ground(Color accent) => Image(ItemArt.CardFaces, accent.ToSvg(), Width, Height);

    /// <summary>
    /// The rays are a square as wide as the card. While they turn, their diagonal reaches 460 ×
    /// 1.414, about 651, so a precious face needs more room at its sides than the card's own width.
    /// </summary>
    static Node[] Shine(Color accent) =>
        [
            Shape("rays", Width, Width).Tinted(accent).Spinning(18).Offset(0, -30),
            SelectionFrame(accent).Named("Shine").Blinking(),
        ];

    /// <summary>
    /// One face per rarity lies under a single shared material picture, so the card changes rarity
    /// by showing another face and leaves the picture alone.
    /// </summary>
    static Node Material(CardInfo card)
    {
        // The order follows Palette.Rarities, so an index here is the rarity itself. Index 0 gets
        // one star and no shine; index 2 gets 0 + 2 + 1 = 3 stars and shines.
        card.bgs_rarity =
        [
            .. Palette.Rarities.Select(
                (accent, rarity) =>
                    Face(
                            accent,
                            rarity >= GlowingRarity,
                            Row(Enumerable.Range(0, rarity + 1).Select(_ => Icon("star", 48).Tinted(accent)))
                                .Gap(6)
                                .Offset(0, FootY)
                        )
                        .Hidden()
            ),
        ];
        // The faces come from the field filled above, so the card holds the very nodes that are in
        // the tree. They go first, to lie under the picture and the upgrade badge.
        return Box(
            Width,
            Height,
            [
                .. card.bgs_rarity,
                Image(ItemArt.Materials, "m_70", 320, 320).Offset(0, -32).Into(out card.s_icon_material),
                Group(
                        Shape("disc", 88, 88).Tinted(Palette.Ink),
                        Shape("disc", 78, 78).Tinted(Palette.Green),
                        Icon("upgrade", 52).Tinted(Palette.Ink)
                    )
                    .Offset(166, 130)
                    .Pulsing()
                    .Hidden()
                    .Into(out card.s_upgrade_ready),
            ]
        );
    }

    /// <summary>
    /// Each kind brings its own ground, with the picture as its child, so showing one field shows
    /// both. The amount is a single label, listed last so that it lies over whichever ground is
    /// visible.
    /// </summary>
    static Node Currency(CardInfo card)
    {
        return Box(
            Width,
            Height,
            Kind(Palette.Green, Heap("iap_soft_02")).Into(out card.s_icon_currency_cash),
            Kind(Palette.Rarities[2], Heap("iap_prem_02")).Into(out card.s_icon_currency_chips),
            Kind(Color.Hex(0xff7a3c), Icon("fuel", 290)).Into(out card.s_icon_currency_fuel),
            Kind(Palette.Cyan, Icon("xp", 300)).Into(out card.s_icon_currency_xp),
            Kind(Palette.Rarities[1], Icon("medal", 290)).Into(out card.s_icon_currency_medal),
            Figure(84).Into(out card.l_currency_amt)
        );

        static Node Kind(Color accent, Node picture) => Ground(accent).With(picture).Hidden();
        static Node Heap(string pack) => Image(ItemArt.Packs, pack, 410, 420).Offset(0, 30);
    }

    /// <summary>
    /// CarPicture keeps its size of 694 by 390 and is scaled by 0.64 to about 444 by 250, which
    /// fits the 460 wide card even after the card's code sets the width.
    /// </summary>
    static Node CarBlueprint(CardInfo card) =>
        Face(
            Blueprint,
            true,
            CarPicture().Offset(0, 5).Into(out card.s_car_bp),
            Shape("hexagon", 92, 92)
                .With(Value().FontSize(44).Tinted(Palette.Ink).Size(66, 56).Into(out card.l_grade_car))
                .Offset(-164, 132)
                .Into(out card.s_bp_grade_bg),
            Pieces(out card.l_blueprint_car, out card.l_blueprint_car_nr).Offset(0, -168)
        );

    static Node WeaponBlueprint(CardInfo card)
    {
        // Follows the order of CardInfo.PicturedWeapons, so an index there finds its picture here.
        // The field is filled before the face is built because the face spreads these same nodes.
        card.t_weapon_icons =
        [
            .. CardInfo.PicturedWeapons.Select(weapon =>
                Image(ItemArt.Weapons, PictureNames.GetWeaponSpriteName(weapon), 340, 340)
                    .Offset(0, 25)
                    .Hidden()
            ),
        ];
        return Face(
            Blueprint,
            true,
            [
                .. card.t_weapon_icons,
                Pieces(out card.l_blueprint_weapon, out card.l_blueprint_weapon_nr).Offset(0, -178),
            ]
        );
    }

    /// <summary>
    /// The widest row is 64 + 200 + 130 and two gaps of 12, which makes 418 and stays within the
    /// card. The limits on the two labels keep it so for long words and large counts.
    /// </summary>
    static Node Pieces(out Label word, out Label count) =>
        Row(
                Image(ItemArt.Icons, "piece", 64, 64),
                Caption("").FontSize(34).Outlined(3).Limited(200).Into(out word),
                Value().Outlined().Limited(130).Into(out count)
            )
            .Gap(12);

    /// <summary>
    /// The cans share one place and start hidden, while the ground and the amount belong to every
    /// booster.
    /// </summary>
    static Node Booster(CardInfo card)
    {
        return Face(
            Palette.Cyan,
            false,
            Can("damage").Into(out card.s_icon_booster_dmg),
            Can("nitro").Into(out card.s_icon_booster_nitro),
            Can("shield").Into(out card.s_icon_booster_shield),
            Can("health").Into(out card.s_icon_booster_hp),
            Figure(72).Offset(0, -168).Into(out card.l_booster_amt)
        );

        static Node Can(string kind) =>
            Image(ItemArt.Icons, "booster_" + kind, 290, 290).Offset(0, 30).Hidden();
    }

    /// <summary>
    /// The frame is 286 wide around a 270 wide avatar, so it reaches 8 beyond the picture on each
    /// side.
    /// </summary>
    static Node PlayerLevelUp(CardInfo card) =>
        Face(
            Palette.Green,
            true,
            Group(
                    Image(Portraits.Avatars, "1", 270, 270).Into(out card.s_player_avatar),
                    Shape("frame", 286, 286).Tinted(Palette.Green)
                )
                .Offset(0, 10),
            Figure(64).Into(out card.l_lvlup_player_info)
        );

    /// <summary>
    /// The mode pictures start hidden on one spot, so the card has to show the one it needs. The
    /// unlock mark is not hidden by itself and appears with the face.
    /// </summary>
    static Node Unlocked(CardInfo card)
    {
        return Face(
            Palette.Violet,
            true,
            Mode("paint").Into(out card.s_icon_mode_cust),
            Mode("trophy_gold").Into(out card.s_icon_mode_cup),
            Mode("globe").Into(out card.s_icon_mode_os),
            Mode("skull").Into(out card.s_icon_mode_revenge),
            Mode("autopilot").Into(out card.s_icon_mode_autopilot),
            Mode("cart").Into(out card.s_icon_mode_bmarket),
            Mode("crate").Into(out card.s_icon_mode_crates),
            Image(ItemArt.Icons, "booster_nitro", 260, 260)
                .Offset(0, -10)
                .Hidden()
                .Into(out card.s_icon_mode_booters),
            Icon("unlock", 76).Tinted(Palette.Violet).Offset(0, -235)
        );

        static Node Mode(string icon) => Icon(icon, 260).Offset(0, -10).Hidden();
    }

    // The card's code makes the picture 694 wide.
    static Node CarPicture() => Image(ItemArt.Cars, "necrolancer", 694, 390).Scaled(0.64f);

    static Node Figure(int size) => Value().FontSize(size).Outlined(5).Limited(Width - 50).Offset(0, -215);

    static Node Header(Color color) => Ribbon("", color).Size(Width, 56).Hidden();

    /// <summary>
    /// Darkens the whole card, whichever side is up, and lays a square cross over its middle.
    /// </summary>
    static Node Cross() =>
        Box(
            Width,
            Height,
            Shape("plate_white", Width, Height).Tinted(Palette.Ink).Faded(0.55f),
            Shape("cross_out", Width, Width)
        );

    /// <summary>
    /// The curve dips to 0.2 twice, at 0.15 and 0.45 seconds, and ends at 1, so after its double
    /// blink the selection stays fully visible. The text is centred at -310 - 50 = -360, below the
    /// card.
    /// </summary>
    static Node Selection(CardInfo card) =>
        Box(
                Width,
                Height,
                SelectionFrame(),
                Value()
                    .FontSize(42)
                    .Tinted(Palette.Amber)
                    .Outlined()
                    .Limited(Width)
                    .Offset(0, -Height / 2 - 50)
                    .Into(out card.l_selectionText)
            )
            .With(
                new AlphaTween
                {
                    Duration = 0.6f,
                    Curve = Curve.Lines((0, 1), (0.25f, 0.2f), (0.5f, 1), (0.75f, 0.2f), (1, 1)),
                    Enabled = false,
                }
            );

    /// <summary>
    /// The icon hangs to the left of the number and adds 62 + 8 = 70 there. Moving the number 32 to
    /// the right, nearly half of that, keeps the pair about centred.
    /// </summary>
    static Node Price() =>
        Value("0")
            .Outlined()
            .Offset(32, -Height / 2 - 48)
            .With(
                Icon("credits", 62)
                    .With(
                        new Pin
                        {
                            Side = Pivot.Left,
                            Own = Pivot.Right,
                            Offset = new(-8, 0),
                        }
                    )
            );
}
