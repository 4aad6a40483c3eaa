namespace Darodo.Game;

/// <summary>Where reports of what the player does are sent.</summary>
public interface IAnalyticsService
{
    // TODO(services): sessions, events, timings and transactions
    void LogScreen(string name);
}
