namespace Darodo.Racing;

/// <summary>One against one: whichever car is home first ends the race.</summary>
public sealed class DuelManager : LapRules
{
    protected override void CarFinishedRace(CarInfo car)
    {
        if (raceRunning)
            RaceEnded();
    }

    protected override void RaceEnded()
    {
        base.RaceEnded();
        foreach (var car in sceneManager.cars)
            car.MoveAfterFinish();
        foreach (var car in sceneManager.carsInfo)
            car.hasFinished = true;
    }
}
