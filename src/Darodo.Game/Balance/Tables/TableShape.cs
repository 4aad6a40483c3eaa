namespace Darodo.Game;

/// <summary>
/// Measures a table against the shipped one. The code finds rows by their place or name, so none may be missing, and it
/// reckons with figures of about the shipped size.
/// </summary>
static class TableShape
{
    const string RemarkColumn = "param"; // what a row is, for whoever edits the table

    const string SettingColumn = "value"; // each row has a meaning of its own
    const string TuningList = "physics"; // a car's figures only work together

    /// <exception cref="InvalidDataException">Says what is missing or absurd.</exception>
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

    static void DemandRange(string list, string column, double[] shipped, double[] numbers)
    {
        double leeway = list == TuningList ? 1.5 : 10;
        foreach (var (place, number) in numbers.Index())
        {
            bool isOwn = column == SettingColumn && place < shipped.Length && shipped[place] != 0;
            var (least, most) = isOwn ? (shipped[place], shipped[place]) : (shipped.Min(), shipped.Max());
            double extent = Math.Max(-least, most);
            double reach = (extent == 0 ? 1 : extent) * leeway;
            if (!(number >= (least < 0 ? -reach : least / leeway) && number <= reach))
                throw new InvalidDataException($"{number} is out of all proportion as {column} in {list}.");
        }
    }

    static IEnumerable<double> Numbers(Json rows, string column) => rows.Select(row => row[column].Double);

    static IEnumerable<string> ColumnsOf(Json rows) =>
        rows[0]
            .Members.Select(member => member.Key)
            .Where(column => column != RemarkColumn && rows.All(row => row.Has(column)));

    static void DemandColumn(string list, string column, Json shipped, Json rows)
    {
        bool isNumeric = shipped.All(row => row[column].IsNumber);
        if (rows.Any(row => !row.Has(column) || (isNumeric && !row[column].IsNumber)))
            throw new InvalidDataException($"A row of {list} has no usable \"{column}\".");
        if (isNumeric)
            DemandRange(list, column, [.. Numbers(shipped, column)], [.. Numbers(rows, column)]);

        var names = shipped.Select(row => row[column].Text).ToHashSet();
        bool isName = !isNumeric && names.Count == shipped.Count;
        if (isName && !names.IsSubsetOf(rows.Select(row => row[column].Text)))
            throw new InvalidDataException($"{list} lacks a \"{column}\" that the game needs.");
    }
}
