namespace Darodo.Playtest;

/// <summary>Watches how fast the rivals are beside what their cars can do.</summary>
public sealed class RivalWatch : Component
{
    readonly SceneManager hub = SceneManager.Instance!;
    float[] topSpeeds = [];

    /// <summary>The highest speed of any rival, its nitro included, as a multiple of its car's own top speed.</summary>
    public float Fastest { get; private set; }

    protected override void OnStart() => topSpeeds = [.. hub.cars.Select(car => car.MaxSpeed)];

    protected override void OnPhysicsStep()
    {
        if (!hub.modeManager.raceRunning)
            return;
        for (int rival = 1; rival < topSpeeds.Length; rival++)
            Fastest = MathF.Max(Fastest, hub.cars[rival].GetSpeed() / topSpeeds[rival]);
    }
}
