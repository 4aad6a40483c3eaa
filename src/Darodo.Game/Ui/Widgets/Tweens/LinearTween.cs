namespace Darodo.Game;

/// <summary>The base of the game's own tweens, which blend one value without overshooting.</summary>
public abstract class LinearTween<T> : Tween
    where T : struct
{
    public T from;
    public T to;

    public abstract T value { get; set; }

    public abstract void OnUpdate(float factor, bool isFinished);

    public virtual void SetStartToCurrentValue() => from = value;

    public virtual void SetEndToCurrentValue() => to = value;

    protected sealed override void Apply(float factor, bool isFinished) => OnUpdate(factor, isFinished);
}
