namespace Darodo.Engine;

/// <summary>
/// Engine state that lives as long as its world, such as the physics or the mixer. <see cref="World.Get{T}"/> makes one
/// on first use. The hooks are listed in the order in which a frame calls them.
/// </summary>
public abstract class WorldSystem
{
    /// <summary>Within each hook, systems with a lower order go first.</summary>
    public virtual int Order => 0;

    /// <summary>The old scene is gone, and the new one is not built yet.</summary>
    public virtual void SceneUnloaded() { }

    /// <summary>Before any component runs: input, answers from outside.</summary>
    public virtual void BeginFrame() { }

    /// <summary>Once per physics step, after the components' own.</summary>
    public virtual void Step() { }

    /// <summary>After the components' frame and the routines: animation.</summary>
    public virtual void AfterFrame() { }

    /// <summary>When every pose of this frame is final.</summary>
    public virtual void AfterLateFrame() { }

    /// <summary>Called whether or not anything is really drawn.</summary>
    public virtual void Draw() { }

    /// <summary>The application is paused or quits, and may never come back: write what must be kept.</summary>
    public virtual void Suspend() { }

    /// <summary>The world is being disposed.</summary>
    public virtual void Close() { }
}
