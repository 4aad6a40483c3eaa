using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>What is known of the machine that the game runs on.</summary>
public sealed class Hardware : WorldSystem
{
    public static Hardware Current => World.Current.Get<Hardware>();

    /// <summary>The kind of computer, such as "win-x64".</summary>
    public string Model { get; set; } = RuntimeInformation.RuntimeIdentifier;
    public int MemoryMegabytes { get; set; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>How large the picture is that reaches the display, whatever size the game lays itself out for.</summary>
    public (int Width, int Height) PixelSize
    {
        get =>
            field != default ? field : RenderWorld.Current.Device?.PixelSize ?? (Screen.Width, Screen.Height);
        set;
    }

    public float Megapixels => PixelSize.Width * PixelSize.Height * 0.000001f;

    /// <summary>Empty while nothing is drawn.</summary>
    public string GraphicsName
    {
        get => field ?? RenderWorld.Current.Device?.Name ?? "";
        set;
    }

    /// <inheritdoc cref="GraphicsName"/>
    public string GraphicsVendor => RenderWorld.Current.Device?.Vendor ?? "";
}
