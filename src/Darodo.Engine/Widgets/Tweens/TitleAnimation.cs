namespace Darodo.Engine;

/// <summary>Plays named clips, each a set of tweens on one time line, one after another.</summary>
public sealed class TitleAnimation : Component
{
    readonly Dictionary<string, Tween[]> clips = [];
    readonly Queue<string> queue = [];
    float time;

    /// <summary>The widgets that take <see cref="Color"/>.</summary>
    public List<Widget> Tinted { get; } = [];

    public Color Color
    {
        get;
        set
        {
            field = value;
            foreach (var widget in Tinted)
                widget.Color = value.WithAlpha(widget.Alpha);
        }
    } = Color.White;

    public string? Playing { get; private set; }

    /// <summary>Raised at the end of each clip, before the next one of the queue starts.</summary>
    public event Action? Completed;

    /// <summary>The tweens are driven from here; their delays place them on the clip's time line.</summary>
    public void AddClip(string name, params Tween[] tweens)
    {
        foreach (var tween in tweens)
            tween.Enabled = false;
        clips[name] = tweens;
    }

    public float LengthOf(string clip) => clips[clip].Max(tween => tween.Delay + tween.Duration);

    /// <summary>Drops whatever is playing or queued, and starts the clip.</summary>
    public void Play(string clip)
    {
        Clear();
        Begin(clip);
    }

    /// <summary>Plays the clip after the others, or at once when nothing is playing.</summary>
    public void Queue(string clip)
    {
        if (Playing is null && queue.Count == 0)
            Begin(clip);
        else
            queue.Enqueue(clip);
    }

    public void Clear()
    {
        Playing = null;
        queue.Clear();
    }

    protected override void OnLateFrame()
    {
        if (Playing is null)
            return;
        time += Clock.RealDelta;
        if (!Pose(Playing))
            return;
        Playing = null;
        Completed?.Invoke();
        if (Playing is null && queue.TryDequeue(out string? next))
            Begin(next);
    }

    void Begin(string clip)
    {
        Playing = clip;
        time = 0;
        Pose(clip);
    }

    /// <summary>Returns whether the clip is over.</summary>
    bool Pose(string clip)
    {
        bool over = true;
        foreach (var tween in clips[clip])
        {
            tween.Sample(Maths.Unlerp(tween.Delay, tween.Delay + tween.Duration, time));
            over &= time >= tween.Delay + tween.Duration;
        }
        return over;
    }
}
