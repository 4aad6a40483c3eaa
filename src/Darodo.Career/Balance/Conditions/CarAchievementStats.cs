/*
 * Holds public counters for other code to fill in; numberOfKills and numberOfRevenges are stored
 * apart from infoAboutKills, so adding a Kill does not change them.
 */
namespace Darodo.Career;

/// <summary>The counters of what one car did in the race.</summary>
public sealed partial class CarAchievementStats : Component
{
    public int carID;
    public int numberOfNitroUsage;
    public int numberOfShortcutUsage;
    public int numberOfDeaths;
    public int numberOfHealthPickUps;
    public int numberOfNitroPickUps;
    public int numberOfAmmoPickUps;
    public int numberOfEnvironmentHits;
    public float timeToWin;
    public readonly List<Kill> infoAboutKills = [];
    /// <summary>
    /// Filled with 100 zeros up front, so that indices 0 to 99 can be incremented without adding
    /// entries first.
    /// </summary>
    public readonly List<int> numberOfShotsByWeapon = [.. new int[100]];
    public readonly List<int> numberOfCarHits = [.. new int[10]];
    public int numberOfKills;
    public int numberOfRevenges;
    public int numberOfDoubleKills;
    public int numberOfTripleKills;
    public int numberOfMadnessKills;
    public int racePosition = 8; // rank by points in a deathmatch
}
