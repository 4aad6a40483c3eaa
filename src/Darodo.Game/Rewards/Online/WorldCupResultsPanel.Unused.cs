/*
 * Opens the panel by making its Node active.
 */
namespace Darodo.Game;

public sealed partial class WorldCupResultsPanel
{
    public void Show() => Node.Active = true;
}
