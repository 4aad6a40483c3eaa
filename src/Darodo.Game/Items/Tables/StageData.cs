namespace Darodo.Game;

/// <summary>The materials that one stage-up uses, in up to three slots.</summary>
public sealed class StageData
{
    public int slotCount;
    public readonly SlotData[] slots = [new(), new(), new()];

    /// <summary>Tables fill their slots from the left.</summary>
    public ArraySegment<SlotData> UsedSlots => new(slots, 0, slotCount);

    /// <param name="columns">The row's one-letter key for each slot.</param>
    public static StageData Read(Json row, string columns)
    {
        var stage = new StageData();
        for (var slot = 0; slot < columns.Length; slot++)
            stage.AddSlotInfo(slot, row[columns[slot].ToString()].Text);
        return stage;
    }

    /// <param name="text">"12_30" for thirty of "m_12"; fewer than two characters for an empty slot.</param>
    public void AddSlotInfo(int slot, string text)
    {
        if (text.Length < 2)
            return;
        if (text.Split('_') is not [var material, var countText, ..] || !int.TryParse(countText, out var count))
            throw new InvalidDataException($"Stage slot \"{text}\" is not a material number and a count");

        slots[slot].Init("m_" + material, count);
        slotCount++;
    }

    public int GetSlotCount() => slotCount;

    public SlotData GetSlotData(int slot) => slots[slot];
}
