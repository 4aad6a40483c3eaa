namespace Darodo.Menus;

/// <summary>Hosts the materials inventory, which is built when it is first opened.</summary>
public sealed class InventoryPanel : Component
{
    public Template inventoryTemplate = null!;

    protected override void OnStart()
    {
        InventoryPrefab.panelWidth = Node.Require<Widget>().Width;
        inventoryTemplate.Instantiate(Node);
    }
}
