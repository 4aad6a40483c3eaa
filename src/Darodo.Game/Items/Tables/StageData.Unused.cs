/*
 * Reads slotCount, which AddSlotInfo raises by one for each filled slot.
 */
namespace Darodo.Game;

public sealed partial class StageData
{
    public int GetSlotCount() => slotCount;
}
