namespace Darodo.Playtest;

/// <summary>Watches how fast the rivals are: beside what their cars can do, and beside the player when they pass.</summary>
public sealed class RivalWatch : Component
{
    const float RacingSpeed = 100 / 3.6f; // m/s; anybody may pass a slower player at will
    const float Respawn = 20; // metres in one step

    readonly SceneManager hub = SceneManager.Instance!;
    float[] topSpeeds = [];
    float[] leads = [];

    /// <summary>The highest speed of any rival, its nitro included, as a multiple of its car's own top speed.</summary>
    public float Fastest { get; private set; }

    /// <summary>For each time that a rival passed a player at speed, by how many km/h it was faster.</summary>
    public List<float> Passes { get; } = [];

    protected override void OnStart()
    {
        topSpeeds = [.. hub.cars.Select(car => car.MaxSpeed)];
        leads = [.. hub.cars.Select(car => LeadOf(car))];
    }

    protected override void OnPhysicsStep()
    {
        if (!hub.modeManager.raceRunning)
            return;
        float player = hub.cars[0].GetSpeed();
        for (int rival = 1; rival < topSpeeds.Length; rival++)
        {
            float speed = hub.cars[rival].GetSpeed();
            Fastest = MathF.Max(Fastest, speed / topSpeeds[rival]);
            float before = leads[rival];
            float lead = leads[rival] = LeadOf(hub.cars[rival]);
            if (player > RacingSpeed && before < 0 && lead >= 0 && lead - before < Respawn)
                Passes.Add((speed - player) * 3.6f);
        }
    }

    float LeadOf(CarHandler car) =>
        hub.GetCurrentCarDistance(car.carInfo.carInfoIndex) - hub.GetCurrentCarDistance(0);
}
