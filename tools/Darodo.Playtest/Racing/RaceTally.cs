namespace Darodo.Playtest;

/// <summary>Watches a race and counts what happens in it.</summary>
public sealed class RaceTally : Component
{
    const ulong HashPrime = 1099511628211;

    ulong hash = 14695981039346656037;

    public int Kills { get; private set; }

    /// <summary>Each time a car had to be put back on the road: which car, why, and where on the lap.</summary>
    public List<(int Car, AIRespawnBehaviour.Mishap Mishap, float Distance)> Rescues { get; } = [];

    /// <summary>The race times at which the player crossed the line.</summary>
    public List<float> Crossings { get; } = [];

    /// <summary>Of every car's position and health in every physics step so far.</summary>
    public string Hash => hash.ToString("x16");

    public static RaceTally Start() => new Node("Tally").Add<RaceTally>();

    public int Count(AIRespawnBehaviour.Mishap mishap) => Rescues.Count(rescue => rescue.Mishap == mishap);

    protected override void OnEnabled()
    {
        CarInfo.carKilled += NoteKill;
        CarInfo.lapCountChanged += NoteLap;
        AIRespawnBehaviour.Rescuing += NoteRescue;
    }

    protected override void OnDisabled()
    {
        CarInfo.carKilled -= NoteKill;
        CarInfo.lapCountChanged -= NoteLap;
        AIRespawnBehaviour.Rescuing -= NoteRescue;
    }

    protected override void OnPhysicsStep()
    {
        foreach (var car in SceneManager.Instance.carsInfo)
        {
            var at = car.Node.Position;
            foreach (float value in (ReadOnlySpan<float>)[at.X, at.Y, at.Z, car.health])
                hash = (hash ^ BitConverter.SingleToUInt32Bits(value)) * HashPrime;
        }
    }

    void NoteKill(CarInfo victim, CarInfo killer) => Kills += victim == killer ? 0 : 1;

    void NoteLap(int car, int lap)
    {
        if (car == 0)
            Crossings.Add(SceneManager.Instance.modeManager.raceTime);
    }

    void NoteRescue(CarInfo car, AIRespawnBehaviour.Mishap mishap) =>
        Rescues.Add((car.carInfoIndex, mishap, SceneManager.Instance.GetCarUniformDistance(car.carInfoIndex)));
}
