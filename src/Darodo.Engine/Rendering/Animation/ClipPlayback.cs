namespace Darodo.Engine;

/// <summary>How far one player has got in one clip, and how it plays it.</summary>
public sealed class ClipPlayback(string name, MotionClip clip)
{
    public string Name => name;
    public MotionClip Clip => clip;
    public float Length => clip.Length;
    public ClipWrap Wrap { get; set; } = clip.Wrap;

    /// <summary>Below zero plays backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds into the clip. It counts on through loops, and stays at the end of a single play.</summary>
    public float Time { get; set; }

    internal bool IsAtEnd => Wrap == ClipWrap.Once && (Speed < 0 ? Time <= 0 : Time >= Length);

    internal void Rewind() => Time = Speed < 0 ? Length : 0;

    internal void Advance(Node root, float delta, float weight)
    {
        Time += delta * Speed;
        if (Wrap == ClipWrap.Once || Length <= 0)
            clip.Apply(root, Time = Maths.Clamp(Time, 0, Length), weight);
        else
            clip.Apply(
                root,
                Wrap == ClipWrap.Loop ? Maths.Wrap(Time, Length) : Maths.Bounce(Time, Length),
                weight
            );
    }
}
