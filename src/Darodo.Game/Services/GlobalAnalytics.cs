namespace Darodo.Game;

/// <summary>Reports what happens anywhere in the game.</summary>
public sealed class GlobalAnalytics : Component
{
    /// <summary>0 when the next cloud failure is a request that was never sent.</summary>
    public static int canSendFailRequest = 1;

    // TODO(services)
}
