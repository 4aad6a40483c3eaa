namespace Darodo.Engine;

/// <summary>The screen as the game sees it, whatever the window's size. The origin is bottom left.</summary>
public static class Screen
{
    public const int Width = 1920;
    public const int Height = 1080;
    public const float Aspect = (float)Width / Height;
    public const float Dpi = 96;
}
