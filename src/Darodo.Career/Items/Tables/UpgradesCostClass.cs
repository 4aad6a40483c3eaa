namespace Darodo.Career;

/// <summary>The effect rows, grouped by the chip they belong to.</summary>
public sealed class UpgradesCostClass(UpgradeEffect[] effects)
{
    readonly ILookup<string, UpgradeEffect> upgTable = effects.ToLookup(effect => effect.upgrade);

    /// <summary>The cost of the chip's first effect whose name contains the given text; 0 when there is none.</summary>
    public float Read(string upgradeName, string effectName) =>
        upgTable[upgradeName].FirstOrDefault(effect => effect.name.Contains(effectName)).ptscost;
}
