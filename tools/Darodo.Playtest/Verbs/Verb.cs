using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>One thing that <c>./playtest</c> can do. It fails when it throws or when the game logs an error.</summary>
public abstract class Verb(string name, string description)
{
    readonly Option<int> seed = new("--seed")
    {
        HelpName = "N",
        Description = "Seeds the game's random source",
    };
    readonly Option<DirectoryInfo> home = new("--home")
    {
        HelpName = "DIR",
        Description = "The data folder (default: a new one, removed afterwards)",
    };
    readonly Option<Uri> server = new("--server")
    {
        HelpName = "URL",
        Description = "A real game server",
        CustomParser = LaunchOptions.ParseServer,
    };
    readonly Option<bool> developer = new("--dev") { Description = "Open the developer tools" };
    readonly Option<bool> verbose = new("--log")
    {
        Description = "Print the game's whole log, not only its errors",
    };

    protected static string[] TrackIds { get; } = [.. Track.All.Select(track => $"{track.Id}")];

    /// <summary>The verb's own arguments and options.</summary>
    protected virtual IEnumerable<Symbol> Inputs => [];

    public Command ToCommand()
    {
        var command = new Command(name, description) { seed, home, server, developer, verbose };
        foreach (var argument in Inputs.OfType<Argument>())
            command.Add(argument);
        foreach (var option in Inputs.OfType<Option>())
            command.Add(option);
        command.SetAction(Execute);
        return command;
    }

    /// <summary>Runs before there is a game.</summary>
    protected virtual void Prepare() { }

    /// <summary>The game has a world and its content, but no scene yet. Write the verb's figures into the report.</summary>
    protected abstract void Run(Playtester game, ParseResult given, Json report);

    int Execute(ParseResult given)
    {
        Prepare();
        var folder = given.GetValue(home) ?? Directory.CreateTempSubdirectory("darodo-");
        folder.Create();
        var world = new WorldOptions
        {
            Home = folder.FullName,
            Seed = given.GetValue(seed),
            Developer = given.GetValue(developer),
        };
        var report = new Json();
        bool ok = Playtester.Play(
            new(world, given.GetValue(server)),
            game => Run(game, given, report),
            given.GetValue(verbose)
        );
        if (given.GetValue(home) is null)
            folder.Delete(recursive: true);
        report["ok"] = ok;
        Console.WriteLine(report);
        return ok ? 0 : 1;
    }
}
