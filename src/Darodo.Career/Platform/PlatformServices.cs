namespace Darodo.Career;

/// <summary>The outside services that the game runs with. They are plugged in at launch; a test may plug in its own.</summary>
public static class PlatformServices
{
    public static IStoreService Store { get; set; } = null!;
    public static ISignInService SignIn { get; set; } = null!;
    public static ILocationService Location { get; set; } = null!;
    public static IAnalyticsService Analytics { get; set; } = null!;
    public static IAdService Ads { get; set; } = null!;
    public static INotificationService Notifications { get; set; } = null!;
}
