using System.Diagnostics.CodeAnalysis;

namespace Darodo.Engine;

/// <summary>What the game asks of the desktop. The window, when there is one, carries it out after each frame.</summary>
public sealed class App : WorldSystem
{
    /// <summary>Some of the game's logic counts frames, so there are never more than this many a second.</summary>
    public const int TopFrameRate = 60;

    public static App Current => World.Current.Get<App>();

    /// <summary>Started with the developer tools open.</summary>
    public static bool IsDeveloper => World.Current.Options.Developer;

    public int FrameRate
    {
        get;
        set => field = value > 0 ? Math.Min(value, TopFrameRate) : TopFrameRate;
    } = TopFrameRate;

    public bool PointerVisible { get; set; } = true;
    public bool KeepScreenOn { get; set; }

    /// <summary>Addresses waiting to be opened in the player's browser.</summary>
    public Queue<Uri> LinksToOpen { get; } = [];

    public static void Quit() => World.Current.RequestQuit();

    /// <summary>Only absolute https addresses are: anything else could start a local program.</summary>
    public static bool IsSafeLink(string? address, [NotNullWhen(true)] out Uri? link) =>
        Uri.TryCreate(address, UriKind.Absolute, out link) && link.Scheme == Uri.UriSchemeHttps;

    public static void OpenLink(string? address)
    {
        if (IsSafeLink(address, out var link))
            Current.LinksToOpen.Enqueue(link);
        else
            Log.Warning($"Not opening \"{address}\": it is not an https address.");
    }
}
