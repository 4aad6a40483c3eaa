/*
 * Sets the finish text, passes move ids 1 to 4 to GlobalClass, and switches isActive, which
 * decides whether the player's weapons may fire, at once or after a delay.
 */
namespace Darodo.Racing;

public sealed partial class @guicontrollers
{
    public void setMessageText(string s, bool isEnable)
    {
        _guiFinish.Enabled = true;
        _guiFinish.Text = s;
    }

    public void goE() => GlobalClass.Instance.SetMoveId(1);

    public void goHandbrake() => GlobalClass.Instance.SetMoveId(2);

    public void goLeft() => GlobalClass.Instance.SetMoveId(3);

    public void goRight() => GlobalClass.Instance.SetMoveId(4);

    public void SetActiveState(bool b) => isActive = b;

    public void PauseCarAfterDelay(float delay, bool b) => CallAfter(delay, () => isActive = b);
}
