namespace Darodo.Game;

/// <summary>Alone against the clock: a place is lost each time the time for it has passed.</summary>
public sealed class TimetrialManager : ModeManager
{
    const int LastPlace = 5;

    /// <summary>The place dropped to, and the race time at which that will be lost too.</summary>
    public event Action<int, float>? positionChanged;

    public int playerPos { get; private set; }

    protected override bool PlacesByArrival => false;

    public void PlayerLostPosition()
    {
        playerPos++;
        TqDebug.Log($"Time trial position increasing to: {playerPos}");
        sceneManager.carsInfo[0].carPosition = playerPos;
        positionChanged?.Invoke(playerPos, TimeFor(playerPos));
    }

    public override void CarFinishedLap(int carId, int lapCount)
    {
        if (Finisher(carId, lapCount) is not { } car)
            return;
        car.finishedTime = raceTime;
        if (carId == 0)
            RaceEnded();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (
            raceRunning
            && playerPos < LastPlace
            && playerPos < eventInfo.posTimes.Length
            && raceTime >= TimeFor(playerPos)
        )
            PlayerLostPosition();
    }

    /// <summary>An event that lists fewer times than places lets the player keep the first place without one.</summary>
    float TimeFor(int place) => eventInfo.posTimes[Math.Min(place, eventInfo.posTimes.Length - 1)];
}
