namespace Darodo.Menus;

/// <summary>Shows the time to the next unit of fuel.</summary>
public sealed class UpdateRechargeTimer : Component
{
    public Label l_time = null!;

    long shownSeconds = -1;

    protected override void OnPhysicsStep()
    {
        double seconds = Fuel2.UpdateFuel();
        if ((long)seconds == shownSeconds)
            return;
        shownSeconds = (long)seconds;
        l_time.Text = Strings.minsFromTime(seconds);
    }
}
