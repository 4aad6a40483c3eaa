/*
 * Draws two buttons on the debug screen and resizes the listed textures in place when one is
 * pressed. Both end in ResizeAll and differ only in the line they log.
 */
namespace Darodo.Developer;

/// <summary>Two developer's buttons, each of which brings a list of textures to their target sizes.</summary>
public sealed class OptimizationTexture : Component
{
    const int ScaleDisplay = Screen.Width <= 1024 ? 1 : 2;

    public List<TextureElement> _arrTextures = [];

    public static Rect ResizeButton => ButtonAbove(90);
    public static Rect CompressButton => ButtonAbove(165);

    /// <summary>The last texture handled.</summary>
    public Texture? _logTexture2d { get; private set; }

    public void Resize() => ResizeAll("Resize()");

    public void CompressToFormat() => ResizeAll("CompressToFormat()");

    protected override void OnDebugGui()
    {
        if (Gui.Button(ResizeButton, "Resize"))
            Resize();
        if (Gui.Button(CompressButton, "Compress To Format"))
            CompressToFormat();
    }

    /// <summary>
    /// The rise is counted upwards from the middle of the screen. Rises of 90 and 165 put the
    /// buttons 75 apart, which leaves a gap of 5 between heights of 70.
    /// </summary>
    static Rect ButtonAbove(int rise) =>
        new(
            Screen.Width / 2 - 100 * ScaleDisplay,
            Screen.Height / 2 - rise * ScaleDisplay,
            200 * ScaleDisplay,
            70 * ScaleDisplay
        );

    void ResizeAll(string logLine)
    {
        TqDebug.Log(logLine);
        foreach (var (texture, size) in _arrTextures)
        {
            // A texture that already has its size is skipped, so pressing again costs nothing.
            // Sizes should be whole numbers, as the casts drop fractions.
            if (size != new Vector2(texture.Width, texture.Height))
                texture.Resize((int)size.X, (int)size.Y);
            _logTexture2d = texture;
        }
    }
}
