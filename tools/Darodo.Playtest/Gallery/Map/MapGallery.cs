namespace Darodo.Playtest;

/// <summary>Pictures the races map as a player in mid-campaign finds it.</summary>
public sealed class MapGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.OpenMap(eventId: 42);
        album.Add("map-campaign");
        game.Visit("Championship", album, "map-event");
        game.Click("b_Back");
        game.Visit("Daily race", album, "map-event-daily");
        game.Click("b_Back");
        game.Visit("online cup", album, "map-cup-explained");
        game.Visit("Curator button", album, "map-cup");
        game.Visit("Cup race", album, "map-event-cup");
        game.Visit("map_tuners", album, "map-ways-to-power");
        game.Click("not_now");
        game.Click("b_Back");
        game.Visit("map_offers", album, "map-offers");
    }
}
