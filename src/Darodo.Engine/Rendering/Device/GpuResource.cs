using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>Memory on the graphics card. When its owner is collected, the device frees it in its next frame.</summary>
abstract class GpuResource(GraphicsDevice device)
{
    // Finalizers run on another thread, which must not touch the context.
    ~GpuResource() => Abandon();

    protected GraphicsDevice Device => device;
    protected GL Gl => device.Gl;

    bool freed;

    public bool BelongsTo(GraphicsDevice other) => device == other && !freed;

    public void Abandon() => device.Abandoned.Enqueue(this);

    public void Free()
    {
        if (!freed)
            Delete();
        freed = true;
        GC.SuppressFinalize(this);
    }

    protected abstract void Delete();
}
