namespace Darodo.Game;

/// <summary>Starts a race scene.</summary>
public sealed class ResourcesClass : Component
{
    // TODO(race): everything but what the weapons need.
    public static ResourcesClass? instance;

    public SeasonController.RaceEvent? EventInfo { get; set; }
    public AIModification.AISettings? AISettings { get; set; }
}
