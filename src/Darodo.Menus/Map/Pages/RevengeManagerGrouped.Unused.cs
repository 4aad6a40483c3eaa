/*
 * Gives the campaign page's position, whichever boss is chosen for revenge.
 */
namespace Darodo.Menus;

public sealed partial class RevengeManagerGrouped
{
    public int GetActiveId() => CampaignPage.Position;
}
