namespace Darodo.Racing;

/// <summary>Alone against the clock: a place is lost each time the time for it has passed.</summary>
public sealed class TimetrialManager : LapRules
{
    const int LastPlace = 5;

    /// <param name="timeToNextPos">The race time at which this place will be lost too.</param>
    public delegate void PositionChanged(int pos, float timeToNextPos);

    public event PositionChanged? positionChanged;

    public int playerPos { get; private set; }

    /// <summary>The clock has placed the player already.</summary>
    protected override IEnumerable<CarInfo> Ranking => [];

    public void PlayerLostPosition()
    {
        playerPos++;
        TqDebug.Log($"Time trial position increasing to: {playerPos}");
        sceneManager.carsInfo[0].carPosition = playerPos;
        positionChanged?.Invoke(playerPos, TimeFor(playerPos));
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
