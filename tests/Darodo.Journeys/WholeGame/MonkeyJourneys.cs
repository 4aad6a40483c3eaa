/*
 * Six minutes of random input on a mid-campaign profile must reach at least twelve screens.
 */
namespace Darodo.Journeys;

public sealed class MonkeyJourneys : Journey
{
    [Fact]
    public void Random_clicks_and_keys_meet_no_error_and_no_dead_end() =>
        Assert.True(Playtest("monkey", "--minutes", "6", "--profile", "midcampaign")["screensSeen"].Int >= 12);
}
