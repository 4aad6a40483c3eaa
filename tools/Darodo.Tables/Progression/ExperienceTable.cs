/*
 * Takes its numbers from the curves in Pace: player needs and race earnings both rest on
 * WinExperience, so changing that curve moves them together. Car needs follow a formula of their
 * own, rising with level and by a quarter of the base per grade: level 10 at grade 4 needs 300 * 2
 * = 600.
 */
using static Darodo.Tables.Pace;

namespace Darodo.Tables;

/// <summary>Writes "experience2.json": a level for every race and a half that is won.</summary>
sealed class ExperienceTable : ITableGenerator
{
    /// <summary>
    /// Replaces the curve's value at TopPlayerLevel, the last row of player_experience.
    /// </summary>
    const int OutOfReach = 999_999;

    /// <summary>
    /// Shares of a win, first place to sixth. Fractions are cut off: third at level 1 gets 105 *
    /// 0.45, so 47.
    /// </summary>
    static readonly double[] PlaceShares = [1, 0.6, 0.45, 0.35, 0.25, 0.2];

    public void Generate(TableSet tables) =>
        tables.Add(
            "experience2.json",
            new
            {
                player_experience = Rows(TopPlayerLevel + 1, level => new { exp = PlayerNeed(level) }),
                car_experience = Rows(
                    Levels,
                    level =>
                        Enumerable
                            .Range(0, 8)
                            .ToDictionary(
                                grade => $"e{grade}",
                                grade => Round((50 + 25 * level) * (1 + grade / 4.0))
                            )
                ),
                level_experience = Rows(
                    Levels,
                    level => ByPlace(PlaceShares, share => (int)(WinExperience(level) * share))
                ),
            }
        );

    // Experience follows the field's average level, which is a little below its leader's.
    static int PlayerNeed(int level) =>
        level == TopPlayerLevel
            ? OutOfReach
            : Round(1.45 * WinExperience(Math.Max(0, OpponentLevel(EventAtPlayerLevel(level)) - 1)));
}
