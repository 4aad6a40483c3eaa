/*
 * Shows one action with its key and pad button, as filled in by ConfigureControlsView, and passes
 * a click back to that view with the action to rebind.
 */
namespace Darodo.Racing;

/// <summary>One action's row on the bindings screen.</summary>
public sealed class ConfigButtonEntry : Component
{
    public Label l_name = null!;
    public Label l_key = null!;
    public Label l_pad_key = null!;
    public GameKeys gameKey = GameKeys.None;
    public ConfigureControlsView? configView;

    public void UpdateData(string t_name, string t_keyname, string t_pad_key, GameKeys t_gameKey)
    {
        l_name.Text = t_name;
        l_key.Text = t_keyname;
        l_pad_key.Text = t_pad_key;
        gameKey = t_gameKey;
    }

    /// <summary>
    /// Without a view, a click does nothing.
    /// </summary>
    public void Clicked() => configView?.StartKeyListening(gameKey);
}
