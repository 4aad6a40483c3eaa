/*
 * Shows the power as a whole number, either counted up from the figure on show or set at once. A
 * non-zero difference adds a coloured figure and arrow and shifts the whole view left to make
 * room; zero puts it back at its home position.
 */
namespace Darodo.Menus;

/// <summary>The car's power index, with an arrow for the change that an offer would bring.</summary>
public sealed class CarPowerView : Component
{
    const int ArrowRoom = 140;

    public Label l_power = null!;
    public TweenText? tt_tween;
    public CarPowerTip? tip;
    public Label? l_delta;
    public Sprite? s_delta_triangle;

    /// <summary>
    /// The position before any shift, taken once on first use; shifts start from it, so repeated
    /// updates don't add up.
    /// </summary>
    Vector3? home;

    /// <param name="car"><see cref="CarIDs.None"/> for the current car.</param>
    public void UpdatePower(CarIDs car, bool withAnimation, float difference)
    {
        home ??= Node.LocalPosition;
        var profile = UserSettings.Instance;
        float power = (float)profile.PowerOf(car == CarIDs.None ? profile.CarID : car);
        // Counting needs a number to start from, so a label that doesn't parse as an integer gets
        // the new value directly.
        if (withAnimation && tt_tween is not null && int.TryParse(l_power.Text, out int shown))
        {
            (tt_tween.from, tt_tween.to) = (shown, power);
            tt_tween.Restart();
        }
        else
        {
            tt_tween?.Enabled = false;
            l_power.Text = $"{Maths.Floor(power)}";
        }

        tip?.Init();
        l_delta?.Node.Active = difference != 0;
        if (difference == 0)
            Node.LocalPosition = home.Value;
        else
            UpdateCarpowerDifference(difference);
    }

    public void UpdateCarpowerDifference(float difference)
    {
        if (l_delta is null)
            return;
        home ??= Node.LocalPosition;
        bool rises = difference > 0;
        // The text is set before l_delta.Width is read for the shift below.
        l_delta.Text = $"{Math.Abs(Maths.Floor(difference))}";
        l_delta.Color = rises ? Color.Green : Color.Red;
        s_delta_triangle?.Color = l_delta.Color;
        s_delta_triangle?.Node.LocalEuler = new(0, 0, rises ? 0 : 180);
        l_delta.Node.LocalPosition = l_delta.Node.LocalPosition with
        {
            X = l_power.Node.LocalPosition.X + l_power.Width + ArrowRoom / 2,
        };
        // Moves left by half the added width: a figure 60 wide plus the 140 of ArrowRoom gives
        // 100.
        Node.LocalPosition = home.Value + Direction.Left * (l_delta.Width + ArrowRoom) / 2;
    }
}
