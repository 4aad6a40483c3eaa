namespace Darodo.Racing;

/// <summary>The rules of a race that is run over a number of laps. Unless a mode says otherwise, the player's finish ends it.</summary>
public abstract class LapRules : ModeManager
{
    const float StragglerSpeed = 60; // m/s at which a car still racing at the end is taken to finish

    /// <summary>All cars from the first place to the last, once the race is over and each has its time.</summary>
    protected virtual IEnumerable<CarInfo> Ranking =>
        sceneManager
            .carsInfo.OrderBy(car => car.finishedTime)
            .ThenByDescending(car => sceneManager.GetCurrentCarDistance(car.carInfoIndex));

    public sealed override void CarFinishedLap(int carId, int lapCount)
    {
        var car = sceneManager.carsInfo[carId];
        if (car.hasFinished)
            return;
        base.CarFinishedLap(carId, lapCount);
        if (lapCount <= sceneManager.totalLaps)
            return;
        sceneManager.cars[carId].MoveAfterFinish();
        car.hasFinished = true;
        // A car that gets home after the end keeps its estimated time.
        if (car.finishedTime == 0)
            car.finishedTime = raceTime;
        CarFinishedRace(car);
    }

    protected virtual void CarFinishedRace(CarInfo car)
    {
        if (car.IsPlayer && raceRunning)
            RaceEnded();
    }

    /// <summary>Settles times and places for good, and only then tells: what is announced, shown and paid all goes by them.</summary>
    protected override void RaceEnded()
    {
        sceneManager.checkPos = false;
        sceneManager.CalculateCarDistances();
        foreach (var car in sceneManager.carsInfo.Where(car => car.finishedTime == 0))
        {
            float left = MathF.Max(sceneManager.GetDistanceLeft(car.carInfoIndex), 0);
            car.finishedTime = raceTime + left / StragglerSpeed;
        }
        foreach (var (place, car) in Ranking.Index())
            car.carPosition = place;
        base.RaceEnded();
    }
}
