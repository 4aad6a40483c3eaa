namespace Darodo.Career;

/// <summary>How the player drove and shot in the race in progress. Other players' opponents are made from it.</summary>
public sealed class PlayerStatistics
{
    const float WorthSharing = 30; // m/s

    public float raceTime;
    public float raceDistance;

    // Seconds for which each weapon held a target.
    public float fAimingTime;
    public float bAimingTime;
    public int aimedFrontShots;
    public int frontShots;
    public int aimedBackShots;
    public int backShots;
    public RoadPointHandler RoadHandler_W = new();

    public static PlayerStatistics Instance => field ??= new();

    public int TrackID { get; set; }
    public int TrackDirection { get; set; }
    public int TotalLaps { get; set; }
    public WeaponType FavouriteFrontWeaponID { get; set; } = WeaponType.None;
    public WeaponType FavouriteBackWeaponID { get; set; } = WeaponType.None;
    public int FrontWeaponUsageRate { get; set; } // shots per 100 s
    public int BackWeaponUsageRate { get; set; }
    public float AverageSpeed { get; set; } // m/s

    public void ResetParameters()
    {
        FavouriteFrontWeaponID = FavouriteBackWeaponID = WeaponType.None;
        FrontWeaponUsageRate = BackWeaponUsageRate = 0;
        AverageSpeed = raceTime = raceDistance = fAimingTime = bAimingTime = 0;
        aimedFrontShots = frontShots = aimedBackShots = backShots = 0;
        RoadHandler_W.Reset();
    }

    public void CountShot(bool front, bool aimed)
    {
        (front ? ref frontShots : ref backShots)++;
        if (aimed)
            (front ? ref aimedFrontShots : ref aimedBackShots)++;
    }

    /// <summary>Works out the rates and the average speed, and answers whether the run is worth sharing.</summary>
    public bool SaveStats()
    {
        FrontWeaponUsageRate =
            fAimingTime != 0 && aimedFrontShots != 0
                ? Rate(aimedFrontShots, fAimingTime)
                : Rate(frontShots, raceTime);
        BackWeaponUsageRate = Math.Max(Rate(backShots, raceTime), Rate(aimedBackShots, bAimingTime));
        AverageSpeed = raceTime == 0 ? 0 : raceDistance / raceTime;
        return AverageSpeed > WorthSharing;
    }

    static int Rate(int shots, float seconds) => seconds == 0 ? 0 : (int)(shots * 100 / seconds);
}
