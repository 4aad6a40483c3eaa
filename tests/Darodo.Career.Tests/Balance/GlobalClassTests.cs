/*
 * Checks GlobalClass, which combines the balance table of globals2.json with device settings and a
 * few counters. Values are partly cached in the instance and partly stored, so the tests set a
 * stored value, then a flag or Reset to force a reread, and look at which side wins.
 * DataPersistance is tested alongside for settings that must outlive a restart.
 */
namespace Darodo.Career.Tests.Balance;

public sealed class GlobalClassTests : GameTest
{
    static GlobalClass Global => GlobalClass.Instance;

    [Fact]
    public void A_missing_row_reads_as_zero_and_a_reread_keeps_the_other_state()
    {
        Global.cameFromRace = true;
        WriteData("globals2.json", """{"globals":[{"value":"2.5"},{"value":7},{"value":"12.5"}]}""");
        GlobalClass.needsUpdate = true;

        // Rows are matched to fields by position, and a value may be text or a number. Fields past
        // the end of the table read as zero.
        var globals = Global.globals;
        Assert.Equal(
            (2.5f, 7f, 0, 0),
            (globals.respawnTime, globals.shieldRegen, globals.tutSoft, globals.ticketRefillCost[4])
        );
        Assert.True(Global.cameFromRace);
    }

    /// <summary>
    /// A stored -1 also reads as Delayed but is written back as 1, which is why the last check
    /// compares with the absolute value.
    /// </summary>
    [Theory]
    [InlineData(0, StartType.Standing)]
    [InlineData(1, StartType.Delayed)]
    [InlineData(2, StartType.Rolling)]
    [InlineData(-1, StartType.Delayed)]
    public void The_stored_start_mode_has_numbers_of_its_own(int stored, StartType expected)
    {
        SignedSettings.Set("racestarttype", stored);
        Assert.Equal(expected, Global.getRaceStartType());

        LocalSettings.Set("racestarttype", 7);
        Assert.Equal(StartType.Standing, Global.getRaceStartType());

        Global.setRaceStartType(expected);
        Assert.Equal(Math.Abs(stored), LocalSettings.Int("racestarttype"));
    }

    [Fact]
    public void The_top_speed_is_shown_fifty_miles_short_in_either_unit()
    {
        float top = UpgradeClass.Instance.GetMaxSpeedWithMaxUpgrd();
        // In miles the shown speed is top * 3.6 - 50. Kilometres multiply both parts by 1.6093:
        // 3.6 * 1.6093 = 5.79348 and 50 * 1.6093 = 80.465.
        Assert.Equal(top * 5.79348f - 80.465f, Global.GetFakeSpeedNumber(top), 0.01f);

        LocalSettings.Set("SpeedUnits", "Mph");
        // The unit is remembered after the first call, so the flag must be cleared for "Mph" to
        // count.
        Global.speedDataInitialized = false;
        Assert.Equal(top * 3.6f - 50, Global.GetFakeSpeedNumber(top), 0.01f);
    }

    [Fact]
    public void Tickets_stay_at_the_last_price()
    {
        Global.globals.ticketRefillCost = [25, 25, 25, 25, 40];
        UserSettings.Instance.TicketsRechargeCounter = 7;
        // Counter 7 lies past the five prices, so the last one, 40, applies to both tickets.
        Assert.Equal(80, Global.GetTicketsCost(2));
    }

    [Fact]
    public void A_day_is_counted_only_after_a_full_day_away()
    {
        int DaysPlayedAfter(int hours)
        {
            TickClock.Skip(TimeSpan.FromHours(hours));
            Global.IncrementPlaytimeSeparateDays();
            return Global.GetPlaytimeSeparateDays();
        }

        // Each call restarts the wait: after 22 and another 22 hours the count is still 1,
        // although 44 hours have gone by, and only the gap of 26 adds a day. The 70 hours in total
        // make two full days since the first start.
        Assert.Equal([1, 1, 1, 2], ((int[])[0, 22, 22, 26]).Select(DaysPlayedAfter));
        Assert.Equal(2, Global.GetDaysSinceFirstStart());
        Assert.True(Global.GetDaysSince("never") > 700_000);
    }

    [Fact]
    public void Device_settings_have_their_defaults_and_a_reset_forgets_only_the_cached_values()
    {
        Assert.Equal(
            (1, 0, false),
            (Global.getAccelerometer(), Global.getDirectionTrack(), Global.getBloomMode())
        );
        Global.setDirectionTrack(-1);
        Global.SetMoveId(4);
        LocalSettings.Set("bloom", 2);

        Global.Reset();

        // The raw field has to be read before getDirectionTrack, which fetches the stored -1
        // again. The move id is gone, being held in memory only.
        Assert.Equal((1, 0), (Global._directionTrack, Global.GetMoveId()));
        Assert.Equal((-1, false), (Global.getDirectionTrack(), Global.getBloomMode()));
    }

    [Fact]
    public void A_game_configuration_outlives_the_run()
    {
        new DataPersistance().SaveInfo(
            new()
            {
                settings_qualityIndex = 2,
                settings_accelerometer = 1,
                settings_rain = 3,
            }
        );
        Restart();

        var read = new DataPersistance().LoadInfo();
        Assert.Equal((2, 1, 3), (read.settings_qualityIndex, read.settings_accelerometer, read.settings_rain));
    }
}
