/*
 * Fires a salvo as a routine that launches one shell per muzzle, with a pause after each. Init
 * fits that pause to the gun's firing interval and gives the same pace to the flash animation.
 * Each shell gets its own sideways offset, then flies by itself.
 */
namespace Darodo.Racing;

/// <summary>Lobs a salvo: one shell from each muzzle, spread across the target's width.</summary>
public sealed class MortarScript2 : TrackWeapon
{
    const int PremadeShells = 15;
    /// <summary>
    /// An index, so it is the third shell that gets the flight sound; a salvo of fewer has none.
    /// </summary>
    const int WhistlingShell = 2;
    const float ShellSpacing = 1.2f; // metres

    public Template? myProjectile;

    /// <summary>Its children are the muzzles.</summary>
    public Node muzzlePositions = null!;
    public float shootingDelay = 0.5f;

    Magazine<MortarProjectileMotion> magazine;
    MissileFireAnimation? missileFireAnimation;

    protected override string ShootSoundName => "MT_SH";

    IReadOnlyList<Node> muzzleChilds => muzzlePositions.Children;

    public override void Init()
    {
        base.Init();
        // Keeps a salvo within the time between shots: with 6 muzzles and 1.5 s, the pause is at
        // most 0.25 s.
        shootingDelay = MathF.Min(shootingDelay, Gun.timeBetweenShots / muzzleChilds.Count);
        missileFireAnimation = Node.GetBelow<MissileFireAnimation>();
        missileFireAnimation?.timeBetweenShow = shootingDelay;
        magazine = new(myProjectile, PremadeShells);
    }

    public override bool FireProjectile()
    {
        // The answer does not wait for the salvo, whose shells leave over the following moments.
        StartRoutine(Salvo());
        missileFireAnimation?.AnimateRandom();
        return true;
    }

    IEnumerable<Wait> Salvo()
    {
        // Remembered so that a salvo which uses up the ammunition still sends its remaining shells
        // at the first target.
        var aimedAt = Target;
        for (int index = 0; index < muzzleChilds.Count; index++)
        {
            if (
                magazine.Take(muzzleChilds[index].Position, muzzleChilds[index].Rotation, Gun, OwnerCar) is
                { } shell
            )
            {
                PlayShootSound();
                shell.Target = Gun.ammoQuantity > 0 ? Target : aimedAt; // an empty weapon aims at nothing any more
                shell.EnableFlySound = index == WhistlingShell;
                // Whole-number division centres an odd count: 5 muzzles give -2.4 to 2.4 m. An
                // even count leans left: 4 give -2.4 to 1.2 m.
                shell.Init((index - muzzleChilds.Count / 2) * ShellSpacing);
            }
            yield return Wait.Seconds(shootingDelay);
        }
    }
}
