/*
 * Ties nodes, routines, scenes, saves and systems to one current world, which the static engine
 * code reaches through Current. The owner calls RunFrame again and again: it moves the clock,
 * switches the scene if asked, then runs physics steps, component phases, routines and system
 * hooks in a fixed order. Systems join on first use through Get. Dispose must come last, since it
 * destroys the roots and closes the systems.
 */
namespace Darodo.Engine;

/// <summary>Holds all engine state, and runs its frames. Making one makes it the current world.</summary>
public sealed class World : IDisposable
{
    public const float FrameTime = 1f / 60;

    static World? current;

    readonly Dictionary<Type, WorldSystem> systemsByType = [];
    WorldSystem[] systems = [];

    public World(WorldOptions? options = null)
    {
        Options = options ?? new();
        Random = new(Options.Seed);
        // Property initialisers have already run, so a constructor called there would find the
        // previous world in Current, or none.
        current = this;
        Saves = new(Options);
    }

    public static World Current => current ?? throw new InvalidOperationException("There is no world.");

    public WorldOptions Options { get; }

    /// <summary>Set by <see cref="RequestQuit"/>; whoever runs the frames should stop.</summary>
    public bool QuitRequested { get; private set; }

    /// <summary>The live nodes that have no parent.</summary>
    public IReadOnlyList<Node> Roots => RootList;

    internal List<Node> RootList { get; } = [];
    internal Random Random { get; }
    internal SaveQueue Saves { get; }
    internal FrameClock Time { get; } = new();
    internal Dispatcher Dispatcher { get; } = new();
    internal RoutineRunner Routines { get; } = new();
    internal Graveyard Graveyard { get; } = new();
    internal SceneSwitcher Scenes { get; } = new();
    internal List<Node> InterpolatedNodes { get; } = [];

    public T Get<T>()
        where T : WorldSystem, new()
    {
        if (systemsByType.TryGetValue(typeof(T), out var known))
            return (T)known;
        var system = new T();
        systemsByType[typeof(T)] = system;
        // A new array replaces the old, so a loop in EachSystem goes on undisturbed and the
        // newcomer first hears the next hook. The sort is stable: equal orders keep their order of
        // creation.
        systems = [.. systems.Append(system).OrderBy(each => each.Order)];
        return system;
    }

    /// <summary>Runs one frame, <paramref name="realDelta"/> seconds after the last.</summary>
    public void RunFrame(float realDelta = FrameTime)
    {
        Time.BeginFrame(realDelta);
        Scenes.SwitchIfAsked();
        EachSystem(static system => system.BeginFrame());
        // With frames of 1/60 s and steps of 0.02 s at scale 1, the first frame runs no step
        // (0.0167 < 0.02) and the second runs one (0.0333).
        while (Time.TryBeginStep())
            RunStep();

        Dispatcher.Run(Phase.Frame);
        Routines.Resume(Phase.Frame);
        EachSystem(static system => system.AfterFrame());

        Dispatcher.Run(Phase.LateFrame);
        Graveyard.Bury();
        EachSystem(static system => system.AfterLateFrame());
        Dispatcher.Run(Phase.DebugGui);
        EachSystem(static system => system.Draw());

        Dispatcher.Run(Phase.EndOfFrame);
        Routines.Resume(Phase.EndOfFrame);
        Graveyard.Bury();
        Saves.WriteAll();
    }

    /// <summary>Runs as many frames as fill this much real time.</summary>
    public void Run(float seconds)
    {
        for (int frames = Maths.Round(seconds / FrameTime); frames > 0; frames--)
            RunFrame();
    }

    public void RequestQuit() => QuitRequested = true;

    /// <summary>Tells the components that the window was minimised or restored.</summary>
    public void AnnouncePause(bool paused)
    {
        Broadcast(paused ? Notice.Paused : Notice.Resumed);
        if (paused)
            Suspend();
    }

    /// <summary>Tells the components that the application is about to end.</summary>
    public void AnnounceQuit()
    {
        Broadcast(Notice.Quit);
        Suspend();
    }

    public void Dispose()
    {
        // A copy, because a dying root takes itself out of RootList. That goes through Current,
        // which is therefore cleared last.
        foreach (var root in RootList.ToArray())
            root.DestroyNow();
        Saves.WriteAll();
        EachSystem(static system => system.Close());
        if (current == this)
            current = null;
    }

    internal void Broadcast(Notice notice)
    {
        // An earlier callback may have destroyed a component that is still to come, hence the
        // check.
        foreach (var component in Find.All<Component>())
            if (component.IsAlive())
                component.Tell(notice);
    }

    internal void EachSystem(Action<WorldSystem> hook)
    {
        foreach (var system in systems)
        {
            // Caught per system, so one that fails does not keep the hook from the rest.
            try
            {
                hook(system);
            }
            catch (Exception exception)
            {
                Log.Error(exception, system.GetType().Name);
            }
        }
    }

    void Suspend()
    {
        // Callbacks have run by now, and the flush follows whatever the systems save here.
        EachSystem(static system => system.Suspend());
        SaveQueue.Flush();
    }

    void RunStep()
    {
        // Poses are remembered before the step can move anything. Until EndStep, Clock gives the
        // step's time and length instead of the frame's.
        foreach (var node in InterpolatedNodes)
            node.RememberPose();
        Dispatcher.Run(Phase.PhysicsStep);
        EachSystem(static system => system.Step());
        Time.EndStep();
    }
}
