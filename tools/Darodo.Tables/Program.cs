/*
 * Runs the generators over a source folder and writes the output folder, or writes a build list
 * with --builds. Writing starts only after every generator has succeeded. Exit codes are 0 for
 * success, 1 for wrong data and 2 for wrong usage.
 */
using Darodo.Tables;

if (args is ["--builds", var list, var profile, .. var libraries])
{
    BuildList.Write(list, profile, libraries);
    return 0;
}
if (args is not [var sourceFolder, var outputFolder])
{
    Console.Error.WriteLine("usage: Darodo.Tables SOURCE-FOLDER OUTPUT-FOLDER");
    Console.Error.WriteLine("       Darodo.Tables --builds OUTPUT-FILE PROFILE LIBRARY...");
    return 2;
}

try
{
    var tables = new TableSet(sourceFolder);
    foreach (var generator in Generators())
        generator.Generate(tables);
    ShippedFolder.Write(tables, outputFolder);
    return 0;
}
catch (InvalidDataException error)
{
    // In this form the build shows the line as an error of its own.
    Console.Error.WriteLine($"Darodo.Tables : error : {error.Message}");
    return 1;
}

// Each generator needs a parameterless constructor. Sorting by name keeps the order the same
// between runs.
static IEnumerable<ITableGenerator> Generators() =>
    typeof(TableSet)
        .Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(ITableGenerator)))
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (ITableGenerator)Activator.CreateInstance(type)!);
