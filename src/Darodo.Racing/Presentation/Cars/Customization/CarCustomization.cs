/*
 * Looks up paints by part, number and finish in lists kept with the car model. GetCustomUnit
 * searches what GetUnits lets through and returns null if nothing fits.
 */
namespace Darodo.Racing;

/// <summary>The paints on offer for one car model.</summary>
public sealed class CarCustomization : Component
{
    public BaseCustomizationUnit?[]? caseUnits;
    public BaseCustomizationUnit?[]? windowUnits;
    public BaseCustomizationUnit?[]? wheelUnits;

    public BaseCustomizationUnit? GetCustomUnit(CustomParts part, int unitID, ColorPreset preset) =>
        GetUnits(part, preset)?.Find(unit => unit.unitID == unitID);

    /// <summary>Only body paints come in several finishes.</summary>
    public List<BaseCustomizationUnit>? GetUnits(CustomParts part, ColorPreset colorPreset)
    {
        var units = part switch
        {
            CustomParts.Case => caseUnits,
            CustomParts.Window => windowUnits,
            CustomParts.Wheel => wheelUnits,
            _ => null,
        };
        // Empty slots are dropped by OfType. A missing array or unknown part gives null, while a
        // known part without a match gives an empty list.
        return units
            ?.OfType<BaseCustomizationUnit>()
            .Where(unit => part != CustomParts.Case || unit.preset == colorPreset)
            .ToList();
    }
}
