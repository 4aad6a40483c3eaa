/*
 * Fills the view with a plain amount instead of held against needed.
 */
namespace Darodo.Menus;

public sealed partial class ItemView
{
    public void InitItem(Item item)
    {
        l_amount.Text = $"x{item.amount}";
        s_bg.Color = ColorOf(item.name);
        InitIcon(item.name);
    }
}
