/*
 * Steers a bullet towards a randomly shifted point on its target. Launching draws the shift once;
 * after that Fly corrects the course for as long as the target and the gun exist and CheckTarget
 * finds the target in the sights. The first failure ends the homing for the rest of the flight.
 */
namespace Darodo.Racing;

/// <summary>A bullet that homes on its target for as long as the target stays in the gun's sights.</summary>
public sealed partial class MachineGunBullet : Bullet
{
    const float AimHeight = 0.7f;

    /// <summary>The width of the sights, as a share of the screen's.</summary>
    public float aimDiametrPercentage;

    AudioController? flySound;
    /// <summary>
    /// X is the shift across, Y the shift in height, both kept for the whole flight.
    /// </summary>
    Vector2 displacement;
    bool isTargetCaptured;

    public Node? TargetTransform { get; set; }
    public Node? GunTransform { get; set; }
    public Vector3? Muzzle { get; set; }
    public bool EnableSound { get; set; }

    /// <summary>
    /// With an aimRange.X of 0.7 the right gun draws from 0 to 0.7 and the left from -0.7 to 0, so
    /// each keeps to its own side.
    /// </summary>
    public void DoubleGunFire(bool isRightGun, Vector2 aimRange) =>
        Fire(isRightGun ? Rng.Float(0, aimRange.X) : Rng.Float(-aimRange.X, 0), aimRange.Y);

    protected override void Fly()
    {
        if (
            isTargetCaptured
            && TargetTransform.IfAlive() is { } target
            && GunTransform.IfAlive() is { } gun
            && CheckTarget(gun, target.Position + target.Up * AimHeight)
        )
            AimAssist.CorrectBulletDirection(Node, gun, AimPointOn(target));
        else
        {
            isTargetCaptured = false;
            ScatterOnce();
        }
        FlyStraight();
    }

    protected override bool CheckCollision(in RayHit hit)
    {
        Hits.Strike(Hits.VictimOf(hit.Node), OwnerGunInfo, OwnerCar, hit.Point, weaponType);
        return true;
    }

    protected override void DestroyMe(bool struck)
    {
        // Follow leaves it to its caller to stop a looping sound.
        flySound?.Stop();
        if (struck && EnableSound)
            CombatSound.PlayAt("MG_DMG", Node.Position);
        base.DestroyMe(struck);
    }

    void Fire(float across, float heightRange)
    {
        displacement = new(across, Rng.Float(-heightRange, heightRange));
        // Assumed at every launch; without a target, the first Fly drops it again.
        isTargetCaptured = true;
        flySound = EnableSound ? CombatSound.Follow("MG_ACT", Node) : null;
        Launch(Muzzle);
    }

    bool CheckTarget(Node gun, Vector3 point)
    {
        // Measured from the gun and not from the bullet, so the car must keep its aim while the
        // bullet is under way.
        float distance = Vector3.Distance(gun.Position, point);
        return distance >= OwnerGunInfo.minAimingDistance
            && distance <= OwnerGunInfo.maxAimingDistance
            && AimAssist.Covers(gun, point, aimDiametrPercentage, byScreen: OwnerCar == 0);
    }

    /// <summary>
    /// The shift across runs along the bullet's own right, so it stays sideways to the flight
    /// whichever way the target faces.
    /// </summary>
    Vector3 AimPointOn(Node target) =>
        target.Position + Direction.Up * AimHeight + target.Up * displacement.Y + Node.Right * displacement.X;
}
