using System.Diagnostics;
using System.Reflection;

namespace Darodo.Journeys;

/// <summary>
/// A test of the whole game. Game state is process-wide, so each <see cref="Play"/> is a process of its own, and a second
/// one in the same test is a restart on the same data folder.
/// </summary>
public abstract class Journey : IDisposable
{
    /// <summary>A server that refuses every connection.</summary>
    protected const string Nowhere = "http://127.0.0.1:1";

    protected static readonly TimeSpan Patience = TimeSpan.FromMinutes(8);

    protected static UserSettings Profile => UserSettings.Instance;

    protected string Home { get; } = Directory.CreateTempSubdirectory("darodo-").FullName;

    public void Dispose() => Directory.Delete(Home, recursive: true);

    /// <summary>Runs the steps, which must be a static method or lambda, and gives what they printed.</summary>
    /// <param name="argument">Reaches the steps as <see cref="Argument"/>.</param>
    protected string Play(
        Action<Playtester> steps,
        string argument = "",
        int seed = 0,
        bool developer = false,
        string server = "",
        string? home = null,
        params IEnumerable<(string Name, string Value)> environment
    ) =>
        Subprocess.Run(
            typeof(Journey).Assembly.Location,
            CommandLine(steps, argument, seed, developer, server, home ?? Home),
            Patience,
            environment
        );

    /// <summary>Starts the steps and does not wait for them.</summary>
    protected Process Begin(Action<Playtester> steps, string argument = "", int seed = 0) =>
        Subprocess.Start(
            typeof(Journey).Assembly.Location,
            CommandLine(steps, argument, seed, developer: false, server: "", Home)
        );

    /// <summary>Runs a verb of the playtest tool on this journey's folder, and gives its report.</summary>
    protected Json Playtest(params string[] arguments) =>
        Subprocess.RunVerb([.. arguments, "--home", Home], Patience);

    protected static string Argument => Environment.GetCommandLineArgs()[^1];

    /// <summary>Ends the steps as a kill would: the game is not told, and saves nothing more.</summary>
    protected static void Die() => Environment.Exit(0);

    static string[] CommandLine(
        Action<Playtester> steps,
        string argument,
        int seed,
        bool developer,
        string server,
        string home
    )
    {
        Assert.True(
            steps.Target is null || steps.Target.GetType().Name == "<>c",
            "Steps run in another process and can capture nothing."
        );
        return [$"{steps.Method.MetadataToken}", home, $"{seed}", $"{developer}", server, argument];
    }

    static int Main(string[] arguments)
    {
        var method = (MethodInfo)typeof(Journey).Module.ResolveMethod(int.Parse(arguments[0]))!;
        var steps = method.CreateDelegate<Action<Playtester>>(
            method.IsStatic ? null : Activator.CreateInstance(method.DeclaringType!)
        );
        var world = new WorldOptions
        {
            Home = arguments[1],
            Seed = int.Parse(arguments[2]),
            Developer = bool.Parse(arguments[3]),
        };
        return Playtester.Play(new(world, arguments[4] is "" ? null : new Uri(arguments[4])), steps) ? 0 : 1;
    }
}
