namespace Darodo.Developer;

/// <summary>Rests a short-lived effect while it is behind the camera, and removes it when its time is up.</summary>
public sealed class optimizeParticleEmitter : DistanceOptimiser
{
    const float WakingRange = 200;

    /// <summary>The time counts from the effect's start rather than the game's.</summary>
    public bool isTimer;
    public float _time = 1.5f;

    float _initTime;

    protected override void OnStart() => _initTime = isTimer ? Clock.Now : 0;

    protected override void OnFrame()
    {
        if (IsDue(3))
        {
            if (Depth > 0 && IsAboutInView && Range < WakingRange)
                SwitchTo(true);
            else if (Depth < 0)
                SwitchTo(false);
        }
        if (Clock.Now > _initTime + _time)
            Node.Destroy();
    }

    protected override void Show(bool shown)
    {
        var emitter = Node.Require<ParticleEmitter>();
        emitter.Enabled = shown;
        if (shown)
            emitter.Play();
    }
}
