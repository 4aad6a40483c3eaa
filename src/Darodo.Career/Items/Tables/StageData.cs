namespace Darodo.Career;

/// <summary>The materials that one stage-up uses, in up to three slots.</summary>
public sealed partial class StageData
{
    public int slotCount;
    public readonly SlotData[] slots = [new(), new(), new()];

    /// <summary>Tables fill their slots from the left.</summary>
    public ArraySegment<SlotData> UsedSlots => new(slots, 0, slotCount);

    internal static StageData[] Empty(int count) =>
        [.. Enumerable.Range(0, count).Select(_ => new StageData())];

    /// <param name="columns">A row's one-letter key for each slot.</param>
    /// <param name="add">Takes the stage, the slot and its text.</param>
    internal static void ReadSlots(Json rows, string columns, Action<int, int, string> add)
    {
        for (int stage = 0; stage < rows.Count; stage++)
        for (int slot = 0; slot < columns.Length; slot++)
            add(stage, slot, rows[stage][columns[slot].ToString()].Text);
    }

    /// <param name="text">"12_30" for thirty of "m_12"; fewer than two characters for an empty slot.</param>
    public void AddSlotInfo(int slot, string text)
    {
        if (text.Length < 2)
            return;
        if (text.Split('_') is not [var material, var countText, ..] || !int.TryParse(countText, out int count))
            throw new InvalidDataException($"Stage slot \"{text}\" is not a material number and a count");

        slots[slot].Init("m_" + material, count);
        slotCount++;
    }

    public SlotData GetSlotData(int slot) => slots[slot];
}
