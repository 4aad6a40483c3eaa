/*
 * Pictures props in two settings. Display lays them out in a grid on a bare stage, a batch per
 * picture; ShootRace and ShootCrashes then show them on the road. ShootRace lets the autopilot
 * drive each track and takes a picture as the car passes chosen distances, while ShootCrashes
 * places the cars itself and launches them at a known speed, so that its short waits catch the
 * moment wanted.
 */
using Darodo.Content;

namespace Darodo.Playtest;

/// <summary>Every breakable prop, and on each track its props, signs, weather and tunnel as a race shows them.</summary>
sealed class PropGallery : IGallerySet
{
    const int Columns = 6;
    const int PropsPerPicture = 16;

    public GalleryKind Kind => GalleryKind.Tracks;

    public void Shoot(Playtester game, Album album)
    {
        // The last batch may be smaller: 40 types would give pictures of 16, 16 and 8.
        foreach (var (i, types) in Enum.GetValues<DestructObjType>().Chunk(PropsPerPicture).Index())
        {
            game.Stage(() => Display(types));
            album.Add($"props-{i + 1}");
        }
        foreach (var track in Track.All)
            ShootRace(game, album, track);
        ShootCrashes(game, album, Track.Find(2)!);
    }

    static void Display(DestructObjType[] types)
    {
        // The box is 1 high with its centre half a unit down, so its top lies at height 0, where
        // the props are placed.
        new Node("Floor").With(
            new DrawnMesh(
                Shapes.Floor(90, 90).ToMesh(),
                new Material(Shader.Lit) { Color = Color.Hex(0x55585e) }
            ),
            new CollisionBox { Size = new(90, 1, 90), Centre = Direction.Down / 2 }
        );
        // Six to a row, centred on the middle: index 7 is column 1, row 1, so it stands at x = (1
        // - 2.5) * 2.6 = -3.9 and z = 4.4. The row comes from whole-number division, which has to
        // happen before the scaling.
        foreach (var (i, type) in types.Index())
            Assets
                .Instantiate(Props.PathOf(type))!
                .SetPose(
                    new((i % Columns - 2.5f) * 2.6f, 0, i / Columns * 4.4f),
                    Rotations.About(Direction.Up, -20)
                );
        new Node("Eye") { Position = new(0, 8, -13) }
            .With(new Camera { FieldOfView = 35 })
            .Face(new(0, 0.5f, 2.6f));
    }

    static void ShootRace(Playtester game, Album album, Track track)
    {
        var car = game.StartRace(new() { Track = track.Id, Adjust = race => race.weatherFlag = 1 }).PlayerCar;
        // Props and signs are taken from 13 and 5 before them, so that they are still ahead of the
        // car. A track with fewer props, or without a tunnel, simply gets fewer views.
        Autopilot.Engage();
        (string Name, float Distance)[] views =
        [
            .. track.Places.PropSpots.Take(3).Select((spot, i) => ($"props-{i + 1}", spot.Distance - 13)),
            ("signs", track.Course.Nearest(track.Places.TurnSigns[0].Pose.Position).Distance - 5),
            .. track.Tunnels.Take(1).Select(tunnel => ("tunnel", tunnel.Middle)),
        ];
        // Sorted by distance because the car meets them in that order; out of order, a view
        // already passed would have to wait for another lap.
        foreach (var (name, distance) in views.OrderBy(view => view.Distance))
        {
            // A view at 300 is taken once the car is between 300 and 350. The upper limit keeps a
            // car much further round the lap from matching.
            game.Until(
                () => track.Course.Nearest(car.Position).Distance - distance is > 0 and < 50,
                name,
                seconds: 120
            );
            album.Add($"{track.Id}-{track.Code}-race-{name}");
        }
    }

    static void ShootCrashes(Playtester game, Album album, Track track)
    {
        var hub = game.StartRace(new() { Track = track.Id, Mode = RaceType.Duel });
        Autopilot.Engage();
        game.Wait(3);
        // Over the three rounds the enemy starts 10, 15 and 20 behind the player, in lanes 4, 0
        // and -4, so its arrow is seen on either side and in the middle.
        foreach (var (i, (distance, lane)) in track.Places.PropSpots.Take(3).Index())
        {
            Launch(hub.PlayerCar, track.Course.PoseAt(distance - 40, lane: 0, height: 0.1f));
            Launch(
                hub.carsInScene[1],
                track.Course.PoseAt(distance - 50 - 5 * i, lane: 4 - 4 * i, height: 0.1f)
            );
            game.Wait(0.8f);
            album.Add($"enemy-arrow-{i + 1}");
            // From 9 before the prop at speed 30, 0.42 seconds cover about 12.6, which carries the
            // car through it. The lane is shifted 0.6 towards the middle of the road, so 4 becomes
            // 3.4, for an off-centre hit.
            Launch(
                hub.PlayerCar,
                track.Course.PoseAt(distance - 9, lane - Maths.Sign(lane) * 0.6f, height: 0.1f)
            );
            game.Wait(0.42f);
            album.Add($"props-crash-{i + 1}");
        }
    }

    /// <summary>
    /// Sets the velocity outright along the road, so whatever speed the car had before the move is
    /// lost.
    /// </summary>
    static void Launch(Node car, RoadPose pose) =>
        pose.Put(car).Require<RigidBody>().Velocity = pose.Forward * 30;
}
