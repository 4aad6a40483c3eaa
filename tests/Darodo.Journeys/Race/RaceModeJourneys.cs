/*
 * Drives every event mode, and the tutorial, to both outcomes. Wins runs one race to its end and
 * asks the rules of that mode who won, while the theory gives it a top car against weaker ones and
 * then the reverse. The tutorial test depends on its order: the failed run must leave the tutorial
 * unpassed before the second run passes it.
 */
namespace Darodo.Journeys;

/// <summary>Each mode driven to a win and to a defeat.</summary>
public sealed class RaceModeJourneys : Journey
{
    public static TheoryData<RaceType> Modes { get; } = [.. ModeRoster.OfEvents.Select(mode => mode.Type)];

    [Theory]
    [MemberData(nameof(Modes))]
    public void A_strong_car_wins_and_a_weak_one_loses(RaceType mode) =>
        Play(
            static game =>
            {
                var race = new RaceSetup { Mode = Enum.Parse<RaceType>(Argument), Laps = 2 };
                Assert.True(Wins(game, race with { Level = RaceSetup.TopLevel, OpponentLevel = 10 }));
                Assert.False(Wins(game, race with { Level = 0, OpponentLevel = RaceSetup.TopLevel }));
            },
            mode.ToString()
        );

    [Fact]
    public void The_tutorial_is_failed_by_skipping_its_lessons_and_passed_by_taking_them() =>
        Play(static game =>
        {
            var tutorial = new RaceSetup { Mode = RaceType.Tutorial };
            game.StartRace(tutorial);
            // Not fighting is what skips the lessons here; the second run drives without this
            // restriction.
            Autopilot.Engage().Fights = false;
            game.Autopilot();
            game.Until(() => TutorialEndMenu.Instance!.finishPanel.Node.Active, "the failure screen");
            Assert.False(UserSettings.Instance.TutorialPassed);

            game.StartRace(tutorial);
            game.Autopilot();
            Assert.True(UserSettings.Instance.TutorialPassed);
        });

    static bool Wins(Playtester game, RaceSetup setup)
    {
        var hub = game.StartRace(setup);
        game.Autopilot();
        // No two cars may share a finishing place, whatever the mode.
        Assert.Distinct(hub.carsInfo.Select(car => car.carPosition));
        // Hunt is won by killing the boss and other modes by place 0. Deathmatch needs strictly
        // more points than everyone else, so 5, 5, 3 is no win for car 0.
        return hub.modeManager switch
        {
            HuntManager hunt => hunt.bossKilled,
            DeathmatchManager match => match.getPoints().Skip(1).All(points => points < match.getPoints()[0]),
            _ => hub.carsInfo[0].carPosition == 0,
        };
    }
}
