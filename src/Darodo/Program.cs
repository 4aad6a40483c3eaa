using System.Reflection;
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
            return LaunchOptions.Run(arguments, Play);
        }
        catch (StartFailure failure)
        {
            Tell(failure.Message);
            return 1;
        }
        catch (Exception error) when (IsDamagedProgram(error))
        {
            Tell($"{error.GetBaseException().Message} Please copy or unpack the whole game again.");
            return 1;
        }
    }

    static bool IsDamagedProgram(Exception error) =>
        error is BadImageFormatException or FileLoadException or FileNotFoundException or DllNotFoundException
        || (error.InnerException is { } cause && IsDamagedProgram(cause));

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
        var filesAreThere = Task.Run(ShippedFolder.RequireAll);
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

    // Whoever started the game by a double click sees no terminal.
    static void Tell(string message)
    {
        Console.Error.WriteLine(message);
        if (!Terminal.IsRead)
            SdlWindow.ShowError(GameHost.Title, message);
    }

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
