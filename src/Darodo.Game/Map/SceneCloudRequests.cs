namespace Darodo.Game;

/// <summary>The requests that follow a race.</summary>
public sealed partial class SceneCloudRequests : Component
{
    // TODO(results): everything but what the race screen needs.
    public static void GetPvpRewards(int carPosition, int kills, int carId, string pvpRaceKey) =>
        CloudCustomRequests.CloudRequestGetPvpRaceRewards(carPosition, kills, carId, pvpRaceKey);
}
