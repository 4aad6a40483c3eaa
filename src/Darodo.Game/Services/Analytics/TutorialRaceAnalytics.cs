/*
 * Sends the tutorial race's progress: a once-only milestone on start, then an event for each step,
 * failure, unload or skip announced while the component is enabled.
 */
namespace Darodo.Game;

/// <summary>Reports the steps of the tutorial race.</summary>
public sealed class TutorialRaceAnalytics : AnalyticsListener
{
    protected override void OnStart() => SendMilestoneOnce("RaceTutShown", "tutorial_race_start");

    protected override void Subscribe()
    {
        On<UITutorial>(nameof(UITutorial.raceTutorialStep), RaceTutorialStep);
        Count<TutorialEndMenu>(nameof(TutorialEndMenu.simulationFailed), "tutorial", "race", "step_9");
        Count<TutorialEndMenu>(nameof(TutorialEndMenu.loadMainMenu), "milestone", "tutorial_race_unload");
        Count<PauseMenu>(nameof(PauseMenu.skipEvent), "tutorial", "race", "skip");
        View<PauseMenu>("popup_race_tutorial_pause");
    }

    void RaceTutorialStep(int step)
    {
        // Step 0 is the beginning, so it also reports the screen and is named start; step 3 is
        // sent as step_3.
        if (step == 0)
            SendScreen("screen_race_tutorial");
        SendEvent("tutorial", "race", step == 0 ? "start" : $"step_{step}");
    }
}
