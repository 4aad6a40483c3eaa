namespace Darodo.Playtest;

public sealed partial class Playtester
{
    public const float LongestRace = 900;

    /// <summary>Starts a race without the menus, on a new profile if there is none, and waits for GO.</summary>
    public SceneManager StartRace(RaceSetup setup)
    {
        LoadRace(setup);
        return UntilGo();
    }

    /// <summary>The same, but only until the cars stand on the grid, before the first shot.</summary>
    public SceneManager LoadRace(RaceSetup setup)
    {
        if (Scene.Current is null)
            InstallData();
        return setup.Load();
    }

    /// <summary>Waits for the race that is loading or counting down to begin.</summary>
    public SceneManager UntilGo() => RaceSetup.UntilGo();

    /// <summary>Waits for the race to begin, and drives it until its rules end it.</summary>
    public void Autopilot(Motorist? driver = null)
    {
        var rules = UntilGo().modeManager;
        Playtest.Autopilot.Engage(driver);
        Until(() => !rules.raceRunning, "the end of the race", LongestRace);
        Frame();
    }
}
