namespace Darodo.Racing;

/// <summary>A lap race for points: one a kill, two a revenge, and up to five for finishing.</summary>
public sealed partial class DeathmatchManager : LapRules
{
    const int Nobody = -1;
    const int KillPoints = 1;
    const int RevengePoints = 2;
    const int WinnerPoints = 5;

    int[] points = [];
    int[] revenges = []; // for each car, the car that killed it last and has not paid for it
    int finishedCars;

    public delegate void PointsChanged(int carinfoId, int points);

    public delegate void KillRevenged(CarInfo killedCar, CarInfo killerCar);

    /// <summary>Carries the car's new total.</summary>
    public static event PointsChanged? pointsChanged;

    public static event KillRevenged? killRevenged;

    /// <summary>Every kill that scores, once its points are counted.</summary>
    public static event KillRevenged? carKilled;

    protected override IEnumerable<CarInfo> Ranking =>
        sceneManager.carsInfo.OrderByDescending(car => points[car.carInfoIndex]);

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

    protected override void CarFinishedRace(CarInfo car)
    {
        int carId = car.carInfoIndex;
        points[carId] += Math.Max(WinnerPoints - finishedCars, 1);
        pointsChanged?.Invoke(carId, points[carId]);
        finishedCars++;
        base.CarFinishedRace(car);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CarInfo.carKilled -= CarKilled;
    }
}
