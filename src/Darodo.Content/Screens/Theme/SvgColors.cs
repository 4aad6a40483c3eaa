/*
 * Turns a colour into an SVG rgb() value, without its alpha.
 */
namespace Darodo.Content;

/// <summary>Writes colours into drawings.</summary>
public static class SvgColors
{
    public static string ToSvg(this Color color) =>
        $"rgb({color.R * 255:0},{color.G * 255:0},{color.B * 255:0})";
}
