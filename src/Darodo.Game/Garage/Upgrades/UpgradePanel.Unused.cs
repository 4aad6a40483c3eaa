/*
 * Adds an optional line indicator, which is null until something assigns it.
 */
namespace Darodo.Game;

public abstract partial class UpgradePanel
{
    public LineIndicator? lineIndicator;
}
