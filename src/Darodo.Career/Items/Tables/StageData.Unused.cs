/*
 * Reads the count that AddSlotInfo raises for each filled slot.
 */
namespace Darodo.Career;

public sealed partial class StageData
{
    public int GetSlotCount() => slotCount;
}
