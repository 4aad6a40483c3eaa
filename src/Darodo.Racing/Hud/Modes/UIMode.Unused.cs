/*
 * Posts the "shield ready" text through the pop-up helper of the other notices.
 */
namespace Darodo.Racing;

public abstract partial class UIMode
{
    public void ShieldReady() => PopUp("shield ready");
}
