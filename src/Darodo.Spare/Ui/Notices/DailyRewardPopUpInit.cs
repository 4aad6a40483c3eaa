/*
 * Sets the colours once at start and hands today's sprite to the inherited OnFrame, which then
 * blends its colour.
 */
namespace Darodo.Spare;

/// <summary>Colours the five days of a streak, and lets today's blink.</summary>
public sealed class DailyRewardPopUpInit : BlinkDailyReward
{
    const int Days = 5;

    protected override void OnStart()
    {
        var sprites = Node.GetAllBelow<Sprite>(includeInactive: true);
        for (int day = 1; day <= Days; day++)
            foreach (var mark in sprites.Where(sprite => sprite.Node.Name == $"Progress_Day_{day}"))
            {
                // A streak of 2 makes day 3 today; from 5 upwards no mark is today's.
                bool isToday = day == UserSettings.Instance.DaysInARowInTheGame + 1;
                mark.Color = isToday ? unlockedColor : usualColor;
                if (isToday)
                    blinkSprite = mark;
            }
    }
}
