/*
 * Follows the tutorial race from a milestone at its start, through steps, failure and skip, to the
 * return to the main menu, by way of static events and the active listener.
 */
namespace Darodo.Menus;

/// <summary>Reports the steps of the tutorial race.</summary>
public sealed class TutorialRaceAnalytics() : AnalyticsListener<TutorialRaceAnalytics>(Subscribe)
{
    protected override void OnStart() => SendMilestoneOnce("RaceTutShown", "tutorial_race_start");

    static void Subscribe()
    {
        UITutorial.raceTutorialStep += step => Active?.RaceTutorialStep(step);
        TutorialEndMenu.simulationFailed += () => Active?.SendEvent("tutorial", "race", "step_9");
        TutorialEndMenu.loadMainMenu += () => Active?.SendEvent("milestone", "tutorial_race_unload");
        PauseMenu.skipEvent += () => Active?.SendEvent("tutorial", "race", "skip");
        PauseMenu.screenActivated += View("popup_race_tutorial_pause");
    }

    void RaceTutorialStep(int step)
    {
        // Step 0 also opens the screen and is labelled "start"; later ones keep their number, so 4
        // gives "step_4".
        if (step == 0)
            SendScreen("screen_race_tutorial");
        SendEvent("tutorial", "race", step == 0 ? "start" : $"step_{step}");
    }
}
