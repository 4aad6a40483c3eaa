using System.Reflection;
using System.Runtime.CompilerServices;
using Darodo.Offline;

namespace Darodo.Fixture;

/// <summary>
/// Gives each test a newly installed game: its own world, stepped clock, seed and data folder, and every static as it
/// is when the process starts. The test fails if an error was logged and not taken.
/// </summary>
public abstract class GameTest : IDisposable
{
    static readonly StaticState Statics;
    static readonly Dictionary<string, string> InstalledFiles;

    readonly List<string> errors = [];
    readonly int seed;

    static GameTest()
    {
        using var world = new World(); // static initialisers may ask the engine
        Statics = new StaticState([.. GameCode.Rules, Assembly.Load("Darodo.Offline")]);
        var shipped = ShippedFolder.Open();
        InstalledFiles = shipped
            .FileNames()
            .ToDictionary(name => name, name => ShippedToPersistentCopy.Encrypt(shipped.ReadText(name)));
    }

    protected GameTest(int seed = 1)
    {
        this.seed = seed;
        foreach (var (name, content) in InstalledFiles)
            File.WriteAllText(PathOf(name), content);
        Log.Written += Record;
        World = Start();
    }

    protected static UserSettings Profile => UserSettings.Instance;

    protected string Home { get; } = Directory.CreateTempSubdirectory("darodo-").FullName;
    protected World World { get; private set; }

    /// <summary>Every line logged so far, of any level.</summary>
    protected List<string> Logged { get; } = [];

    public virtual void Dispose()
    {
        World.Dispose();
        Log.Written -= Record;
        Directory.Delete(Home, recursive: true);
        Assert.True(errors.Count == 0, $"Errors were logged:\n{string.Join('\n', errors.Distinct())}");
    }

    protected void Run(float seconds) => World.Run(seconds);

    protected void RunFrames(int count = 1)
    {
        for (int i = 0; i < count; i++)
            World.RunFrame();
    }

    /// <summary>Runs frames until the condition holds, and returns the seconds that took. Fails at the time limit.</summary>
    protected float RunUntil(
        Func<bool> condition,
        float withinSeconds = 30,
        [CallerArgumentExpression(nameof(condition))] string what = ""
    )
    {
        int frames = 0;
        for (; !condition(); frames++)
        {
            if (frames * World.FrameTime > withinSeconds)
                Assert.Fail($"Still not true after {withinSeconds} s: {what}");
            World.RunFrame();
        }
        return frames * World.FrameTime;
    }

    /// <summary>Saves the profile without running a frame.</summary>
    protected static void Save()
    {
        Profile.SaveSettings();
        SaveQueue.Flush();
    }

    /// <summary>Ends the game, in good order unless it is killed, and starts it again on the same data folder.</summary>
    protected void Restart(bool killed = false)
    {
        if (!killed)
            World.AnnounceQuit();
        World.Dispose();
        World = Start();
    }

    /// <summary>The errors logged so far, which then no longer fail the test.</summary>
    protected string[] TakeErrors()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    protected string PathOf(string fileName) => Path.Combine(Home, fileName);

    /// <summary>A file of the data folder, deciphered.</summary>
    protected Json ReadData(string fileName) =>
        Json.Parse(ShippedToPersistentCopy.ReadAllText(PathOf(fileName)));

    /// <summary>Replaces a file of the data folder. Tables are read on first use, so call this before that.</summary>
    protected void WriteData(string fileName, string json) =>
        ShippedToPersistentCopy.WriteAllText(PathOf(fileName), json);

    /// <summary>Changes a file of the data folder, before its first use.</summary>
    protected void EditData(string fileName, Action<Json> edit)
    {
        var content = ReadData(fileName);
        edit(content);
        WriteData(fileName, content.ToString());
    }

    World Start()
    {
        Statics.Restore();
        var world = new World(
            new()
            {
                Home = Home,
                Seed = seed,
                AreAlike = ShippedToPersistentCopy.AreAlike,
            }
        );
        GameContent.Register();
        OfflineServices.Install();
        return world;
    }

    void Record(LogLevel level, string message)
    {
        Logged.Add(message);
        if (level == LogLevel.Error)
            errors.Add(message);
    }
}
