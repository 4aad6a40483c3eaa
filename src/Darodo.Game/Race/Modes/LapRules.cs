namespace Darodo.Game;

/// <summary>The rules of a race that is run over a number of laps. Unless a mode says otherwise, the player's finish ends it.</summary>
public abstract class LapRules : ModeManager
{
    const float StragglerSpeed = 60; // m/s at which a car still racing at the end is taken to finish

    /// <summary>Whether a car's place is settled as it crosses the finish line.</summary>
    protected virtual bool PlacesByArrival => true;

    public sealed override void CarFinishedLap(int carId, int lapCount)
    {
        var car = sceneManager.carsInfo[carId];
        if (car.hasFinished)
            return;
        base.CarFinishedLap(carId, lapCount);
        if (lapCount <= sceneManager.totalLaps)
            return;
        sceneManager.cars[carId].MoveAfterFinish();
        if (PlacesByArrival)
            sceneManager.CalculateCarPosition(carId, accurately: true);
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

    protected override void RaceEnded()
    {
        base.RaceEnded();
        CalculateAllCarsPositions();
    }

    /// <summary>Gives the cars that are still racing their places and an estimated time.</summary>
    void CalculateAllCarsPositions()
    {
        sceneManager.checkPos = false;
        foreach (var car in sceneManager.carsInfo.Where(car => !car.hasFinished))
        {
            if (PlacesByArrival)
                sceneManager.CalculateCarPosition(car.carInfoIndex, accurately: true);
            if (car.finishedTime == 0)
                car.finishedTime = raceTime + sceneManager.GetDistanceLeft(car.carInfoIndex) / StragglerSpeed;
        }
    }
}
