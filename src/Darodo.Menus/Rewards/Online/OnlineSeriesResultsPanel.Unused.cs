/*
 * Shows the series results by switching the panel's own node on.
 */
namespace Darodo.Menus;

public sealed partial class OnlineSeriesResultsPanel
{
    public void Show() => Node.Active = true;
}
