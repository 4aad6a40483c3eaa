namespace Darodo.Engine.Tests;

/// <summary>Gives each test a world and a data folder of its own, and fails it if an error was logged and not taken.</summary>
public abstract class EngineTest : IDisposable
{
    readonly List<string> errors = [];

    protected EngineTest()
    {
        Log.Written += Record;
        World = new(new() { Home = Home });
    }

    protected string Home { get; } = Directory.CreateTempSubdirectory("darodo-").FullName;
    protected World World { get; private set; }

    public virtual void Dispose()
    {
        World.Dispose();
        Log.Written -= Record;
        Directory.Delete(Home, recursive: true);
        Assert.Empty(errors);
    }

    /// <summary>Quits, and starts a new world on the same folder.</summary>
    protected void Restart(Action? meanwhile = null)
    {
        World.AnnounceQuit();
        World.Dispose();
        meanwhile?.Invoke();
        World = new(new() { Home = Home });
    }

    /// <summary>The errors logged so far, which then no longer fail the test.</summary>
    protected string[] TakeErrors()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    protected static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, got {actual}.");

    void Record(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            errors.Add(message);
    }
}
