using System.Reflection;

namespace Darodo;

/// <summary>
/// Tells whether all parts of the game are of one version, by the list that the build has put beside them. It is asked
/// before any other library of the game is used, so it uses none.
/// </summary>
static class BuildList
{
    static readonly string Location = Path.Combine(AppContext.BaseDirectory, "builds.txt");

    /// <exception cref="IOException">A library is missing, or of another version, as when an update broke off.</exception>
    /// <exception cref="BadImageFormatException">A library is damaged.</exception>
    public static void DemandLibraries() => DemandWithReferences(typeof(BuildList).Assembly, []);

    /// <exception cref="IOException">The part is of another build than the list says.</exception>
    public static void Demand(string part, string build)
    {
        if (!File.ReadLines(Location).Contains($"{part} {build}"))
            throw new FileLoadException($"{part} and other files are of different versions.");
    }

    // The executable itself names only some of the game's libraries.
    static void DemandWithReferences(Assembly library, HashSet<string> seen)
    {
        string name = library.GetName().Name!;
        if (!seen.Add(name))
            return;
        Demand(name, library.ManifestModule.ModuleVersionId.ToString());
        foreach (var reference in library.GetReferencedAssemblies())
            if (reference.Name!.StartsWith(nameof(Darodo), StringComparison.Ordinal))
                DemandWithReferences(Assembly.Load(reference), seen);
    }
}
