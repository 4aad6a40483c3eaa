/*
 * Finds the colour at a place by scanning the stops from the start and blending the two that
 * enclose it.
 */
namespace Darodo.Engine;

/// <summary>Colours at places from 0 to 1, in rising order, blended in between.</summary>
public sealed class ColorRamp(params (float At, Color Color)[] stops)
{
    public static ColorRamp FadeOut { get; } = new((0, Color.White), (1, Color.White.WithAlpha(0)));

    public static ColorRamp FadeInAndOut { get; } =
        new((0, Color.White.WithAlpha(0)), (0.15f, Color.White), (1, Color.White.WithAlpha(0)));

    public Color At(float place)
    {
        // FadeInAndOut at 0.575 fails 0.15, passes 1, and blends halfway between them; from the
        // last stop on, its colour holds.
        for (int i = 1; i < stops.Length; i++)
            if (place < stops[i].At)
                return Color.Lerp(
                    stops[i - 1].Color,
                    stops[i].Color,
                    Maths.Unlerp(stops[i - 1].At, stops[i].At, place)
                );
        return stops.Length > 0 ? stops[^1].Color : Color.White;
    }
}
