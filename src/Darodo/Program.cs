using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Darodo;

static class Program
{
    static readonly string Version = typeof(Program)
        .Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!
        .InformationalVersion;

    static int Main(string[] arguments)
    {
        Terminal.Attach();
        try
        {
            BuildList.DemandLibraries();
            return Start(arguments);
        }
        catch (Exception error) when (DamageIn(error) is { } damage)
        {
            Tell($"Please copy or unpack the whole game again. {damage.Message}");
            return 1;
        }
    }

    // Apart from Main, which has to run even if no library of the game can be loaded.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static int Start(string[] arguments)
    {
        try
        {
            return LaunchOptions.Run(arguments, Play);
        }
        catch (StartFailure failure)
        {
            Tell(failure.Message);
            return 1;
        }
    }

    /// <summary>What was wrong with a library of the game, if that is what led to the error.</summary>
    static Exception? DamageIn(Exception? error) =>
        error
            is null
                or BadImageFormatException
                or FileLoadException
                or FileNotFoundException
                or TypeLoadException
                or MissingMemberException
            ? error
            : DamageIn(error.InnerException);

    static int Play(HostOptions options, (int Width, int Height)? size)
    {
        using var folder = FolderLock.Take(options.World.Home);
        using var log = new LogFile(options.World.Home);
        Log.Info(
            $"{GameHost.Title} {Version}, {RuntimeInformation.RuntimeIdentifier}, {RuntimeInformation.OSDescription}."
        );
        AppDomain.CurrentDomain.UnhandledException += (_, _) =>
            Tell(
                $"The game has crashed. What happened is in {Path.Combine(options.World.Home, LogFile.Name)}."
            );
        try
        {
            return PlayInWindow(options, size);
        }
        catch (StartFailure failure)
        {
            Log.Error(failure.Message);
            throw;
        }
    }

    static int PlayInWindow(HostOptions options, (int Width, int Height)? size)
    {
        var filesAreThere = Task.Run(RequireAllFiles);
        GameHost.Prepare();
        using var window = SdlWindow.Open(GameHost.Title, size, options.World.Home);
        filesAreThere.GetAwaiter().GetResult();
        using var host = new GameHost(options);
        using var interrupt = QuitOn(PosixSignal.SIGINT, host.World);
        using var terminate = QuitOn(PosixSignal.SIGTERM, host.World);

        host.LaunchIn(window).Run();
        window.Place.Save(options.World.Home);
        Log.Info("The game has ended.");
        return 0;
    }

    // A library that fails later is only a line in the log, and a race without physics or a menu without texts.
    static void RequireAllFiles()
    {
        BuildList.Demand("data", ShippedFolder.RequireAll());
        foreach (var library in typeof(World).Assembly.GetReferencedAssemblies())
            Assembly.Load(library);
        RuntimeHelpers.RunClassConstructor(typeof(Font).TypeHandle);
    }

    // Whoever started the game by a double click sees no terminal.
    static void Tell(string message)
    {
        Terminal.Print(message);
        try
        {
            if (!Terminal.IsRead)
                ShowError(message);
        }
        catch (Exception error) when (DamageIn(error) is not null)
        {
            // What shows messages may be what is damaged.
        }
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void ShowError(string message) => SdlWindow.ShowError(GameHost.Title, message);

    // Ending by the usual way lets the game save.
    static PosixSignalRegistration QuitOn(PosixSignal signal, World world) =>
        PosixSignalRegistration.Create(
            signal,
            context =>
            {
                context.Cancel = !world.QuitRequested;
                world.RequestQuit();
            }
        );
}
