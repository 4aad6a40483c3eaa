/*
 * Stages each track afresh with its start gates and a single camera, which is then moved from the
 * beauty shot to eight places round the lap.
 */
namespace Darodo.Playtest;

/// <summary>Each track's beauty shot, and a driver's views all round its lap, every third one looking the reverse way.</summary>
sealed class TrackGallery : IGallerySet
{
    const int ViewsPerLap = 8;

    public GalleryKind Kind => GalleryKind.Tracks;

    public void Shoot(Playtester game, Album album)
    {
        foreach (var track in Track.All)
        {
            // Assigned inside the staging callback, which must have run before the camera is first
            // placed.
            Node eye = null!;
            game.Stage(() =>
            {
                new RaceScene(track)
                    .Root.GetBelow<StartGates>()!
                    .startGatesPrefab.Instantiate(track.Course.PointAt(0), Quaternion.Identity);
                eye = new Node("Eye").With(new Camera { Far = Track.ViewDistance, Bloom = 0.6f });
            });
            track.BeautyShot.Put(eye);
            album.Add($"{track.Id}-{track.Code}-beauty");
            for (int view = 0; view < ViewsPerLap; view++)
            {
                // Views are evenly spaced from 45 before the start: on a lap of 800 the first two
                // stand at -45 and 55, so PoseAt has to accept a negative distance.
                float distance = track.Course.Length * view / ViewsPerLap - 45;
                track
                    .Course.PoseAt(distance, lane: 2, height: 3, reversed: view % 3 == 2)
                    .Put(eye)
                    .Turn(Direction.Right, 4);
                album.Add($"{track.Id}-{track.Code}-view-{view + 1}");
            }
        }
    }
}
