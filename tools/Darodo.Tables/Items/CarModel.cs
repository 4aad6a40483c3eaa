using Darodo.Career;

namespace Darodo.Tables;

/// <summary>A car as the tables see it. <see cref="Name"/> is the part that its item ids share.</summary>
sealed record CarModel(
    int Id,
    string Name,
    Build Build,
    CarParts PartBonus,
    WeaponType WeaponBonus,
    int Grade,
    bool IsPro = false
);
