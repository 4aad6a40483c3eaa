using System.Collections.Concurrent;

namespace Darodo.Content;

/// <summary>Pictures of the tracks, for menus and loading screens.</summary>
public static class TrackPictures
{
    static readonly ConcurrentDictionary<(int Track, TrackView View), Photo> Taken = [];

    // Each holds its scenery, so those that no screen stayed for are let go of.
    static readonly Cached<Dictionary<(int Track, TrackView View, int Width), Exposure>> BeingTaken = new(() =>
        []
    );

    /// <summary>Where the views from the air are taken, in twelfths of the lap, and from how high.</summary>
    static readonly Dictionary<City, (float Overview, float Stretch, float Height)> Flights = new()
    {
        [City.NorthSteel] = (6.8f, 1, 30),
        [City.FarawaySands] = (11, 0, 30),
        [City.LastEscort] = (4, 2, 30),
        [City.R1] = (7, 8, 30),
        [City.SleepingBeauty] = (0, 8.35f, 16),
        [City.DowntownSlums] = (9.12f, 7.85f, 16),
    };

    /// <summary>The middle of a view, in the shape asked for. Nothing is made until it is really drawn.</summary>
    public static Picture Lazy(int trackId, TrackView view, int width, int height) =>
        new PaintedPicture(
            width,
            height,
            (canvas, across, down) => Shot(trackId, view, across).Fill(canvas, across, down)
        )
        {
            Preparation = across =>
                (IsTaken(trackId, view, across) || Coming(trackId, view, across).Advance())
                && Shot(trackId, view, across) is not null, // which leaves painting only to look it up
        };

    /// <summary>A whole view, drawn anew. It has to dress the track.</summary>
    public static Texture Of(int trackId, TrackView view, int width, int height, bool smooth = true) =>
        Take(trackId, view, width, height, smooth).Finish();

    /// <summary>The track whose picture an event asks for by its <c>raceImage</c>.</summary>
    public static Track? ByImage(string name) =>
        Track.All.FirstOrDefault(track => SeasonController.RaceEvent.GetTrackImageByID(track.Id) == name);

    // Taken larger than it is shown, which smooths its edges.
    static int WidthFor(int shownWidth) => shownWidth <= 1600 ? 2048 : 2816;

    static bool IsTaken(int trackId, TrackView view, int shownWidth) =>
        Taken.TryGetValue((trackId, view), out var photo) && photo.Width >= WidthFor(shownWidth);

    static Exposure Coming(int trackId, TrackView view, int shownWidth)
    {
        int width = WidthFor(shownWidth);
        var key = (trackId, view, width);
        var shots = BeingTaken.Value;
        return shots.TryGetValue(key, out var shot)
            ? shot
            : shots[key] = new(Take(trackId, view, width, width * 9 / 16, smooth: false));
    }

    static Photo Shot(int trackId, TrackView view, int shownWidth)
    {
        if (IsTaken(trackId, view, shownWidth))
            return Taken[(trackId, view)];
        var photo = Coming(trackId, view, shownWidth).Finish();
        BeingTaken.Value.Remove((trackId, view, photo.Width));
        return Taken[(trackId, view)] = photo;
    }

    static LateTexture Take(int trackId, TrackView view, int width, int height, bool smooth)
    {
        var track = Track.Find(trackId) ?? throw new ArgumentException($"There is no track {trackId}.");
        return Take(track, () => EyeOf(track, view), 50, (width, height), smooth: smooth);
    }

    static RoadPose EyeOf(Track track, TrackView view)
    {
        if (view == TrackView.Landmark || !Flights.TryGetValue((City)track.Id, out var flight))
            return track.BeautyShot;
        // The panel shows only a strip from the middle, so its view looks further up, to the skyline.
        var (spot, aim) = view == TrackView.Overview ? (flight.Overview, 0.4f) : (flight.Stretch, 0.8f);
        float distance = track.Course.Length * spot / 12;
        var eye = track.Course.PointAt(distance - 70, 0, flight.Height);
        return new(eye, Rotations.Facing(track.Course.PointAt(distance + 60, 0, aim * flight.Height) - eye));
    }

    /// <summary>A car parked on the road below the beauty shot, seen from the height of its roof.</summary>
    /// <param name="aside">How far right of the middle it stands, in car lengths.</param>
    public static LateTexture WithCar(int trackId, CarIDs car, float aside, int width, int height)
    {
        var track = Track.Find(trackId)!;
        var model = CarModel.Of(car);
        RoadPose spot = default;
        RoadPose Aim()
        {
            model.Prepare(CarDetail.Player);
            var size = model.Shell.Panels.Size;
            float length = MathF.Max(size.Z, size.Y * 2.8f);
            float start = track.Course.Nearest(track.BeautyShot.Position).Distance,
                parked = start + 2.2f * length;
            Vector3 eye = track.Course.PointAt(start, 0, 0.27f * length),
                target = track.Course.PointAt(parked, -aside * length, 0.22f * length);
            spot = track.Course.PoseAt(parked, reversed: true);
            spot = spot with { Rotation = spot.Rotation * Rotations.FromEuler(0, 38, 0) };
            return new(eye, Rotations.Facing(target - eye));
        }
        return Take(
            track,
            Aim,
            32,
            new(width, height),
            () => spot.Put(CarFigure.Build(model, CarDetail.Player, PresetSettings.GetBasePresetForCar(car)))
        );
    }

    /// <param name="aim">Places the camera; like the scenery that it sees, on a spare processor.</param>
    static LateTexture Take(
        Track track,
        Func<RoadPose> aim,
        float fieldOfView,
        (int Width, int Height) pixels,
        Func<Node>? subject = null,
        bool smooth = true
    )
    {
        Lazy<(RoadPose Eye, Chunk[] Scenery)> view = new(() =>
        {
            var eye = aim();
            return (eye, TrackBaker.Bake(track, eye));
        });
        return new(
            () =>
            {
                var (eye, scenery) = view.Value;
                var set = new Template(() => Stage(track, scenery, eye, fieldOfView, subject)).Prototype;
                return Snapshot.OfTree(
                    set,
                    set.GetBelow<Camera>(includeInactive: true)!,
                    pixels.Width,
                    pixels.Height,
                    track.Atmosphere.ToLighting(),
                    smooth
                );
            },
            () => Task.Run(() => view.Value)
        );
    }

    static Node Stage(Track track, Chunk[] scenery, RoadPose eye, float fieldOfView, Func<Node>? subject)
    {
        var root = new Node("Track " + track.Code).With(SkyDome.Build(track.Atmosphere));
        foreach (var chunk in scenery)
            chunk.AddTo(root);
        eye.Put(root.AddChild("Camera"))
            .Add(new Camera { FieldOfView = fieldOfView, Far = Track.ViewDistance });
        return subject is null ? root : root.With(subject());
    }

    /// <summary>Compresses a picture on a spare processor once it is drawn.</summary>
    sealed class Exposure(LateTexture view)
    {
        Task<Photo>? photo;

        public bool Advance()
        {
            if (photo is null && view.Advance())
                photo = Task.Run(() => new Photo(view.Finish()));
            return photo is { IsCompleted: true };
        }

        public Photo Finish() => photo?.Result ?? new(view.Finish());
    }
}
