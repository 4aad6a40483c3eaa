namespace Darodo.Career;

/// <summary>Turns ram power into the damage a car takes from walls.</summary>
public sealed class StaticRamClass
{
    public readonly List<StaticRamUnit> ramSettings = [];

    public void Add(StaticRamUnit row) => ramSettings.Add(row);

    public StaticRamUnit Read(float power) =>
        ramSettings.Count == 0 ? new() : Thresholds.RowFor(power, ramSettings, row => row.pwrram);
}
