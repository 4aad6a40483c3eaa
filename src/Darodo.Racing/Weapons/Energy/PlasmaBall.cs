namespace Darodo.Racing;

/// <summary>Sends a wave all round the car, which strikes half a second after the shot.</summary>
public sealed class PlasmaBall : TrackWeapon
{
    const float WaveDelay = 0.5f;
    const float WaveSpeed = 1.25f;

    public Template? explosionPrefab;
    public Node muzzle = null!;

    ExplosionSphere? visualFX;

    protected override string ShootSoundName => "PB_SH";

    public override void Init()
    {
        base.Init();
        visualFX ??= explosionPrefab
            ?.Instantiate(muzzle.Position, muzzle.Rotation, muzzle)
            .Get<ExplosionSphere>();
    }

    public override bool FireProjectile()
    {
        GenerateWave();
        return true;
    }

    public void GenerateWave()
    {
        if (IsInCameraView(Node.Position))
            visualFX?.PlayFX(WaveSpeed);
        StartRoutine(AffectAfter(WaveDelay));
    }

    public void AffectCars()
    {
        // A copy: a kill may take a car off the aim list.
        foreach (var actor in aimList.ToArray())
        {
            if (!actor.IsAlive() || actor.IsImmortal || actor.carInfoIndex == OwnerCar)
                continue;
            var place = actor.Node.Position;
            if (Vector3.Distance(place, Node.Position) >= Gun.damageArea)
                continue;
            Hits.Hurt(actor, Gun, OwnerCar, muzzle.Position, type);
            actor.ApplyForce(
                Gun.hitForce,
                place + Direction.Up + 1.5f * (muzzle.Position - place).Unit(),
                Gun.damageArea
            );
        }
    }

    IEnumerable<Wait> AffectAfter(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        AffectCars();
        PlayShootSound();
    }

    /// <summary>A wave from just behind the camera still reaches into the picture.</summary>
    bool IsInCameraView(Vector3 position) =>
        CameraSight.IsInCameraView(position)
        || Camera.Main?.Node is { } eye
            && Vector3.Distance(eye.Position, position) <= MathF.Min(Gun.maxAimingDistance, CameraSight.Reach);
}
