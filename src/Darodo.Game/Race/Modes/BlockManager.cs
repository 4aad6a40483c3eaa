namespace Darodo.Game;

/// <summary>A lap race in which the event may take the brakes away.</summary>
public sealed class BlockManager : ModeManager
{
    public override void Init()
    {
        base.Init();
        guicontrollers.instance?.bBrakesActive = eventInfo.breaksAreOn;
    }

    public override void CarFinishedLap(int carId, int lapCount)
    {
        if (Finisher(carId, lapCount) is not { } car)
            return;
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
