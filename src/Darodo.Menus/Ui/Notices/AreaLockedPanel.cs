namespace Darodo.Menus;

/// <summary>Tells why something is still locked.</summary>
public sealed class AreaLockedPanel : MenuPanel<AreaLockedPanel>
{
    public Label l_info = null!;

    public void Show(string t_text)
    {
        l_info.Text = t_text;
        Node.Active = true;
    }
}
