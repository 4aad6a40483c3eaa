/*
 * Shows or hides the bars of all listed opponents together.
 */
namespace Darodo.Racing;

public sealed partial class CarStatsManager
{
    public void SetVisible(bool b)
    {
        foreach (var stats in enemyCarStats)
            stats.EnableVisual(b);
    }
}
