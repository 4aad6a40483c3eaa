/*
 * Raises raceInited with null for both arguments, so its handlers must not read them.
 */
namespace Darodo.Game;

/// <summary>The map's campaign page.</summary>
public sealed class CampaignManagerStatic : Component
{
    // TODO(map)
    public static event Action<Node, SeasonController.RaceEvent>? raceInited;

    internal static void Announce()
    {
        raceInited?.Invoke(null!, null!);
    }
}
