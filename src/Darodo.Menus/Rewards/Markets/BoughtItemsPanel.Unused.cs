/*
 * Opens the panel by making its node active.
 */
namespace Darodo.Menus;

public abstract partial class BoughtItemsPanel
{
    public void Show() => Node.Active = true;
}
