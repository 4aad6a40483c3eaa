/*
 * Checks how RaceAdvisor turns chips, rivals and race rules into power ratings, a difficulty band,
 * bar lengths and advice. xUnit builds a new instance for each test, so the constructor sets small
 * weights and bands first and the expected numbers can be worked out by hand. Most tests build a
 * race with Rival and Race, pass it to Analyze and then read the outcome from the advisor. The
 * advisor keeps that outcome between calls, so Analyze has to come before the getters, and a
 * second Analyze replaces the first result.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Career.Tests.Balance;

// With these weights, every doubling of a generic part's points above 100 is worth 10. The stock car rates 60:
// 10 each for its ram, health, shield and rockets, and 20 for its mines.
public class RaceAdvisorTests : SmallCatalogueTest
{
    public RaceAdvisorTests()
    {
        EditData(
            "difficulty2.json",
            file =>
            {
                file["weights"] = Json.Array(
                    [40, 40, 40, 40, 40, 100, 30, 50, 100, 400, 100, 300, 20, 120, 100, 1600],
                    (int value) => new Json { ["value"] = value }
                );
                // The first band whose powerdif is not below the player's lead wins, so the order
                // matters: a lead of -30 or less gives 0, one up to 0 gives 1, and one up to 999
                // gives 2.
                file["event_difficulty"] = Json.Parse(
                    """[{"powerdif":-30,"difficulty":0},{"powerdif":0,"difficulty":1},{"powerdif":999,"difficulty":2}]"""
                );
            }
        );
    }

    static RaceAdvisor Advisor => RaceAdvisor.Instance;

    static IEnumerable<float> Powers =>
        Advisor.GetSortedParticipantsList().Select(participant => MathF.Round(participant.powerIndex, 2));

    /// <summary>A Rusty rates 1.5 a speed level: 1 for the speed itself and a half for acceleration.</summary>
    static Enemy Rival(int speedLevel, CarIDs car = CarIDs.Rusty) =>
        new() { carID = car, carUpgrades = [new(UpgradeType.Speed, speedLevel)] };

    /// <summary>
    /// Both lists hold the same Enemy objects, so a test can switch to a time trial by changing
    /// raceMode alone.
    /// </summary>
    static RaceEvent Race(params Enemy[] rivals) =>
        new()
        {
            enemies = [.. rivals],
            enemiesTimeTrial = [.. rivals],
            enemiesCountForAdvisor = rivals.Length,
        };

    [Theory]
    [InlineData("upgrade_health", 20, 20)] // 400 points
    [InlineData("upgrade_ram", 30, 30)] // 400 x 2
    [InlineData("upgrade_shield", 10, 20)] // 200 with a bonus of 100 %
    [InlineData("upgrade_nitro", 50, 15)] // half its range
    [InlineData("upgrade_speed", 50, 75)]
    [InlineData("upgrade_mortar", 10, 10)] // the car's weapon bonus does not count
    public void Each_chip_adds_its_weighted_share(string chip, int level, double power) =>
        Assert.Equal(
            power,
            RaceAdvisor.CalcPowerIndex([Chip(chip, level), null], Stock, false, false, false, false, false),
            3
        );

    [Fact]
    public void The_leads_of_stronger_opponents_add_up_to_the_difficulty()
    {
        // The rivals rate 30 and 15 against the player's 60. The strongest car fills 0.9 of the
        // bar, so 30 fills 0.45.
        Advisor.Analyze(Race(Rival(20), Rival(10)));
        Assert.Equal([60, 30, 15], Powers);
        Assert.Equal((2, 0.9f), (Advisor.GetDifficultyIndex(), Advisor.GetPlayer().statBarValue));
        Assert.Equal(0.45f, Advisor.GetStrongestOpponent()!.statBarValue, 3);

        // The rival at 78 leads by 18 and the one at 15 is ignored, so the player's lead is -18,
        // which falls in band 1.
        Advisor.Analyze(Race(Rival(10), Rival(52)));
        Assert.Equal(1, Advisor.GetDifficultyIndex());

        // Two leads of 18 make -36, which is past -30. Either rival alone would still give band 1.
        Advisor.Analyze(Race(Rival(52), Rival(52)));
        Assert.Equal(0, Advisor.GetDifficultyIndex());
    }

    [Theory]
    [InlineData(RaceEventType.Seasons, 20, 22)]
    [InlineData(RaceEventType.CashRace, 15, 15)]
    public void Only_campaign_opponents_are_raised_to_the_minimum_power(
        RaceEventType type,
        float low,
        float high
    )
    {
        var race = Race(Rival(10));
        race.eventType = type;
        race.minCarPower = 20;

        Advisor.Analyze(race);

        // The player's 60 sorts first, so the last entry is the rival. Its own 15 is below the
        // minimum of 20 and is lifted only in the campaign race.
        Assert.InRange(Powers.Last(), low, high);
    }

    [Fact]
    public void A_time_trial_puts_the_Rusty_first_and_scales_the_field_to_it()
    {
        var race = Race(Rival(10, Stock), Rival(20), Rival(4));
        race.raceMode = RaceType.TimeTravel;

        Advisor.Analyze(race);

        Assert.Equal([CarIDs.Rusty, Stock, CarIDs.Rusty], race.enemiesTimeTrial.Select(rival => rival.carID));
        // The two Rusties normally rate 30 and 6. Here they come out halved, at 15 and 3, and the
        // Stock rival lies between them.
        Assert.Equal([60, 15, 7.5f, 3], Powers);
        Assert.Equal(BoosterType.Nitro, Advisor.GetRecommendedBooster());

        // With no plain Rusty in the field, the first place still goes to one. A RustyPro does not
        // count as a Rusty and keeps its own place.
        race.enemiesTimeTrial = [Rival(10, Stock), Rival(20, CarIDs.RustyPro)];
        Advisor.Analyze(race);
        Assert.Equal([CarIDs.Rusty, CarIDs.RustyPro], race.enemiesTimeTrial.Select(rival => rival.carID));
    }

    [Fact]
    public void A_required_weapon_leaves_the_other_out_and_a_booster_stretches_the_bar()
    {
        var race = Race(Rival(60));
        race.requiredWeaponId = WeaponType.Mine;
        Advisor.Analyze(race);
        // Requiring mines drops the 10 for rockets from the player's 60, while the rival's 60
        // speed levels rate 90.
        Assert.Equal([90, 50], Powers);

        float boosted = Advisor.GetPlayerPowerIndexModifiedByBoosters(false, false, true, false);

        // A booster multiplies the part's points, so it adds 10 for each doubling: a bonus of 100
        // % would give log2(2) = 1, hence 10 more.
        Assert.Equal(
            50
                + 10
                    * MathF.Log2(
                        1 + BoosterController.Instance.GetBoosterByType(BoosterType.Health).health / 100f
                    ),
            boosted,
            2
        );
        // The rival's 90 fills 0.9 of the bar, so one point of power is a hundredth of it.
        Assert.Equal(boosted / 100, Advisor.GetPlayer().statBarValueExtrapolated, 3);
    }

    [Fact]
    public void The_advised_booster_is_for_the_weakest_part_that_has_one()
    {
        foreach (var part in new[] { CarParts.Nitro, CarParts.Speed })
            Profile.UpgradeCarpart(
                part,
                Chip(EnumHandler.Get_CarUpgradeName_ByID(part), 3),
                Profile.getCurrentCar()
            );

        Advisor.Analyze(Race());

        Assert.Equal(BoosterType.Health, Advisor.GetRecommendedBooster());
        Assert.Null(Advisor.GetStrongestOpponent());
        // Without opponents the difficulty is 3, which lies outside the bands 0 to 2 set up above,
        // and -1 means no recommendation.
        Assert.Equal((3, -1), (Advisor.GetDifficultyIndex(), Advisor.GetRecomendationForPlayer()));
    }

    [Fact]
    public void With_the_switch_cleared_a_time_trial_counts_only_what_makes_a_car_fast()
    {
        RaceAdvisor.DISABLE_TIME_TRIAL_MANIPULATIONS = false;
        var rival = Rival(10);
        // The ram chip must leave no trace: only the 15 for speed is scaled, by 60 / 20, which
        // gives 45.
        rival.carUpgrades = [.. rival.carUpgrades, new(UpgradeType.Ram, 30)];
        var race = Race(rival);
        race.raceMode = RaceType.TimeTravel;

        Advisor.Analyze(race);

        Assert.Equal([60, 45], Powers); // the player's 60 holds 20 that count here, so the rival's 15 are tripled
    }

    [Fact]
    public void A_pack_takes_one_good_enough_chip_of_its_rarity_for_a_slot_and_is_rated_as_fitted()
    {
        const int Health = (int)CarParts.Health,
            FrontWeapon = 5;
        Advisor.Analyze(Race(Rival(10)));
        Profile.FrontWeapon = WeaponType.RocketLauncher;
        Advisor.pregenItems =
        [
            Chip("upgrade_health", 5),
            Chip("upgrade_health", 30, rarity: 1),
            Chip("upgrade_health", 20),
            Chip("upgrade_missile", 60),
        ];
        Advisor.offlineMode = true;

        // The calls build on each other. The second asks for a health slot that the first has
        // already filled, so it fails even with the lowest demand.
        Assert.Equal(
            [true, false, true, false, false],
            [
                Advisor.TryAddItemToPack(0, Health, 100),
                Advisor.TryAddItemToPack(0, Health, 0),
                Advisor.TryAddItemToPack(0, FrontWeapon, 0),
                Advisor.TryAddItemToPack(0, FrontWeapon + 1, 0),
                Advisor.TryAddItemToPack(1, Health, 0),
            ]
        );
        // The level 20 chip lifts health from 10 to 20, and the rocket chip brings the other 20 on
        // top of the stock 60.
        Assert.Equal(90, Advisor.GetPlayerPowerIndexModifiedByUpgradesPack(0, false, false, false, false), 2);
        // The bar now stretches to the pack's 90, so the rival's 15 fills 0.15 of it, where it
        // filled 0.225 beside the stock 60.
        Assert.Equal(0.15f, Advisor.GetStrongestOpponent()!.statBarValueExtrapolated, 3);
    }
}
