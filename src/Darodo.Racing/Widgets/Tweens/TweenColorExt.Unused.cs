/*
 * Adds ways to set the four corner colours at either end of the blend without playing it, and a
 * starter that plays a separate ColorTween on a given node.
 */
namespace Darodo.Racing;

public sealed partial class TweenColorExt
{
    public Color color
    {
        get => value;
        set => this.value = value;
    }

    /// <summary>Starts a plain colour tween from the node's present colour.</summary>
    public static ColorTween Begin(Node node, float duration, Color color)
    {
        var tween = node.GetOrAdd<ColorTween>();
        tween.PlayTo(color, duration);
        // With no time to play in, the tween goes to its end and is switched off at once.
        if (duration <= 0)
        {
            tween.ResetToEnd();
            tween.Enabled = false;
        }
        return tween;
    }

    public void SetCurrentValueToStart() => (value, value2, value3, value4) = (from, from2, from3, from4);

    public void SetCurrentValueToEnd() => (value, value2, value3, value4) = (to, to2, to3, to4);
}
