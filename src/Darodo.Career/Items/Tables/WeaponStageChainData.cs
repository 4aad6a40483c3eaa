namespace Darodo.Career;

/// <summary>The materials of every stage of one weapon.</summary>
public sealed partial class WeaponStageChainData
{
    public StageData[] weaponStages = [];

    public static WeaponStageChainData Read(int alias, Json rows)
    {
        var chain = new WeaponStageChainData();
        chain.Init(alias, rows.Count);
        StageData.ReadSlots(rows, "abc", chain.AddSlotInfoToStage);
        return chain;
    }

    /// <summary>Makes every stage an empty one. The alias is not kept.</summary>
    public void Init(int alias, int stages) => weaponStages = StageData.Empty(stages);

    public void AddSlotInfoToStage(int stage, int slot, string text) =>
        GetStageData(stage).AddSlotInfo(slot, text);

    /// <summary>A stage that the chain lacks needs nothing.</summary>
    public StageData GetStageData(int stage) => weaponStages.ElementAtOrDefault(stage) ?? new();
}
