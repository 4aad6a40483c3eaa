/*
 * Supplies small stateless helpers: random draws passed on to Rng, item ids, colour conversion and
 * Base64 for text. The two colour directions are inverses for ordinary colours and measure hue in
 * turns, so 0 and 1 are both red. FromBase64 first asks IsBase64String and then the decoder, and
 * falls back to its input when either refuses.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Darodo.Career;

/// <summary>Random ranges, item ids, colour conversion and Base64 of text.</summary>
public static partial class Utils
{
    /// <summary>
    /// Keeps the last underscore: "c_rusty_2" gives "c_rusty_". A name with no underscore gives an
    /// empty string, because -1 + 1 is 0.
    /// </summary>
    public static string GetCollectableStringCommonPart(string pieceName) =>
        pieceName[..(pieceName.LastIndexOf('_') + 1)];

    /// <summary>The top is excluded.</summary>
    public static int RandIntInRange(int min, int max) => Rng.Int(min, max);

    public static float RandFloat() => Rng.Fraction();

    /// <summary>Both ends are included.</summary>
    public static float RandFloatInRange(float min, float max) => Rng.Float(min, max);

    /// <summary>Not drawn from the seeded source: an id must differ from those of every other run.</summary>
    public static string GenerateItemUUID() => "$" + Convert.ToBase64String(Guid.NewGuid().ToByteArray())[..22];

    /// <summary>
    /// H is in turns. For H 0.5, S 1, V 1 the sector is 3 and f is 0, so p is 0, q is 1 and the
    /// result is (0, 1, 1). Sectors -1 and 6 absorb a hue slightly outside 0 to 1; a hue further
    /// out gives black.
    /// </summary>
    public static Color HSVToRGB(float H, float S, float V)
    {
        if (S == 0 || V == 0)
            return new(V, V, V, 1);

        int sector = (int)MathF.Floor(6 * H);
        float f = 6 * H - sector;
        float p = V * (1 - S);
        float q = V * (1 - S * f);
        float t = V * (1 - S * (1 - f));
        var (r, g, b) = sector switch
        {
            0 or 6 => (V, t, p),
            1 => (q, V, p),
            2 => (p, V, t),
            3 => (p, q, V),
            4 => (t, p, V),
            5 or -1 => (V, p, q),
            _ => (0, 0, 0),
        };
        return new(Math.Clamp(r, 0, 1), Math.Clamp(g, 0, 1), Math.Clamp(b, 0, 1), 1);
    }

    /// <summary>
    /// On a tie between green and blue the green branch runs, and red wins its ties, so grey always
    /// reaches the helper with offset 0 and gets hue 0. Alpha is dropped.
    /// </summary>
    public static void RGBToHSV(Color color, out float H, out float S, out float V)
    {
        if (color.B > color.R && color.B > color.G)
            RGBToHSVHelper(4, color.B, color.R, color.G, out H, out S, out V);
        else if (color.G > color.R)
            RGBToHSVHelper(2, color.G, color.B, color.R, out H, out S, out V);
        else
            RGBToHSVHelper(0, color.R, color.G, color.B, out H, out S, out V);
    }

    public static void RGBToHSVHelper(
        float offset,
        float dominantcolor,
        float colorone,
        float colortwo,
        out float H,
        out float S,
        out float V
    )
    {
        (H, S, V) = (0, 0, dominantcolor);
        // Black has no hue or saturation, and going on would divide by zero.
        if (V == 0)
            return;

        float delta = V - Math.Min(colorone, colortwo);
        S = delta / V;
        // Grey has a delta of 0, hence the divisor 1. Reds leaning to blue come out negative and
        // are wrapped: (1, 0, 0.5) gives -0.083, then 0.917.
        H = (offset + (colorone - colortwo) / (delta == 0 ? 1 : delta)) / 6;
        if (H < 0)
            H += 1;
    }

    public static string ToBase64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    /// <summary>Text that is not Base64 comes back unchanged.</summary>
    public static string FromBase64(string text)
    {
        // The pattern lets through three padding signs, which no decoder accepts.
        byte[] bytes = new byte[text.Length];
        return IsBase64String(text) && Convert.TryFromBase64String(text, bytes, out int length)
            ? Encoding.UTF8.GetString(bytes, 0, length)
            : text;
    }

    public static bool IsBase64String(string text)
    {
        // The white space trimmed here is also skipped by the decoder, so FromBase64 can pass it
        // the untrimmed text. Empty text counts as Base64.
        text = text.Trim();
        return text.Length % 4 == 0 && Base64Pattern().IsMatch(text);
    }

    [GeneratedRegex(@"^[a-zA-Z0-9\+/]*={0,3}$")]
    private static partial Regex Base64Pattern();
}
