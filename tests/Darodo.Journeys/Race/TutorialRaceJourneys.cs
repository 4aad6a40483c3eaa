/*
 * Drives the tutorial race through its possible ends: passed, failed and retried, or skipped from
 * the failure screen or the pause menu. TutorialPupil takes the lessons with key presses, and Fail
 * gets to the failure screen by letting the autopilot drive without fighting. UntilBoundFor then
 * checks which level the loader has been told to open, and TutorialPassed tells whether the
 * lessons count as done.
 */
namespace Darodo.Journeys;

/// <summary>The tutorial race, by keys alone.</summary>
public sealed class TutorialRaceJourneys : Journey
{
    static readonly RaceSetup Tutorial = new() { Mode = RaceType.Tutorial };

    /// <summary>
    /// The reading time is also used as the seed, so each row plays a race of its own that can be
    /// repeated.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(8)]
    public void Every_lesson_is_passed_by_quick_and_slow_readers(int readingSeconds) =>
        Play(
            static game =>
            {
                List<int> steps = [];
                // Subscribed before the race is loaded, so that step 0 cannot be missed.
                UITutorial.raceTutorialStep += steps.Add;
                game.LoadRace(Tutorial);

                new TutorialPupil(game)
                {
                    ReadingSeconds = int.Parse(Argument),
                    Watcher = moment =>
                    {
                        if (moment == "backweapon")
                            game.Press(Key.C); // a slip, after which the view is ahead already
                        // The extra press during the back weapon lesson must not leave the view
                        // turned: by the last stretch it has to be ahead.
                        if (moment == "last-stretch")
                            Assert.Equal(1, CameraControl.instance!.cameraLookForward);
                    },
                }.Pass();

                // The list holds the steps as they were raised, so a skipped, repeated or
                // misplaced one fails the comparison.
                Assert.Equal([0, 1, 2, 3, 4, 5, 6], steps);
                Assert.True(UserSettings.Instance.TutorialPassed);
                UntilBoundFor(game, LoadingManager.MenuLevel);
            },
            $"{readingSeconds}",
            seed: readingSeconds
        );

    [Fact]
    public void A_first_launch_leads_through_the_tutorial_to_the_menu_and_the_next_goes_straight_there()
    {
        Play(static game =>
        {
            game.Launch();
            game.Until(
                () => Scene.CurrentIndex == LoadingManager.TutorialLevel,
                "the tutorial race",
                seconds: 120
            );
            new TutorialPupil(game).Pass();
            game.Until(() => Scene.CurrentIndex == LoadingManager.MenuLevel, "the menu");
        });
        // No lessons are taken in this launch. Were it sent to the tutorial again, the wait for
        // the menu would run out.
        Play(static game =>
        {
            game.Launch();
            game.Until(() => Scene.CurrentIndex == LoadingManager.MenuLevel, "the menu", seconds: 120);
        });
    }

    [Fact]
    public void Ignoring_the_lessons_fails_and_can_be_retried_or_skipped() =>
        Play(static game =>
        {
            game.LoadRace(Tutorial);
            Fail(game);
            Assert.False(UserSettings.Instance.TutorialPassed);

            // On the failure screen Escape starts the tutorial over, which the level set for the
            // loader confirms.
            game.Press(Key.Escape);
            UntilBoundFor(game, LoadingManager.TutorialLevel);
            Fail(game);

            game.Click("hud_skip");
            Assert.True(UserSettings.Instance.TutorialPassed);
            UntilBoundFor(game, LoadingManager.MenuLevel);
        });

    [Fact]
    public void The_hints_name_the_keys_that_are_bound_and_the_pause_menu_skips_them() =>
        Play(static game =>
        {
            game.InstallData();
            // The new key is saved before the race loads, so the first hint has to show J. The
            // brackets in the expected text keep a J inside a word from matching.
            using var controls = new GameControls();
            controls.gameKeys[(int)GameKeys.SteerLeft] = Key.J;
            controls.Save();
            game.LoadRace(Tutorial);
            new TutorialPupil(game).Begin();
            Assert.Contains("]J[", ((UITutorial)guicontrollers.Instance!.uiMode).l_message.Text);

            game.Press(Key.Escape);
            game.Wait(0.5f);
            Assert.False(game.CanClick("hud_restart"));
            game.Click("hud_skip_training");

            UntilBoundFor(game, LoadingManager.MenuLevel);
            Assert.True(UserSettings.Instance.TutorialPassed);
        });

    static void Fail(Playtester game)
    {
        new TutorialPupil(game).Begin();
        Autopilot.Engage().Fights = false;
        game.Until(() => game.CanClick("hud_retry"), "the failure screen", Playtester.LongestRace);
    }

    /// <summary>
    /// Reads the stored target while the loader is the current scene, so the level itself need not
    /// finish loading.
    /// </summary>
    static void UntilBoundFor(Playtester game, int level)
    {
        game.Until(() => Scene.CurrentIndex == LoadingManager.LoaderLevel, "the loader");
        Assert.Equal(level, SignedSettings.Int(LoadingManager.LevelKey));
    }
}
