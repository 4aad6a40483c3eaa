namespace Darodo.Game;

/// <summary>A race car's state.</summary>
public sealed class CarInfo : BaseInfo
{
    // TODO: everything but what the car's looks need.
    public Action? shieldBroken;
    public bool hasFinished;
    public int carPosition;
    public int carGridIndex = -1;
    public int carID;
    public AIType aiType;
    public float finishedTime;
    public bool bestLap;
    public string playerName = "";
    public string playerCountry = "";
    public int avatar;
    public float shieldRegenSpeed;
    public CarAchievementStats? carAchievementStats;
    public static Action<CarInfo>? carExploded;
    public static Action<CarInfo, CarInfo>? carKilled;
    public static Action<int, int>? lapCountChanged;
    public Action<WeaponType, float>? CamAffected;
    public int LapNumber { get; set; }
    public bool RespawnRestricted { get; set; }

    public void Explode(Vector3 hitPos, WeaponType weaponType, bool respawnForce) { }

    public int Recharge(
        ModuleType modType,
        bool rechargeFull,
        bool isFrontWeapon,
        bool playSound,
        WeaponType whatWeapon
    ) => 0;
}
