namespace Darodo.Content;

/// <summary>Square-cut capitals as SVG strokes, for logos and badges, which cannot use the font.</summary>
public static class Lettering
{
    /// <summary>A letter is 70 wide and 100 high, with its origin at the top left.</summary>
    public const int Pitch = 104;

    static readonly string[] Capitals =
    [
        "M0 100V22L22 0H70V100M0 60H70",
        "M0 0H50L66 16V36L54 48L70 62V84L54 100H0ZM0 48H54",
        "M70 0H18L0 18V82L18 100H70",
        "M0 0H48L70 22V78L48 100H0Z",
        "M70 0H0V100H70M0 50H56",
        "M70 0H0V100M0 52H56",
        "M70 0H18L0 18V82L18 100H70V52H36",
        "M0 0V100M70 0V100M0 50H70",
        "M10 0H60M35 0V100M10 100H60",
        "M24 0H70V82L52 100H18L0 82V68",
        "M0 0V100M70 0L26 50L70 100M0 50H26",
        "M0 0V100H70",
        "M0 100V0H6L35 56L64 0H70V100",
        "M0 100V0H8L62 100H70V0",
        "M18 0H52L70 18V82L52 100H18L0 82V18Z",
        "M0 100V0H52L70 18V42L52 60H0",
        "M18 0H52L70 18V82L52 100H18L0 82V18ZM40 68L72 106",
        "M0 100V0H52L70 18V40L52 58H0M47 69L68 100",
        "M70 0H16L0 16V36L14 50H56L70 64V84L54 100H0",
        "M0 0H70M35 0V100",
        "M0 0V82L18 100H52L70 82V0",
        "M0 0L30 100H40L70 0",
        "M0 0V100H6L35 48L64 100H70V0",
        "M2 0L68 100M68 0L2 100",
        "M0 0L35 56L70 0M35 56V100",
        "M0 0H70V8L0 92V100H70",
    ];

    /// <summary>The stroke's colour and width are the enclosing element's.</summary>
    public static string Paths(string word, int pitch = Pitch) =>
        string.Concat(
            word.Select(
                (letter, i) =>
                    letter is >= 'A' and <= 'Z'
                        ? $"""<path transform="translate({i * pitch})" d="{Capitals[letter - 'A']}" fill="none" stroke-linecap="square"/>"""
                        : ""
            )
        );
}
