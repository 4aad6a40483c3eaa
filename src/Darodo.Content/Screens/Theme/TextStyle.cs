namespace Darodo.Content;

/// <summary>A look for text. Sizes are in root units; nothing smaller than <see cref="Small"/> is legible in a small window.</summary>
public sealed record TextStyle(Font Font, int Size, Color Color, bool Capitals = true, float Outline = 0)
    : ITranslator
{
    public static readonly TextStyle Banner = new(Font.Heading, 160, Palette.White, Outline: 6);
    public static readonly TextStyle Title = new(Font.Heading, 80, Palette.White);
    public static readonly TextStyle Heading = new(Font.Heading, 54, Palette.White);
    public static readonly TextStyle Caption = new(Font.Bold, 38, Palette.Pale);
    public static readonly TextStyle Body = new(Font.Body, 44, Palette.Pale, Capitals: false);
    public static readonly TextStyle Small = new(Font.Body, 34, Palette.Muted, Capitals: false);

    /// <summary>Heavy and outlined, to be read over the race.</summary>
    public static readonly TextStyle Digits = new(Font.Heading, 110, Palette.White, Outline: 6);

    int ITranslator.Language => Strings.Instance.LanguageIndex;

    string ITranslator.Translate(string key)
    {
        var texts = Strings.Instance;
        if (key.StartsWith("tut") && texts.GetTutorialString(key) is { } lesson && lesson != key)
            return Capitals ? lesson.ToUpperInvariant() : lesson;
        return Capitals ? texts.get_u(key) : texts.get_o(key);
    }
}
