/*
 * Builds a reward preview in which the pictures for the different kinds of reward all exist at
 * once, hidden, so that a RewardView can reveal the fitting one. Card creates the view, Parts
 * fills its fields through Into while it makes the layers, and Card then attaches the filled view
 * to the root. Part, Icons and Blueprint wrap each kind in one hidden group, so a new kind needs
 * both a group here and a field in the view.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The small cards that preview a reward. The game shows them at half size.</summary>
public static class RewardViews
{
    /// <summary>
    /// A car picture, 550 wide and scaled by 0.62, comes to about 341 and so still fits this width.
    /// </summary>
    const int Width = 360;
    const int PictureSize = 280;

    /// <param name="withTitle">Without, it is a square that leaves the title to a label beside it.</param>
    public static Node Card(bool withTitle)
    {
        // The grade colours are read from the reward card's own prototype, so the preview and the
        // full card cannot drift apart.
        var view = new RewardView
        {
            gradeColors = RewardCard.Template.Prototype.Require<CardInfo>().gradeColors,
        };
        var picture = Box(Width, Width, Parts(view));
        // The title is built even when it is not wanted, and only hidden below, so that l_title is
        // set in both cases.
        var title = Value("", TextStyle.Caption)
            .FontSize(56)
            .Wrapped(Width - 30)
            .Size(Width - 30, 130)
            .Into(out view.l_title);
        // With a title the picture takes the upper 360 of 500, which leaves 140 below it for the
        // text.
        return Box(
                Width,
                withTitle ? 500 : Width,
                Shape("card", 0, 0).Cover(),
                picture.At(Pivot.Top),
                Shape("frame_thin", 0, 0).Tinted(Palette.Steel).Cover(),
                title.At(Pivot.Bottom, 0, 16).Hidden(!withTitle)
            )
            .Named("Reward")
            .With(view);
    }

    static Node[] Parts(RewardView view)
    {
        // One glow per rarity, in the order of Palette.Rarities, so an index into one fits the
        // other.
        view.bgs_rarity = [.. Palette.Rarities.Select(color => Glow(color, 420).Hidden())];
        // The order follows CardInfo.PicturedWeapons. Both arrays must be filled before the list
        // below, which places these same nodes in the tree.
        view.t_weapon_icons =
        [
            .. CardInfo.PicturedWeapons.Select(weapon =>
                Art(ItemArt.Weapons, PictureNames.GetWeaponSpriteName(weapon)).Hidden()
            ),
        ];
        return
        [
            Part([.. view.bgs_rarity, Art(ItemArt.Materials, "").Into(out view.s_icon_material)])
                .Into(out view.t_drop_material),
            Icons(
                    (Currencies.Cash, "cash"),
                    (Currencies.Credits, "credits"),
                    (Currencies.Fuel, "fuel"),
                    (Currencies.Xp, "xp"),
                    (Currencies.Medals, "medal")
                )
                .Into(out view.t_drop_currency),
            Icons(
                    ("Health", "part_health"),
                    ("Shield", "part_shield"),
                    ("Damage", "damage"),
                    ("Nitro", "part_nitro")
                )
                .Into(out view.t_booster),
            Icons(
                    ("unl_rev", "skull"),
                    ("unl_ap", "autopilot"),
                    ("unl_os", "globe"),
                    ("unl_oc", "trophy"),
                    ("unl_cus", "paint"),
                    ("unl_ocs", "cart"),
                    ("unl_cra", "crate")
                )
                .Into(out view.t_mode_unlocked),
            Blueprint(
                    Car().Into(out view.s_car_bp),
                    Shape("slant", 170, 72).Offset(80, -130).Into(out view.s_bp_grade_bg),
                    Value().Tinted(Palette.Ink).Offset(80, -130).Into(out view.l_grade_car)
                )
                .Into(out view.t_car_blueprint),
            Blueprint(view.t_weapon_icons).Into(out view.t_weapon_blueprint),
            Part(Car().Into(out view.s_car_lvlup), Footnote().Into(out view.l_lvlup_car_info))
                .Into(out view.t_lvlup_car),
            Part(
                    Art(Portraits.Avatars, "").Scaled(0.85f).Offset(0, 36).Into(out view.s_player_avatar),
                    Footnote().Into(out view.l_lvlup_player_info)
                )
                .Into(out view.t_lvlup_player),
            Part(Art(Portraits.Avatars, "").Into(out view.s_boss)).Into(out view.t_boss),
        ];
    }

    /// <summary>
    /// The box has no size of its own, so the content is placed around its centre and the groups
    /// lie on top of each other.
    /// </summary>
    static Node Part(params Node[] content) => Box(0, 0, content).Hidden();

    static Node Art(Atlas atlas, string sprite) => Image(atlas, sprite, PictureSize, PictureSize);

    // The game gives it a width of 550.
    static Node Car() => Art(ItemArt.Cars, "").Scaled(0.62f);

    static Node Footnote() => Value().Outlined().Limited(Width - 30).Offset(0, -130);

    static Node Blueprint(params Node[] content) =>
        Part([
            Glow(Palette.Cyan, 420),
            .. content,
            Icon("blueprint", 80).Tinted(Palette.Cyan).Offset(-120, 120),
        ]);

    /// <summary>
    /// The view receives only the whole group, so the name given to each icon is what tells them
    /// apart. Both the group and its icons start hidden, and both must be shown for a picture to
    /// appear.
    /// </summary>
    static Node Icons(params (string Name, string Icon)[] rewards) =>
        Part([
            Glow(Palette.Amber, 420).Faded(0.5f),
            .. rewards.Select(reward => Icon(reward.Icon, 230).Named(reward.Name).Hidden()),
        ]);
}
