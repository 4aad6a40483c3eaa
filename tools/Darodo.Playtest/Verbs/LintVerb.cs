/*
 * Installs the game's data, gathers the distinct problems that the discovered checks find, prints
 * them and fails if there are any.
 */
using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Runs every <see cref="ILintCheck"/>.</summary>
sealed class LintVerb()
    : Verb("lint", "Loads all data and content, and reports what is unset, unknown or broken")
{
    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        game.InstallData();
        List<string> problems =
        [
            .. Discovery.All<ILintCheck>().SelectMany(check => check.Problems(game)).Distinct(),
        ];
        problems.ForEach(Console.WriteLine);
        // Set before the throw, which would otherwise skip it.
        report["problems"] = problems.Count;
        if (problems.Count > 0)
            throw new PlaytestFailure($"Found {problems.Count} problems.");
    }
}
