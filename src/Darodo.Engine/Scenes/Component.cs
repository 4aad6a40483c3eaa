namespace Darodo.Engine;

/// <summary>A piece of behaviour on a <see cref="Engine.Node"/>. An exception in a callback is logged and the frame goes on.</summary>
public abstract partial class Component : Entity
{
    static long nextSerial;

    bool enabled = true;
    bool created;

    public Node Node { get; private set; } = null!;

    /// <summary>The component's own switch, apart from whether its node is active.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            UpdateRunning();
        }
    }

    /// <summary>Enabled, on a node that is active in the tree.</summary>
    public bool IsRunning { get; private set; }

    internal long Serial { get; private set; }
    internal bool HasStarted { get; private set; }
    internal int ListedPhases { get; set; }

    public override string ToString() => $"{GetType().Name} on {Node?.Path}";

    /// <summary>Once, when the node is first active; also if the component is disabled.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before the first frame or physics step.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnPhysicsStep() { }

    protected virtual void OnFrame() { }

    protected virtual void OnLateFrame() { }

    /// <summary>After the frame has been drawn.</summary>
    protected virtual void OnEndOfFrame() { }

    protected virtual void OnDebugGui() { }

    protected virtual void OnDisabled() { }

    /// <summary>Only for a component that was created.</summary>
    protected virtual void OnDestroyed() { }

    protected virtual void OnAppPause(bool paused) { }

    protected virtual void OnAppQuit() { }

    /// <summary>After a new scene's components are created, before any of them starts.</summary>
    protected virtual void OnSceneLoaded() { }

    /// <summary>For the engine's own components: the node or one above it got a new parent, or the node a new layer.</summary>
    internal virtual void OnPlaceChanged() { }

    internal void AttachTo(Node node)
    {
        if (Node is not null)
            throw new InvalidOperationException($"{this} cannot be added to a second node.");
        Node = node;
        Serial = nextSerial++;
    }

    internal void CreateOnce()
    {
        if (created || IsDying || !Node.ActiveInTree)
            return;
        created = true;
        Tell(Notice.Created);
    }

    internal void UpdateRunning()
    {
        bool shouldRun = created && enabled && !IsDying && Node.ActiveInTree;
        if (shouldRun == IsRunning)
            return;
        IsRunning = shouldRun;
        if (shouldRun)
            World.Current.Dispatcher.Enlist(this);
        Tell(shouldRun ? Notice.Enabled : Notice.Disabled);
    }

    internal void StartOnce()
    {
        if (HasStarted || !IsRunning)
            return;
        HasStarted = true;
        Tell(Notice.Start);
    }

    internal void Run(Phase phase)
    {
        try
        {
            switch (phase)
            {
                case Phase.PhysicsStep:
                    OnPhysicsStep();
                    break;
                case Phase.Frame:
                    OnFrame();
                    break;
                case Phase.LateFrame:
                    OnLateFrame();
                    break;
                case Phase.EndOfFrame:
                    OnEndOfFrame();
                    break;
                case Phase.DebugGui:
                    OnDebugGui();
                    break;
            }
        }
        catch (Exception exception)
        {
            Log.Error(exception, this);
        }
    }

    internal void Tell(Notice notice)
    {
        try
        {
            switch (notice)
            {
                case Notice.Created:
                    OnCreated();
                    break;
                case Notice.Enabled:
                    OnEnabled();
                    break;
                case Notice.Start:
                    OnStart();
                    break;
                case Notice.Disabled:
                    OnDisabled();
                    break;
                case Notice.Destroyed:
                    OnDestroyed();
                    break;
                case Notice.Paused or Notice.Resumed:
                    OnAppPause(notice == Notice.Paused);
                    break;
                case Notice.Quit:
                    OnAppQuit();
                    break;
                case Notice.SceneLoaded:
                    OnSceneLoaded();
                    break;
            }
        }
        catch (Exception exception)
        {
            Log.Error(exception, this);
        }
    }

    private protected sealed override void Dismantle()
    {
        UpdateRunning();
        if (created)
            Tell(Notice.Destroyed);
        StopRoutines();
        Node.Forget(this);
    }
}
