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
            Taken[track] = whole = Take(track);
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

    static Texture Take(Track track)
    {
        var set = new Template(() =>
        {
            var root = new Node("Track " + track.Code).With(SkyDome.Build(track.Atmosphere));
            foreach (var chunk in TrackBaker.Bake(track, track.BeautyShot))
                chunk.AddTo(root);
            track
                .BeautyShot.Put(root.AddChild("Camera"))
                .Add(new Camera { FieldOfView = 50, Far = Track.ViewDistance });
            return root;
        }).Prototype;
        return Snapshot.OfTree(
            set,
            set.GetBelow<Camera>(includeInactive: true)!,
            Width,
            Height,
            track.Atmosphere.ToLighting()
        );
    }
}
