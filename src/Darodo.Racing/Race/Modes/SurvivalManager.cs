/*
 * Takes the last-placed car out of the race whenever the countdown runs out, whatever lap it is
 * on. Init loads one interval into raceTime, UpdateTime counts it down, and OnFrame reloads it and
 * calls EliminateCar. The race ends when the player is eliminated or no opponent is left.
 */
namespace Darodo.Racing;

/// <summary>The last car drops out each time the clock, which here counts down, runs out.</summary>
public sealed class SurvivalManager : ModeManager
{
    public delegate void CarEliminated(string carname);

    /// <summary>An opponent is out and the race goes on.</summary>
    public event CarEliminated? carEliminatedListener;

    /// <summary>Opponents still racing.</summary>
    public int activeCars { get; private set; }

    public override void Init()
    {
        base.Init();
        raceTime = eventInfo.eliminationInterval;
        activeCars = sceneManager.resourceClass.totalCarsInEvent;
    }

    public override void UpdateTime() => raceTime -= Clock.Delta;

    public void EliminateCar()
    {
        var last = LastCar();
        last.hasFinished = true;
        activeCars--;

        if (last.carInfoIndex == 0 || activeCars <= 0)
        {
            sceneManager.playerCarHandler.MoveAfterFinish();
            // The count is negative only if there were no opponents to begin with; then the race
            // ends without an explosion.
            if (activeCars >= 0)
                last.Explode(Vector3.Zero, WeaponType.RocketLauncher, false);
            RaceEnded();
            return;
        }

        carEliminatedListener?.Invoke(
            EnumHandler.IsMultiplayer(SeasonController.eventType) ? last.playerName : last.OwnerName
        );
        sceneManager.SoftCarRemove(last);
        last.Node.Active = false;
        PlaySound("ELIM");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!raceRunning || raceTime > 0)
            return;
        // Adding keeps the overshoot: with an interval of 30, a clock at -0.02 restarts at 29.98.
        raceTime += eventInfo.eliminationInterval;
        EliminateCar();
    }

    CarInfo LastCar()
    {
        // Positions are recalculated first, since the choice rests on them; at least one car must
        // still be racing.
        var racing = sceneManager.carsInfo.FindAll(car => !car.hasFinished);
        foreach (var car in racing)
            sceneManager.CalculateCarPosition(car.carInfoIndex, accurately: true);
        return racing.MaxBy(car => car.carPosition)!;
    }
}
