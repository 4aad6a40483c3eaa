/*
 * Maps UsedNitroRatio onto a fill from Blank to 1, so 0.5 gives 0.589.
 */
namespace Darodo.Racing;

/// <summary>The player's nitro bar.</summary>
public sealed class NitroBarUI() : PlayerBar<CarNitro>("No car atached to the nitro bar.")
{
    protected override float Fill(CarNitro nitro) => Maths.Lerp(Blank, 1, nitro.UsedNitroRatio());
}
