/*
 * Checks the story's tables and the rule by which pop-ups come due. One test goes through the
 * shipped data and looks up the words, pictures and speakers that it refers to. The others put a
 * small or a broken table in its place before they use Story, then ask what is to be shown.
 */
namespace Darodo.Menus.Tests.Map;

public sealed class StoryTests : GameTest
{
    static Cutscenes Story => Cutscenes.Instance;

    [Fact]
    public void Every_line_of_the_shipped_story_has_its_words_and_its_picture_and_every_boss_speaks()
    {
        var campaign = SeasonController.Instance;
        Assert.All(Story.PopUps, popUp => Assert.NotNull(Strings.Instance.Storyline.Find(popUp.textID)));
        Assert.All(
            Story.Frames,
            frame =>
            {
                Assert.NotNull(Strings.Instance.Cutscenes.Find(frame.textID));
                Assert.True(Assets.Has<Template>(CutscenesPanel.PictureOf(frame)), frame.textID);
            }
        );
        // The cutscene before a duel and the pop-up after winning it must both belong to the boss
        // whom the campaign names for that event.
        Assert.All(
            campaign.events.Where(race => race.raceMode == RaceType.Duel),
            duel =>
            {
                var boss = campaign.GetBossForEvent(duel.eventID);
                Assert.Equal(
                    boss,
                    Story.GetCutScene(Story.IsCutsceneExpected(duel.eventID, 0).cutsceneId).character
                );
                Assert.Equal(
                    boss,
                    Story.GetPopUp(Story.IsPopUpExpected(duel.eventID, 0, won: true).popUpId).character
                );
            }
        );
    }

    [Theory]
    [InlineData("L", "any")]
    [InlineData("LL", "")]
    [InlineData("W", "any win after")]
    [InlineData("LW", "")] // the first pop-up needs no win, and has had its turn
    public void Pop_ups_are_due_after_the_first_result_and_stop_at_one_that_needs_a_win(
        string results,
        string shown
    )
    {
        // All three rows belong to event 0. After "L" the run shows "any" and stops at "win";
        // after "W" nothing stops it and all three are due.
        EditData(
            "storyline_popups2.json",
            table => table["popups"] = Json.Array(Row("any", 2), Row("win", 1), Row("after", 0))
        );
        foreach (char result in results)
        {
            // Marked before the progress changes, as in the game's own order, since a win moves
            // the position past event 0.
            Story.MarkPopUpShow(0, result == 'W');
            UserSettings.Instance.UpdateSeasonsProgress(result == 'W' ? 0 : 3);
        }

        // The count is the place within the run. Ids are collected until a negative one says that
        // nothing more is due.
        var due = Enumerable
            .Range(0, 9)
            .Select(count => Story.CanShowPopUp(CampaignPage.Position, count))
            .TakeWhile(id => id >= 0);
        Assert.Equal(shown, string.Join(' ', due.Select(id => Story.GetPopUp(id).textID)));

        static Json Row(string text, int winNeeded) =>
            new()
            {
                ["eventid"] = 0,
                ["winneeded"] = winNeeded,
                ["textid"] = text,
            };
    }

    [Fact]
    public void An_unreadable_table_is_reported_and_leaves_the_game_without_a_story()
    {
        File.WriteAllText(DataFolder.File("storyline_popups2.json"), "rubbish");

        Assert.False(Story.IsCutsceneExpected(Cutscenes.IntroEvent, 0).haveToShow);
        // Single demands exactly one error, so a table reported twice fails as well as one that is
        // passed over in silence.
        Assert.Contains("storyline_popups2.json", Assert.Single(TakeErrors()));
    }
}
