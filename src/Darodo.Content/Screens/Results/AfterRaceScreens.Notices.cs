/*
 * Builds five small screens that tell one result each: rank, cup total, cup points won, credits
 * and a blueprint. OnlineNotices creates a component for each, stores it on the AfterraceUI and
 * passes it to its builder, which fills it with widgets. The first three share the frame of
 * Notice, the last two that of Prize.
 */
using static Darodo.Content.ResultPieces;
using static Darodo.Content.Theme;

namespace Darodo.Content;

// Single notices of an online race's outcome. The usual chain tells all of it on the cup's screen, and opens none of these.
public static partial class AfterRaceScreens
{
    /// <summary>
    /// The counters are set along with their components, because RankChange and PointsTotal attach
    /// tt_rank and tt_rating to a label and need them ready.
    /// </summary>
    static Node OnlineNotices(AfterraceUI root) =>
        FullScreen(
            "Online notices",
            RankChange(root.rankIncreasePopup = new() { c_better = Palette.Green, tt_rank = Counter(1) }),
            PointsTotal(root.raingIncreasePopup = new() { tt_rating = Counter(1) }),
            PointsWon(root.raingRecievedPopup = new()),
            CreditsWon(root.panel_premium_reward = new()),
            BlueprintWon(
                root.panel_collectable_reward = new() { carAtlas = ItemArt.Cars, weaponAtlas = ItemArt.Weapons }
            )
        );

    /// <summary>
    /// The counter tt_rank is attached to the amber text, not to l_rank.
    /// </summary>
    static Node RankChange(RankIncrementPopup popup) =>
        Notice(
            "results_your_rank",
            popup,
            Row(
                Box(110, 110, Icon("arrow_down", 110).Into(out popup.s_triangle)),
                Value("", TextStyle.Digits).Into(out popup.l_rank)
            ),
            Value().Tinted(Palette.Amber).Limited(1100).With(popup.tt_rank),
            Stars()
        );

    /// <summary>
    /// With a step of 84, the start at -168 is two steps left of the centre and the width of 420 is
    /// five steps: room for stars at -168, -84, 0, 84 and 168.
    /// </summary>
    static Node Stars() =>
        Box(
            420,
            90,
            Box(0, 0)
                .Offset(-168, 0)
                .With(
                    new PvpStars
                    {
                        starTemplate = new(() => Icon("star", 110)),
                        dist = 84,
                        pvpColors = [.. Palette.Rarities],
                        inactive_star_color = Palette.Steel,
                    }
                )
        );

    static Node PointsTotal(RatingEncreasePopup popup) =>
        Notice(
            "results_cup_total",
            popup,
            Icon("trophy_gold", 220),
            Value("", TextStyle.Digits).With(popup.tt_rating).Into(out popup.l_rating)
        );

    static Node PointsWon(RatingRecievedPopup popup) =>
        Notice(
            "results_cup_points",
            popup,
            Icon("trophy_gold", 220),
            Value("", TextStyle.Digits).Tinted(Palette.Green).Into(out popup.l_rating)
        );

    /// <summary>
    /// Appends the ok button after the content, so callers pass only what goes above it.
    /// </summary>
    static Node Notice(string titleKey, Component popup, params IEnumerable<Node> content) =>
        Popup(titleKey, [.. content, ButtonRow(PrimaryButton("ok"))]).ClosedByButtons().With(popup).Hidden();

    static Node CreditsWon(PanelRewardPremium panel) =>
        Prize(panel, Icon("credits", 480), Value("", TextStyle.Digits).Into(out panel.l_amount));

    static Node BlueprintWon(PanelRewardCollectable panel) =>
        Prize(
            panel,
            Box(0, 0, Image(ItemArt.Cars, "", 640, 360).Into(out panel.s_icon)).Scaled(1.7f),
            Row(Image(ItemArt.Icons, "piece", 130, 130), Headline("", Palette.Cyan).Into(out panel.l_name))
        );

    /// <summary>
    /// The constraint gives access to OnClick, so the tap area can call the panel directly. The
    /// screen takes its name from the class, so renaming the class renames the node.
    /// </summary>
    static Node Prize<T>(T panel, Node picture, Node caption)
        where T : RewardPanel<T> =>
        Screen(
                typeof(T).Name,
                TapArea(panel.OnClick),
                Rays(Palette.Amber, 2000).Faded(0.4f),
                Banner(Palette.Amber, Icon("gift", 120), Headline("results_your_reward", Palette.Amber)),
                picture,
                caption.Offset(0, -420),
                HintLine().Offset(0, HintY)
            )
            .With(panel);
}
