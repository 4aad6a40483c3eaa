namespace Darodo.Racing;

/// <summary>A dose of damage that one car takes bit by bit.</summary>
public sealed class CarInfected
{
    readonly CarInfo car;
    readonly GunInfo gunInfo;
    readonly WeaponType gunType;
    readonly int shooterID;
    readonly float sharePerSecond;
    AudioController? damageSound;
    float infectionTime;
    bool isActive;

    public CarInfected(CarInfo infCar, GunInfo weaponInfo, WeaponType weaponType, int shooter, float infTime)
    {
        car = infCar;
        gunInfo = weaponInfo;
        gunType = weaponType;
        shooterID = shooter;
        sharePerSecond = Hits.SharePerSecond(infTime);
        Activate(infTime);
    }

    /// <summary>Starts the dose afresh.</summary>
    public void Activate(float infTime)
    {
        infectionTime = infTime;
        isActive = true;
        if (damageSound?.IsPlaying() != true)
            damageSound = CombatSound.Follow("OIL_DMG", car.Node);
    }

    public bool Compare(CarInfo infCar) => car == infCar;

    /// <summary>Answers whether some of the dose is left. A car that nobody sees takes it all at once.</summary>
    public bool TakeDeltaDamage(float deltaTime)
    {
        if (!isActive || !car.IsAlive())
            return false;
        float rest = infectionTime + 0.01f;
        deltaTime = CameraSight.IsInCameraView(car.Node.Position) ? MathF.Min(deltaTime, rest) : rest;
        Hits.Hurt(car, gunInfo, shooterID, Vector3.Zero, gunType, deltaTime * sharePerSecond);
        infectionTime -= deltaTime;
        isActive = infectionTime >= 0 && !car.IsImmortal;
        if (!isActive)
            damageSound?.Stop();
        return isActive;
    }
}
