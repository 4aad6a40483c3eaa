namespace Darodo.Racing;

/// <summary>Won by blowing up the boss, lost when the boss gets home. Cars that finish leave the track.</summary>
public sealed class HuntManager : LapRules
{
    public CarInfo? cBoss { get; private set; }
    public bool bossKilled { get; private set; }

    /// <summary>A hunter is usually behind the prey.</summary>
    protected override IEnumerable<CarInfo> Ranking => base.Ranking.OrderByDescending(car => car == Winner);

    CarInfo? Winner => bossKilled ? sceneManager.carsInfo[0] : cBoss;

    public override void Init()
    {
        base.Init();
        cBoss = sceneManager.carsInfo.FindLast(car => car.aiType == AIType.Boss);
        CarInfo.carExploded += CarExploded;
    }

    public void CarExploded(CarInfo ciCar)
    {
        if (ciCar == cBoss)
            End(killed: true);
    }

    protected override void CarFinishedRace(CarInfo car)
    {
        car.Node.Root.Active = false;
        // With nobody to hunt, the player's own finish has to end the race.
        if (car.carInfoIndex == (cBoss?.carInfoIndex ?? 0))
            End(killed: false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CarInfo.carExploded -= CarExploded;
    }

    /// <summary>Only the first outcome counts: a killed boss respawns and drives on behind the results.</summary>
    void End(bool killed)
    {
        if (!raceRunning)
            return;
        bossKilled = killed;
        Winner?.finishedTime = raceTime;
        RaceEnded();
    }
}
