namespace Darodo.Playtest;

/// <summary>Plays a new player's first quarter of an hour by clicks and keys, doing only what the screen asks for.</summary>
public sealed class Newcomer(Playtester game)
{
    const float ReadingSeconds = 2;
    const int MostClicks = 60;

    /// <summary>What a screen may ask to have clicked, the topmost first.</summary>
    static readonly string[] Prompts =
    [
        "Next frame",
        "Curator button",
        "Tutorial target",
        "yes",
        "continue",
        "ok",
        "Buy car",
        "GO RACE",
    ];

    /// <summary>Is told the name of each moment that is worth a picture.</summary>
    public Action<string> Watcher { get; init; } = _ => { };

    static TutorialPanel? Guide => TutorialPanel.instance.IfAlive();

    /// <summary>From an empty data folder to the garage, with one race won and the first upgrade installed.</summary>
    public void PassEverything()
    {
        Arrive();
        FollowGuide();
        WinRace();
        FollowGuide();
        game.Click("b_Back");
        game.Until("Home");
        game.Wait(1);
    }

    /// <summary>Launches the game and waits for the menu, taking the tutorial race if it comes first.</summary>
    public void Arrive()
    {
        LeaveTheLogos();
        ReachTheMenu();
    }

    /// <summary>Launches the game and waits for the tutorial race or the menu.</summary>
    public void LeaveTheLogos()
    {
        game.Launch();
        game.Until(
            () => Scene.CurrentIndex is LoadingManager.TutorialLevel or LoadingManager.MenuLevel,
            "the start-up to end",
            seconds: 120
        );
    }

    /// <summary>Takes the tutorial race, if that is where the logos led.</summary>
    public void ReachTheMenu()
    {
        if (Scene.CurrentIndex == LoadingManager.TutorialLevel)
            new TutorialPupil(game).Pass();
        game.Until(() => Scene.CurrentIndex == LoadingManager.MenuLevel, "the menu");
        game.Wait(1);
    }

    /// <summary>What the screen asks to have clicked now, if anything.</summary>
    public string? Prompt() => Array.Find(Prompts, game.CanClick);

    /// <summary>Follows the guided tutorial until it starts a race, hands the menu back, or shows the given step.</summary>
    public void FollowGuide(TutorialPanel.TutorialStep? upTo = null)
    {
        for (int clicks = 0; clicks < MostClicks; clicks++)
        {
            bool IsOver() => Guide is not { Node.Active: true } guide || guide.CurrentStepView() is null;

            game.Wait(ReadingSeconds);
            game.Until(() => IsOver() || Prompt() is not null, $"a way on from {Guide?.currentStep}");
            if (IsOver() || Guide!.currentStep == upTo)
                return;
            game.Wait(ReadingSeconds);
            if (Prompt() is not { } prompt)
                continue;
            Watcher($"{Guide!.currentStep}-{prompt.Replace(' ', '-')}".ToLowerInvariant());
            game.Click(prompt);
        }
        throw new PlaytestFailure($"The tutorial goes round in circles at {Guide?.currentStep}.");
    }

    /// <summary>Drives the race that is loading by keys, and collects what it pays.</summary>
    public void WinRace()
    {
        game.Autopilot();
        game.ClickThroughResults();
    }
}
