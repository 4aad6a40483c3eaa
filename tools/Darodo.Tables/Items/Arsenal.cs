using Darodo.Career;

namespace Darodo.Tables;

/// <summary>The weapons as the tables see them.</summary>
static class Arsenal
{
    public static readonly WeaponRow[] All = [.. WeaponRoster.Rows.OrderBy(weapon => weapon.Type)];

    /// <summary>How the tables tell a weapon's collection and its chain from a car's.</summary>
    public static int ParentId(this WeaponRow weapon) => 100 + (int)weapon.Type;
}
