namespace Darodo.Engine;

/// <summary>A tween that moves one value of its node between two ends.</summary>
public abstract class ValueTween<T> : Tween
    where T : struct
{
    public T From { get; set; }
    public T To { get; set; }

    /// <summary>The value as the node has it now.</summary>
    public abstract T Value { get; set; }

    /// <summary>Plays once from the present value to a new end.</summary>
    public void PlayTo(T end, float duration)
    {
        From = Value;
        To = end;
        Duration = duration;
        Style = TweenStyle.Once;
        Restart();
    }

    protected abstract T Blend(float factor);

    protected override void Apply(float factor, bool isFinished) => Value = Blend(factor);
}
