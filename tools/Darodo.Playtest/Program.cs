/*
 * Turns the verbs that Discovery finds into subcommands, runs the one named in the arguments and
 * returns its exit code.
 */
using System.CommandLine;

namespace Darodo.Playtest;

static class Program
{
    static int Main(string[] arguments)
    {
        var root = new RootCommand("Drives the game without a person. Every verb ends with one line of JSON.");
        foreach (var verb in Discovery.All<Verb>())
            root.Add(verb.ToCommand());
        // A null timeout leaves Ctrl+C to the runtime's default handling.
        return root.Parse(arguments).Invoke(new() { ProcessTerminationTimeout = null });
    }
}
