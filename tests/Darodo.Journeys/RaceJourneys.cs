/*
 * Checks the outcome of whole races, that a seed repeats them, that one leaves no state for the
 * next, and how fast the driving styles are. Most tests start a race through the Playtester, let
 * the autopilot finish it and read the result from the SceneManager that StartRace returned. Wins
 * judges a result by the rules of the mode, LapTime reads the finishing time, and Describe turns
 * the state of a freshly loaded race into a string that can be compared.
 */
namespace Darodo.Journeys;

/// <summary>Whole races, driven from the grid to their end.</summary>
public sealed class RaceJourneys : Journey
{
    [Theory]
    [InlineData(RaceType.Race)]
    [InlineData(RaceType.Block)]
    [InlineData(RaceType.Duel)]
    [InlineData(RaceType.Survival)]
    [InlineData(RaceType.Deathmatch)]
    [InlineData(RaceType.TimeTravel)]
    [InlineData(RaceType.Hunt)]
    public void A_strong_car_wins_and_a_weak_one_loses(RaceType mode) =>
        Play(
            static game =>
            {
                // Both races are copies of this setup and differ in levels alone, so the level gap
                // has to account for the opposite results.
                var race = new RaceSetup { Mode = Enum.Parse<RaceType>(Argument), Laps = 2 };
                Assert.True(Wins(game, race with { Level = 40, OpponentLevel = 10 }));
                Assert.False(Wins(game, race with { Level = 0, OpponentLevel = 50 }));
            },
            mode.ToString()
        );

    [Fact]
    public void The_tutorial_is_failed_by_skipping_its_lessons_and_passed_by_taking_them() =>
        Play(static game =>
        {
            var tutorial = new RaceSetup { Mode = RaceType.Tutorial };
            game.StartRace(tutorial);
            // Fighting is switched off before the race is driven, so the lessons that need weapons
            // stay undone and the run ends in failure.
            Autopilot.Engage().Fights = false;
            game.Autopilot();
            game.Until(() => TutorialEndMenu.Instance!.finishPanel.Node.Active, "the failure screen");
            Assert.False(UserSettings.Instance.TutorialPassed);

            game.StartRace(tutorial);
            game.Autopilot();
            Assert.True(UserSettings.Instance.TutorialPassed);
        });

    [Fact]
    public void A_seed_decides_the_whole_race()
    {
        string Hash(string seed) =>
            Subprocess.RunVerb(["race", "--laps", "1", "--seed", seed], TimeSpan.FromMinutes(3))["hash"].Text;

        string first = Hash("5");
        Assert.Equal(first, Hash("5"));
        // Without this check a hash that ignored the race would pass the one above.
        Assert.NotEqual(first, Hash("6"));
    }

    [Fact]
    public void A_second_race_carries_nothing_over() =>
        Play(static game =>
        {
            var race = new RaceSetup
            {
                Mode = RaceType.Deathmatch,
                Level = 20,
                Laps = 2,
            };
            string fresh = Describe(game.LoadRace(race));

            // From here to the camera switch the first race is made as dirty as possible: half a
            // minute of driving, active nitro and another view. Each of these could leak into the
            // next race through shared objects.
            game.UntilGo();
            Autopilot.Engage();
            game.Wait(30);
            SceneManager.Instance.PlayerCar.Require<CarNitro>().Recharge(true);
            game.Until(() => GlobalClass.Instance.isNitro > 0, "nitro");
            CameraControl.instance.Next();
            var oldRules = (DeathmatchManager)SceneManager.Instance.modeManager;
            // The spread copies the points, so later changes to the manager's own collection
            // cannot alter the values kept for comparison.
            int[] oldPoints = [.. oldRules.getPoints()];

            Assert.Equal(fresh, Describe(game.LoadRace(race)));
            game.Autopilot();
            // The old manager must not go on scoring while the second race is driven.
            Assert.Equal(oldPoints, oldRules.getPoints());
        });

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(7)]
    [InlineData(8)]
    public void A_lap_by_keys_with_a_reaction_time_is_nearly_as_fast_as_the_autopilots(int track) =>
        Play(
            static game =>
            {
                foreach (int level in new[] { 0, RaceSetup.TopLevel })
                {
                    // The opponents are removed so that only the way of steering separates the two
                    // times.
                    var alone = new RaceSetup
                    {
                        Track = int.Parse(Argument),
                        Level = level,
                        Laps = 1,
                        Adjust = race => race.enemies.Clear(),
                    };
                    // The quotient is time by keys over time by pad: if the pad takes 60 seconds,
                    // the keys may take 54 to 69.
                    Assert.InRange(
                        LapTime(game, alone, DrivingStyle.DelayedKeys) / LapTime(game, alone, DrivingStyle.Pad),
                        0.9,
                        1.15
                    );
                }
            },
            $"{track}"
        );

    static bool Wins(Playtester game, RaceSetup setup)
    {
        var hub = game.StartRace(setup);
        game.Autopilot();
        // A hunt is won by the kill, whatever the place. A deathmatch needs strictly more points
        // than each rival, so 5 against 5 is no win. In the other modes place 0 is first.
        return hub.modeManager switch
        {
            HuntManager hunt => hunt.bossKilled,
            DeathmatchManager match => match.getPoints().Skip(1).All(points => points < match.getPoints()[0]),
            _ => hub.carsInfo[0].carPosition == 0,
        };
    }

    /// <summary>
    /// The finishing time equals a lap time only because the setup passed in has a single lap.
    /// </summary>
    static float LapTime(Playtester game, RaceSetup setup, DrivingStyle style)
    {
        var hub = game.StartRace(setup);
        game.Autopilot(style);
        return hub.carsInfo[0].finishedTime;
    }

    /// <summary>
    /// Works for a deathmatch only, as the cast on modeManager throws in another mode. The values
    /// are joined as text, so two races match if each counter, score and car prints the same.
    /// </summary>
    static string Describe(SceneManager hub) =>
        string.Join(
            ", ",
            [
                Find.All<CarInfo>().Count,
                Find.All<MineScript>().Count,
                Find.All<Camera>().Count,
                Clock.Scale,
                GlobalClass.Instance.isNitro,
                CarVisual.raceStarted,
                hub.modeManager.raceTime,
                .. ((DeathmatchManager)hub.modeManager).getPoints().Cast<object>(),
                .. hub.carsInfo.Select(car =>
                    (object)
                        (car.health, car.LapNumber, car.Node.Require<CarWeapon>().FrontWeapon.GetWeaponType())
                ),
            ]
        );
}
