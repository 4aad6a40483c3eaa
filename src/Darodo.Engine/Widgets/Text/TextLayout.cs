using System.Globalization;
using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>Breaks a text into lines of placed characters, reading the <c>[rrggbb]..[-]</c> markup.</summary>
public sealed class TextLayout
{
    /// <summary>A character, the pen position from the start of its line, and its markup colour.</summary>
    public readonly record struct Letter(char Character, float X, Color? Color);

    /// <summary>The letters from <c>Start</c> up to, but not including, <c>End</c>.</summary>
    public readonly record struct Line(int Start, int End, float Width);

    const int ColorTagLength = 8;

    readonly List<Letter> letters = [];
    readonly List<Line> lines = [];
    readonly Stack<Color> colors = [];

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);
    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(lines);
    public Font Font { get; private set; } = Font.Body;
    public float FontSize { get; private set; }
    public float LineHeight => FontSize * Font.LineSpacing;
    public Vector2 Size { get; private set; }

    /// <summary>Whether a word was too long for a line of its own and had to be split.</summary>
    public bool SplitAWord { get; private set; }

    /// <summary>The text as the player reads it, without markup.</summary>
    public string PlainText => string.Concat(letters.Select(letter => letter.Character));

    public void Arrange(
        string text,
        Font font,
        float fontSize,
        float wrapWidth = float.PositiveInfinity,
        bool markup = true
    )
    {
        ReadLetters(text, markup);
        Font = font;
        FontSize = fontSize;
        PlaceLines(wrapWidth);
    }

    /// <summary>Wraps as narrowly as the number of lines allows, so that no word is left alone on the last.</summary>
    public void Balance()
    {
        if (lines.Count < 2 || SplitAWord)
            return;
        int count = lines.Count;
        float width = Size.X;
        for (
            PlaceLines(width - FontSize);
            lines.Count == count && !SplitAWord && Size.X < width;
            PlaceLines(width - FontSize)
        )
            width = Size.X;
        PlaceLines(width + 1);
    }

    void PlaceLines(float wrapWidth)
    {
        SplitAWord = false;
        lines.Clear();
        float widest = 0;
        for (int start = 0; start <= letters.Count; )
        {
            start = PlaceLine(start, Font, wrapWidth);
            widest = MathF.Max(widest, lines[^1].Width);
        }
        Size = new Vector2(widest, lines.Count * LineHeight);
    }

    void ReadLetters(string text, bool markup)
    {
        letters.Clear();
        colors.Clear();
        for (int i = 0; i < text.Length; )
        {
            int tagLength = markup && text[i] == '[' ? ReadTag(text.AsSpan(i)) : 0;
            if (tagLength == 0 && text[i] != '\r')
                letters.Add(new Letter(text[i], 0, colors.Count > 0 ? colors.Peek() : null));
            i += Math.Max(tagLength, 1);
        }
    }

    int ReadTag(ReadOnlySpan<char> text)
    {
        if (text.StartsWith("[-]"))
        {
            colors.TryPop(out _);
            return 3;
        }
        if (
            text.Length < ColorTagLength
            || text[ColorTagLength - 1] != ']'
            || !int.TryParse(text[1..7], NumberStyles.AllowHexSpecifier, null, out int rgb)
        )
            return 0;
        colors.Push(Color.Hex(rgb));
        return ColorTagLength;
    }

    /// <summary>Adds the line that begins at <paramref name="start"/> and returns where the next one begins.</summary>
    int PlaceLine(int start, Font font, float wrapWidth)
    {
        float pen = 0;
        int lastBlank = -1;
        for (int i = start; i < letters.Count; i++)
        {
            char character = letters[i].Character;
            if (i > start)
                pen += font.Kerning(letters[i - 1].Character, character) * FontSize;
            letters[i] = letters[i] with { X = pen };
            if (character == '\n')
                return EndLine(start, i, pen, i + 1);
            if (character == ' ' && !IsDash(i + 1))
                lastBlank = i;
            float next = pen + font.Advance(character) * FontSize;
            if (next > wrapWidth && i > start)
            {
                if (lastBlank > start)
                    return EndLine(start, lastBlank, letters[lastBlank].X, lastBlank + 1);
                int slash = letters.FindLastIndex(i - 1, i - 1 - start, IsSlash);
                if (slash > start)
                    return EndLine(start, slash + 1, letters[slash + 1].X, slash + 1);
                SplitAWord = true;
                return EndLine(start, i, pen, i);
            }
            pen = next;
        }
        return EndLine(start, letters.Count, pen, letters.Count + 1);
    }

    // No line begins with one: at the start of a Russian line, it would read as somebody speaking.
    bool IsDash(int index) => index < letters.Count && letters[index].Character == '—';

    // A path may be broken after one.
    static bool IsSlash(Letter letter) => letter.Character is '/' or '\\';

    int EndLine(int start, int end, float width, int next)
    {
        lines.Add(new Line(start, end, width));
        return next;
    }
}
