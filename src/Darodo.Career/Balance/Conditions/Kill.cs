/*
 * Carries plain data about one kill, kept in CarAchievementStats.infoAboutKills, where isRevenge
 * decides the revenge count.
 */
namespace Darodo.Career;

/// <summary>The circumstances of one kill.</summary>
public sealed class Kill
{
    public int carID;
    public bool isBoss;
    public WeaponType weaponType;
    public float time;
    public int lap;
    public int combo;
    public bool isRevenge;
    public bool duringElimination;
    public bool thisEnemyAlreadyUsedHisSpecialWeapon;
}
