/*
 * Adds two public fields to the menu's root: a grid that may be null, and a number that starts at
 * 0.
 */
namespace Darodo.Menus;

public sealed partial class MenuController
{
    public CellGrid? currentGrid;

    public int eventToCenterOn;
}
