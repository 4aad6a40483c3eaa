namespace Darodo.Spare;

/// <summary>Lets the mark of today's reward shimmer between two golds.</summary>
public class BlinkDailyReward : Component
{
    protected static readonly Color usualColor = new(0.5568f, 0.9647f, 0.8745f, 1);
    protected static readonly Color unlockedColor = new(0.8588f, 0.5529f, 0, 1);
    static readonly Color secondColor = new(0.9764f, 0.9215f, 0.1843f, 1);

    public float blinkSpeed = 4; // radians a second
    public Sprite? blinkSprite;

    protected override void OnFrame() =>
        blinkSprite?.Color = Color.Lerp(
            unlockedColor,
            secondColor,
            (MathF.Sin(Clock.Now * blinkSpeed) + 1) / 2
        );
}
