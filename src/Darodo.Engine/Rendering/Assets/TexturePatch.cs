namespace Darodo.Engine;

/// <summary>A rectangle of RGBA pixels on its way into a texture on the graphics card.</summary>
readonly record struct TexturePatch(int X, int Y, int Width, int Height, byte[] Pixels);
