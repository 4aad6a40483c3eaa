namespace Darodo.Content;

/// <summary>What runs in every scene, from the moment the data files are in place until the game quits.</summary>
static class AppServices
{
    public static Node Node() =>
        new Node("Services") { Active = false }.With(
            new GameLaunchAnalytics(), // first, as it opens the session
            new AnalyticsPostFileCopy(),
            new GlobalAnalytics(),
            new AdsLogic(),
            new FrameRateSet(),
            new MouseCursorController(),
            new SetWakeLock(), // releases the lock that a race has left behind
            new DoThingsOnAppStart(),
            new DoThingsOnAppQuit(),
            new PersistentObjectScript()
        );
}
