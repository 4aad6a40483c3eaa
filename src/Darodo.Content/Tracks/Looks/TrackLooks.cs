namespace Darodo.Content;

/// <summary>Everything of a track that is only seen. It is not made until something is drawn.</summary>
public sealed class TrackLooks(Track track) : Component
{
    static readonly Cache<Track, Chunk[]> Baked = new(track => TrackBaker.Bake(track));
    static readonly Cache<Track, Chunk[]> Images = new(track => RoadMirror.ImagesOf(track, Baked[track]));

    bool isBuilt;

    public static void Bake(Track track) => _ = Baked[track];

    /// <summary>The same as it will look in the scene, but apart from it.</summary>
    public static Node Example(Track track)
    {
        var looks = new Node("Looks");
        foreach (var chunk in Baked[track])
            chunk.AddTo(looks);
        AddImages(track, looks);
        return looks;
    }

    public void Build()
    {
        if (isBuilt)
            return;
        isBuilt = true;
        foreach (var chunk in Baked[track])
            chunk.AddTo(Node);
        if (track.Style.Puddles > 0)
            RoadMirror.AddTo(Node);
        AddImages(track, Node);
    }

    protected override void OnEnabled() => RenderWorld.Current.AboutToDraw += Build;

    protected override void OnDisabled() => RenderWorld.Current.AboutToDraw -= Build;

    static void AddImages(Track track, Node looks)
    {
        if (track.Style.Puddles > 0 && Quality.Current.Mirrors)
            foreach (var image in Images[track])
                image.AddTo(looks);
    }
}
