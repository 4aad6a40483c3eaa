namespace Darodo.Playtest;

/// <summary>Pictures the cut-scenes, a story pop-up and the two chapter screens.</summary>
public sealed class StoryGallery : IGallerySet
{
    const int FourthDuel = 27;

    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.OpenMenu(prepare: () => LocalSettings.Set("tutCutscene", 0));
        ShootFrames(game, album, "story-intro", 4);

        game.OpenMap(FourthDuel);
        game.Click("Championship");
        game.Click("GO RACE");
        ShootFrames(game, album, "story-duel", 2);

        game.OpenMap(FourthDuel, prepare: Playtester.WinCurrentEvent);
        album.Add("chapter-complete");
        game.Wait(3);
        game.Click(Playtester.ScreenCentre);
        game.Wait(1);
        album.Add("chapter-reward");
        game.Click(new Vector2(200, 200));
        game.Until(() => game.CanClick("Curator button"), "the boss's last word");
        game.Wait(1);
        album.Add("story-popup");
        game.Click("Curator button");
        game.Click("Curator button");
        game.Click("Championship");
        game.Click("GO RACE");
        game.Until(() => game.CanClick("continue"), "the chapter intro");
        game.Wait(1);
        album.Add("chapter-intro");

        game.OpenMap(
            HardcodedBalance._PRODUCTION_LAST_SEASONS_EVENT_INDEX,
            prepare: Playtester.WinCurrentEvent
        );
        ShootFrames(game, album, "story-outro", 3);
        game.Wait(2);
        album.Add("map-finished");
    }

    static void ShootFrames(Playtester game, Album album, string name, int frames)
    {
        for (int frame = 1; frame <= frames; frame++)
        {
            game.Until(() => game.CanClick("Next frame"), "the next frame");
            game.Wait(0.5f);
            album.Add($"{name}-{frame}");
            game.Click("Next frame");
        }
    }
}
