/*
 * Checks how gained experience turns into levels, with the table cut to five rows of 100.
 */
namespace Darodo.Career.Tests.Items;

public class PlayerLevelTests : GameTest
{
    [Fact]
    public void One_level_is_gained_at_a_time_until_the_table_ends()
    {
        EditData(
            "experience2.json",
            file =>
                file["player_experience"] = Json.Array(Enumerable.Range(0, 5), _ => new Json { ["exp"] = 100 })
        );
        int levelUps = 0;
        PlayerLevel.levelEncreased += () => levelUps++;
        PlayerLevel.Init(3, 0);

        PlayerLevel.GainedExp(250);
        Assert.Equal((4, 150, 1.5f), (PlayerLevel.Level, PlayerLevel.Exp, PlayerLevel.Progress));
        // Even a gain of zero spends the leftover 150: 100 buys level 5 and 50 stays, so the next
        // 1000 makes 1050.
        PlayerLevel.GainedExp(0);
        PlayerLevel.GainedExp(1000);

        Assert.Equal((5, 1050, 2), (PlayerLevel.Level, PlayerLevel.Exp, levelUps));
        Assert.True(OnlineEventsManager.Instance.ForcedFetchRequired());
    }
}
