namespace Darodo.Racing;

/// <summary>An overlay that shows the running race time.</summary>
public abstract class ClockOverlay : UIMode
{
    public Label l_time = null!;

    protected override void OnStart()
    {
        base.OnStart();
        l_time.Enabled = true;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        l_time.Text = Strings.fromTime(Race.modeManager.raceTime);
    }
}
