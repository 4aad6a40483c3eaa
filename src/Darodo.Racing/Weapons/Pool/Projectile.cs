namespace Darodo.Racing;

/// <summary>A shot that moves once a frame, and finds what it hits by a ray along the way it came.</summary>
public abstract class Projectile : ActivityController
{
    public int layerForCollision = Hits.ShotMask;

    readonly List<Renderer> renderers = [];
    readonly ShotPath path;
    float myDist;
    bool isEnable = true;
    float freeFrom;

    protected Projectile() => path = new(Stops);

    public GunInfo OwnerGunInfo { get; set; } = null!;
    public int OwnerCar { get; set; }

    protected bool IsFlying { get; private set; }
    protected float DistanceFlown => myDist;

    /// <summary>How long it rests after a flight before the pool may hand it out again, while its smoke clears.</summary>
    protected virtual float RestSeconds => 0;

    public override bool IsEnable() => isEnable || Clock.Now < freeFrom;

    public override void ActivateObject(bool flag)
    {
        foreach (var renderer in renderers)
            Show(renderer, flag);
        isEnable = flag;
        if (flag)
            return;
        freeFrom = Clock.Now + RestSeconds;
        Node.Position = Vector3.Zero;
    }

    protected override void OnCreated() => Node.CollectBelow(renderers);

    protected sealed override void OnFrame()
    {
        if (IsFlying)
            Fly();
    }

    /// <summary>One frame of the flight.</summary>
    protected abstract void Fly();

    /// <param name="muzzle">Where the first sweep begins, if the shot starts some way ahead of it.</param>
    protected void BeginFlight(Vector3? muzzle = null)
    {
        IsFlying = true;
        path.Begin(muzzle ?? Node.Position);
        myDist = 0;
    }

    /// <summary>Ends the flight, and goes back to the pool.</summary>
    protected void EndFlight()
    {
        IsFlying = false;
        if (InstanceResource.instance is { } pool)
            pool.DestroyInstanceResource(Node);
        else
            Node.Destroy();
    }

    /// <summary>Moves on for one frame. Answers false once that takes it beyond the gun's range.</summary>
    protected bool Advance(Vector3 direction, float speed)
    {
        float step = speed * Clock.Delta;
        Node.Position += direction * step;
        myDist += step;
        return myDist <= OwnerGunInfo.projectileRange;
    }

    /// <summary>Finds what lies on the way since the last sweep. The shot passes through the shooter's own car.</summary>
    protected bool Sweep(out RayHit hit) =>
        path.Sweep(Node.Position, layerForCollision, triggers: true, out hit);

    bool Stops(Node met) => Hits.VictimOf(met)?.carInfoIndex != OwnerCar;

    static void Show(Renderer renderer, bool shown)
    {
        // Switching an emitter off would wipe the smoke that still hangs in the air.
        if (renderer is not ParticleEmitter emitter)
            renderer.Enabled = shown;
        else if (shown)
            emitter.Play();
        else
            emitter.Stop();
    }
}
