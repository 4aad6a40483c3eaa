/*
 * Checks the overlays of several race modes, and the prize table of a cash race, against the state
 * of the race. The tests set points, health, kills or time and then read label texts, colours and
 * bar fills. The bars need a frame to catch up, while the chart and the hiding of the skull answer
 * within the call that changes them.
 */
namespace Darodo.Racing.Tests.Hud;

public sealed class OverlayTests : RaceScreenTest
{
    [Theory]
    [InlineData(9, "1 2 3", 0)]
    [InlineData(3, "3 4 5", 1)] // level with car 3, and ahead of it by car order
    [InlineData(-1, "5 6 ", 1)]
    public void The_chart_shows_three_places_round_the_player(int points, string places, int playerLine)
    {
        var overlay = Begin<UIDeathmatch>(RaceType.Deathmatch);
        // With 3 points the player ties with car 3 and comes before it: 6, 5, 4, 3 makes fourth
        // place, shown between third and fifth. With -1 the player is sixth and last, so the third
        // line stays blank.
        int[] others = [6, 4, 3, 5, 1];
        for (int car = 1; car <= others.Length; car++)
            overlay.chart.PointsChanged(car, others[car - 1]);
        overlay.chart.PointsChanged(0, points);

        Label[] shown =
        [
            .. overlay.chartContainer.Children.Select(line => line.Child("l_pos")!.Require<Label>()),
        ];
        Assert.Equal(places, string.Join(' ', shown.Select(label => label.Text)));
        Assert.Equal(shown[playerLine], Assert.Single(shown, label => label.Color == overlay.playerColor));
        Assert.Equal($"{Race.carsInfo[0].carAchievementStats!.racePosition + 1}", shown[playerLine].Text);
    }

    [Fact]
    public void Health_and_shield_have_a_bar_each()
    {
        Begin<UIRace>(RaceType.Race);
        var car = Race.PlayerCar.Require<CarInfo>();
        // Half health fills 0.41 of its sprite and not 0.5, so the fill is not the plain ratio.
        car.health = car.maxHealth / 2;
        car.shield = car.maxShield;
        RunFrames();
        Assert.Equal((0.41f, 1f), (Fill<HealthBarUI>(), Fill<EnergyBarUI>()));

        static float Fill<T>()
            where T : Component => MathF.Round(Find.First<T>()!.Node.Require<Sprite>().FillAmount, 2);
    }

    [Fact]
    public void The_skull_marks_the_killer_until_revenge_is_taken()
    {
        var skull = Begin<UIDeathmatch>(RaceType.Deathmatch).s_revenge_skull.Node;
        Kill(victim: 0, killer: 3);
        // The player's death hides the gauges, so they are shown by hand instead of waiting for
        // the respawn.
        Hud.uiMode.SetVisible(true, false);
        RunFrames(2);
        Assert.Equal(Race.carsInfo[3], skull.Require<BossFollow>().carTarget);
        Kill(victim: 3, killer: 0);
        Assert.False(skull.Active);
    }

    [Fact]
    public void Survival_warns_the_last_car_in_its_last_seven_seconds()
    {
        var overlay = Begin<UISurvival>(RaceType.Survival);
        // The held brake makes the player's car the last one, which the warning is for.
        InputFeed.Press(Key.S);
        // 7.2 seconds is just before the limit; 0.4 later, 6.8 is past it.
        RunUntil(() => Race.modeManager.raceTime < 7.2f, 60);
        Assert.Equal(overlay.normalColor, overlay.l_time_elimination.Color);
        Run(0.4f);
        Assert.Equal(
            (overlay.warningColor, overlay.warningColor),
            (overlay.l_time_elimination.Color, Labels.l_pos.Color)
        );
    }

    [Fact]
    public void A_time_trial_warns_ten_seconds_before_a_place_is_lost()
    {
        // First place is lost at 12 seconds. At 3 there are 9 left, which warns; at 13 the next
        // limit is 24, 11 away, which doesn't.
        var overlay = Begin<UITimeTrial>(RaceType.TimeTravel, race => race.posTimes = [12, 24, 25, 26, 27, 28]);
        Assert.Equal(("1st", "00:12:00", overlay.normalColor), Shown());
        Run(3);
        Assert.Equal(overlay.warningColor, overlay.l_time.Color);
        Run(10);
        Assert.Equal(("2nd", "00:24:00", overlay.normalColor), Shown());
        Run(15);
        Assert.Equal(("6th", "--:--:--", overlay.warningColor), Shown());

        (string, string, Color) Shown() =>
            (overlay.l_place.Text, overlay.l_place_time.Text, overlay.l_time.Color);
    }

    [Fact]
    public void The_cash_races_table_adds_the_purse_to_first_place_only()
    {
        SeasonController.eventType = RaceEventType.CashRace;
        var race = SeasonController.raceEventSelected = new()
        {
            eventID = 1,
            averageEnemyLevel = 10,
            enemiesCount = 7,
        };
        var line = new Template(() =>
            new Node("Line").With(new Node("l_pos").With(new Label()), new Node("l_points").With(new Label()))
        );

        var chart = new LoadingScreenChart(race, line, line, new Node("Table"));

        int[] plain = Economy.Instance.GetLevelFinishes(10);
        int first = plain[0] * (1 + Economy.Instance.economySettings.cashEventsRewardMultiplier[1]);
        // The table has six rows although seven enemies take part. With a base of 100 and a
        // multiplier of 2, first place would show 300.
        Assert.Equal(
            [first, .. plain[1..6]],
            chart.vLines.Select(row => int.Parse(row.Child("l_points")!.Require<Label>().Text))
        );
    }
}
