/*
 * Saves each track's ready-made pictures, then stages its scene without a race and moves one
 * camera along the course. ViewsOf decides where the camera stops, and Shoot places it there at a
 * driver's side of the road and takes the picture. The eye is made anew for each track, after its
 * scene and start gates are in place.
 */
namespace Darodo.Playtest;

/// <summary>Each track's picture, and a driver's views round its lap, in its tunnel and at its shortcut.</summary>
sealed class TrackGallery : IGallerySet
{
    const int ViewsPerLap = 7;

    public GalleryKind Kind => GalleryKind.Tracks;

    public void Shoot(Playtester game, Album album)
    {
        foreach (var track in Track.All)
        {
            string name = $"{track.Id}-{track.Code}";
            foreach (var view in Enum.GetValues<TrackView>())
                album.Add($"{name}-{view}".ToLowerInvariant(), TrackPictures.Of(track.Id, view, 1024, 576));
            var eye = Stage(game, track);
            foreach (var (view, distance, reversed) in ViewsOf(track))
            {
                track.Course.PoseAt(distance, lane: 2, height: 3, reversed).Put(eye).Turn(Direction.Right, 4);
                album.Add($"{name}-{view}");
            }
        }
    }

    static Node Stage(Playtester game, Track track)
    {
        // Switches on the scene's direct objects, whatever state they were built in, so that they
        // appear in the pictures.
        game.Stage(() => new RaceScene(track).DirectObjects.ForEach(node => node.Active = true));
        StartGates.Instance!.Init(direct: true);
        return new Node("Eye").With(new Camera { Far = Track.ViewDistance, Bloom = 0.6f });
    }

    /// <summary>
    /// Yields the first tunnel, if there is one, from 14 before its entrance, the shortcut from 5
    /// past the start of the stretch it bypasses, and then the views round the lap.
    /// </summary>
    static IEnumerable<(string Name, float Distance, bool Reversed)> ViewsOf(Track track)
    {
        if (track.Tunnels is [var tunnel, ..])
            yield return ("tunnel", tunnel.From - 14, false);
        if (track.Shortcut is { } shortcut)
            yield return ("shortcut", shortcut.Bypassed.From + 5, false);
        // A shortcut takes the place of the last lap view, but the spacing stays a seventh of the
        // lap. On a course of 1400 the views fall at -45, 155, 355 and so on, so PoseAt is given a
        // distance before the start for the first. Views 3 and 6 look back along the road.
        for (int view = 0; view < ViewsPerLap - (track.Shortcut is null ? 0 : 1); view++)
            yield return ($"view-{view + 1}", track.Course.Length * view / ViewsPerLap - 45, view % 3 == 2);
    }
}
