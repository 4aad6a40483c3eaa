namespace Darodo.Career;

/// <summary>The materials of every stage of the five parts, for the cars that share this chain.</summary>
public sealed class CarStageChainData
{
    // The three slot columns of each part, in the order of CarParts.
    static readonly string[] Columns = ["abc", "def", "ghi", "jkl", "mno"];

    public int stageCount;
    StageData[][] stagesByPart = [];

    public IEnumerable<StageData> Stages => stagesByPart.SelectMany(stages => stages);

    public static CarStageChainData Read(int alias, Json rows)
    {
        var chain = new CarStageChainData();
        chain.Init(alias, rows.Count);
        for (var part = CarParts.Nitro; part <= CarParts.Shield; part++)
            StageData.ReadSlots(
                rows,
                Columns[(int)part],
                (stage, slot, text) => chain.AddSlotInfoToStage(part, stage, slot, text)
            );
        return chain;
    }

    /// <summary>Makes every stage an empty one. The alias is not kept.</summary>
    public void Init(int alias, int stages)
    {
        stageCount = stages;
        stagesByPart = [.. Columns.Select(_ => StageData.Empty(stages))];
    }

    public void AddSlotInfoToStage(CarParts part, int stage, int slot, string text) =>
        GetStageData(part, stage).AddSlotInfo(slot, text);

    /// <summary>A part or stage that the chain lacks needs nothing.</summary>
    public StageData GetStageData(CarParts part, int stage) =>
        stagesByPart.ElementAtOrDefault((int)part)?.ElementAtOrDefault(stage) ?? new();
}
