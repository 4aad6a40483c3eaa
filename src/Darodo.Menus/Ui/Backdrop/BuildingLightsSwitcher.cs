/*
 * Counts down frame time and flips the sprite between alpha 1 and 0 whenever the count reaches
 * zero, then reloads it with the duration of the new state. One frame flips at most once, and time
 * overshot is dropped.
 */
namespace Darodo.Menus;

/// <summary>Switches the sprite beside it on and off.</summary>
public sealed class BuildingLightsSwitcher : Component
{
    public float onDuration = 1;
    public float offDuration = 0.2f;

    bool bState = true;
    float timeCounter;

    protected override void OnStart() => timeCounter = onDuration;

    protected override void OnFrame()
    {
        timeCounter -= Clock.Delta;
        if (timeCounter > 0)
            return;
        bState = !bState;
        Node.Require<Sprite>().Color = Color.White with { A = bState ? 1 : 0 };
        timeCounter = bState ? onDuration : offDuration;
    }
}
