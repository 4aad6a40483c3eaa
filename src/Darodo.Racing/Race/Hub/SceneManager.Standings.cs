namespace Darodo.Racing;

// Distances along the road, places, and the screen on the gate.
public sealed partial class SceneManager
{
    const float DistanceInterval = 0.1f;
    const float PlaceInterval = 0.2f;
    const float GateInterval = 3;
    const float GateSightDistance = 1000;

    float timer1; // when distances are next refreshed
    float timer2; // when the player's place is
    float timer3; // when the gate screen was last checked
    bool prevGState;

    public event Action<int>? positionChangedListener;

    /// <summary>Metres from the first crossing of the line, as of the last refresh; negative on the grid.</summary>
    public float GetCurrentCarDistance(int id) => IsCar(id) ? carDistanceStack[id] : 0;

    /// <summary>Metres into the car's current lap.</summary>
    public float GetCarUniformDistance(int id) => IsCar(id) ? carDistanceStack[id] - LapsBehind(id) : 0;

    public float GetDistanceLeft(int id) => IsCar(id) ? GetRaceDistance() - carDistanceStack[id] : 0;

    public float GetRaceDistance() => LapLength * totalLaps;

    public int GetCurrentLap(int carIndex) => carsInfo[carIndex].LapNumber;

    public void CalculateCarDistances()
    {
        for (int i = 0; i < cars.Count; i++)
            carDistanceStack[i] =
                cars[i].aiDriverController.CarDistance() + LapLength * (carsInfo[i].MeasuredLap - 1);
    }

    /// <summary>Finished cars count as ahead, except in survival, where they are gone. Tied cars take the worse place.</summary>
    public void CalculateCarPosition(int id, bool accurately)
    {
        if (!IsCar(id) || carsInfo[id].hasFinished || waypoints.Count < 2)
            return;
        if (accurately)
            CalculateCarDistances();

        bool finishedAreGone = EventInfo.raceMode == RaceType.Survival;
        int place = totalCars;
        for (int other = 0; other < cars.Count; other++)
            if (carsInfo[other].hasFinished ? finishedAreGone : carDistanceStack[id] > carDistanceStack[other])
                place--;

        if (id == 0 && place != carsInfo[0].carPosition)
            positionChangedListener?.Invoke(place);
        carsInfo[id].carPosition = place;
    }

    public void CheckGateScreen()
    {
        bool near = LapLength - GetCarUniformDistance(0) < GateSightDistance;
        if (near == prevGState)
            return;
        prevGState = near;

        int lap = GetCurrentLap(0);
        GateScreenChanger.Instance?.ChangeScreenState(FormGateText(near || lap == 0 ? lap : lap - 1));
    }

    /// <summary>What the gate tells a driver who is about to complete a lap.</summary>
    public GateScreenChanger.GateText FormGateText(int lap) =>
        lap <= 0 ? GateScreenChanger.GateText.Start
        : lap >= totalLaps ? GateScreenChanger.GateText.Finish
        : lap == totalLaps - 1 ? GateScreenChanger.GateText.LastLap
        : GateScreenChanger.GateText.HurryUp;

    protected override void OnFrame()
    {
        if (!IsActive)
            return;
        float now = Clock.Now;
        if (now > timer1)
        {
            CalculateCarDistances();
            timer1 = now + DistanceInterval;
        }
        if (checkPos && now > timer2)
        {
            CalculateCarPosition(0, accurately: false);
            timer2 = now + PlaceInterval;
        }
        if (raceRunning && now > timer3 + GateInterval)
        {
            CheckGateScreen();
            timer3 = now;
        }
    }

    float LapsBehind(int id) => LapLength * (carsInfo[id].LapNumber - 1);
}
