/*
 * Checks how the balance tables are loaded from their JSON files and how lookups treat missing,
 * repeated and out-of-range entries. Most tests write a small file first and then reach the table
 * through its static Instance, which reads the file on first use and keeps the values. Later
 * changes to a file show only once needsUpdate is set, so the order of writing, flagging and
 * reading matters.
 */
namespace Darodo.Career.Tests.Balance;

public sealed class TableTests : GameTest
{
    [Fact]
    public void A_table_is_read_again_only_when_flagged_or_after_a_failed_read()
    {
        WriteData("experience2.json", "{ broken");
        Assert.ThrowsAny<Exception>(() => Experience.Instance);

        WriteData("experience2.json", """{"player_experience":[{"exp":5}]}""");
        var table = Experience.Instance;
        WriteData("experience2.json", """{"player_experience":[{"exp":6}]}""");
        Assert.Equal(5, Experience.Instance.GetPlayerExp(0));

        Experience.needsUpdate = true;
        Assert.Equal(6, Experience.Instance.GetPlayerExp(0));
        // The table is refilled in place, so references taken before the update see the new values
        // too.
        Assert.Same(table, Experience.Instance);
    }

    [Fact]
    public void A_stored_download_is_current_after_a_restart_even_in_a_short_versions_file()
    {
        WriteData("versions2.json", """{"note":"kept","versions":[{"version":"5"}]}""");
        var versions = BalanceVersion.Instance;
        versions._economy2 = 7;
        versions._ai2 = 9;
        // Only economy2 moves from pending to current and is stored. The pending 9 for ai2 is lost
        // at the restart, which leaves its 5 from the file, and tables beyond the one row read as
        // 0.
        versions.UpdateBalanceVersion("economy2");
        Restart();

        versions = BalanceVersion.Instance;
        Assert.Equal((7, 7, 5, 0), (versions.economy2, versions._economy2, versions.ai2, versions.weapons2));
        Assert.Equal("kept", ReadData("versions2.json")["note"].Text);
    }

    [Fact]
    public void Each_named_version_is_that_of_its_own_table()
    {
        var versions = BalanceVersion.Instance;
        object? Named(string name) => typeof(BalanceVersion).GetProperty(name)!.GetValue(versions);

        foreach (var table in Enum.GetValues<BalanceVersion.GlobalParam>())
        {
            // The numbers differ for each table and for current and pending, so a property tied to
            // the wrong entry shows up.
            versions.Current(table) = 100 + (int)table;
            versions.Pending(table) = 200 + (int)table;
            Assert.Equal((100 + (int)table, 200 + (int)table), (Named($"{table}"), Named($"_{table}")));
        }
    }

    [Fact]
    public void The_pvp_table_does_not_read_its_file()
    {
        WriteData("pvp2.json", "{ broken");

        // Reading the broken file would throw. The flag is cleared all the same.
        _ = Pvp.Instance;

        Assert.False(Pvp.needsUpdate);
    }

    [Fact]
    public void Experience_grids_clamp_and_the_last_level_cannot_be_passed()
    {
        WriteData(
            "experience2.json",
            """
            {"player_experience":[{"exp":10},{"exp":20}], "car_experience":[{"e0":1,"e7":2},{"e0":3,"e7":4}], "level_experience":[{"p1":9,"p6":5}]}
            """
        );
        var table = Experience.Instance;
        Assert.Equal((1, int.MaxValue), (table.GetMaxPlayerLevel(), table.GetPlayerExp(2)));
        // Row -5 and column 8 clamp to the first row and e7, which gives 2. Row 9 and column -1
        // give 3. A column missing inside the range counts as 0.
        Assert.Equal((2, 3, 0), (table.GetCarExp(-5, 8), table.GetCarExp(9, -1), table.GetCarExp(0, 3)));
        Assert.Equal(5, table.GetLevelExp(4, 6));
    }

    [Theory]
    [InlineData(-10, 1)]
    [InlineData(0, 2)]
    [InlineData(10, 3)]
    [InlineData(11, 0)]
    public void The_first_band_that_fits_gives_the_difficulty(float lead, int expected)
    {
        WriteData(
            "difficulty2.json",
            """{"event_difficulty":[{"difficulty":1,"powerdif":-10},{"difficulty":2,"powerdif":0},{"difficulty":3,"powerdif":10}]}"""
        );
        // The lead is the first power minus the second. A lead of 11 exceeds the last band and
        // falls back to 0.
        Assert.Equal(expected, Difficulty.Instance.GetDifficultyIndex(100 + lead, 100));
    }

    [Fact]
    public void The_last_booster_of_a_type_wins_and_the_first_row_stands_in()
    {
        BoosterController.Instance.InstallBooster(BoosterType.Health);
        WriteData(
            "boosters2.json",
            """{"boosters":[{"nitro":5},{"booster":"booster_health","health":1},{"booster":"booster_health","health":2}]}"""
        );
        BoosterController.needsUpdate = true;

        var table = BoosterController.Instance;
        Assert.Equal(2, table.GetBoosterByType(BoosterType.Health).health);
        // A row without a name becomes a nitro booster. It is also the first row, so it answers
        // for the unlisted shield.
        Assert.Equal(BoosterType.Nitro, table.GetBoosterByType(BoosterType.Shield).type);
        // What the player has installed survives the reading of a new table.
        Assert.True(table.BoosterInstalled(BoosterType.Health));
    }
}
