namespace Darodo.Racing;

/// <summary>A car's standing in the race: its result, its health and shield, its laps.</summary>
public sealed partial class CarInfo : BaseInfo
{
    const float SmallestDamage = 0.01f;

    public bool hasFinished;
    public int carPosition; // 0 is first
    public int carGridIndex = -1;
    public int carID;
    public AIType aiType = AIType.Default;
    public float finishedTime;
    public bool bestLap;
    public string playerName = "";
    public string playerCountry = "";
    public int avatar;

    public float shieldRegenSpeed = 0.1f; // share of the full shield a second
    public float delayHeal = 4; // seconds for which a broken shield stays down
    public bool canHealShield = true;
    public float healthIsConsideredLow = 0.3f; // share of the full health
    public Shield? shieldController;

    bool isImmortal;

    /// <summary>The victim and the killer. A car that dies against a wall is both.</summary>
    public static event Action<CarInfo, CarInfo>? carKilled;

    public event Action? shieldBroken;
    public event Action? lowHealth;
    public event Action? tookDamage;

    /// <summary>A hit, with its damage as a share of the full health.</summary>
    public event Action<WeaponType, float>? CamAffected;

    /// <summary>The player dealt this damage to this computer car, and it survived.</summary>
    public event Action<float>? damageHealth;

    public CarHandler carHandler => field ??= Node.Require<CarHandler>();
    public AIDriverController? aiDriverControllerScript => (field ??= Node.Get<AIDriverController>()).IfAlive();
    public AIRespawnBehaviour? respawnBehaviour => field ??= Node.Get<AIRespawnBehaviour>();
    public CarAchievementStats? carAchievementStats => field ??= Node.Get<CarAchievementStats>();

    /// <summary>Of the driver whom the car belongs to, whoever drives it in this race.</summary>
    public string OwnerName => Strings.Instance.get_carname((CarIDs)carID, forDriver: true);

    /// <summary>While set, the car cannot be made mortal.</summary>
    public bool ImmortalFilter { get; set; }

    public override bool IsImmortal
    {
        get => isImmortal;
        set
        {
            if (value || !ImmortalFilter)
                isImmortal = value;
            CarStatsManager.instance.IfAlive()?.SetVisible(!isImmortal, carInfoIndex);
        }
    }

    public override int LaneIndex => aiDriverControllerScript?.LaneIndx ?? 0;

    RigidBody Body => field ??= Node.Require<RigidBody>();

    public override void DefineLaneAsAimed(BaseInfo? hunter)
    {
        if (hunter.IsAlive())
            aiDriverControllerScript?.SetAimedLane(hunter.LaneIndex);
    }

    public override void ClearLanes() => aiDriverControllerScript?.RemoveAimedLane();

    public override void ApplyForce(float force, Vector3 position, float radius)
    {
        if (!IsImmortal)
            Body.Blast(force, position, radius);
    }

    public override void TakeDamage(
        float damageAmount,
        float bodyPercent,
        float shieldPercent,
        int shooterID,
        Vector3 hitPointInWorldSpace,
        WeaponType weaponType
    )
    {
        if (DamageTakingRestricted || damageAmount < SmallestDamage || IsImmortal || IsEscortedBy(shooterID))
            return;
        CamAffected?.Invoke(weaponType, damageAmount / (maxHealth + 0.01f));
        tookDamage?.Invoke();

        bool hadShield = shield > 0;
        float healthBefore = health;
        if (hadShield)
            shieldController?.Hit(hitPointInWorldSpace);
        Absorb(damageAmount, bodyPercent, shieldPercent);

        float lowMark = maxHealth * healthIsConsideredLow;
        if (healthBefore >= lowMark && health < lowMark)
            lowHealth?.Invoke();
        if ((hadShield || bodyPercent > 0) && shooterID == 0 && carInfoIndex != 0 && health > 0)
            damageHealth?.Invoke(damageAmount);

        bool brokeShield = hadShield && shield <= 0;
        if (brokeShield)
        {
            canHealShield = false;
            StartRoutine(ActivateShieldHeal(delayHeal));
        }
        if (health <= 0)
            Die(shooterID, hitPointInWorldSpace, weaponType);
        else if (brokeShield)
            BreakDownShield();
    }

    public void Killed(int killerID) => carKilled?.Invoke(this, SceneManager.Instance!.carsInfo[killerID]);

    public void BreakDownShield() => shieldBroken?.Invoke();

    public IEnumerable<Wait> ActivateShieldHeal(float timeToStart)
    {
        yield return Wait.Seconds(timeToStart);
        if (!IsImmortal)
            shieldController?.Recharge();
        canHealShield = true;
    }

    protected override void OnStart()
    {
        firstWaypoint = SceneManager.Instance?.FirstWaypoint;
        RestoreHealthShield();
        FitExplosion();
        if (IsPlayer)
            FitPickUpSounds();
    }

    protected override void OnFrame()
    {
        if (canHealShield && shield < maxShield)
            shield = Maths.Clamp(shield + maxShield * shieldRegenSpeed * Clock.Delta, 0, maxShield);
        if (conserveInertia)
            Drift();
        CountLaps(); // a jump moves the car by the frame, and passes the line's waypoints between two physics steps
    }

    /// <summary>The mines of a boss's own escort would sooner or later win the hunt for a player who does nothing.</summary>
    bool IsEscortedBy(int shooterID) => aiType == AIType.Boss && shooterID > 0 && shooterID != carInfoIndex;

    void Die(int shooterID, Vector3 hitPoint, WeaponType weaponType)
    {
        carAchievementStats?.numberOfDeaths += 1;
        if (shooterID >= 0)
            Killed(shooterID);
        Explode(hitPoint, weaponType, respawnForce: true);
    }
}
