/*
 * Passes the tutorial race once, with a picture and a console line for each reported moment, then
 * loads it again and lets the autopilot drive until the retry button can be clicked.
 */
namespace Darodo.Playtest;

/// <summary>Pictures each lesson of the tutorial race, and both of its ends.</summary>
public sealed class TutorialRaceGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        var tutorial = new RaceSetup { Mode = RaceType.Tutorial };
        game.LoadRace(tutorial);
        // The printed line reads carsInfo[0] and carsInfo[1], so both cars must exist at each
        // reported moment.
        new TutorialPupil(game) { Watcher = moment => { album.Add("training-" + moment); Console.WriteLine($"DBG {moment} t={Clock.Now} lap={SceneManager.Instance.carsInfo[0].LapNumber} d={SceneManager.Instance.carsInfo[0].Node.Position} e={SceneManager.Instance.carsInfo[1].Node.Position} h={SceneManager.Instance.carsInfo[1].health}"); } }.Pass();

        game.LoadRace(tutorial);
        // Only begun, not passed, so that the run can end on the failure screen.
        new TutorialPupil(game).Begin();
        SceneManager.Instance.SwitchAutoPilot();
        game.Until(() => game.CanClick("hud_retry"), "the failure screen", Playtester.LongestRace);
        Console.WriteLine($"DBG failed after {SceneManager.Instance.modeManager.raceTime}");
        game.Wait(0.5f);
        album.Add("training-failed");
    }
}
