namespace Darodo.Racing;

/// <summary>Changes the width and height of the first widget on or below its node.</summary>
public sealed class TweenSize : LinearTween<Vector2>
{
    Widget? mWidget => field ??= Node.GetBelow<Widget>();

    public override Vector2 value
    {
        get => mWidget?.Size ?? default;
        set => mWidget?.Size = Vector2.Truncate(value);
    }

    public override void OnUpdate(float factor, bool isFinished) => value = Maths.Lerp(from, to, factor);
}
