namespace Darodo.Content;

/// <summary>Everything of a track that is only seen. It is not made until something is drawn.</summary>
public sealed class TrackLooks(Track track) : Component
{
    static readonly Cache<Track, Chunk[]> Baked = new(track => TrackBaker.Bake(track));
    static readonly Cache<Track, Chunk[]> Images = new(track => RoadMirror.ImagesOf(track, Baked[track]));

    bool isBuilt,
        hasImages;

    public static void Bake(Track track) => _ = Baked[track];

    /// <summary>The same as it will look in the scene, but apart from it.</summary>
    public static Node Example(Track track)
    {
        var looks = new Node("Looks");
        foreach (var chunk in Baked[track])
            chunk.AddTo(looks);
        if (HasMirrors(track))
            AddImages(track, looks);
        return looks;
    }

    public void Build()
    {
        if (!isBuilt)
        {
            foreach (var chunk in Baked[track])
                chunk.AddTo(Node);
            if (track.Style.Puddles > 0)
                RoadMirror.AddTo(Node);
        }
        if (!hasImages && HasMirrors(track))
            AddImages(track, Node);
        (isBuilt, hasImages) = (true, hasImages || HasMirrors(track));
    }

    protected override void OnEnabled() => RenderWorld.Current.AboutToDraw += Build;

    protected override void OnDisabled() => RenderWorld.Current.AboutToDraw -= Build;

    static bool HasMirrors(Track track) => track.Style.Puddles > 0 && Quality.Current.Mirrors;

    static void AddImages(Track track, Node looks)
    {
        foreach (var image in Images[track])
            image.AddTo(looks);
    }
}
