namespace Darodo.Career;

/// <summary>Pairs the values of an enumeration with their names in string ids, in search order.</summary>
sealed class NameTable<T>(T fallback, params (T Value, string Name)[] entries)
    where T : struct
{
    public IEnumerable<string> Names => entries.Select(entry => entry.Name);

    /// <summary>The first value whose name occurs anywhere in the id.</summary>
    public T FindIn(string id)
    {
        foreach (var (value, name) in entries)
            if (id.Contains(name, StringComparison.Ordinal))
                return value;
        return fallback;
    }

    public T Match(string? id, StringComparison comparison = StringComparison.Ordinal)
    {
        foreach (var (value, name) in entries)
            if (name.Equals(id, comparison))
                return value;
        return fallback;
    }

    /// <summary>Empty for a value that has no name.</summary>
    public string NameOf(T wanted)
    {
        foreach (var (value, name) in entries)
            if (EqualityComparer<T>.Default.Equals(value, wanted))
                return name;
        return "";
    }
}
