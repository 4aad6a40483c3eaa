namespace Darodo.Career;

/// <summary>A car's grade, the levels it starts and ends at, and its material chain and experience column.</summary>
public readonly record struct CarClassInfo(
    CarIDs carId,
    int carClass,
    int carSubClass,
    int carBaseLevelOffset,
    int carMaxLevel,
    int materialsPreset,
    int carExpTablePreset
);
