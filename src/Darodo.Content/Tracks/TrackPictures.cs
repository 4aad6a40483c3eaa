namespace Darodo.Content;

/// <summary>Pictures of the tracks, for menus and loading screens.</summary>
public static class TrackPictures
{
    const int Width = 1024,
        Height = 576;

    static readonly Dictionary<Track, Texture> Taken = [];

    /// <summary>For an atlas: nothing is made until the picture is really drawn.</summary>
    public static Picture Lazy(int trackId, int width, int height) =>
        PaintedPicture.FromTexture(
            width,
            height,
            (pixelWidth, pixelHeight) => Of(trackId, pixelWidth, pixelHeight)
        );

    /// <summary>The middle of the track's beauty shot, in the shape asked for. The first call for a track has to dress it.</summary>
    public static Texture Of(int trackId, int width, int height)
    {
        var track = Track.Find(trackId) ?? throw new ArgumentException($"There is no track {trackId}.");
        if (!Taken.TryGetValue(track, out var whole))
            Taken[track] = whole = Take(track, track.BeautyShot, 50, new(Width, Height));
        float wider = (float)width / height * Height / Width;
        var share = wider > 1 ? new Vector2(1, 1 / wider) : new(wider, 1);
        var picture = Texture.Paint(
            width,
            height,
            (u, v) => whole.Sample(0.5f + (u - 0.5f) * share.X, 0.5f + (v - 0.5f) * share.Y)
        );
        picture.Wrap = TextureWrap.Clamp;
        return picture;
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
        Func<Node>? subject = null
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
            track.Atmosphere.ToLighting()
        );
    }
}
