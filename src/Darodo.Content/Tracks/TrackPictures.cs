namespace Darodo.Content;

/// <summary>Pictures of the tracks, for menus and loading screens.</summary>
public static class TrackPictures
{
    static readonly Dictionary<int, Photo> Taken = [];

    /// <summary>The middle of the track's beauty shot, in the shape asked for. Nothing is made until it is really drawn.</summary>
    public static Picture Lazy(int trackId, int width, int height) =>
        new PaintedPicture(
            width,
            height,
            (canvas, across, down) => Shot(trackId, across).Fill(canvas, across, down)
        );

    /// <summary>The whole beauty shot, drawn anew. It has to dress the track.</summary>
    public static Texture Of(int trackId, int width, int height, bool smooth = true)
    {
        var track = Track.Find(trackId) ?? throw new ArgumentException($"There is no track {trackId}.");
        return Take(track, track.BeautyShot, 50, (width, height), smooth: smooth);
    }

    /// <summary>The track whose picture an event asks for by its <c>raceImage</c>.</summary>
    public static Track? ByImage(string name) =>
        Track.All.FirstOrDefault(track => SeasonController.RaceEvent.GetTrackImageByID(track.Id) == name);

    // Taken larger than it is shown, which smooths its edges.
    static Photo Shot(int trackId, int shownWidth)
    {
        int width = shownWidth <= 1600 ? 2048 : 2816;
        if (!Taken.TryGetValue(trackId, out Photo? photo) || photo.Width < width)
            Taken[trackId] = photo = new(Of(trackId, width, width * 9 / 16, smooth: false));
        return photo;
    }

    /// <summary>A car parked on the road below the beauty shot, seen from the height of its roof.</summary>
    /// <param name="aside">How far right of the middle it stands, in car lengths.</param>
    public static Texture WithCar(int trackId, CarIDs car, float aside, int width, int height)
    {
        var (track, model) = (Track.Find(trackId)!, CarModel.Of(car));
        Vector3 size = model.Shell.Panels.Size;
        float length = MathF.Max(size.Z, size.Y * 2.8f);
        float start = track.Course.Nearest(track.BeautyShot.Position).Distance,
            parked = start + 2.2f * length;
        Vector3 eye = track.Course.PointAt(start, 0, 0.27f * length),
            target = track.Course.PointAt(parked, -aside * length, 0.22f * length);
        RoadPose spot = track.Course.PoseAt(parked, reversed: true);
        spot = spot with { Rotation = spot.Rotation * Rotations.FromEuler(0, 38, 0) };
        return Take(
            track,
            new(eye, Rotations.Facing(target - eye)),
            32,
            new(width, height),
            () => spot.Put(CarFigure.Build(model, CarDetail.Player, CustomizePanel.GetBasePresetForCar(car)))
        );
    }

    static Texture Take(
        Track track,
        RoadPose eye,
        float fieldOfView,
        (int Width, int Height) pixels,
        Func<Node>? subject = null,
        bool smooth = true
    )
    {
        var set = new Template(() =>
        {
            var root = new Node("Track " + track.Code).With(SkyDome.Build(track.Atmosphere));
            foreach (var chunk in TrackBaker.Bake(track, eye))
                chunk.AddTo(root);
            eye.Put(root.AddChild("Camera"))
                .Add(new Camera { FieldOfView = fieldOfView, Far = Track.ViewDistance });
            return subject is null ? root : root.With(subject());
        }).Prototype;
        return Snapshot.OfTree(
            set,
            set.GetBelow<Camera>(includeInactive: true)!,
            pixels.Width,
            pixels.Height,
            track.Atmosphere.ToLighting(),
            smooth
        );
    }
}
