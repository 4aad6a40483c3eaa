namespace Darodo.Engine;

/// <summary>Changes the colour of the first widget on or below its node.</summary>
public sealed class ColorTween : ValueTween<Color>
{
    public ColorTween() => From = To = Color.White;

    public override Color Value
    {
        get => Target?.Color ?? Color.Black;
        set => Target?.Color = value;
    }

    Widget? Target => field ??= Node.GetBelow<Widget>();

    protected override Color Blend(float factor) => Color.Lerp(From, To, factor);
}
