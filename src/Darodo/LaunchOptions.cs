/*
 * Turns the arguments into HostOptions and an optional window size, and hands them to the caller's
 * play function, whose result becomes the exit code. The options' own parsers record an error for
 * a bad value, and Run checks for errors before it invokes anything, so play never starts on bad
 * arguments. HomeFor picks the data folder from both the server and the folder asked for.
 */
using System.CommandLine;
using System.CommandLine.Invocation;
using System.CommandLine.Parsing;
using System.Text.RegularExpressions;

namespace Darodo;

/// <summary>The executable's command line.</summary>
public static class LaunchOptions
{
    static readonly Option<string> Home = new("--home")
    {
        HelpName = "DIR",
        Description = "Keep saves, settings and the log in this folder",
    };
    static readonly Option<(int, int)?> Size = new("--size")
    {
        HelpName = "WxH",
        Description = "The window's size (default: as it was left)",
        CustomParser = ParseSize,
    };
    static readonly Option<Uri> Server = new("--server")
    {
        HelpName = "URL",
        Description = "Talk to this game server (https, or http on this machine) instead of the built-in one",
        CustomParser = ParseServer,
    };
    static readonly Option<bool> Developer = new("--dev") { Description = "Open the developer tools" };

    /// <summary>Reads the arguments and plays, or prints the help. Gives the exit code.</summary>
    /// <exception cref="StartFailure">The arguments make no sense.</exception>
    public static int Run(string[] arguments, Func<HostOptions, (int Width, int Height)?, int> play)
    {
        var command = new RootCommand($"{GameHost.Title}: a car-combat racing game.")
        {
            Home,
            Size,
            Server,
            Developer,
        };
        // Runs only when the parsed command is invoked, and not when help was asked for.
        command.SetAction(given =>
        {
            var server = given.GetValue(Server);
            var world = new WorldOptions
            {
                Home = HomeFor(server, given.GetValue(Home)),
                Seed = Random.Shared.Next(),
                Stepped = false,
                Developer = given.GetValue(Developer),
            };
            return play(new(world, server), given.GetValue(Size));
        });
        var parsed = command.Parse(arguments);
        // Thrown here so that the caller reports it like other failures to start, in place of the
        // library's own error output.
        if (parsed.Action is ParseErrorAction)
            throw new StartFailure(
                $"{string.Join(' ', parsed.Errors.Select(error => error.Message))} See --help."
            );
        // Without the library's handler, exceptions from play reach the caller. With no
        // termination timeout, the library leaves interrupt signals to the game, which has its own
        // way to quit on them.
        return parsed.Invoke(new() { EnableDefaultExceptionHandler = false, ProcessTerminationTimeout = null });
    }

    public static Uri? ParseServer(ArgumentResult argument)
    {
        // Plain http is accepted only for a loopback address; a relative address fails at the
        // first test.
        if (
            Uri.TryCreate(argument.Tokens[0].Value, UriKind.Absolute, out var address)
            && (
                address.Scheme == Uri.UriSchemeHttps
                || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback)
            )
        )
            return address;
        // The error is what stops the launch. Null alone would read as no server given, and the
        // built-in one would be used.
        argument.AddError("--server takes an https address, or an http one on this machine.");
        return null;
    }

    /// <summary>Each real server has a folder of its own, since it keeps the balances and can replace the profile.</summary>
    /// <param name="chosen">The folder that the player asked for, if any.</param>
    public static string HomeFor(Uri? server, string? chosen = null)
    {
        // An empty folder name counts as none, and a relative one is taken from the working
        // directory.
        string home = chosen is { Length: > 0 }
            ? Path.GetFullPath(chosen)
            : DataFolder.DefaultFor(GameHost.Title);
        // The host, any unusual port and the path tell servers apart. Escaping turns the slashes
        // into part of one folder name, and trimming gives an address the same folder with or
        // without its final slash.
        return server == null
            ? home
            : Path.Combine(
                home,
                "servers",
                Uri.EscapeDataString((server.Authority + server.AbsolutePath).TrimEnd('/'))
            );
    }

    static (int, int)? ParseSize(ArgumentResult argument)
    {
        // The pattern allows three or four digits, so int.Parse can neither fail nor overflow. The
        // least sizes are checked afterwards.
        if (
            Regex.Match(argument.Tokens[0].Value, "^([0-9]{3,4})x([0-9]{3,4})$") is { Success: true } size
            && int.Parse(size.Groups[1].Value) is >= WindowPlace.LeastWidth and var width
            && int.Parse(size.Groups[2].Value) is >= WindowPlace.LeastHeight and var height
        )
            return (width, height);
        argument.AddError(
            $"--size takes a size from {WindowPlace.LeastWidth}x{WindowPlace.LeastHeight} to 9999x9999, such as 1920x1080."
        );
        return null;
    }
}
