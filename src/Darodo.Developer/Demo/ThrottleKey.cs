namespace Darodo.Developer;

/// <summary>Has a test scene's car wait for the throttle key. A race car waits for the start, and then never lifts off.</summary>
public sealed class ThrottleKey : Component
{
    KCAxisCarController keys = null!;

    protected override void OnCreated()
    {
        keys = Node.Require<KCAxisCarController>();

        // From the first frame: an inactive controller selects first gear, and the clutch's bite would set the car rolling.
        keys.IsActive = keys.carStopped = true;
    }

    protected override void OnFrame() => keys.carStopped = NamedInput.Axis(keys.throttleAxis) == 0;
}
