/*
 * Gives the campaign page's position, read afresh at each call, as the active id.
 */
namespace Darodo.Game;

public sealed partial class RevengeManagerGrouped
{
    public int GetActiveId() => CampaignPage.Position;
}
