/*
 * Maps the shield onto a fill from Blank to 1, so half a shield gives 0.589.
 */
namespace Darodo.Racing;

/// <summary>The player's shield bar.</summary>
public sealed class EnergyBarUI() : PlayerBar<CarInfo>("No car atached to the energy bar.")
{
    protected override float Fill(CarInfo car) =>
        Maths.Lerp(Blank, 1, Maths.Unlerp(0, car.maxShield, car.shield));
}
