/*
 * Looks up the handbrake button's rectangle and keeps the first one whose width is not zero.
 */
namespace Darodo.Racing;

public sealed partial class KCMobileCarController
{
    public Rect BrakeButon =>
        brakeButton.Width != 0
            ? brakeButton
            : brakeButton = guicontrollers.instance?.Button_handbrake ?? default;
}
