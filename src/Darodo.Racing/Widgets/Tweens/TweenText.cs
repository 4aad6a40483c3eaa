using System.Globalization;

namespace Darodo.Racing;

/// <summary>Counts a number up or down in the label on its node.</summary>
public sealed class TweenText : LinearTween<float>
{
    const float LargestWithFraction = 100;

    public string prefix = "";
    public string suffix = "";
    public bool shorten;
    public bool floor = true;

    float nValue;

    Label l_label => field ??= Node.Require<Label>();

    public override float value
    {
        get => nValue;
        set
        {
            bool whole = floor || value > LargestWithFraction;
            nValue = whole ? MathF.Floor(value) : value;
            string number =
                shorten ? Strings.shortenNumber(nValue, false)
                : whole ? $"{(long)nValue}"
                : nValue.ToString(CultureInfo.InvariantCulture);
            l_label.Text = prefix + number + suffix;
        }
    }

    // Blending in single precision can stop a large counter one short of its end.
    public override void OnUpdate(float factor, bool isFinished) =>
        value = factor >= 1 ? to : Maths.Lerp(from, to, factor);
}
