namespace Darodo.Game;

/// <summary>A lap race for points: one a kill, two a revenge, and up to five for finishing.</summary>
public sealed class DeathmatchManager : ModeManager
{
    const int Nobody = -1;
    const int KillPoints = 1;
    const int RevengePoints = 2;
    const int WinnerPoints = 5;

    int[] points = [];
    int[] revenges = []; // for each car, the car that killed it last and has not paid for it
    int finishedCars;

    /// <summary>A car's index and its new total.</summary>
    public static event Action<int, int>? pointsChanged;

    /// <summary>The victim, then the killer.</summary>
    public static event Action<CarInfo, CarInfo>? killRevenged;

    /// <summary>The victim, then the killer; raised once the points are counted.</summary>
    public static event Action<CarInfo, CarInfo>? carKilled;

    public int[] getPoints() => points;

    public override void Init()
    {
        base.Init();
        points = new int[sceneManager.carsInfo.Count];
        revenges = [.. points.Select(_ => Nobody)];
        CarInfo.carKilled += CarKilled;
    }

    public void CarKilled(CarInfo killedCar, CarInfo killerCar)
    {
        var (victim, killer) = (killedCar.carInfoIndex, killerCar.carInfoIndex);
        if (victim == killer)
            return;

        bool isRevenge = revenges[killer] == victim;
        points[killer] += isRevenge ? RevengePoints : KillPoints;
        if (isRevenge)
        {
            revenges[killer] = Nobody;
            killRevenged?.Invoke(killedCar, killerCar);
            killerCar.carAchievementStats?.numberOfRevenges += 1;
        }
        revenges[victim] = killer;
        carKilled?.Invoke(killedCar, killerCar);
        pointsChanged?.Invoke(killer, points[killer]);
    }

    public override void CarFinishedLap(int carId, int lapCount)
    {
        if (Finisher(carId, lapCount) is not { } car)
            return;
        car.finishedTime = raceTime;
        points[carId] += Math.Max(WinnerPoints - finishedCars, 1);
        pointsChanged?.Invoke(carId, points[carId]);
        finishedCars++;
        if (carId == 0)
            RaceEnded();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CarInfo.carKilled -= CarKilled;
    }
}
