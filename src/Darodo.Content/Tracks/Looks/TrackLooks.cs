namespace Darodo.Content;

/// <summary>Everything of a track that is only seen. It is not made until something is drawn.</summary>
public sealed class TrackLooks(Track track) : Component
{
    // Only the last track is kept: that makes a restart quick, and each takes some tens of megabytes.
    static (Track Track, Chunk[] Chunks)? last;

    bool isBuilt;

    public void Build()
    {
        if (isBuilt)
            return;
        isBuilt = true;
        if (last?.Track != track)
        {
            last = null; // or both tracks would be in memory while the new one is baked
            last = (track, TrackBaker.Bake(track));
        }
        foreach (var chunk in last.Value.Chunks)
            chunk.AddTo(Node);
    }

    protected override void OnEnabled() => RenderWorld.Current.AboutToDraw += Build;

    protected override void OnDisabled() => RenderWorld.Current.AboutToDraw -= Build;
}
