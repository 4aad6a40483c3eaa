/*
 * Judges how hard the early campaign is by the figures that Playtest runs report, then lets
 * CareerPlayer go on from the same progress.
 */
namespace Darodo.Journeys;

public sealed class CampaignJourneys : Journey
{
    const int ChapterLength = 7;

    [Fact]
    public void A_beginner_who_steers_late_and_uses_no_nitro_wins_the_first_race_within_three_tries() =>
        Assert.Contains(
            Enumerable.Range(1, 3),
            seed =>
                Playtest("race", "--event", "0", "--driver", "beginner", "--seed", $"{seed}")["place"].Int == 1
        );

    [Fact]
    public void A_new_player_on_keys_wins_the_first_chapter_with_ease_and_goes_on_after_a_restart_and_an_empty_tank()
    {
        var chapter = Playtest("campaign", "--events", $"{ChapterLength}");
        Assert.Equal(ChapterLength, chapter["eventsWon"].Int);
        // Seven events in at most eleven races: four may be lost.
        Assert.InRange(chapter["races"].Int, ChapterLength, ChapterLength + 4);
        Assert.True(chapter["stagesBought"].Int > 0);

        Play(static game =>
        {
            var player = new CareerPlayer(game);
            // Emptying the tank after each race forces a refuelling before the next.
            player.Raced += _ => Fuel2.SpendFuel(Fuel2.Amount);
            player.Play(events: 2);
            // Seven events from the separate run and two from this one, so 9 shows that the
            // progress outlived the restart.
            Assert.Equal(ChapterLength + 2, CampaignPage.Position);
            Assert.InRange(player.Refuellings, 1, player.Races.Count - 1); // a better car level brings fuel too
        });
    }
}
