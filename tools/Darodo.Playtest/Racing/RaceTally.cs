namespace Darodo.Playtest;

/// <summary>Watches a race and counts what happens in it.</summary>
public sealed class RaceTally : Component
{
    public sealed record Rescue(int Car, AIRespawnBehaviour.Mishap Mishap, float Distance, WeaponType LastHit);

    const float HitMemory = 5; // seconds
    const ulong HashPrime = 1099511628211;

    readonly Dictionary<CarInfo, (WeaponType Weapon, float Time)> lastHits = [];

    ulong hash = 14695981039346656037;

    public int Kills { get; private set; }

    /// <summary>Each time a car had to be put back on the road: which car, why, where on the lap, and what had just hit it.</summary>
    public List<Rescue> Rescues { get; } = [];

    /// <summary>The times at which the player crossed the line.</summary>
    public List<float> Crossings { get; } = [];

    /// <summary>Of every car's position and health in every physics step so far.</summary>
    public string Hash => hash.ToString("x16");

    public static RaceTally Start() => new Node("Tally").Add<RaceTally>();

    public int Count(AIRespawnBehaviour.Mishap mishap) => Rescues.Count(rescue => rescue.Mishap == mishap);

    protected override void OnCreated()
    {
        foreach (var car in SceneManager.Instance!.carsInfo)
            car.CamAffected += (weapon, _) =>
            {
                if (weapon != WeaponType.Hit || LastHit(car) == WeaponType.None)
                    lastHits[car] = (weapon, Clock.Now);
            };
    }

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
        foreach (var car in SceneManager.Instance!.carsInfo)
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
            Crossings.Add(Clock.Now);
    }

    void NoteRescue(CarInfo car, AIRespawnBehaviour.Mishap mishap) =>
        Rescues.Add(
            new(
                car.carInfoIndex,
                mishap,
                SceneManager.Instance!.GetCarUniformDistance(car.carInfoIndex),
                LastHit(car)
            )
        );

    WeaponType LastHit(CarInfo car) =>
        lastHits.TryGetValue(car, out var hit) && Clock.Now - hit.Time < HitMemory
            ? hit.Weapon
            : WeaponType.None;
}
