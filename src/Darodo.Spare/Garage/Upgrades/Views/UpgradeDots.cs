namespace Darodo.Spare;

/// <summary>A row of progress dots, one for every <see cref="lvlStep"/> upgrade levels.</summary>
public sealed class UpgradeDots : Component
{
    public const int lvlStep = 10;
    const int Step = 14;

    public Template dotPrefab = null!;
    public readonly List<Sprite> dots = [];

    /// <summary>The first threshold that the part stays below (or else the last), and the thresholds passed plus one.</summary>
    public float[] CalculateMaxValue(EffectStructure<CarParts, CarIDs> upgradeData, CarParts carpart)
    {
        var levels = Items.Instance.virtualPtsPerLevel;
        float quantity = upgradeData.GetQuantity(carpart);
        int index = lvlStep;
        while (index < levels.Length && quantity >= levels[index].pts)
            index += lvlStep;
        return [(float)Items.Instance.LevelRow(index).pts, index / lvlStep];
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < Items.Instance.virtualPtsPerLevel.Length / lvlStep; i++)
        {
            var dot = dotPrefab.Instantiate(Node);
            dot.LocalPosition = new(Step * i, 0, 0);
            dots.Add(dot.Require<Sprite>());
        }
    }
}
