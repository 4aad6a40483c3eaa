/*
 * Leads through two clicks, with secondTipShown as the state: the first click reports step one as
 * done, swaps in the second text and replays the fade without delay, and the next reports step two
 * as done and hides the tip.
 */
namespace Darodo.Menus;

/// <summary>A tip of two steps on the car power label.</summary>
public sealed class CarPowerTip : Component
{
    public Label l_tip = null!;
    public AlphaTween ta_tip = null!;
    public bool secondTipShown;

    public static event Action<string>? tipShown;

    public void Init() => Node.Active = false;

    protected override void OnClicked()
    {
        if (secondTipShown)
        {
            tipShown?.Invoke("tip2_step2_completed");
            Node.Active = false;
            return;
        }
        tipShown?.Invoke("tip2_step1_completed");
        tipShown?.Invoke("tip2_step2_shown");
        secondTipShown = true;
        ta_tip.Delay = 0;
        ta_tip.Restart();
        l_tip.Text = Strings.Instance.get_o("_tip_car_power2");
    }
}
