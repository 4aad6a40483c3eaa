using Darodo.Content;

namespace Darodo.Playtest;

/// <summary>
/// Roads that mirror what is on them: in the chase along straights, bends and slopes, then one car near, far and from ahead,
/// and last the same street with painted lamps, as it is drawn in software.
/// </summary>
sealed class MirrorGallery : IGallerySet
{
    const float Speed = 25;

    /// <summary>Where the camera stands from a car's middle, and its field of view.</summary>
    static readonly (string Name, Vector3 Offset, float FieldOfView)[] Visits =
    [
        ("near", new(-2.5f, 1.6f, -6), 50),
        ("ahead", new(3, 1.3f, 9), 40),
        ("far", new(0, 3, -40), 14),
    ];

    public GalleryKind Kind => GalleryKind.Tracks;

    public void Shoot(Playtester game, Album album)
    {
        ShootChase(game, album, Track.Find(1)!, ("works", 900));
        ShootChase(game, album, Track.Find(3)!, ("quay", 1250));
        var city = Track.Find(8)!;
        float[] bySlope =
        [
            .. city.Course.Whole.Every(10).OrderBy(distance => city.Course.FrameAt(distance).Forward.Y),
        ];
        ShootChase(
            game,
            album,
            city,
            ("straight", 130),
            ("bend", 290),
            ("uphill", bySlope[^1]),
            ("flyover", 1100),
            ("downhill", bySlope[0])
        );
        ShootCar(game, album, city, bySlope[^1]);
    }

    static void ShootChase(
        Playtester game,
        Album album,
        Track track,
        params ReadOnlySpan<(string Name, float Distance)> places
    )
    {
        game.StartRace(new() { Track = track.Id, Level = 20 });
        Autopilot.Engage();
        Snapshot.OfWorld(polished: true); // dresses the track
        foreach (var (name, distance) in places)
        {
            LineUp(track, distance - Speed);
            game.Wait(1);
            album.Add($"mirror-{name}");
        }
    }

    static void ShootCar(Playtester game, Album album, Track track, float distance)
    {
        var camera = SceneManager.Instance!.MainCamera;
        camera.Node.Components.ToList().ForEach(component => component.Enabled = false);
        foreach (var (name, offset, fieldOfView) in Visits)
        {
            LineUp(track, distance);
            game.Wait(0.3f);
            var car = SceneManager.Instance.carsInScene[2];
            camera.Node.Position = car.PointToWorld(offset);
            camera.Node.Face(car.Position);
            camera.Camera.FieldOfView = fieldOfView;
            game.Frame();
            album.Add($"mirror-{name}");
        }
        album.Add("mirror-none", Snapshot.OfWorld());
    }

    static void LineUp(Track track, float distance)
    {
        foreach (var (i, car) in SceneManager.Instance!.carsInScene.Index())
        {
            var pose = track.Course.PoseAt(distance + 9 * i * i, lane: i % 3 * 3 - 3, height: 0.1f);
            pose.Put(car).Require<RigidBody>().Velocity = pose.Forward * Speed;
        }
    }
}
