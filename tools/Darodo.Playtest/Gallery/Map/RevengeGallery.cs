/*
 * Lifts the feature lock, opens the map at event 41 and clicks through its duel, boss, revenge and
 * series pages in turn.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the map's pages that stay locked, with the locks lifted.</summary>
public sealed class RevengeGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        // Must come before OpenMap, as must the revenge entry that prepare writes, so that the map
        // opens with both.
        Economy.lockedFeatureLevel = 0;
        game.OpenMap(eventId: 41, prepare: () => UserSettings.Instance.eventProgress.bossRevenges[2] = 5);
        album.Add("map-duel");
        game.Click("revenge");
        game.Click("Curator button");
        // Two turns of the wheel at the centre move the view before the bosses are pictured.
        game.Wheel(Playtester.ScreenCentre, -1);
        game.Wheel(Playtester.ScreenCentre, -1);
        album.AddAfter(1.5f, "map-bosses");
        album.Visit("map-revenge", "map_challenge");
        album.Visit("map-event-revenge", "Event");
        game.Click("b_Back");
        game.Click("online series");
        album.Visit("map-series", "Curator button");
    }
}
