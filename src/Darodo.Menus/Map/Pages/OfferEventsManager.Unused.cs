/*
 * Takes a click on the crates without acting on it.
 */
namespace Darodo.Menus;

public sealed partial class OfferEventsManager
{
    public void CratesClicked() { }
}
