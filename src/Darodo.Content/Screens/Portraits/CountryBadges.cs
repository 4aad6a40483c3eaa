/*
 * Draws a badge when the atlas asks for a code, working out colour and lettering from the two
 * letters alone, without a table of countries.
 */
namespace Darodo.Content;

/// <summary>A badge for every two-letter country code, in a colour of its own; "XX" is nowhere.</summary>
public static class CountryBadges
{
    /// <summary>The pictures are 3 wide by 2 high.</summary>
    public static Atlas Atlas { get; } =
        new("Countries", code => SvgPicture.Parse(Draw(code.ToUpperInvariant())));

    static string Draw(string code)
    {
        // Any other input, such as one letter or a digit, gets the globe in a duller blue.
        bool known = code is [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] and not "XX";
        // The unequal factors make the order count: "DE" gives (68 * 47 + 69 * 113) % 360 = 193,
        // but "ED" gives 127.
        int hue = known ? (code[0] * 47 + code[1] * 113) % 360 : 212;
        // Two letters span 104 + 70 = 174 units, which the scale brings to about 56 of the 96.
        string mark = known
            ? $"""<g transform="translate(20 15) scale(.32)" stroke-width="18">{Lettering.Paths(code)}</g>"""
            : """<g stroke-width="3.5"><circle cx="48" cy="31" r="19"/><ellipse cx="48" cy="31" rx="8" ry="19"/><path d="M29 31h38"/></g>""";
        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="96" height="64">
              <path d="M12 2h82v50l-10 10H2V12z" fill="hsl({hue},{(
                known ? 62 : 30
            )}%,34%)" stroke="#0a121c" stroke-width="4"/>
              <path d="M4 54h85l-6 6H4z" fill="hsl({hue},70%,66%)"/>
              <g fill="none" stroke="#fff">{mark}</g>
            </svg>
            """;
    }
}
