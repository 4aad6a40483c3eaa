namespace Darodo.Racing.Tests;

/// <summary>A real race scene, with ways to decide its course without driving it.</summary>
public abstract class RaceTest : GameTest
{
    protected static SceneManager Hub => SceneManager.Instance!;
    protected static ModeManager Rules => Hub.modeManager;

    /// <summary>Starts the clock at once and leaves the cars standing, so that only the test moves them on.</summary>
    protected void BeginStanding(RaceSetup setup)
    {
        setup.Load();
        Hub.MainCamera.Node.Require<StartCamera>().Enabled = false;
        Hub.RaceStarted();
        foreach (var car in Hub.carsInfo)
            car.LapNumber = 1;
    }

    protected static void CrossLine(params int[] cars)
    {
        foreach (int car in cars)
            Hub.carsInfo[car].LapNumber++;
    }

    protected static void Kill(int victim, int by)
    {
        var car = Hub.carsInfo[victim];
        Hub.cars[victim].SetGlobalActivity(CarHandler.ActionPart.Life, true);
        car.TakeDamage(1e7f, 1, 1, by, car.Node.Position, WeaponType.RocketLauncher);
    }
}
