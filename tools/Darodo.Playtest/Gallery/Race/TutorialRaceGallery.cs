/*
 * Loads the tutorial race twice: first a pupil passes it while the moments it reports become
 * pictures, then a second run is only begun and left to the autopilot until the retry button can
 * be clicked.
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
        new TutorialPupil(game) { Watcher = moment => album.Add("training-" + moment) }.Pass();

        game.LoadRace(tutorial);
        new TutorialPupil(game).Begin();
        SceneManager.Instance!.SwitchAutoPilot();
        game.Until(() => game.CanClick("hud_retry"), "the failure screen", Playtester.LongestRace);
        album.AddAfter(0.5f, "training-failed");
    }
}
