/*
 * Activates the picture that matches CarControlData.controlType when the node is enabled, then has
 * the tutorial overlay reword its steering hint, which it does only in the Driving lesson.
 */
namespace Darodo.Racing;

/// <summary>Shows the picture of the steering scheme in use.</summary>
public sealed class TutorialContainer : Component
{
    public Node tilt = null!;
    public Node steering = null!;
    public Node buttons = null!;

    protected override void OnEnabled()
    {
        tilt.Active = CarControlData.controlType == ControlsType.Tilt;
        steering.Active = CarControlData.controlType == ControlsType.Joystick;
        buttons.Active = CarControlData.controlType == ControlsType.Buttons;
        Node.Root.Get<UITutorial>()?.SetTextForControls();
    }
}
