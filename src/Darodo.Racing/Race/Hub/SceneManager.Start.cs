/*
 * Lets the cars go and later takes the player back to the menu. StartRace switches on the cars'
 * parts through Release, at once or on a timer, while SpinWheels gives them poor grip for the
 * first moments. RaceStarted is a separate step: it marks the race as running and tells the
 * listeners, but releases no car. GoToMainMenu stops the hub, saves, ends the rules and loads the
 * menu from a short routine.
 */
using static Darodo.Racing.CarHandler;

namespace Darodo.Racing;

// Releasing the cars, and leaving the race.
public sealed partial class SceneManager
{
    const float LaunchGrip = 0.1f; // the wheels spin off the line
    const float LaunchGripSeconds = 2;
    const float LeaveDelay = 0.2f;

    static readonly ActionPart[] DrivingParts = [ActionPart.Motor, ActionPart.Life, ActionPart.Nitro];

    public event Action? raceStarted;

    /// <summary>Releases the cars. In a delayed start they leave one by one, the player last.</summary>
    public void StartRace()
    {
        bool staggered = EventInfo.startMode == StartType.Delayed && !resourceClass.tutorialMode;
        float step = staggered ? EventInfo.startDelayPerCar : 0;
        // One delay for the whole field: the basic lock plus a step per car, so in a delayed start
        // no weapon works until after the last car has left.
        float weaponDelay = GlobalClass.Instance.globals.startWeaponTimeDisabled + step * cars.Count;
        for (int i = 0; i < cars.Count; i++)
        {
            // Four cars 2 seconds apart get 0, 2 and 4 for cars 1 to 3, and 6 for the player.
            float delay = step * ((i == 0 ? cars.Count : i) - 1);
            if (!resourceClass.tutorialMode)
                Release(cars[i], delay, weaponDelay);
            SpinWheels(carsInScene[i], delay);
        }

        if (resourceClass.tutorialMode)
        {
            // Release was skipped above, so in the tutorial nitro and weapons are not switched on
            // here, and neither are the opponents.
            playerCarHandler.SetGlobalActivity(ActionPart.Motor, true);
            playerCarHandler.SetGlobalActivity(ActionPart.Life, true);
        }
    }

    public IEnumerable<Wait> ApplyTempFrictionChange(float delay, KCAxles carAxles)
    {
        yield return Wait.Seconds(delay);
        carAxles.TemporaryFrictionChange(LaunchGrip, LaunchGripSeconds);
    }

    /// <summary>The countdown has reached GO.</summary>
    public void RaceStarted()
    {
        // Set before the event fires, so listeners already see a running race. It also lets
        // OnFrame begin checking the gate screen.
        raceRunning = true;
        raceStarted?.Invoke();
        GlobalClass.Instance.cameFromRace = true;
        guicontrollers.instance?.menuIsOff = false;
        foreach (var car in carsInScene)
            car.GetBelow<CarShadowController>()?.ResetVerticalOffset();
        CarVisual.raceStarted = true;
    }

    public void SwitchAutoPilot() => playerCarHandler.SwitchPlayerAuto();

    public void GoToMainMenu()
    {
        // Stops the refreshes in OnFrame before the race is wound up.
        IsActive = false;
        GlobalClass.Instance.isPause = true;
        resourceClass.AfterRaceSaves(PlayerStatistics.Instance.SaveStats());
        modeManager.RaceQuit();
        CleanObjects();
        StartRoutine(LoadLevelAfterDelay(LeaveDelay, LoadingManager.MenuLevel));
    }

    public IEnumerable<Wait> LoadLevelAfterDelay(float waitTime, int levelId)
    {
        yield return Wait.Seconds(waitTime);
        LoadingManager.LoadThroughLoader(levelId);
    }

    public void CleanObjects() => TqDebug.Log("cleanObjects() fn");

    void Release(CarHandler car, float delay, float weaponDelay)
    {
        // Under other start modes nothing is switched on here.
        if (EventInfo.startMode is not (StartType.Standing or StartType.Delayed))
            return;
        foreach (var part in DrivingParts)
        {
            if (EventInfo.startMode == StartType.Standing)
                car.SetGlobalActivity(part, true);
            else
                car.SetDelayedGlobalActivity(part, true, delay);
        }
        car.SetDelayedGlobalActivity(ActionPart.Weapon, true, weaponDelay);
    }

    void SpinWheels(Node car, float delay)
    {
        if (car.Get<KCAxles>() is not { } axles)
            return;
        if (EventInfo.startMode == StartType.Standing)
            axles.TemporaryFrictionChange(LaunchGrip, LaunchGripSeconds);
        else
            StartRoutine(ApplyTempFrictionChange(delay, axles));
    }
}
