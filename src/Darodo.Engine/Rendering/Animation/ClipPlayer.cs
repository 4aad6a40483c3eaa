namespace Darodo.Engine;

/// <summary>Plays named motion clips on its node, one at a time, in game time. The first one added is the default.</summary>
public sealed class ClipPlayer : Component
{
    readonly List<ClipPlayback> playbacks = [];
    ClipPlayback? current,
        fading;
    float fadeSeconds,
        sinceStart;

    public ClipPlayer() { }

    public ClipPlayer(params MotionClip[] clips)
    {
        foreach (var clip in clips)
            Add(clip);
    }

    public bool PlaysWhenEnabled { get; set; }
    public IReadOnlyList<ClipPlayback> Playbacks => playbacks;
    public bool IsPlaying => current != null;

    /// <exception cref="KeyNotFoundException"/>
    public ClipPlayback this[string name] =>
        Find(name) ?? throw new KeyNotFoundException($"{this} has no clip \"{name}\".");

    public ClipPlayback? Find(string name)
    {
        foreach (var playback in playbacks)
            if (playback.Name == name)
                return playback;
        return null;
    }

    /// <summary>Adds a clip under its own name or another, in place of any that had that name.</summary>
    public ClipPlayback Add(MotionClip clip, string? name = null)
    {
        var playback = new ClipPlayback(name ?? clip.Name, clip);
        if (Find(playback.Name) is { } old)
            playbacks[playbacks.IndexOf(old)] = playback;
        else
            playbacks.Add(playback);
        return playback;
    }

    /// <summary>Plays a clip, or the default, from its <see cref="ClipPlayback.Time"/>; from the start if it had ended.</summary>
    public void Play(string? name = null)
    {
        var next = name != null ? this[name] : playbacks.FirstOrDefault();
        if (next != current)
            current?.Rewind();
        current = next;
        fading = null;
        if (next?.IsAtEnd == true)
            next.Rewind();
    }

    /// <summary>As <see cref="Play"/>, but the pose goes over from the playing clip gradually.</summary>
    public void BlendInto(string name, float seconds = 0.3f)
    {
        if (this[name] == current)
            return;
        var before = current;
        current = null;
        Play(name);
        fading = before;
        fadeSeconds = seconds;
        sinceStart = 0;
    }

    /// <summary>Stops and rewinds, and leaves the pose as it is.</summary>
    public void Stop()
    {
        current = null;
        fading = null;
        foreach (var playback in playbacks)
            playback.Time = 0;
    }

    protected override void OnEnabled()
    {
        if (PlaysWhenEnabled)
            Play();
    }

    protected override void OnDisabled() => Stop();

    protected override void OnFrame()
    {
        if (current is not { } playing)
            return;
        sinceStart += Clock.Delta;
        if (fading != null && sinceStart >= fadeSeconds)
        {
            fading.Rewind();
            fading = null;
        }
        fading?.Advance(Node, Clock.Delta, weight: 1);
        playing.Advance(Node, Clock.Delta, fading == null ? 1 : sinceStart / fadeSeconds);
        if (playing == current && playing.IsAtEnd && fading == null)
            current = null;
    }
}
