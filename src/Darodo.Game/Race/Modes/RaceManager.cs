namespace Darodo.Game;

/// <summary>The classic race: cars are placed as they arrive, and the player's arrival ends it.</summary>
public sealed class RaceManager : ModeManager
{
    public override void CarFinishedLap(int carId, int lapCount)
    {
        if (Finisher(carId, lapCount) is not { } car)
            return;
        if (raceRunning)
            car.finishedTime = raceTime;
        if (carId == 0)
            RaceEnded();
    }

    protected override void RaceEnded()
    {
        base.RaceEnded();
        CalculateAllCarsPositions();
    }
}
