namespace Darodo.Career;

/// <summary>Compares a table to the shipped one. The code finds rows by their place or name, so none may be missing.</summary>
static class TableShape
{
    const string RemarkColumn = "param"; // what a row is, for whoever edits the table

    // By these the code finds a row. Any other text, such as a title, can change.
    static readonly string[] nameColumns =
    [
        "booster",
        "c",
        "car",
        "id",
        "n",
        "pid",
        "presetname",
        "t",
        "u",
        "weapon",
    ];

    /// <exception cref="InvalidDataException">Says what is missing.</exception>
    public static void Demand(Json shipped, Json table)
    {
        foreach (var (list, rows) in shipped.Members)
        {
            if (!table[list].IsArray || table[list].Count < rows.Count)
                throw new InvalidDataException($"{list} has not the {rows.Count} rows that the game needs.");
            foreach (string column in ColumnsOf(rows))
                DemandColumn(list, column, rows, table[list]);
        }
    }

    static IEnumerable<string> ColumnsOf(Json rows) =>
        rows[0]
            .Members.Select(member => member.Key)
            .Where(column => column != RemarkColumn && rows.All(row => row.Has(column)));

    static void DemandColumn(string list, string column, Json shipped, Json rows)
    {
        bool isNumeric = shipped.All(row => row[column].IsNumber);
        if (rows.Any(row => !row.Has(column) || (isNumeric && !row[column].IsNumber)))
            throw new InvalidDataException($"A row of {list} has no usable \"{column}\".");
        if (isNumeric || !nameColumns.Contains(column))
            return;
        var names = rows.Select(row => row[column].Text).ToHashSet();
        if (shipped.FirstOrDefault(row => !names.Contains(row[column].Text)) is { } lost)
            throw new InvalidDataException($"{list} lacks {lost[column]}, which the game needs.");
    }
}
