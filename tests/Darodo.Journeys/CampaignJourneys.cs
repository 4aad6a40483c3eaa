namespace Darodo.Journeys;

public sealed class CampaignJourneys : Journey
{
    const int ChapterLength = 7;

    [Fact]
    public void A_new_player_on_keys_wins_the_first_chapter_with_ease_and_goes_on_after_a_restart()
    {
        Json chapter = Playtest("campaign", "--keys", "--events", $"{ChapterLength}");
        Assert.Equal(ChapterLength, chapter["eventsWon"].Int);
        Assert.InRange(chapter["races"].Int, ChapterLength, ChapterLength + 4);
        Assert.True(chapter["stagesBought"].Int > 0);

        Play(static game =>
        {
            new CareerPlayer(game).Play(events: 1);
            Assert.Equal(ChapterLength + 1, CampaignPage.Position);
        });
    }
}
