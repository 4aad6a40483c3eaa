/*
 * Opens the map at event 42 and visits its campaign, daily, cup and offer pages by clicking. Each
 * Visit starts from the page left open, so the b_Back clicks between them are needed to return to
 * the map's own controls.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the races map as a player in mid-campaign finds it.</summary>
public sealed class MapGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.OpenMap(eventId: 42);
        album.Add("map-campaign");
        album.Visit("map-event", "Championship");
        game.Click("b_Back");
        album.Visit("map-event-daily", "Daily race");
        game.Click("b_Back");
        album.Visit("map-cup-explained", "online cup");
        album.Visit("map-cup", "Curator button");
        album.Visit("map-event-cup", "Cup race");
        album.Visit("map-ways-to-power", "map_tuners");
        game.Click("not_now");
        game.Click("b_Back");
        album.Visit("map-offers", "map_offers");
    }
}
