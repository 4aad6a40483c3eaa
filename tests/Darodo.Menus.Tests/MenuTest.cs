/*
 * Brings tests into the main menu scene and gives them access to its components and pointer input.
 * OpenMenu writes its settings before loading the scene, and OpenGarage chooses the panel before
 * calling it.
 */
namespace Darodo.Menus.Tests;

/// <summary>A test in the real main menu, past its intro.</summary>
public abstract class MenuTest : GameTest
{
    protected static UserSettings Player => UserSettings.Instance;

    protected static T The<T>()
        where T : Component => MenuController.Instance!.Node.GetBelow<T>(includeInactive: true)!;

    protected void OpenMenu(string tutorialStep = "Complete")
    {
        Scene.Load(new Scene(-1, "Nothing", () => { }));
        RunFrames();
        LocalSettings.Set("tutCutscene", 1);
        LocalSettings.Set("shippings_hint_shown", 1);
        Player.TutorialStep = tutorialStep;
        Scene.Load(AppLoader.MenuScene);
        Run(1);
    }

    protected void OpenGarage()
    {
        GlobalClass.Instance.panelToOpen = GlobalClass.Panel.Garage;
        OpenMenu();
    }

    protected void Click(string control)
    {
        // Waits until the control has a clickable point, then looks that point up again after half
        // a second, because it may have moved meanwhile.
        RunUntil(
            () => WidgetProbe.FindControl(control) is { } node && WidgetProbe.ClickPoint(node) is not null,
            5
        );
        Run(0.5f);
        InputFeed.MovePointer(WidgetProbe.ClickPoint(WidgetProbe.FindControl(control)!)!.Value);
        InputFeed.Tap(Key.MouseLeft);
        RunFrames(2);
    }
}
