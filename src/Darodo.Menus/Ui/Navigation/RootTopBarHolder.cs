namespace Darodo.Menus;

/// <summary>On the menu's root: the top bar's template and the screens that its buttons open.</summary>
public sealed class RootTopBarHolder : Component
{
    public Template topBar = null!;
    public Node profilePanel = null!;
    public Node fuelPanel = null!;
    public Node cupTicketsPanel = null!;
    public Node carUpgrades = null!;
    public Node cars = null!;
    public Node storePanel = null!;
}
