namespace Darodo.Content;

// Texts are given by key and follow the language. For a label that code fills, give "" or use Value.
public static partial class Theme
{
    public static Node Text(string key, TextStyle style) =>
        Make(
            key.Length > 0 ? key : "Text",
            new Label
            {
                Translator = style,
                Key = key,
                Font = style.Font,
                FontSize = style.Size,
                Color = style.Color,
                Outline = style.Outline,
                OutlineColor = Palette.Ink,
            },
            []
        );

    public static Node Title(string key) => Text(key, TextStyle.Title);

    public static Node Heading(string key) => Text(key, TextStyle.Heading);

    public static Node Caption(string key) => Text(key, TextStyle.Caption);

    /// <summary>Running text, wrapped at the width or at that of its column.</summary>
    public static Node Paragraph(string key, int width = 1400) => Text(key, TextStyle.Body).Wrapped(width);

    public static Node Note(string key, int width = 1400) => Text(key, TextStyle.Small).Wrapped(width);

    /// <summary>A number or a name, shown as it is.</summary>
    public static Node Value(string text = "", TextStyle? style = null) =>
        Text("", style ?? TextStyle.Heading).Named("Value").Set<Label>(label => label.Text = text);

    /// <summary>A heading over a rule, across its column.</summary>
    public static Node SectionHeading(string key) =>
        Row(
                Text(key, TextStyle.Heading with { Size = 44, Color = Palette.Cyan }),
                Shape("fade_right", 10, 3).Tinted(Palette.Steel).Grow()
            )
            .Stretch();

    /// <summary>A short word on a slanted strip of colour.</summary>
    public static Node Ribbon(string key, Color color) =>
        Line(
                "Ribbon",
                Sliced("slant_sheen"),
                Axis.Horizontal,
                new(34, 6),
                [Text(key, TextStyle.Heading with { Size = 38, Color = Palette.Ink })]
            )
            .Tinted(color);

    /// <summary>A count or a mark in a red disc, to pin to the corner of a button.</summary>
    public static Node Badge(string text = "!") =>
        Group(
                Shape("disc", 68, 68).Tinted(Palette.Ink),
                Shape("disc", 58, 58).Tinted(Palette.Red),
                Value(text, TextStyle.Caption with { Color = Palette.White }).Size(48, 48)
            )
            .Named("Badge");

    /// <summary>An icon ("cash", "credits", "xp", "medal", "fuel", "ticket"...) and its number.</summary>
    public static Node Amount(string icon, string text = "0", int size = 54) =>
        Row(Icon(icon, size * 5 / 4), Value(text).FontSize(size)).Gap(12).Named("Amount");

    /// <summary>An <see cref="Amount"/> in a well.</summary>
    public static Node PriceTag(string icon, string text = "0") =>
        Inset(Icon(icon, 64), Value(text).FontSize(50)).Named("Price");
}
