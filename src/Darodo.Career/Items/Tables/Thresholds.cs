namespace Darodo.Career;

/// <summary>The look-up shared by tables whose rows each apply from some power up.</summary>
static class Thresholds
{
    /// <summary>The last row whose threshold is reached, or the first when none is.</summary>
    public static T RowFor<T>(float power, List<T> rows, Func<T, int> threshold)
    {
        if (power >= threshold(rows[^1]))
            return rows[^1];
        int next = rows.FindIndex(1, row => threshold(row) > power);
        return rows[Math.Max(0, next - 1)];
    }
}
