namespace Darodo.Playtest;

/// <summary>Pictures the chase view of a low, a middling and a tall car, and the way to the finish.</summary>
public sealed class RaceCameraGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Tracks;

    public void Shoot(Playtester game, Album album)
    {
        foreach (
            var (track, car) in new[] { (2, CarIDs.Necrolancer), (8, CarIDs.Lightning), (7, CarIDs.Armorman) }
        )
        {
            var hub = game.StartRace(
                new()
                {
                    Track = track,
                    Car = car,
                    Level = 20,
                    Laps = 1,
                }
            );
            Autopilot.Engage();
            album.AddAfter(1.5f, $"chase-{track}-start");
            album.AddAfter(14, $"chase-{track}-speed");
            game.Until(() => hub.GetDistanceLeft(0) < 45, "the finish", Playtester.LongestRace);
            album.Add($"chase-{track}-finish");
        }
    }
}
