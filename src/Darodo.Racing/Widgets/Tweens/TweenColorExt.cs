/*
 * Drives four colours with one factor. OnUpdate blends each from/to pair and writes it through
 * value to value4, which pass it to the widget's corners and also to the material and light. The
 * targets are looked up when Target is first read and then kept.
 */
namespace Darodo.Racing;

/// <summary>Blends the four corner colours of a widget, or else the colour of a material or a light.</summary>
public sealed partial class TweenColorExt : LinearTween<Color>
{
    const float DarkestLight = 0.01f;

    public Color from2 = Color.White;
    public Color from3 = Color.White;
    public Color from4 = Color.White;
    public Color to2 = Color.White;
    public Color to3 = Color.White;
    public Color to4 = Color.White;

    /// <summary>
    /// A flag of its own, because null is a valid result of the search and must not start it again.
    /// </summary>
    bool mCached;
    Widget? mWidget;
    Material? mMat;
    Light? mLight;

    public TweenColorExt() => from = to = Color.White;

    public override Color value
    {
        // Target has to be read before PlainColor here, since that read also finds the material
        // and the light.
        get => Target?.Color ?? PlainColor;
        set
        {
            Target?.Color = value;
            PlainColor = value;
        }
    }
    public Color value2
    {
        get => Target?.TopRightColor ?? PlainColor;
        set
        {
            Target?.TopRightColor = value;
            PlainColor = value;
        }
    }
    public Color value3
    {
        get => Target?.BottomLeftColor ?? PlainColor;
        set
        {
            Target?.BottomLeftColor = value;
            PlainColor = value;
        }
    }
    public Color value4
    {
        get => Target?.BottomRightColor ?? PlainColor;
        set
        {
            Target?.BottomRightColor = value;
            PlainColor = value;
        }
    }

    Widget? Target
    {
        get
        {
            if (!mCached)
                FindTarget();
            return mWidget;
        }
    }

    Color PlainColor
    {
        // The light's colour comes before the material's, and black stands in when there is
        // neither.
        get => mLight?.Color ?? mMat?.Color ?? Color.Black;
        set
        {
            mMat?.Color = value;
            mLight?.Color = value;
            // The sum leaves out alpha. A light fading to black goes off at a sum of 0.01 or less,
            // and comes on again above it.
            mLight?.Enabled = value.R + value.G + value.B > DarkestLight;
        }
    }

    public override void OnUpdate(float factor, bool isFinished)
    {
        value = Color.Lerp(from, to, factor);
        value2 = Color.Lerp(from2, to2, factor);
        value3 = Color.Lerp(from3, to3, factor);
        value4 = Color.Lerp(from4, to4, factor);
    }

    public override void SetStartToCurrentValue() =>
        (from, from2, from3, from4) = (value, value2, value3, value4);

    public override void SetEndToCurrentValue() => (to, to2, to3, to4) = (value, value2, value3, value4);

    void FindTarget()
    {
        mCached = true;
        mWidget = Node.Get<Widget>();
        mMat = Node.Get<Renderer>()?.Material;
        mLight = Node.Get<Light>();
        // The node's own widget, material or light comes first, so a widget further down is sought
        // only when all three are missing.
        if (mMat is null && mLight is null)
            mWidget ??= Node.GetBelow<Widget>();
    }
}
