namespace Darodo.Menus;

/// <summary>A dialog with one message, of which each scene has its own.</summary>
public abstract class MessageDialog<T>(string defaultTextKey) : MenuPanel<T>
    where T : MessageDialog<T>
{
    public Label l_info = null!;
    public AlphaTween ta_fader = null!;

    public void Init() => instance = (T)this;

    /// <param name="text">Empty for the dialog's usual text.</param>
    public void Show(string text, bool withAnimation)
    {
        Node.Active = true;
        l_info.Text = text.Length > 0 ? text : Strings.Instance.get_o(defaultTextKey);
        if (withAnimation)
            ta_fader.Restart();
    }

    public void Close() => Node.Active = false;
}
