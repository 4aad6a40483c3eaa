/*
 * Fills the bar from 0 after each SetValue, closing in on the target frame by frame until it is
 * reached.
 */
namespace Darodo.Racing;

/// <summary>Eases the bar on its node from empty to a value.</summary>
public sealed class SetValueToSlider : Component
{
    const float Rate = 8;
    const float SnapDistance = 0.001f;

    bool isAnimating;
    float targetValue;
    float currentValue;

    FillBar slider => field ??= Node.Require<FillBar>();

    public void SetValue(float value)
    {
        currentValue = 0;
        targetValue = value;
        isAnimating = true;
    }

    protected override void OnFrame()
    {
        if (!isAnimating)
            return;
        // Each frame covers 8 * Delta of what is left: at 0.05 s a frame, the way to 1 goes 0.4,
        // then 0.64.
        currentValue += (targetValue - currentValue) * Clock.Delta * Rate;
        // Also catches an overshoot, when a frame lasts over 0.125 s.
        if (targetValue - currentValue <= SnapDistance)
        {
            currentValue = targetValue;
            isAnimating = false;
        }
        slider.Value = currentValue;
    }
}
