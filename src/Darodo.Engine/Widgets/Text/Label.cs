namespace Darodo.Engine;

/// <summary>Shows text, with nested <c>[rrggbb]..[-]</c> colours. Its size is right as soon as the text is set.</summary>
public sealed class Label : Widget
{
    const float ShrinkStep = 0.95f;

    readonly TextLayout layout = new();
    string text = "";
    int? translatedLanguage;
    (string Text, Font Font, int FontSize, Vector2 Box, bool Wraps, bool Shrinks, bool Markup) arranged;

    public Label() => HugsWidth = HugsHeight = true;

    /// <summary>Setting it stops the label from following its <see cref="Key"/>.</summary>
    public string Text
    {
        get
        {
            if (ShowsKey && Translator is not null && translatedLanguage != Translator.Language)
                (text, translatedLanguage) = (Translator.Translate(Key), Translator.Language);
            return text;
        }
        set
        {
            text = value ?? "";
            ShowsKey = false;
        }
    }

    /// <summary>The design text. Setting it makes the label show its translation, in whatever language is current.</summary>
    public string Key
    {
        get;
        set
        {
            field = value;
            text = value;
            ShowsKey = true;
            translatedLanguage = null;
        }
    } = "";

    /// <summary>Whether the text still comes from <see cref="Key"/>, and not from code.</summary>
    public bool ShowsKey { get; private set; }
    public ITranslator? Translator { get; set; }
    public Font Font { get; set; } = Font.Body;
    public int FontSize { get; set; } = 40;

    /// <summary>Where the text sits in the rectangle; without a value, at the pivot.</summary>
    public Pivot? Alignment { get; set; }
    public bool Wraps { get; set; }

    /// <summary>Makes the text smaller, down to half its size, until it fits.</summary>
    public bool Shrinks { get; set; } = true;
    public bool ReadsMarkup { get; set; } = true;

    /// <summary>The most that a label which hugs its text may grow to; 0 for no limit.</summary>
    public int MaxWidth { get; set; }

    /// <summary>A further limit on the width, set by the <see cref="Flow"/> that the label is in.</summary>
    internal float Room { get; set; } = float.PositiveInfinity;
    public float Outline { get; set; }
    public Color OutlineColor { get; set; } = Color.Black;

    public TextLayout Layout
    {
        get
        {
            Measure();
            return layout;
        }
    }

    /// <summary>Whether the text is larger than its rectangle, even after shrinking.</summary>
    public bool Overflows => Layout.SplitAWord || !Fits(Box);

    Vector2 Box =>
        new(
            !HugsWidth ? StoredSize.X
                : MaxWidth > 0 ? MathF.Min(MaxWidth, Room)
                : Room,
            HugsHeight ? float.PositiveInfinity : StoredSize.Y
        );

    protected internal override void Draw(QuadBatch batch)
    {
        var alignment = (Alignment ?? Pivot).Share();
        if (Outline > 0)
            batch.AddText(Layout, Area, alignment, OutlineColor, Outline);
        batch.AddText(Layout, Area, alignment, TintOver(Area));
    }

    private protected override void Measure()
    {
        var wanted = (Text, Font, FontSize, Box, Wraps, Shrinks, ReadsMarkup);
        if (wanted != arranged)
        {
            arranged = wanted;
            Arrange(wanted.Box);
        }
        if (HugsWidth)
            Width = Maths.Ceiling(layout.Size.X);
        if (HugsHeight)
            Height = Maths.Ceiling(layout.Size.Y);
    }

    void Arrange(Vector2 box)
    {
        float smallest = Shrinks ? FontSize / 2f : FontSize;
        for (float size = FontSize; ; size = MathF.Max(size * ShrinkStep, smallest))
        {
            layout.Arrange(text, Font, size, Wraps ? box.X : float.PositiveInfinity, ReadsMarkup);
            if (size <= smallest || (Fits(box) && !layout.SplitAWord))
                break;
        }
        if (Wraps && (Alignment ?? Pivot).Share().X == 0.5f)
            layout.Balance();
    }

    // The space between lines is not needed above the first and below the last.
    bool Fits(Vector2 box) =>
        layout.Size.X <= box.X + 1 && layout.Size.Y - (layout.LineHeight - layout.FontSize) <= box.Y + 1;
}
