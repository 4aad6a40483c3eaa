/*
 * Walks through the developer tools in one continuous session and pictures each window as it
 * opens. The order matters: every step starts from the window, car and held keys that the step
 * before left behind, so a click or key press moved elsewhere would land on a different screen.
 * The local Show does the clicking, settling and naming, while longer waits stand directly in the
 * sequence.
 */
namespace Darodo.Playtest;

/// <summary>Pictures every window of the developer tools.</summary>
public sealed class DeveloperGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        // Clicks the captions in order, then pictures after 0.3 seconds; with no captions it takes
        // the screen as it stands. "Close", "Test buttons" thus closes one window before opening
        // the next.
        void Show(string name, params string[] clicks)
        {
            foreach (string caption in clicks)
                game.ClickTool(caption);
            album.AddAfter(0.3f, "developer-" + name.ToLowerInvariant());
        }

        DeveloperScenes.Open();
        game.Wait(2.5f);
        Show("ground");
        Show("garage-tuning", "Garage tuning");
        game.ClickTool("Close");
        game.ClickTool("Engine sound");
        game.Wait(1);
        Show("engine-sound");
        Show("test-buttons", "Close", "Test buttons");
        game.Click("Wipe profile");
        game.Wait(1);
        Show("wipe-question");
        game.Click("Keep it");
        game.ClickTool("Test buttons");

        // W stays down until its release below, so the car is under throttle in the read-out,
        // cockpit and tuning pictures.
        InputFeed.Press(Key.W);
        var readOut = Find.First<KCStartGame>()!.selectedCar!.Add<KCCarDebug>();
        game.Wait(4);
        Show("read-out");
        // Removed here so that the read-out does not carry over into the cockpit picture.
        readOut.Destroy();
        game.Press(Key.C);
        Show("cockpit");
        game.Press(Key.C);
        game.Press(Key.B);
        // Engine is pictured as the B key leaves the panel; the other pages need a click on their
        // own caption first.
        foreach (
            string page in (string[])
                ["Engine", "Transmission", "Suspensions", "Brakes", "Tires", "Body", "Assistance"]
        )
            Show("tuning-" + page, page == "Engine" ? [] : [page]);
        Find.First<KCSettingsMenu>()!.SaveSetup();
        Show("tuning-saved");
        game.Press(Key.B);
        InputFeed.Release(Key.W);

        game.ClickTool("Stress test");
        for (int car = 0; car < 3; car++)
            game.Press(Key.F10);
        game.Wait(2);
        Show("stress-test");
        game.ClickTool("Scenery scripts");
        Show("avenue");
        game.Hold(Key.W, 4);
        Show("avenue-midway");
        InputFeed.Press(Key.W);
        game.Until(() => Find.First<dinamicWallRock>()!.isExplode, "the wall to break");
        InputFeed.Release(Key.W);
        Show("avenue-wall");
        game.ClickTool("Prototypes");
        game.Wait(3);
        Show("prototypes", "Ring probe");
        Show("texture-sizes", "Texture sizes");
        Show("settings", "Settings");
    }
}
