/*
 * Plays three events with two keys only, once with keyboard keys and once with gamepad buttons.
 * The local PressUntil does the work: it presses the accepting key until a condition holds, and
 * the cancelling key wherever a declined button is on screen. The autopilot drives the races in
 * between, while event handlers note which special screens came up.
 */
namespace Darodo.Journeys;

/// <summary>The whole round of the game without the pointer.</summary>
public sealed class PointerlessJourneys : Journey
{
    const int LastRaceOfChapter = 5;

    /// <summary>They lead to a shop, so a player who wants to race declines them.</summary>
    static readonly string[] Distractions = ["blueprint_view", "shop_view_car"];

    [Theory]
    [InlineData(Key.Return, Key.Escape)]
    [InlineData(Pad.South, Pad.East)]
    public void Three_events_with_a_level_up_and_a_beaten_boss(Key accept, Key cancel) =>
        Play(
            static game =>
            {
                // The static lambda cannot see the test's parameters, so both keys come back out
                // of the text: "Return Escape" splits into two words, each parsed as a Key.
                string[] words = Argument.Split();
                var (accept, cancel) = (Enum.Parse<Key>(words[0]), Enum.Parse<Key>(words[1]));
                List<string> seen = [];
                LvlUpPanelData.screenActivated += () => seen.Add("level-up");
                SeasonOutroPrefab.screenActivated += _ => seen.Add("chapter's end");
                IntroOutroPrefab.screenActivated += () => seen.Add("chapter's start");
                CutscenesPanel.popupStarted += () => seen.Add("story");

                // One point short of MaxExp, so that the experience from a race is enough for the
                // level-up.
                game.OpenMap(LastRaceOfChapter, () => PlayerLevel.Init(27, PlayerLevel.MaxExp - 1));
                game.Press(cancel);
                game.Until(nameof(MenuPage.Garage));
                // Runs from position 5 to 8, which takes three wins.
                while (CampaignPage.Position < LastRaceOfChapter + 3) // a lost race is raced again
                {
                    PressUntil(
                        () => SceneManager.Instance.IfAlive() is { modeManager: not null },
                        Distractions
                    );
                    game.Autopilot(accept == Pad.South ? Motorist.Expert : Motorist.Good);
                    game.Until(() => AfterraceUI.instance is not null, "the results");
                    // A click anywhere would do, and so do both keys: each run tries one.
                    PressUntil(() => AfterraceUI.instance is null, cancel == Key.Escape ? ["Continue"] : []);
                }
                game.Until(() => MenuController.Instance.IsAlive(), "the menu");
                // Only the presence of the four counts; their order, repeats and further entries
                // do not.
                Assert.Superset(
                    new HashSet<string>(["level-up", "chapter's end", "chapter's start", "story"]),
                    seen.ToHashSet()
                );

                void PressUntil(Func<bool> arrived, string[] declined)
                {
                    for (int presses = 0; !arrived(); presses++)
                    {
                        // Turns an endless loop into a failure that lists the buttons on screen.
                        if (presses > 300)
                            throw new PlaytestFailure(
                                $"{accept} leads nowhere: {string.Join(", ", game.Buttons())}"
                            );
                        game.Press(Array.Exists(declined, game.CanClick) ? cancel : accept);
                        game.Wait(0.5f);
                    }
                }
            },
            $"{accept} {cancel}"
        );
}
