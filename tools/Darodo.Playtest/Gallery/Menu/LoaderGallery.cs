/*
 * Sends two races, the tutorial and the garage through the loader and pictures each card 1.5
 * seconds after its load begins. Each race is selected as the argument of its own Card call, so
 * the selection is made just before that load.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the loader's cards.</summary>
public sealed class LoaderGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.InstallData();
        Card("race", new RaceSetup { Track = 3, Reversed = true }.Select());
        Card(
            "time-trial",
            new RaceSetup
            {
                Track = 8,
                Mode = RaceType.TimeTravel,
                Level = 20,
            }.Select()
        );
        Card("tutorial", LoadingManager.TutorialLevel);
        Card("garage", LoadingManager.MenuLevel);

        void Card(string name, int levelIndex)
        {
            LoadingManager.LoadThroughLoader(levelIndex);
            album.AddAfter(1.5f, "loader-" + name);
        }
    }
}
