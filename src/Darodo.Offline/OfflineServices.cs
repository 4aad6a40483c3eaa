namespace Darodo.Offline;

/// <summary>Plugs the local stand-ins for all outside services into the current world.</summary>
public static class OfflineServices
{
    /// <param name="server">A real game server to talk to instead of the built-in one.</param>
    public static void Install(Uri? server = null)
    {
        PlatformServices.Store = new ClosedStore();
        PlatformServices.SignIn = new NoSignIn();
        PlatformServices.Location = new NoLocation();
        PlatformServices.Ads = World.Current.Get<PlaceholderAds>();
        PlatformServices.Analytics = new LoggedAnalytics();
        PlatformServices.Notifications = new LoggedNotifications();
        UseServer(server);
    }

    static void UseServer(Uri? server)
    {
        CloudTransport.BaseUrl =
            server?.GetLeftPart(UriPartial.Path).TrimEnd('/') ?? CloudTransport.DefaultBaseUrl;
        if (server != null)
        {
            ReachabilityChecker.Current.Recheck();
            return;
        }
        Http.Serve(CloudTransport.BaseUrl, new GameServer().Answer);
        ReachabilityChecker.Current.MarkVerified();
    }
}
