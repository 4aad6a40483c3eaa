namespace Darodo.Career;

/// <summary>The balance tables' files in the player's data folder, or where they were shipped if that has lost them.</summary>
public static class TableFile
{
    static IReadOnlyDictionary<string, Json>? onTrial;

    /// <summary>Throws when the file cannot be read or deciphered, or is not JSON.</summary>
    public static Json Read(string fileName) =>
        onTrial?.GetValueOrDefault(fileName) is { } table
            ? table
            : Json.Parse(
                ShippedToPersistentCopy.CopyFailed || !File.Exists(DataFolder.File(fileName))
                    ? ShippedFolder.Open().ReadText(fileName)
                    : ShippedToPersistentCopy.ReadAllText(DataFolder.File(fileName))
            );

    /// <summary>Lets a reader see tables as if they were stored, by file name.</summary>
    public static void Try(IReadOnlyDictionary<string, Json> tables, Action read)
    {
        onTrial = tables;
        try
        {
            Json.ReadStrictly(read);
        }
        finally
        {
            onTrial = null;
        }
    }

    // A query here would be compiled anew for each kind of row, which adds a tenth of a second to the launch.
    public static T[] Rows<T>(this Json table, Func<Json, T> readRow)
    {
        var rows = new T[table.Count];
        for (int i = 0; i < rows.Length; i++)
            rows[i] = readRow(table[i]);
        return rows;
    }

    /// <summary>The row nearest to the index; the default value when there are no rows.</summary>
    public static T? RowAt<T>(this T[] rows, int index) =>
        rows.Length == 0 ? default : rows[Math.Clamp(index, 0, rows.Length - 1)];

    /// <summary>The values of the keys "p1" to "p6", first place first.</summary>
    public static int[] ByPlace(Json row) => [.. Enumerable.Range(1, 6).Select(place => row["p" + place].Int)];
}
