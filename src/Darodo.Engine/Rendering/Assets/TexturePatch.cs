using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A bitmap on its way into a texture on the graphics card, which disposes of it.</summary>
readonly record struct TexturePatch(int X, int Y, SKBitmap Bitmap);
