/*
 * Builds the node tree shown after a race and registers it as a template under Path. Build first
 * makes the root component and its panels, passes those same objects to the methods that build the
 * screens, and then gathers the nodes under one root. Each screen starts hidden where Screen makes
 * it, and FollowedBy ties it to the next. Between is a template of its own: a black shade that
 * waits 0.4 seconds and then thins to 0.74 over one second.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The screens between the end of a race and the menu. They lie over the camera's orbit of the player's car.</summary>
public static partial class AfterRaceScreens
{
    public const string Path = "Screens/After race";

    const int CardLayer = 10;
    const int TitleLayer = 20;

    /// <summary>Takes over the race screen's black wall, and then lets the track show through.</summary>
    public static Template Between { get; } =
        new(() =>
            // Both roots are put at one place, so this one stands aside to be seen by its own camera only.
            new Node("Between").With(
                Root("Shade")
                    .Offset(0, -50)
                    .With(
                        Dimmer(1)
                            .With(
                                new AlphaTween
                                {
                                    From = 1,
                                    To = 0.74f,
                                    Delay = 0.4f,
                                    Duration = 1,
                                }
                            ),
                        Shape("vignette", WidgetRoot.DesignWidth + 2, WidgetRoot.DesignHeight + 2)
                            .Tinted(Palette.Ink)
                    )
            )
        );

    public static void Register() => Assets.RegisterTemplate(Path, Build);

    static Node Build()
    {
        var root = new AfterraceUI
        {
            popupConnecting = new(),
            popupConnectionProblem = new(),
            pvpResultsPanel = new(),
        };
        var results = new ResultsPanel
        {
            lvlUpPanel = new(),
            rankUpPanel = new(),
            carLvlUpPanel = new(),
        };
        // The chain is built from its end: BonusTable needs the card node and Standings needs the
        // bonus node, so these three lines cannot change places.
        var cards = CardDrop(new());
        var bonuses = BonusTable(new(), cards);
        root.panel_results = Standings(results, bonuses);
        // Require reads the Panel from the finished standings node, so Standings must have put one
        // there. The player, rank and car level-up screens are all given this one panel as what
        // lies beneath them.
        var beneath = root.panel_results.Require<Panel>();
        var problem = Dialogs.ConnectionProblem(root.popupConnectionProblem);
        // The search includes inactive nodes because the dialog may be hidden while the tree is
        // built. A dialog with no button would throw here, at build time, and not when the player
        // clicks.
        problem.GetBelow<Button>(includeInactive: true)!.Clicks.Set(root.OkNetworkProblemClicked);
        // Made disabled and put on the hidden dimmer at the end of the tree, so that building the
        // screen does not start the fade to black. Both the node and the tween must be switched on
        // for it to run.
        root.tc_blackWall = new()
        {
            From = Color.Clear,
            To = Color.Black,
            Duration = 0.4f,
            Enabled = false,
        };
        return Root("After race", depth: 1)
            .With(
                TitleShow.Build(new()).OnLayer(TitleLayer),
                root.panel_results,
                bonuses,
                CupPoints(root.pvpResultsPanel, cards),
                cards,
                PlayerLevelUp(results.lvlUpPanel, beneath),
                RankUp(results.rankUpPanel, beneath),
                LevelUp(
                    "Car level-up",
                    results.carLvlUpPanel,
                    beneath,
                    Palette.Cyan,
                    Icon("car", 130),
                    ResultPieces.Headline("_level_up", Palette.Cyan)
                ),
                OnlineNotices(root),
                Dialogs.Connecting(root.popupConnecting),
                problem,
                Dimmer(0).With(root.tc_blackWall).OnLayer(MenuLayers.Fade).Hidden()
            )
            .With(SoundContent.ResultsMusic(), root);
    }

    /// <summary>
    /// Hidden from the start, since the screens are stacked under one root and would otherwise all
    /// show together.
    /// </summary>
    static Node Screen(string name, params IEnumerable<Node> content) => FullScreen(name, content).Hidden();

    /// <summary>A switch that its screen's code works; a click does not reach it.</summary>
    static SwitchUIPanel FollowedBy(this Node screen, Node next) =>
        screen.Add(
            new SwitchUIPanel
            {
                deactivateUI = screen,
                activateUI = next,
                useFadeEffect = false,
            }
        );
}
