/*
 * Decides races without driving them and checks who wins, when the race ends and what the result
 * table says. BeginStanding puts the cars on the grid, Run moves the clock, and CrossLine and Kill
 * force finishes and kills in the order they are given. Cars go by their index in the hub's lists,
 * where 0 is the player, and places count from 0 for the winner. Rules is the manager of the
 * chosen mode; it clears raceRunning and raises raceEnded, and PlayerResult then reads the
 * player's place from the gathered results, which must agree with carPosition.
 */
namespace Darodo.Racing.Tests.Race;

public sealed class RaceRulesTests : RaceTest
{
    [Theory]
    [InlineData(RaceType.Race)]
    [InlineData(RaceType.Block)]
    public void Finishers_keep_their_order_and_stragglers_are_timed_by_what_is_left(RaceType mode)
    {
        BeginStanding(new() { Mode = mode, Laps = 1 });
        Run(2);
        CrossLine(3);
        Run(0.1f);
        CrossLine(1);
        // Two cars are home, but the race goes on until the player crosses.
        Assert.True(Rules.raceRunning);
        Run(0.9f);
        CrossLine(0);

        Assert.False(Rules.raceRunning);
        // The list is read by car: car 3 came first and has place 0, car 1 has 1, the player 2,
        // and the cars still on the road follow.
        Assert.Equal([2, 1, 3, 0, 4, 5], Hub.carsInfo.Select(car => car.carPosition));
        Assert.Equal(2, Hub.carsInfo[3].finishedTime, 0.05);
        float estimate = Hub.carsInfo[2].finishedTime;
        // A car still driving gets the player's time of 3 seconds plus its remaining distance at
        // 60 a second, so 600 left would give 13. Crossing the line afterwards must not replace
        // that estimate.
        Assert.Equal(3 + Hub.GetDistanceLeft(2) / 60, estimate, 0.05);
        CrossLine(2);
        Assert.Equal(estimate, Hub.carsInfo[2].finishedTime);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_duel_ends_with_its_first_finisher(int winner)
    {
        BeginStanding(
            new()
            {
                Mode = RaceType.Duel,
                Laps = 1,
                Adjust = race => race.startPosition = 0,
            }
        );
        int announced = -1;
        // The place is read inside the handler, so the order must be settled before raceEnded is
        // raised.
        Rules.raceEnded += () => announced = Hub.carsInfo[0].carPosition;
        CrossLine(winner);

        Assert.False(Rules.raceRunning);
        Assert.Equal(winner, announced);
        // With two cars, the player's place equals the winner's index: winner 1 gives [1, 0]. The
        // loser counts as finished too, though it did not cross the line.
        Assert.Equal([winner, 1 - winner], Hub.carsInfo.Select(car => car.carPosition));
        Assert.All(Hub.carsInfo, car => Assert.True(car.hasFinished));
    }

    [Theory]
    [InlineData(RaceType.Race, 0)]
    [InlineData(RaceType.Race, 1)]
    [InlineData(RaceType.Block, 1)]
    [InlineData(RaceType.Duel, 1)]
    public void A_photo_finish_has_one_result(RaceType mode, int place)
    {
        BeginStanding(new() { Mode = mode, Laps = 1 });
        int announced = -1;
        Rules.raceEnded += () => announced = Hub.carsInfo[0].carPosition;
        Run(1);
        // Both cross the line in one physics step, which counts the player's car first.
        var line = Hub.FirstWaypoint;
        // The car further past the line crossed it earlier within the step. The player is 0.5
        // past, so a rival at 0.1 loses and one at 0.9 wins, even though the player is counted
        // first. The X of -4 or 4 keeps the two side by side.
        foreach (var (car, past) in new[] { 0.5f, place == 0 ? 0.1f : 0.9f }.Index())
        {
            Hub.carsInScene[car].SetPose(line.Node.PointToWorld(new(8 * car - 4, 0, past)), line.Node.Rotation);
            Hub.cars[car].aiDriverController.SetCurrentWaypoint(line);
        }
        RunUntil(() => !Rules.raceRunning, 0.1f);

        Assert.Equal((place, place), (announced, PlayerResult()));
        // Another second of running must not reorder a result that has been announced.
        Run(1);
        Assert.Equal(place, PlayerResult());
        Assert.Equal(
            RaceResults.results.Select(row => row.time).Order(),
            RaceResults.results.Select(row => row.time)
        );
    }

    [Fact]
    public void Deathmatch_pays_kills_revenges_and_arrival_but_not_suicide()
    {
        BeginStanding(new() { Mode = RaceType.Deathmatch, Laps = 1 });
        var rules = (DeathmatchManager)Rules;
        Kill(1, by: 0);
        Kill(0, by: 1);
        Kill(2, by: 2);
        // Car 0 earns 1 for its kill. Car 1 earns 1 for the kill and 1 more because it hits back
        // at its own killer. Car 2 destroyed itself and gets nothing.
        Assert.Equal([1, 2, 0, 0, 0, 0], rules.getPoints());
        Assert.Equal(1, Hub.carsInfo[1].carAchievementStats!.numberOfRevenges);

        CrossLine(5, 4, 3, 2, 1, 0);
        // Arrival adds 5, 4, 3, 2, 1 and 1 in order of crossing, so the last car still gets a
        // point. Car 5 came first and ends with 5; the player came last and goes from 1 to 2.
        Assert.Equal([2, 3, 2, 3, 4, 5], rules.getPoints());
        Assert.False(rules.raceRunning);
    }

    [Fact]
    public void A_deathmatch_is_won_on_points_even_from_last_on_the_road()
    {
        BeginStanding(new() { Mode = RaceType.Deathmatch, Laps = 1 });
        for (int victim = 1; victim <= 5; victim++)
            Kill(victim, by: 0);
        // Five kills and 1 point for arriving last make 6 for the player, against 5 for car 5,
        // which arrives first.
        CrossLine(5, 4, 3, 2, 1, 0);
        Assert.Equal(0, PlayerResult());
    }

    [Fact]
    public void A_deathmatch_won_at_the_line_is_not_lost_to_those_who_arrive_later()
    {
        BeginStanding(new() { Mode = RaceType.Deathmatch, Laps = 1 });
        Kill(2, by: 1);
        Kill(3, by: 1);
        // The player takes 5 points for arriving first, against 2 for car 1's kills. Car 1 then
        // adds 4 for second place and reaches 6, but the player's win was settled at the line.
        CrossLine(0, 1);
        Assert.Equal(0, PlayerResult());
    }

    [Fact]
    public void A_race_that_is_being_left_can_no_longer_be_won()
    {
        BeginStanding(new() { Laps = 1 });
        // The handler is the whole check: the test passes if the crossing below does not raise the
        // event.
        Rules.raceEnded += () => Assert.Fail("The race was ended.");
        PauseMenu.Instance!.BeginLeaving();
        CrossLine(0);
    }

    [Fact]
    public void Survival_drops_the_last_car_each_interval_until_it_is_the_player()
    {
        BeginStanding(
            new()
            {
                Mode = RaceType.Survival,
                Adjust = race =>
                {
                    race.eliminationInterval = 2;
                    race.startPosition = 3;
                },
            }
        );
        List<string> named = [];
        ((SurvivalManager)Rules).carEliminatedListener += named.Add;
        Hub.carsInfo.ForEach(car => car.playerName = "Driver"); // a cash race gives the cars other drivers

        Run(4.1f);
        // Cars go from the back, car 5 after two seconds and car 4 after four.
        Assert.Equal([true, true, true, true, false, false], Hub.carsInScene.Select(car => car.Active));
        Assert.Equal([Hub.carsInfo[5].OwnerName, Hub.carsInfo[4].OwnerName], named);
        // The race clock counts down to the next elimination: at 4.1 seconds, 1.9 remain until 6.
        Assert.Equal(1.9f, Rules.raceTime, 0.05);

        Run(2);
        Assert.False(Rules.raceRunning);
        Assert.Equal(3, Hub.carsInfo[0].carPosition);
        // The statistics keep the full 6 seconds and not the countdown, which restarts at each
        // interval.
        Assert.Equal(6, PlayerStatistics.Instance.raceTime, 0.1);
    }

    /// <summary>
    /// Place is the number of target times beaten by none of the player's: 0.9 beats them all,
    /// while 2.5 falls behind 1 and 2. At 7 the place is 5, since the table holds five rivals
    /// although six times are given.
    /// </summary>
    [Theory]
    [InlineData(0.9f, 0)]
    [InlineData(2.5f, 2)]
    [InlineData(7, 5)]
    public void A_time_trial_is_placed_by_the_clock_among_all_its_rivals(float seconds, int place)
    {
        BeginStanding(
            new()
            {
                Mode = RaceType.TimeTravel,
                Laps = 1,
                Adjust = race => race.posTimes = [1, 2, 3, 4, 5, 6],
            }
        );
        Hub.checkPos = false;
        var advisor = SeasonController.RaceAdvisor.Instance;
        advisor.Analyze(Hub.EventInfo);
        Run(seconds);
        CrossLine(0);

        Assert.False(Rules.raceRunning);
        // The player's car is alone on the track; the rivals exist as rows in the result table.
        Assert.Equal((place, place), (Assert.Single(Hub.carsInfo).carPosition, PlayerResult()));
        // The rivals keep the advisor's order and take the target times 1 to 5 in turn.
        Assert.Equal(
            advisor
                .GetSortedParticipantsList()
                .Where(rival => !rival.IsPlayer())
                .Zip([1f, 2, 3, 4, 5], (rival, target) => (rival.enemyReference!.carID, target)),
            RaceResults.results.Where(row => !row.isPlayer).Select(row => (row.driver, row.time))
        );
    }

    [Fact]
    public void A_hunt_ends_once_and_its_cut_short_lap_is_no_record()
    {
        BeginStanding(new() { Mode = RaceType.Hunt, Laps = 2 });
        var hunt = (HuntManager)Rules;
        int endings = 0;
        hunt.raceEnded += () => endings++;
        Run(3);
        CrossLine(0);
        // The first lap took 3 seconds and set the flag. The next is cut off after 1 second and
        // would look faster, so the flag is cleared here to show that it stays clear.
        Hub.carsInfo[0].bestLap = false;
        Run(1);
        Kill(2, by: 0);
        // Killing an ordinary opponent does not end the hunt; car 1 is the boss.
        Assert.True(hunt.raceRunning);

        Kill(1, by: 0);
        // Crossings after the end must neither raise raceEnded again nor change the result.
        CrossLine(0, 1, 1);
        Assert.Equal((1, true), (endings, hunt.bossKilled));
        Assert.Equal(0, PlayerResult());
        Assert.Equal(4, RaceResults.results[0].time, 0.1);
        Assert.All(RaceResults.results[2..], loser => Assert.True(loser.time > 4.1));
        Assert.False(Hub.carsInfo[0].bestLap);
    }

    [Fact]
    public void A_hunt_outlasts_the_players_finish_and_is_lost_at_the_bosss()
    {
        BeginStanding(new() { Mode = RaceType.Hunt, Laps = 1 });
        foreach (int car in (int[])[4, 0, 2])
        {
            Run(0.1f);
            CrossLine(car);
        }
        Assert.True(Rules.raceRunning);
        Assert.False(Hub.PlayerCar.Active);

        Run(0.1f);
        CrossLine(1);
        Assert.False(Rules.raceRunning || ((HuntManager)Rules).bossKilled);
        // The boss crosses fourth but takes place 0 and moves the earlier finishers down: car 4 to
        // 1, the player to 2, car 2 to 3.
        Assert.Equal([2, 0, 3, 4, 1, 5], Hub.carsInfo.Select(car => car.carPosition));
        Assert.Equal(2, PlayerResult());
    }

    [Fact]
    public void Only_a_whole_faster_lap_is_a_record()
    {
        BeginStanding(new() { Laps = 5 });
        Run(3);
        CrossLine(0);
        int records = 0;
        // Subscribed after the first crossing, so the opening lap of 3 seconds sets the time to
        // beat and is not counted.
        Rules.fastestLapAchieved += () => records++;

        Run(0.5f);
        // Taking the lap number back makes the player drive part of the lap again, so the crossing
        // 1 second after the last one completes no whole lap.
        Hub.carsInfo[0].LapNumber--;
        Run(0.5f);
        CrossLine(0);
        Assert.Equal(0, records);

        GlobalClass.Instance.isPause = true;
        // The pause must not count: the lap then takes 2 seconds and beats 3, while with the pause
        // it would take 7.
        Run(5);
        GlobalClass.Instance.isPause = false;
        Run(2);
        CrossLine(0);
        Assert.Equal(1, records);
    }

    [Fact]
    public void The_tutorial_ignores_the_brake_until_its_lesson()
    {
        var lessons = BeginFirstLesson();
        Run(2);
        InputFeed.Press(Key.S);
        Run(0.3f);
        Assert.False(lessons.PlayerUsedBrakes());

        // The key is still held from before, so the change of stage alone makes the brake work.
        lessons.DoStageStuff((int)UITutorial.TutorialStage.Brakes);
        float speed = Hub.playerCarHandler.GetSpeed();
        Run(0.3f);
        Assert.True(lessons.PlayerUsedBrakes());
        Assert.True(Hub.playerCarHandler.GetSpeed() < speed - 1);
    }

    [Fact]
    public void The_first_lesson_goes_by_the_players_hands_and_not_by_the_drive_assist()
    {
        var lessons = BeginFirstLesson();
        var car = Hub.playerCarHandler;
        // Turned 80 degrees off the road, the car is steered left by the assist while the player
        // holds right. SteerInput shows the assist's negative value, and the lesson must still
        // report the player's side, 1.
        car.Node.Turn(Direction.Up, 80);
        InputFeed.Press(Key.D);
        Run(0.3f);

        Assert.True(car.SteerInput < 0);
        Assert.True(lessons.PlayerUsedSteer(out int side));
        Assert.Equal(1, side);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_reaches_the_line_passes_the_training_only_after_the_last_kill(bool kills)
    {
        BeginStanding(new() { Mode = RaceType.Tutorial });
        var lessons = (UITutorial)guicontrollers.instance!.uiMode!;
        lessons.PreStart();
        // The stages are stepped through in order up to the back weapon, where the kill is what
        // remains to be done before the finish.
        while (lessons.stage < UITutorial.TutorialStage.BackWeapon)
            lessons.IncreaseStage();
        if (kills)
            Kill(1, by: 0);
        Run(2);
        CrossLine(0);
        Assert.Equal(kills, Profile.TutorialPassed);
    }

    static int PlayerResult()
    {
        // Gathering comes first because playerResult is filled from the race's current state.
        RaceResults.GatherResults();
        return RaceResults.playerResult.position;
    }

    TutorialManager BeginFirstLesson()
    {
        BeginStanding(new() { Mode = RaceType.Tutorial });
        var lessons = (TutorialManager)Rules;
        // The tutorial's interface is switched off so that it does not move the lessons on while a
        // test sets the stage by hand.
        guicontrollers.instance!.uiMode!.Enabled = false;
        Hub.StartRace();
        lessons.DoStageStuff((int)UITutorial.TutorialStage.Driving);
        return lessons;
    }
}
