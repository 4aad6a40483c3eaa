/*
 * Checks how race conditions are matched, from one numeric threshold up to a full special
 * condition that joins statistics with recorded eliminations. The stats and conditions are filled
 * in by hand and given to the condition itself or to AchievementController.Instance, so no race is
 * driven. Eliminations take another path: they are not an argument of ConditionIsAchieved but are
 * read from the static RaceResults.eliminationList, which has to be set before the call.
 */
namespace Darodo.Racing.Tests.Race;

public sealed class SpecialConditionTests : GameTest
{
    [Theory]
    [InlineData('<', new[] { 0, 1, 2 })]
    [InlineData('=', new[] { 3 })]
    [InlineData('>', new[] { 4, 5 })]
    [InlineData('i', new[] { 1, 2, 3, 4 })]
    [InlineData('o', new[] { 0, 5 })]
    [InlineData('b', new int[0])]
    public void A_threshold_accepts_what_its_code_says(char code, int[] accepted)
    {
        // One set of bounds serves every code. Over the inputs 0 to 5, 'i' takes 1 to 4 with both
        // ends included, 'o' takes only 0 and 5, and 'b' accepts no number at all.
        var condition = new Condition<int>
        {
            condition = code,
            value = 3,
            min = 1,
            max = 4,
        };
        Assert.Equal(accepted, Enumerable.Range(0, 6).Where(condition.CheckIfValueSatisfiesCondition));
    }

    [Theory]
    [InlineData("3,7", 2, true)]
    [InlineData("3,7", 1, false)]
    [InlineData("3,x", 2, false)]
    public void Each_kill_serves_one_condition_and_only_allowed_cars_qualify(
        string cars,
        int laps,
        bool achieved
    )
    {
        var stats = new CarAchievementStats { carID = 7 };
        stats.infoAboutKills.AddRange(
            Enumerable
                .Range(1, laps)
                .Select(lap => new Kill
                {
                    isBoss = true,
                    lap = lap,
                    isRevenge = lap == 2,
                })
        );
        Assert.Equal((laps, laps - 1), (stats.GetNumberOfFrags(), stats.GetNumberOfRevengeFrags()));
        Condition<int> one = new() { condition = '=', value = 1 };
        // The kill on lap 1 fits both conditions, as it is also a boss. With one lap it is used up
        // by the first condition and none is left for the second. With two laps the second kill
        // remains, so each condition finds exactly one.
        KillCondition onFirstLap = new() { numberOfAppearances = one, lapNumber = one };
        KillCondition aBoss = new()
        {
            numberOfAppearances = one,
            isBoss = new() { condition = 'b', value = true },
        };

        Assert.Equal(
            achieved,
            AchievementController.Instance.ConditionIsAchieved(
                stats,
                new() { allowedCars = cars, killList = [onFirstLap, aBoss] }
            )
        );
    }

    [Fact]
    public void Each_condition_of_an_elimination_needs_a_car_of_its_own()
    {
        CarStateCondition armed = new()
        {
            ammoLeft = [new()],
            totalAmmoLeft = new() { condition = '>', value = 0 },
        };
        Elimination moment = new() { carStates = [new() { ammoLeft = [0, 9] }, new() { ammoLeft = [2, 0] }] };

        Assert.True(AchievementController.Instance.EliminationSatisfiesCondition(moment, [armed]));
        Assert.False(AchievementController.Instance.EliminationSatisfiesCondition(moment, [armed, armed]));
    }

    [Theory]
    [InlineData(2, 3, 1, true)]
    [InlineData(1, 3, 1, false)] // too few pick-ups
    [InlineData(2, 0, 1, false)] // too few shots of the second weapon
    [InlineData(2, 3, 0, false)] // the wrong place at the first elimination
    public void Counters_and_recorded_eliminations_must_all_hold(
        int ammoPickUps,
        int shots,
        int place,
        bool achieved
    )
    {
        // Pick-ups are added together before the comparison: 1 health and 2 ammo make 3, which is
        // over two, while 1 and 1 make 2 and fail.
        var stats = new CarAchievementStats { numberOfHealthPickUps = 1, numberOfAmmoPickUps = ammoPickUps };
        stats.numberOfShotsByWeapon[1] = shots;
        // A single elimination is recorded, so an entry that asks for number 1 has nothing to be
        // compared with. The first row still expects success, which means such an entry must not
        // block the achievement.
        RaceResults.eliminationList = [new() { carStates = [new() { position = place }] }];
        Condition<int> overTwo = new() { condition = '>', value = 2 };
        SeasonController.SpecialCondition wanted = new()
        {
            allowedCars = "0",
            globalStatistics = new()
            {
                totalPickups = overTwo,
                shotsByWeapon = [new(1, overTwo), new(0, new())],
            },
            eliminationList =
            [
                new()
                {
                    carStates =
                    [
                        new()
                        {
                            position = new() { condition = '=', value = 1 },
                        },
                    ],
                },
                new() { eliminationNumber = 1, carStates = [new() { position = overTwo }] }, // never took place
            ],
        };

        Assert.Equal(achieved, AchievementController.Instance.ConditionIsAchieved(stats, wanted));
    }
}
