using static Darodo.Racing.UITutorial;

namespace Darodo.Playtest;

/// <summary>Takes the tutorial race by keys alone, doing what each hint asks once it has had time to read it.</summary>
public sealed class TutorialPupil(Playtester game)
{
    const float LessonPatience = 120;

    /// <summary>How long each hint is read before it is followed.</summary>
    public float ReadingSeconds { get; init; } = 2;

    /// <summary>Is told the name of each moment that is worth a picture.</summary>
    public Action<string> Watcher { get; init; } = _ => { };

    static UITutorial Overlay => (UITutorial)guicontrollers.Instance!.uiMode;

    /// <summary>From the fly-past to the first hint.</summary>
    public void Begin()
    {
        game.Until(
            () => TutorialBeginMenu.Instance is { isActive: true },
            "the tutorial's begin screen",
            seconds: 60
        );
        game.Wait(1);
        Watcher("begin");
        game.Press(Key.Return);
        game.Until(() => Overlay.stage == TutorialStage.Driving, "the first lesson");
    }

    /// <summary>From the fly-past to the congratulations.</summary>
    public void Pass()
    {
        Begin();
        Learn(TutorialStage.Driving, Key.A, Key.D);
        Learn(TutorialStage.Nitro, Key.Space);
        Learn(TutorialStage.FrontWeapon, Key.Q);
        Learn(TutorialStage.BackWeapon, Key.E);
        game.Wait(1.5f);
        Watcher("last-lesson");
        Autopilot.Engage();
        game.Wait(8);
        Watcher("last-stretch");
        game.Until(
            () => TutorialEndMenu.Instance!.congPanel.Node.Active,
            "the congratulations",
            LessonPatience
        );
        game.Wait(1);
        Watcher("passed");
    }

    void Learn(TutorialStage lesson, params Key[] keys)
    {
        string name = lesson.ToString().ToLowerInvariant();
        game.Wait(ReadingSeconds);
        Watcher(name);
        float began = Clock.Now;
        while (Overlay.stage == lesson && Overlay.ta_done.Value == 0)
        {
            if (Clock.Now > began + LessonPatience || !SceneManager.Instance!.modeManager.raceRunning)
                throw new PlaytestFailure($"The lesson {lesson} was not passed.");
            foreach (var key in keys)
                game.Hold(key, 0.25f);
            game.Wait(0.5f);
        }
        Watcher(name + "-done");
        game.Until(() => Overlay.stage > lesson, "the next lesson");
    }
}
