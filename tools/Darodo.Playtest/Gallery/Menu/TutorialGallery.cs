namespace Darodo.Playtest;

/// <summary>Pictures the intro and the guided tutorial, as a new player clicks through them.</summary>
public sealed class TutorialGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        var player = new Newcomer(game)
        {
            Watcher = moment => album.Add($"tutorial-{album.Count:00}-{moment}"),
        };
        game.OpenMenu(TestProfile.Stored);
        player.FollowGuide();
        player.WinRace();
        player.FollowGuide();
    }
}
