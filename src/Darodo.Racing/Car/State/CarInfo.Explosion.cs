/*
 * Takes a destroyed car from the blast to its return. The Explode overload with a hit point works
 * out the drift, calls the plain overload for the effects and the respawn routine, and then throws
 * the body about. StartRespawnAfter sets the pace with its waits, and isBurning keeps out a second
 * explosion with a hit point until EndBurning clears it. While conserveInertia is set, OnFrame
 * calls Drift, which writes hirizontalSpeed over the body's velocity.
 */
namespace Darodo.Racing;

// A destroyed car blows up, tumbles on as a burning wreck, and is handed to the respawn.
public sealed partial class CarInfo
{
    const float BurnSeconds = 2.2f;
    const float FlameSeconds = 1.3f;
    const float BlastRadius = 5;
    const float DriftLoss = 0.3f; // share a second

    public Template? myExplosion;
    public Node? explosionPivot;
    public ParticleEmitter? fireSystem;

    // The tint over the player's screen.
    public float timeToExplode = 0.3f;
    public Color carExplodeColor;

    public bool isBurning;
    public bool conserveInertia;

    /// <summary>The wreck's velocity in x and z.</summary>
    public Vector2 hirizontalSpeed;

    ParticleEmitter? carExplosion;
    AudioController? carExplSound;

    public static event Action<CarInfo>? carExploded;

    /// <summary>The index of an exploded car that is back on the road.</summary>
    public static event Action<int>? carRespawned;

    /// <summary>Once exploded, the car stays where it is and others pass through it.</summary>
    public bool RespawnRestricted { get; set; }

    CarLeash? carLeash => field ??= Node.Get<CarLeash>();
    KCCarDynamics carDynamics => field ??= Node.Require<KCCarDynamics>();
    CarVisual? Visual => field ??= Node.Get<CarVisual>();
    CameraControl? OwnCamera => IsPlayer ? CameraControl.instance.IfAlive() : null;

    public bool CanBeRespawned() => !isBurning && respawnBehaviour is not { IsRespawning: true };

    public void ReleaseCarFromAllAffects()
    {
        carHandler.UnfixMotorInput();
        conserveInertia = false;
        carLeash?.Enabled = true;
    }

    public void Explode(Vector3 hitPos, WeaponType weaponType, bool respawnForce)
    {
        if (!Node.ActiveInTree || !CanBeRespawned())
            return;
        // Taken before the velocity is zeroed, since DriftAfter reads it.
        hirizontalSpeed = DriftAfter(hitPos, weaponType);
        Body.Velocity = Vector3.Zero;
        Explode(respawnForce);
        StartRoutine(StopFireAfter(FlameSeconds));
        carExplSound?.Play();
        // Comes after the inner Explode, whose ReleaseCarFromAllAffects enables the leash and
        // clears conserveInertia; any earlier, this line and AddExplForce would be undone.
        carLeash?.Enabled = false;
        carDynamics.axles.TemporaryFrictionChange(0.1f, 3);
        AddExplForce(hitPos);
    }

    /// <summary>Burns and respawns the car without throwing it about.</summary>
    public void Explode(bool respawnForce)
    {
        carExplosion?.Play();
        // Raised before the health is restored, so handlers still see what the last hit left.
        carExploded?.Invoke(this);
        ReleaseCarFromAllAffects();
        RestoreHealthShield();
        Visual?.RespawnEffect(false);
        StartRoutine(StartRespawnAfter(BurnSeconds, respawnForce));
    }

    /// <summary>
    /// Takes waitTime + 0.4 s in all: with 2.2, the burning ends at about 2.4 s and the car returns
    /// at 2.6 s.
    /// </summary>
    public IEnumerable<Wait> StartRespawnAfter(float waitTime, bool respForce)
    {
        isBurning = true;
        OwnCamera?.StartCarExplodedAction(carExplodeColor, timeToExplode);
        carHandler.SetLocalActivity(CarHandler.ActionPart.All, false);
        yield return Wait.Seconds(0.2f);

        Visual?.SetBurnedMaterial(waitTime);
        carHandler.StartCollisionAfterExpl(true);
        yield return Wait.Seconds(waitTime);

        EndBurning();
        yield return Wait.Seconds(0.2f);

        carDynamics.SetNoSuspension(false);
        OwnCamera?.StopCarExplodedAction();
        if (!RespawnRestricted)
            ReturnToRace(respForce);
    }

    public IEnumerable<Wait> StopFireAfter(float waitTime)
    {
        fireSystem?.Play();
        yield return Wait.Seconds(waitTime);
        fireSystem?.Stop();
    }

    void FitExplosion()
    {
        carExplSound = AudioFactory.Attach("CAR_XPL", Node);
        var pivot = explosionPivot ?? Node;
        carExplosion = myExplosion?.Instantiate(pivot.Position, pivot.Rotation, Node).Get<ParticleEmitter>();
    }

    void EndBurning()
    {
        carExplosion?.Stop();
        carHandler.StartCollisionAfterExpl(false);
        conserveInertia = false;
        isBurning = false;
        // A restricted car is left visible, because StartRespawnAfter then skips ReturnToRace,
        // which would show it again.
        if (RespawnRestricted)
        {
            Visual?.ActivatePseudoTrigger(true);
            return;
        }
        SceneManager.Instance?.MakeCarInvisible(carInfoIndex, true);
        carDynamics.SetNoSuspension(true);
    }

    void ReturnToRace(bool push)
    {
        SceneManager.Instance?.MakeCarInvisible(carInfoIndex, false);
        carHandler.SetLocalActivity(CarHandler.ActionPart.Motor, true);
        respawnBehaviour?.StartRespawn(restoreHealth: true, push);
        carRespawned?.Invoke(carInfoIndex);
    }

    /// <summary>The player's wreck is slowed more, so that it stays in view of the halted camera.</summary>
    Vector2 DriftAfter(Vector3 hitPos, WeaponType weaponType)
    {
        var drift = Body.Velocity;
        if (weaponType == WeaponType.Hit)
            drift += Node.Position - hitPos;
        // From a level speed of 60, the player's wreck gets 60 / 4 = 15, cut to 10, and another
        // car's gets 60 / 2 = 30, just within its limit.
        drift = IsPlayer ? (drift.Flat() / 4).Limited(10) : (drift.Flat() / 2).Limited(30);
        return new Vector2(drift.X, drift.Z);
    }

    void AddExplForce(Vector3 hitPos)
    {
        var toHit = hitPos - Node.Position;
        float side = 2 * Maths.Sign(Vector3.Dot(toHit, Node.Right));
        Body.Blast(70_000, hitPos, BlastRadius);
        // Two units out on the side that was hit, well inside BlastRadius, so the second and
        // stronger blast pushes the car away from that side.
        Body.Blast(150_000, Node.Position + side * Node.Right, BlastRadius);
        Body.AngularVelocity = Vector3.Cross(toHit, Node.Up).Unit() * Rng.Float(3, 7);
        // Hands the level motion to Drift, which overwrites what the blasts added in x and z;
        // their lift stays.
        conserveInertia = true;
    }

    void Drift()
    {
        // With a frame of 0.02 s the factor is 1 - 0.006 = 0.994; Saturate keeps a very long frame
        // from reversing the drift.
        hirizontalSpeed *= 1 - Maths.Saturate(DriftLoss * Clock.Delta);
        // The second component of hirizontalSpeed holds z, and the vertical speed is kept so that
        // the wreck still falls.
        Body.Velocity = new Vector3(hirizontalSpeed.X, Body.Velocity.Y, hirizontalSpeed.Y);
    }
}
