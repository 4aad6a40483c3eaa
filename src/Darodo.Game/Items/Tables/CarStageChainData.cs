namespace Darodo.Game;

/// <summary>The materials of every stage of the five parts, for the cars that share this chain.</summary>
public sealed class CarStageChainData
{
    // The three slot columns of each part, in the order of CarParts.
    static readonly string[] Columns = ["abc", "def", "ghi", "jkl", "mno"];

    public int stageCount;

    StageData[][] stagesByPart = [];

    public static CarStageChainData Read(Json rows) =>
        new()
        {
            stageCount = rows.Count,
            stagesByPart =
            [
                .. Columns.Select(columns => rows.Select(row => StageData.Read(row, columns)).ToArray()),
            ],
        };

    /// <summary>A part or stage that the chain lacks needs nothing.</summary>
    public StageData GetStageData(CarParts part, int stage) =>
        stagesByPart.ElementAtOrDefault((int)part)?.ElementAtOrDefault(stage) ?? new();
}
