/*
 * Makes this window the one that the static instance property returns.
 */
namespace Darodo.Menus;

public sealed partial class MoneyOfferWindow
{
    public void Init() => instance = this;
}
