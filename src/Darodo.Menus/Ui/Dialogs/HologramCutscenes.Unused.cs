/*
 * Opens the dialog by activating its node; the tweens are restarted from OnEnabled, not from here.
 */
namespace Darodo.Menus;

public sealed partial class HologramCutscenes
{
    public void ShowPanel(
        string infoText,
        string spriteName,
        string avatarName,
        Atlas? characterAtlas,
        Action? okAction
    ) => Node.Active = true;
}
