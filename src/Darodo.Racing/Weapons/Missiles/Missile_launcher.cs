/*
 * Fires a MissilePivotClass2 from the muzzle and starts the launcher's flash. Init must run first,
 * since it builds the magazine and finds the car's handler. Each shot takes a missile from the
 * magazine, hands it the target and the car's speeds, and lets it fly on its own.
 */
namespace Darodo.Racing;

/// <summary>Launches one homing missile a shot.</summary>
public sealed class Missile_launcher : TrackWeapon
{
    const int PremadeMissiles = 5;
    const float DefaultTopSpeed = 60; // m/s

    public Template? myProjectile;
    public Node muzzle = null!;

    Magazine<MissilePivotClass2> magazine;
    MissileFireAnimation? missileFireAnimation;
    CarHandler? carHandler;

    protected override string ShootSoundName => "RL_SH";

    /// <summary>What it aims at lies one metre above the target's position, which is on the road.</summary>
    protected override Vector3 AimOrigin => muzzle.Position + Direction.Down;

    public override void Init()
    {
        base.Init();
        carHandler = CarRoot.Get<CarHandler>();
        missileFireAnimation = Node.GetBelow<MissileFireAnimation>();
        magazine = new(myProjectile, PremadeMissiles);
    }

    public override bool FireProjectile()
    {
        if (magazine.Take(muzzle.Position, muzzle.Rotation, Gun, OwnerCar) is { } missile)
        {
            PlayShootSound();
            missile.Target = Target;
            // Reversing counts as speed too, and a car without a handler counts as standing.
            missile.CarInitialSpeed = MathF.Abs(carHandler?.GetSpeed() ?? 0);
            missile.CarMaxSpeed = carHandler?.MaxSpeed ?? DefaultTopSpeed;
            // Comes last, because it reads the three values set above.
            missile.Init();
        }
        missileFireAnimation?.SimpleAnimation();
        // Answers true even when the magazine gave no missile; the flash plays then as well.
        return true;
    }
}
