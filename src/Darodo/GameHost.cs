namespace Darodo;

/// <summary>Wires engine, content and outside services into a game, for the executable and the playtest driver alike.</summary>
public sealed class GameHost : IDisposable
{
    public const string Title = "Vendralux Darodo";

    static Task<Texture>? icon;

    public GameHost(HostOptions options)
    {
        InvariantCultureBoot.Apply();
        GameContent.Register();
        DeveloperScenes.Register();
        World = new(options.World with { AreAlike = ShippedToPersistentCopy.AreAlike });
        OfflineServices.Install(options.Server);
    }

    public World World { get; }

    /// <summary>Sets spare processors to work on what a player's launch needs. The sooner it is called, the more it saves.</summary>
    public static void Prepare()
    {
        if (icon is not null)
            return;
        ProcessMemory.KeepLean();
        icon = Task.Run(GameContent.Icon); // which also readies the vector art library for the logos
    }

    /// <summary>Has the next frame begin the game as a player meets it, or a developer's tools.</summary>
    public void Launch() => Scene.Load(App.IsDeveloper ? DeveloperScenes.Entry : AppLoader.StartScene);

    /// <summary>Launches the game with all that a player gets: the window, its icon and sound.</summary>
    public WindowLoop LaunchIn(SdlWindow window, bool muted = false)
    {
        Prepare();
        var loop = new WindowLoop(window, World);
        loop.Icon = icon;
        SoundDevice.Open(muted);
        Launch();
        return loop;
    }

    public void Dispose() => World.Dispose();
}
