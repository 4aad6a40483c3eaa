/*
 * Runs the lint playtest and expects no problems; a missing count reads as -1 and fails too.
 */
namespace Darodo.Journeys;

public sealed class LintJourneys : Journey
{
    [Fact]
    public void Nothing_in_the_data_the_scenes_or_the_code_leads_nowhere() =>
        Assert.Equal(0, Playtest("lint")["problems"].IntOr(-1));
}
