namespace Darodo.Racing;

/// <summary>The base of the game's own tweens, which blend one value without overshooting.</summary>
public abstract partial class LinearTween<T> : Tween
    where T : struct
{
    public T from;
    public T to;

    public abstract T value { get; set; }

    public abstract void OnUpdate(float factor, bool isFinished);

    protected sealed override void Apply(float factor, bool isFinished) => OnUpdate(factor, isFinished);
}
