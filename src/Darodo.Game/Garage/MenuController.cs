/*
 * Gives the main menu one Instance that other code can read but not set, with its tutorial panel
 * and current grid.
 */
namespace Darodo.Game;

/// <summary>The root of the main menu.</summary>
public sealed class MenuController : Component
{
    public enum Panel
    {
        None,
        Tutorial,
        Welcome,
        Garage,
        Weapons,
        Map,
        Cars,
    }

    public TutorialPanel panelTutorial = null!;
    public CellGrid? currentGrid;

    public static MenuController? Instance { get; private set; }

    // TODO
}
