/*
 * Finds the engine row for a power. Rows must be added in rising order of the threshold looked up,
 * because the search stops at the first higher one.
 */
namespace Darodo.Career;

/// <summary>Turns speed power into engine settings.</summary>
public sealed partial class SpeedSettingsClass
{
    public readonly List<SpeedEffectUnit> speedSettings = [];

    public void Add(SpeedEffectUnit row) => speedSettings.Add(row);

    public SpeedEffectUnit ReadBySpeed(float power) => ReadBy(power, row => row.pwrSpeed);

    /// <summary>
    /// Power below the first row gets the defaults of a new unit, such as 130 km/h. With rows at
    /// 100 and 200, a power of 150 gives the row at 100.
    /// </summary>
    SpeedEffectUnit ReadBy(float power, Func<SpeedEffectUnit, int> threshold) =>
        speedSettings.Count == 0 || power < threshold(speedSettings[0])
            ? new()
            : Thresholds.RowFor(power, speedSettings, threshold);
}
