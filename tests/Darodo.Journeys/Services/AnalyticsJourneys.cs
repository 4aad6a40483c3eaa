/*
 * Checks the analytics hits a short game writes to the log, and that those meant for the first
 * launch are missing from the second. PrintHits copies the hits from the log to the console, Play
 * returns the printed text, and AssertInOrder searches it for the expected sequence.
 */
using Darodo.Offline;

namespace Darodo.Journeys;

public sealed class AnalyticsJourneys : Journey
{
    [Fact]
    public void The_log_tells_a_short_game_from_launch_to_prize_money_and_what_is_said_once_is_not_repeated()
    {
        string first = Play(static game =>
        {
            // Hooked up before the launch, since the first hits come while the game is starting.
            PrintHits();
            game.Launch();
            game.Until(
                () => Scene.CurrentIndex == LoadingManager.TutorialLevel,
                "the tutorial race",
                seconds: 120
            );
            new TutorialPupil(game).Begin();
            game.Press(Key.Escape);
            game.Click("hud_skip_training");
            game.Until(() => MenuController.Instance != null, "the menu");
            game.OpenMenu();
            game.LoadRace(
                new()
                {
                    Level = 20,
                    OpponentLevel = 0,
                    Laps = 1,
                }
            );
            game.Autopilot();
            // Sixty clicks half a second apart give the result screens about 30 seconds to open
            // and pay.
            for (int click = 0; click < 60; click++)
            {
                game.Wait(0.5f);
                game.Click(Playtester.ScreenCentre);
            }
        });
        Assert.StartsWith("session", first);
        AssertInOrder(
            first,
            "event milestone/app_start/",
            "screen screen_app_start",
            "event version/game_version/v_",
            "timing loading/loading_until_video",
            "event tutorial/race/start",
            "screen popup_race_tutorial_pause",
            "event tutorial/race/skip",
            "screen screen_garage",
            "event pve/start/race_",
            "screen screen_race_pve",
            "screen popup_raceresults_place",
            "event pos_pve/pos_1/race_"
        );
        // A chain of its own, because the grant has to follow the results popup but may come
        // before or after the hit for the place.
        AssertInOrder(first, "screen popup_raceresults_place", "event currency_soft/given/");
        Assert.Contains("event pve/win/race_", first);

        string second = Play(static game =>
        {
            PrintHits();
            game.Launch();
            game.Until("welcome_play");
        });
        AssertInOrder(
            second,
            "session",
            "screen screen_app_start",
            "event version/game_version/v_",
            "screen screen_welcome"
        );
        Assert.DoesNotMatch("milestone/app_start|tech_stats|loading_show|loading_until_video", second);
    }

    /// <summary>
    /// The prefix is cut off, so a printed line starts with the hit itself, as the check for
    /// "session" needs.
    /// </summary>
    static void PrintHits() =>
        Log.Written += (_, line) =>
        {
            if (line.StartsWith(LoggedAnalytics.Prefix))
                Console.WriteLine(line[LoggedAnalytics.Prefix.Length..]);
        };

    /// <summary>
    /// After each find the log is cut to begin at that hit, so the next one must not lie wholly
    /// before it. Other hits may come between. The found hit stays in the text, so listing it twice
    /// in a row would not demand two of them.
    /// </summary>
    static void AssertInOrder(string log, params string[] hits)
    {
        foreach (string hit in hits)
        {
            Assert.Contains(hit, log);
            log = log[log.IndexOf(hit)..];
        }
    }
}
