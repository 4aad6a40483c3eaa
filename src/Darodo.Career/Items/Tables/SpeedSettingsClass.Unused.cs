/*
 * Adds a copied row list and a look-up by nitro power.
 */
namespace Darodo.Career;

public sealed partial class SpeedSettingsClass
{
    public List<SpeedEffectUnit> Read() => [.. speedSettings];

    public SpeedEffectUnit ReadByNitro(float power) => ReadBy(power, row => row.pwrNitro);
}
