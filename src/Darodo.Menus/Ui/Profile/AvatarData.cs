/*
 * Reports clicks to ChooseAvatarPanel, which in turn sets the selection mark.
 */
namespace Darodo.Menus;

/// <summary>One picture of the avatar grid.</summary>
public sealed class AvatarData : Component
{
    public Sprite s_avatar = null!;
    public Sprite s_selection = null!;
    /// <summary>
    /// Index into the panel's avatars, counted from 0; the node's name counts from 1.
    /// </summary>
    public int id;

    public void Clicked() => ChooseAvatarPanel.instance?.AvatarClicked(id);

    public void SetSelected(bool selected) => s_selection.Enabled = selected;
}
