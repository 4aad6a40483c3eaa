/*
 * Plays the story in the order a player meets it: intro, duel, chapter end, next chapter and
 * outro. Each part reopens the menu or map in the state that sets it off, and ShootFrames steps
 * through the cut-scenes.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the cut-scenes, a story pop-up and the two chapter screens.</summary>
public sealed class StoryGallery : IGallerySet
{
    const int FourthDuel = 27;

    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        // Marks the intro as not seen, so that opening the menu plays it.
        game.OpenMenu(prepare: () => LocalSettings.Set(Cutscenes.IntroSeenKey, 0));
        ShootFrames(game, album, "story-intro", 4);

        game.OpenMap(FourthDuel);
        game.Click("Championship");
        game.Click("GO RACE");
        ShootFrames(game, album, "story-duel", 2);

        // Reopens the duel pictured above, this time as won, which brings up the chapter's end.
        game.OpenMap(FourthDuel, prepare: Playtester.WinCurrentEvent);
        album.Add("chapter-complete");
        game.Wait(3);
        game.Click(Playtester.ScreenCentre);
        album.AddAfter(1, "chapter-reward");
        game.Click(new Vector2(200, 200));
        // Waits for the control to take clicks, as a fixed delay could end too early.
        game.Until(() => game.CanClick("Curator button"), "the boss's last word");
        album.AddAfter(1, "story-popup");
        game.Click("Curator button");
        game.Click("Curator button");
        game.Click("Championship");
        game.Click("GO RACE");
        game.Until(() => game.CanClick("continue"), "the chapter intro");
        album.AddAfter(1, "chapter-intro");

        // Winning the campaign's last event leads to the outro.
        game.OpenMap(
            HardcodedBalance._PRODUCTION_LAST_SEASONS_EVENT_INDEX,
            prepare: Playtester.WinCurrentEvent
        );
        ShootFrames(game, album, "story-outro", 3);
        album.AddAfter(2, "map-finished");
    }

    /// <summary>
    /// Waits for each frame's control, pictures the frame half a second later and clicks on, also
    /// after the last one. Asking for more frames than the scene has would leave Until waiting. A
    /// count of 2 gives story-duel-1 and story-duel-2.
    /// </summary>
    static void ShootFrames(Playtester game, Album album, string name, int frames)
    {
        for (int frame = 1; frame <= frames; frame++)
        {
            game.Until(() => game.CanClick("Next frame"), "the next frame");
            album.AddAfter(0.5f, $"{name}-{frame}");
            game.Click("Next frame");
        }
    }
}
