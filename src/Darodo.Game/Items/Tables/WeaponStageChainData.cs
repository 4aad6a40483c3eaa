namespace Darodo.Game;

/// <summary>The materials of every stage of one weapon.</summary>
public sealed class WeaponStageChainData
{
    public StageData[] weaponStages = [];

    public int stageCount => weaponStages.Length;

    public static WeaponStageChainData Read(Json rows) =>
        new() { weaponStages = [.. rows.Select(row => StageData.Read(row, "abc"))] };

    /// <summary>A stage that the chain lacks needs nothing.</summary>
    public StageData GetStageData(int stage) => weaponStages.ElementAtOrDefault(stage) ?? new();
}
