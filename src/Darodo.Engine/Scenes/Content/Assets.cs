namespace Darodo.Engine;

/// <summary>The game's content by resource path. Each entry is made on first use and then shared.</summary>
public static class Assets
{
    static readonly Dictionary<(string Path, Type Kind), Lazy<object>> Entries = [];

    /// <summary>Raised with a path that was asked for and is not there.</summary>
    public static event Action<string>? Missed;

    /// <summary>Things of different types may share a path. Load with the same type as is given here.</summary>
    public static void Register<T>(string path, Func<T> make)
        where T : class => Entries[(path, typeof(T))] = new(make);

    public static void RegisterTemplate(string path, Func<Node> build) =>
        Register(path, () => new Template(build));

    public static bool Has<T>(string path) => Entries.ContainsKey((path, typeof(T)));

    public static T? Load<T>(string path)
        where T : class
    {
        if (Entries.TryGetValue((path, typeof(T)), out var entry))
            return (T)entry.Value;
        Missed?.Invoke(path);
        return null;
    }

    /// <summary>An instance of the template at this path; none if there is no such template.</summary>
    public static Node? Instantiate(string path, Node? parent = null) =>
        Load<Template>(path)?.Instantiate(parent);

    public static IEnumerable<string> Paths<T>() =>
        Entries.Keys.Where(key => key.Kind.IsAssignableTo(typeof(T))).Select(key => key.Path);
}
