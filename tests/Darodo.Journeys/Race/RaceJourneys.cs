/*
 * Checks that races are repeatable and isolated from each other. The first test compares the
 * hashes of whole races run in subprocesses. The second describes a freshly loaded race as text,
 * plays it until scores, nitro and camera have changed, loads it again and expects the same text.
 */
namespace Darodo.Journeys;

/// <summary>A race depends on its event and its seed, and on nothing else.</summary>
public sealed class RaceJourneys : Journey
{
    [Fact]
    public void A_seed_decides_the_whole_race()
    {
        string Hash(string seed) =>
            Subprocess.RunVerb(["race", "--level", "0.5", "--seed", seed], Patience)["hash"].Text;

        string first = Hash("5");
        Assert.Equal(first, Hash("5"));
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

            game.UntilGo();
            Autopilot.Engage();
            game.Wait(30);
            // Nitro in the global state is one of the values Describe prints, so it has to be
            // above zero before the reload for a leftover to show.
            SceneManager.Instance!.PlayerCar.Require<CarNitro>().Recharge(true);
            game.Until(() => GlobalClass.Instance.isNitro > 0, "nitro");
            CameraControl.instance!.Next();
            // The old manager and a copy of its points are kept across the reload, to show that
            // driving the second race does not score in the first one's rules.
            var oldRules = (DeathmatchManager)SceneManager.Instance.modeManager;
            int[] oldPoints = [.. oldRules.getPoints()];

            Assert.Equal(fresh, Describe(game.LoadRace(race)));
            game.Autopilot();
            Assert.Equal(oldPoints, oldRules.getPoints());
        });

    /// <summary>
    /// Joining everything into one string lets a single comparison cover counts, clock, scores and
    /// each car, and a failure shows both states.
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
