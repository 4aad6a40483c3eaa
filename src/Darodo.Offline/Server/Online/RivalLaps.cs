namespace Darodo.Offline;

/// <summary>The shipped lap times and recorded runs of the computer driver.</summary>
sealed class RivalLaps : BalanceTable<RivalLaps>
{
    public Json laps = Json.Absent;

    public override void Init() => laps = TableFile.Read("rivallaps.json");
}
