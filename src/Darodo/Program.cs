using System.Runtime.InteropServices;

namespace Darodo;

static class Program
{
    static int Main(string[] arguments)
    {
        try
        {
            return LaunchOptions.Run(arguments, Play);
        }
        catch (StartFailure failure)
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }

    static int Play(HostOptions options, (int Width, int Height) size)
    {
        using var folder = FolderLock.Take(options.World.Home);
        using var log = new LogFile(options.World.Home);
        GameHost.Prepare();
        using var window = SdlWindow.Open(GameHost.Title, size.Width, size.Height);
        using var host = new GameHost(options);
        using var interrupt = QuitOn(PosixSignal.SIGINT, host.World);
        using var terminate = QuitOn(PosixSignal.SIGTERM, host.World);

        host.LaunchIn(window).Run();
        Log.Info("The game has ended.");
        return 0;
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
