/*
 * Declares a delegate for a sold item, and an optional line indicator.
 */
namespace Darodo.Menus;

public abstract partial class UpgradePanel
{
    public delegate void SoldUpgrade(string soldItem, int price);

    public LineIndicator? lineIndicator;
}
