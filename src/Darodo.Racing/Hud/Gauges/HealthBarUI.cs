/*
 * Maps health onto a fill from 0 to 1 - Blank, so half health gives 0.411.
 */
namespace Darodo.Racing;

/// <summary>The player's health bar.</summary>
public sealed class HealthBarUI() : PlayerBar<CarInfo>("No car atached to the health bar.")
{
    protected override float Fill(CarInfo car) => Maths.Unlerp(0, car.maxHealth, car.health) * (1 - Blank);
}
