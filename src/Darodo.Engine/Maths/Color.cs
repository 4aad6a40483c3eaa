/*
 * Holds a colour as four floats and does its arithmetic on all of them at once by way of Vector4.
 * The operators do not clamp, so a result may leave 0..1 until Clamped brings it back, which Pack
 * does before it makes bytes. Methods return a new colour and leave the one they are called on
 * unchanged.
 */
namespace Darodo.Engine;

/// <summary>A colour with straight alpha. Channels are 0..1 for display, but may leave that range in between.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Grey => new(0.5f, 0.5f, 0.5f);
    public static Color Red => new(1, 0, 0);
    public static Color Green => new(0, 1, 0);
    public static Color Blue => new(0, 0, 1);
    public static Color Yellow => new(1, 0.92f, 0.016f);
    public static Color Cyan => new(0, 1, 1);
    public static Color Magenta => new(1, 0, 1);
    /// <summary>
    /// Alpha is 0 here, because default skips the constructor and its default alpha of 1.
    /// </summary>
    public static Color Clear => default;

    /// <summary>From 0xRRGGBB.</summary>
    public static Color Hex(int rgb, float alpha = 1) =>
        FromBytes(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) with
        {
            A = alpha,
        };

    public static Color FromBytes(int r, int g, int b, int a = 255) =>
        new(r / 255f, g / 255f, b / 255f, a / 255f);

    public static Color FromVector(Vector4 rgba) => new(rgba.X, rgba.Y, rgba.Z, rgba.W);

    public static Color Lerp(Color from, Color to, float factor) => from + (to - from) * Maths.Saturate(factor);

    public readonly Vector4 ToVector() => new(R, G, B, A);

    public readonly Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Brighter or darker, at the same alpha.</summary>
    public readonly Color Shaded(float brightness) => new(R * brightness, G * brightness, B * brightness, A);

    public readonly Color Clamped() => FromVector(Vector4.Clamp(ToVector(), Vector4.Zero, Vector4.One));

    /// <summary>Four bytes, red first in memory.</summary>
    public readonly uint Pack()
    {
        // The cast drops the fraction, so adding a half first rounds to the nearest: 0.5 becomes
        // 128, and 1 becomes 255.5 and then 255. Without the clamp a channel could spill into its
        // neighbour's bits.
        var bytes = Clamped().ToVector() * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }

    public static Color operator +(Color a, Color b) => FromVector(a.ToVector() + b.ToVector());

    public static Color operator -(Color a, Color b) => FromVector(a.ToVector() - b.ToVector());

    public static Color operator *(Color a, Color b) => FromVector(a.ToVector() * b.ToVector());

    /// <summary>
    /// Alpha is scaled as well; Shaded leaves it alone.
    /// </summary>
    public static Color operator *(Color color, float factor) => FromVector(color.ToVector() * factor);

    public static Color operator /(Color color, float divisor) => FromVector(color.ToVector() / divisor);
}
