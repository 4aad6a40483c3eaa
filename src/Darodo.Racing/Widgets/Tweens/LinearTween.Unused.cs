/*
 * Takes the tween's current value as its new start or end.
 */
namespace Darodo.Racing;

public abstract partial class LinearTween<T>
{
    public virtual void SetStartToCurrentValue() => from = value;

    public virtual void SetEndToCurrentValue() => to = value;
}
