namespace Darodo.Career;

/// <summary>The chance of each rarity in one type of drop.</summary>
public sealed class ChancesData
{
    public DropType dropType;
    public readonly List<double> values = [];

    public void AddItem(double chance) => values.Add(chance);

    public double[] GetRange() => [.. values];
}
