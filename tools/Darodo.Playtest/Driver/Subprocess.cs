using System.Diagnostics;

namespace Darodo.Playtest;

/// <summary>Game state is process-wide, so whatever needs a game of its own needs a process of its own.</summary>
public static class Subprocess
{
    /// <param name="environment">Variables to add to this process's own.</param>
    public static Process Start(
        string program,
        IEnumerable<string> arguments,
        params IEnumerable<(string Name, string Value)> environment
    )
    {
        var start = new ProcessStartInfo("dotnet", [program, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        foreach (var (name, value) in environment.Prepend(("CI", "true"))) // so that no failure waits for a person
            start.Environment[name] = value;
        return Process.Start(start)!;
    }

    /// <summary>Gives what the program printed.</summary>
    /// <exception cref="PlaytestFailure">It failed, or did not end in time.</exception>
    public static string Run(
        string program,
        IEnumerable<string> arguments,
        TimeSpan patience,
        params IEnumerable<(string Name, string Value)> environment
    )
    {
        using var process = Start(program, arguments, environment);
        var output = process.StandardOutput.ReadToEndAsync();
        var errors = process.StandardError.ReadToEndAsync();
        bool ended = process.WaitForExit(patience);
        if (!ended)
            process.Kill(entireProcessTree: true);
        return ended && process.ExitCode == 0
            ? output.Result
            : throw new PlaytestFailure(
                $"{(ended ? "Failed" : "Hung")}: {string.Join(' ', arguments)}\n{errors.Result}\n{output.Result}"
            );
    }

    /// <summary>Runs a verb of this tool, and gives its report.</summary>
    public static Json RunVerb(IEnumerable<string> arguments, TimeSpan patience) =>
        Json.Parse(Run(typeof(Subprocess).Assembly.Location, arguments, patience).TrimEnd().Split('\n')[^1]);
}
