/*
 * Plays the tutorial from a fresh profile to the first upgrade, as runs that Play starts one after
 * another within a journey. Each run continues from the progress that the previous one left, so
 * the order of the Play calls matters. ArriveAndFollow enters the game and obeys the guide up to a
 * given step, and ExpectGraduate closes each journey by checking that the tutorial does not come
 * back.
 */
using static Darodo.Menus.TutorialPanel;

namespace Darodo.Journeys;

/// <summary>From an empty data folder to the first upgrade, by clicks and keys alone.</summary>
public sealed class NewcomerJourneys : Journey
{
    [Fact]
    public void A_new_player_is_led_to_the_first_upgrade_and_never_again()
    {
        Play(static game => new Newcomer(game).PassEverything());
        Play(ExpectGraduate);
    }

    [Fact]
    public void The_tutorial_is_taken_up_again_after_a_restart_at_each_checkpoint()
    {
        TutorialStep[] stops =
        [
            TutorialStep.Greetings,
            TutorialStep.TapPurchaseCar,
            TutorialStep.GreatChoiceCar,
            TutorialStep.TapEvent,
        ];
        // A static lambda captures nothing, so the step travels as text: TapEvent becomes
        // "TapEvent" and is parsed back from Argument.
        foreach (var stop in stops)
            Play(static game => ArriveAndFollow(game, Enum.Parse<TutorialStep>(Argument)), $"{stop}");
        Play(static game =>
        {
            var player = ArriveAndFollow(game);
            player.WinRace();
            player.FollowGuide(TutorialStep.UpgradesPopup);
        });
        Play(static game => ArriveAndFollow(game, TutorialStep.TapInstall));
        Play(static game => ArriveAndFollow(game, TutorialStep.UpgradeInstalled));
        Play(ExpectGraduate);
    }

    [Fact]
    public void After_a_lost_first_race_the_tutorial_waits_for_a_win()
    {
        Play(static game =>
        {
            var player = ArriveAndFollow(game);
            var rules = game.UntilGo().modeManager;
            InputFeed.Press(Key.S);
            game.Wait(40);
            InputFeed.Release(Key.S);
            // The held key and an autopilot that does not fight are there to lose the race; the
            // position of 0 below proves that it was lost.
            Autopilot.Engage().Fights = false;
            game.Until(() => !rules.raceRunning, "the end of the race", Playtester.LongestRace);
            game.ClickThroughResults();
            Assert.Equal(0, CampaignPage.Position);
            Assert.False(TutorialPanel.instance!.HasActiveStep());

            var menu = new MenuWalker(game);
            // A race may be lost here too, so the way back to the map is repeated until a win
            // moves the position.
            while (CampaignPage.Position == 0)
            {
                menu.Click("Championship", "garage_race", "b_Back");
                game.Click("GO RACE");
                player.WinRace();
            }
            player.FollowGuide();
        });
        Play(ExpectGraduate);
    }

    static Newcomer ArriveAndFollow(Playtester game, TutorialStep? upTo = null)
    {
        var player = new Newcomer(game);
        player.Arrive();
        player.FollowGuide(upTo);
        // Without upTo there is no step to compare with.
        if (upTo is not null)
            Assert.Equal(upTo, TutorialPanel.instance!.currentStep);
        return player;
    }

    static void ExpectGraduate(Playtester game)
    {
        new Newcomer(game).Arrive();
        game.Click("welcome_play");
        game.Until("Home");
        Assert.True(TutorialPanel.instance!.Finished());
        Assert.Equal(
            (CarIDs.Stephanie, 1, 1),
            (Profile.CarID, CampaignPage.Position, Stages.Of(CarParts.Health))
        );
    }
}
