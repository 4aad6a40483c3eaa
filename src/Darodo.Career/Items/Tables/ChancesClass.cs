namespace Darodo.Career;

/// <summary>The rarity chances of one kind of item, a row for each drop type.</summary>
public sealed class ChancesClass
{
    public readonly List<ChancesData> chances = [];

    public void AddChancesData(ChancesData row) => chances.Add(row);

    public double[] GetChancesRange(DropType dropType) =>
        chances.Find(row => row.dropType == dropType)?.GetRange() ?? [];
}
