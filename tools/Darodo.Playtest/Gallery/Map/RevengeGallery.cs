namespace Darodo.Playtest;

/// <summary>Pictures the map's pages that stay locked, with the locks lifted.</summary>
public sealed class RevengeGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        Economy.lockedFeatureLevel = 0;
        game.OpenMap(eventId: 41, prepare: () => UserSettings.Instance.eventProgress.bossRevenges[2] = 5);
        album.Add("map-duel");
        game.Click("revenge");
        game.Click("Curator button");
        game.Wheel(Playtester.ScreenCentre, -1);
        game.Wheel(Playtester.ScreenCentre, -1);
        game.Wait(1.5f);
        album.Add("map-bosses");
        game.Visit("map_challenge", album, "map-revenge");
        game.Visit("Event", album, "map-event-revenge");
        game.Click("b_Back");
        game.Click("online series");
        game.Visit("Curator button", album, "map-series");
    }
}
