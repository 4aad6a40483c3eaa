namespace Darodo.Game;

/// <summary>The requests to the game server.</summary>
public sealed class CloudCustomRequests
{
    // TODO(cloud): everything but what the race hub needs.
    public static CloudCustomRequests Instance { get; } = new();

    public void CloudRequestSharePvpProfile(Json body) { }
}
