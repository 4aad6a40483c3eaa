/*
 * Announces a ready shield through the mode's PopUp.
 */
namespace Darodo.Game;

public abstract partial class UIMode
{
    public void ShieldReady() => PopUp("shield ready");
}
