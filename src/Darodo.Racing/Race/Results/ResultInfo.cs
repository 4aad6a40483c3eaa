namespace Darodo.Racing;

/// <summary>One car's line in the standings.</summary>
public sealed class ResultInfo : IComparable<ResultInfo>
{
    public bool isPlayer;
    public int place = 8;
    public float time; // seconds
    public int numberOfKills;
    public int numberOfRevenges;
    public int numberOfDoubleKills;
    public int numberOfTripleKills;
    public int numberOfMadnessKills;
    public int numberOfDeaths;
    public int prize;
    public string name = "unknown";
    public string country = "";
    public int avatar;
    public CarIDs driver = CarIDs.None; // for a rival who goes by the name and face of that car's own driver
    public int position; // 0 is the winner
    public bool drovePure = true;
    public bool bestLap;

    public int CompareTo(ResultInfo? other) => other is null ? 1 : place.CompareTo(other.place);
}
