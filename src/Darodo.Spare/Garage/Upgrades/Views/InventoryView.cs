/*
 * InitItems rebuilds the whole row, so it can be called again with a new list without leaving old
 * icons behind.
 */
namespace Darodo.Spare;

/// <summary>A row of the icons of owned materials.</summary>
public sealed class InventoryView : Component
{
    const int Step = 200;

    public Template itemTemplate = null!;
    public Node itemsContainer = null!;
    public readonly List<ItemView> items = [];

    public void InitItems(List<Item> owned)
    {
        ClearItems();
        foreach (var item in owned)
        {
            var view = itemTemplate.Instantiate(itemsContainer).Require<ItemView>();
            // The count is read before the view is added, which puts the icons at x = 0, 200, 400.
            view.Node.LocalPosition = new(Step * items.Count, 0, 0);
            view.InitItem(item);
            items.Add(view);
        }
    }

    public void ClearItems()
    {
        items.ForEach(view => view.Node.Destroy());
        items.Clear();
    }
}
