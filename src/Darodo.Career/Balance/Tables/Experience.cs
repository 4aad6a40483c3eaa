/*
 * Loads experience2.json and answers how much experience a level needs and a finish earns. Init
 * must run first; the arrays are indexed by level, so the order of the rows counts. Car and finish
 * lookups clamp to the nearest row, but a player level past the table answers int.MaxValue.
 */
namespace Darodo.Career;

/// <summary>The experience that levels need and that finishes earn.</summary>
public sealed partial class Experience : BalanceTable<Experience>
{
    const int CarPresets = 8;

    public int[] playerExp = [];
    public int[][] carExp = [];
    public int[][] levelExp = [];

    public override void Init()
    {
        var file = TableFile.Read("experience2.json");
        playerExp = file["player_experience"].Rows(row => row["exp"].Int);
        // Reads columns "e0" to "e7", so the preset number is the inner index.
        carExp = file["car_experience"]
            .Rows(row => Enumerable.Range(0, CarPresets).Select(preset => row["e" + preset].Int).ToArray());
        levelExp = file["level_experience"].Rows(TableFile.ByPlace);
    }

    /// <summary>Past the last row the need cannot be met.</summary>
    public int GetPlayerExp(int levelIndex) =>
        levelIndex < playerExp.Length ? playerExp.RowAt(levelIndex) : int.MaxValue;

    /// <summary>
    /// The index of the last row: 50 rows give 49, and an empty table gives -1.
    /// </summary>
    public int GetMaxPlayerLevel() => playerExp.Length - 1;

    /// <summary>
    /// Both indexes are clamped, so preset 9 reads "e7".
    /// </summary>
    public int GetCarExp(int levelIndex, int experiencePreset) =>
        carExp.RowAt(levelIndex)?.RowAt(experiencePreset) ?? 0;

    public int GetLevelExp(int levelIndex, int position) => levelExp.RowAt(levelIndex)?.RowAt(position) ?? 0;
}
