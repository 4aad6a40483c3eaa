/*
 * Builds the screens that hand out reward cards: a card drop, a level-up and a rank-up. All three
 * go through Cards, which lays out the stage and fills the panel's fields. The level-up and
 * rank-up pass through LevelUp first, which links the panel to the results and adds an any-key
 * component.
 */
using static Darodo.Content.ResultPieces;
using static Darodo.Content.Theme;

namespace Darodo.Content;

public static partial class AfterRaceScreens
{
    static Node CardDrop(CardsPanel panel) =>
        Cards(
            "Card drop",
            panel,
            panel.OnClick,
            Palette.Amber,
            Icon("gift", 120),
            Headline("results_your_reward", Palette.Amber)
        );

    static Node PlayerLevelUp(LvlUpPanelData panel, Panel results)
    {
        var screen = LevelUp(
            "Level-up",
            panel,
            results,
            Palette.Green,
            Image(Portraits.Avatars, "1", 150, 150).Into(out panel.s_avatar),
            Headline("", Palette.Green).Into(out panel.l_level)
        );
        // Must follow LevelUp, which sets panel.stage on its way through Cards. Both pages start
        // hidden on that stage.
        panel.stage.With(
            LevelPage("credits", Headline("", Palette.Cyan).Into(out panel.l_chips))
                .Into(out panel.collectChipsPage),
            LevelPage("fuel", Headline("refill", Palette.Amber)).Into(out panel.refillPage)
        );
        return screen;
    }

    static Node LevelPage(string icon, Node caption) =>
        Box(0, 0, Icon(icon, 480).Offset(0, 40), caption.Offset(0, -340)).Hidden();

    static Node RankUp(RankUpPanel panel, Panel results) =>
        LevelUp(
            "Rank-up",
            panel,
            results,
            Palette.Violet,
            Icon("star_gold", 140),
            Headline("", Palette.Violet).Into(out panel.l_new_rank)
        );

    static Node LevelUp<T>(string name, T panel, Panel results, Color accent, params Node[] heading)
        where T : LevelUpScreen<T>
    {
        panel.panel_results = results;
        // Off at first, like the tap area. A key goes to OnClick, while a tap goes to
        // CollectClicked.
        panel.anyKey = new() { callbacks = [panel.OnClick], Enabled = false };
        return Cards(name, panel, panel.CollectClicked, accent, heading).With(panel.anyKey);
    }

    static Node Cards<T>(string name, T panel, Action tap, Color accent, params Node[] heading)
        where T : CardScreen<T>
    {
        panel.card_prefab = RewardCard.Prize;
        panel.colorForAnim = accent;
        // The Shield blocks input to what lies below even while the tap area is off. The card row
        // sits inside a scaled box, so the panel can move or scale the row without undoing the
        // 1.25.
        return Screen(
                name,
                FullScreen("Shield").Blocking(),
                TapArea(tap, enabled: false).Into(out panel.tapArea),
                FullScreen(
                        "Stage",
                        Rays(accent, 2000).Faded(0.4f).Offset(0, -40),
                        Banner(accent, heading),
                        Box(0, 0, Box(0, 0).Into(out panel.cardRow)).Scaled(1.25f).Offset(0, -110),
                        Hint(out panel.ta_tap, out panel.l_tap)
                    )
                    .Into(out panel.stage)
            )
            .OnLayer(CardLayer)
            .With(panel);
    }
}
