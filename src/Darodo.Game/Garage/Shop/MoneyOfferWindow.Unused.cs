/*
 * Registers the window as the static instance; a later call replaces it.
 */
namespace Darodo.Game;

public sealed partial class MoneyOfferWindow
{
    public void Init() => instance = this;
}
