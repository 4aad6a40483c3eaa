namespace Darodo.Menus;

/// <summary>Reports the loader's race and garage cards, both under one screen name.</summary>
public sealed class LoaderAnalyticsListener : Component
{
    protected override void OnEnabled() => LoadingScreen.loadingScene += Report;

    protected override void OnDisabled() => LoadingScreen.loadingScene -= Report;

    static void Report(LoadingScreen.LoadingType card)
    {
        if (card is LoadingScreen.LoadingType.Race or LoadingScreen.LoadingType.Garage)
            PlatformServices.Analytics.LogScreen("screen_loading_garage");
    }
}
