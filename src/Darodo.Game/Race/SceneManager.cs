namespace Darodo.Game;

/// <summary>The hub of a race.</summary>
public sealed partial class SceneManager : Component
{
    // TODO: everything but what the cars' looks need.
    public static SceneManager? Instance;

    public SeasonController.RaceEvent? EventInfo;
    public List<CarHandler> cars = [];
}
