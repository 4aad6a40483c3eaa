namespace Darodo.Game;

/// <summary>How the player drove and shot in the race in progress.</summary>
public sealed class PlayerStatistics
{
    public RoadPointHandler RoadHandler_W = new();

    public static PlayerStatistics Instance => field ??= new();

    public int TrackID { get; set; }
    public int TrackDirection { get; set; }
    public int TotalLaps { get; set; }
    public int FrontWeaponUsageRate { get; set; } // shots per 100 s
    public int BackWeaponUsageRate { get; set; }
    public float AverageSpeed { get; set; } // m/s

    // TODO
    public float raceTime;
    public float raceDistance;
    public WeaponType FavouriteFrontWeaponID { get; set; }
    public WeaponType FavouriteBackWeaponID { get; set; }

    public void ResetParameters() { }

    public bool SaveStats() => false;
}
