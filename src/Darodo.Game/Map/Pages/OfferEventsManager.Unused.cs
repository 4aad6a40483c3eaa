/*
 * Takes a click on the crates and changes nothing.
 */
namespace Darodo.Game;

public sealed partial class OfferEventsManager
{
    public void CratesClicked() { }
}
