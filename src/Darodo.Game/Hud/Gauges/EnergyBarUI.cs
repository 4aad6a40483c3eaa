/*
 * Maps a shield of 0 to maxShield onto Blank to 1, so half a shield fills midway between them.
 */
namespace Darodo.Game;

/// <summary>The player's shield bar.</summary>
public sealed class EnergyBarUI() : PlayerBar<CarInfo>("energy")
{
    protected override float Fill(CarInfo car) =>
        Maths.Lerp(Blank, 1, Maths.Unlerp(0, car.maxShield, car.shield));
}
