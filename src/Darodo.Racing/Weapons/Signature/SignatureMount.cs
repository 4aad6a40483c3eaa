namespace Darodo.Racing;

/// <summary>Ties a signature weapon to its car: it is on while the car's weapons are, and the driver fires it.</summary>
public sealed class SignatureMount : Component
{
    public const Key FireKey = Key.R;
    public const Key FireButton = Pad.RightShoulder;

    /// <summary>The weapons' damage is written for a car of this health, and grows with the carrier's.</summary>
    const float StockHealth = 1000;

    public SignatureWeapon weapon = null!;

    bool isAllowed;

    CarInfo Car => weapon.carInfo;

    /// <summary>A computer driver's turn: it may fire when a rival is within the weapon's aiming range and angle.</summary>
    public void TryFire()
    {
        if (weapon.Readiness >= 1 && HasRivalInReach() && Rng.Int(0, 100) < weapon.gunInfo.usageProbability)
            weapon.Fire(true);
    }

    public bool HasRivalInReach()
    {
        var gun = weapon.gunInfo;
        foreach (var rival in Hits.RaceCars)
        {
            var way = rival.Node.Position - Car.Node.Position;
            if (
                rival != Car
                && !rival.IsImmortal
                && way.Length() > gun.minAimingDistance
                && way.Length() < gun.maxAimingDistance
                && Vectors.Angle(Car.Node.Forward, way) <= gun.aimingAngle
            )
                return true;
        }
        return false;
    }

    protected override void OnStart()
    {
        weapon.ScaleDamage(Car.maxHealth / StockHealth);
        isAllowed =
            ResourcesClass.instance is not { tutorialMode: true }
            && SceneManager.Instance?.EventInfo switch
            {
                { raceMode: RaceType.Tutorial } or { Mode.IsTimeTrial: true } => false,
                // These weapons do not tell friend from foe, and an escort that wrecked its boss would win the hunt for the player.
                { raceMode: RaceType.Hunt } => Car.IsPlayer || Car.aiType == AIType.Boss,
                _ => true,
            };
    }

    protected override void OnEnabled() => CarInfo.carExploded += PutAway;

    protected override void OnDisabled()
    {
        CarInfo.carExploded -= PutAway;
        // The car is out of the race; what its weapon has set loose goes with it.
        if (!Node.Root.Active)
            weapon.Reset();
    }

    protected override void OnFrame()
    {
        if (!isAllowed)
            return;
        weapon.SetActiveWeapon(Car.carHandler.carWeapon.IsActive);
        if (!Car.IsPlayer)
            return;
        bool isPaused = Clock.Delta == 0;
        if (!isPaused && (Keyboard.Pressed(FireKey) || Keyboard.Pressed(FireButton)))
            weapon.Fire(true);
        guicontrollers.instance.IfAlive()?.signatureMark.Show(weapon.Readiness);
    }

    void PutAway(CarInfo wreck)
    {
        if (wreck == Car)
            weapon.Reset();
    }
}
