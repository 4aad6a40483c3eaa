namespace Darodo.Racing;

/// <summary>Sends waves of hover bikes after a leading player, from fixed points of the lap, if the event has any.</summary>
public sealed class YellowSubmarine : Component
{
    public const string ShooterPath = "Marauders/Marauder_Shooter";
    public const string BomberPath = "Marauders/Marauder_Bomber";

    const float QuietSeconds = 30;
    const float CheckSeconds = 2;
    const float SecondsBetweenBikes = 0.5f;
    const float QuietBeforeLine = 200; // metres
    const float WindowSeconds = 2.5f; // at top speed

    public float minDistance = 40;
    public float betweenDistance = 7;
    public int pointsPerTrack = 8;

    readonly HashSet<int> spentPoints = [];
    StackLogic? stack;
    float spacing; // point n lies n spacings into the lap
    float minCheckDistance;
    int maxAppearances;
    float timer; // the time of the next check

    public bool isActive { get; private set; }

    static SceneManager Hub => SceneManager.Instance!;
    static SeasonController.RaceEvent Event => Hub.EventInfo;
    static int maxMarauderCount => Event.maraudersMaxCount;
    static float maxActiveTime => Event.maraudersMaxActiveTime;
    static int minPlayerPos => Event.maraudersMinPlayerPos;
    static int respawnIndex => Event.maraudersRespawnIndex;

    public void Init()
    {
        if (maxMarauderCount < 1)
            return;
        stack = new() { minDistance = minDistance, betweenDistance = betweenDistance };
        for (int i = 0; i < maxMarauderCount; i++)
            stack.Add(MakeBike(i % 2 == 0 ? ShooterPath : BomberPath), maxActiveTime);
        maxAppearances = Event.maraudersMaxAppearances;
        pointsPerTrack = Maths.Clamp(pointsPerTrack, 1, 100);
        spacing = (Hub.LapLength - QuietBeforeLine) / pointsPerTrack;
        minCheckDistance = MathF.Min(WindowSeconds * Hub.playerCarHandler.MaxSpeed, spacing);
        StartRoutine(ActivateAfter(QuietSeconds, true));
    }

    public void CheckForAppearance()
    {
        var player = Hub.carsInfo[0];
        if (stack is null || maxAppearances <= 0 || player.IsImmortal || player.carPosition > minPlayerPos)
            return;
        float distance = Hub.GetCarUniformDistance(0);
        int point = Maths.Floor(distance / spacing);
        if (point >= pointsPerTrack)
            stack.ReleaseAll();
        else if (
            CanStartWave(point)
            && distance - point * spacing < minCheckDistance
            && stack.CheckForInActivity()
        )
            StartWave(point);
    }

    public void CarExploded(CarInfo carInfo)
    {
        if (carInfo.IsPlayer)
            stack?.ReleaseAll();
    }

    protected override void OnCreated() => CarInfo.carExploded += CarExploded;

    protected override void OnStart() => StartRoutine(InitWithHub());

    protected override void OnFrame()
    {
        if (!isActive || Clock.Now <= timer)
            return;
        CheckForAppearance();
        timer = Clock.Now + CheckSeconds;
    }

    protected override void OnDestroyed() => CarInfo.carExploded -= CarExploded;

    static Node? MakeBike(string path)
    {
        if (Assets.Instantiate(path) is not { } bike)
            return null;
        var tables = UpgradeClass.Instance;
        var info = bike.Require<BaseInfo>();
        info.maxShield = 0;
        info.maxHealth = tables.TranslateVirtualToReal_Body(CarParts.Health, Event.maraudersHealth);
        info.RestoreHealthShield();
        float machinegunDamage = tables.TranslateVirtualToReal_Weapon(
            WeaponType.Machinegun,
            Event.maraudersMachinegunDamage
        );
        float barrelsDamage = tables.TranslateVirtualToReal_Weapon(
            WeaponType.Mine,
            Event.maraudersBarrelsDamage
        );
        bike.Require<MarauderWeaponController>().ResetDamage(machinegunDamage, barrelsDamage);
        return bike;
    }

    IEnumerable<Wait> InitWithHub()
    {
        while (SceneManager.Instance is not { IsActive: true })
            yield return Wait.Frame;
        Init();
    }

    bool CanStartWave(int point) =>
        point > 0 && respawnIndex != 0 && point % respawnIndex == 0 && !spentPoints.Contains(point);

    void StartWave(int point)
    {
        spentPoints.Add(point);
        maxAppearances--;
        for (int i = 0; i < maxMarauderCount; i++)
            StartRoutine(ShowAfter(i * SecondsBetweenBikes));
    }

    IEnumerable<Wait> ActivateAfter(float waitTime, bool b)
    {
        yield return Wait.Seconds(waitTime);
        isActive = b;
    }

    IEnumerable<Wait> ShowAfter(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        stack?.Push();
    }
}
