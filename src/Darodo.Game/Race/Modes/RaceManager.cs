namespace Darodo.Game;

/// <summary>The classic race: cars are placed as they arrive, and the player's arrival ends it.</summary>
public sealed class RaceManager : LapRules
{
    protected override void CarFinishedRace(CarInfo car)
    {
        // A car that gets home after the end keeps its estimated time.
        if (raceRunning)
            base.CarFinishedRace(car);
    }

    protected override void RaceEnded()
    {
        base.RaceEnded();
        CalculateAllCarsPositions();
    }
}
