namespace Darodo.Tables;

/// <summary>Ships the measured laps and the recorded runs, from which the built-in server makes its rivals' driving.</summary>
sealed class RivalLaps : ITableGenerator
{
    public void Generate(TableSet tables)
    {
        var laps = tables.ReadSource("campaign/rings.json").DeepClone();
        laps["runs"] = tables.ReadSource("online/runs.json").DeepClone();
        tables.Add("rivallaps.json", laps);
    }
}
