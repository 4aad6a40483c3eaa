/*
 * Shows the cup results by switching the panel's own node on.
 */
namespace Darodo.Menus;

public sealed partial class WorldCupResultsPanel
{
    public void Show() => Node.Active = true;
}
