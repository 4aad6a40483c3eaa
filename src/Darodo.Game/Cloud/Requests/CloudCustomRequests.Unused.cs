namespace Darodo.Game;

public sealed partial class CloudCustomRequests
{
    public static CloudCustomRequests Instance => field ??= new();

    /// <summary>Whether a web site answers. This holds up the game until it has.</summary>
    public static bool ActiveInternet() => ActiveInternet(BuildSettings.WebAddress);
}
