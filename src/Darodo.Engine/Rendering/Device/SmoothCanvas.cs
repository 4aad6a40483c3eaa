using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>A multisampled framebuffer, which a frame is drawn into and then copied from.</summary>
sealed class SmoothCanvas : GpuResource
{
    readonly uint color,
        depth,
        resolved,
        resolvedColor;

    public SmoothCanvas(GraphicsDevice device, (int Width, int Height) size, int samples)
        : base(device)
    {
        Size = size;
        Samples = samples;
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Framebuffer = Gl.GenFramebuffer());
        color = Attach(Gl, FramebufferAttachment.ColorAttachment0, size, samples);
        depth = Attach(Gl, FramebufferAttachment.DepthAttachment, size, samples);
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, resolved = Gl.GenFramebuffer());
        resolvedColor = Attach(Gl, FramebufferAttachment.ColorAttachment0, size, samples: 0);
    }

    public uint Framebuffer { get; }
    public (int Width, int Height) Size { get; }
    public int Samples { get; }

    /// <summary>
    /// A framebuffer with the picture at one sample a pixel. Samples may be merged only into the same colour format,
    /// and a window's is the driver's choice.
    /// </summary>
    public uint Resolved()
    {
        Device.Copy(Framebuffer, resolved, Size);
        return resolved;
    }

    /// <summary>Gives the bound framebuffer a new colour or depth buffer.</summary>
    public static uint Attach(GL gl, FramebufferAttachment place, (int Width, int Height) size, int samples)
    {
        uint buffer = gl.GenRenderbuffer();
        var format =
            place == FramebufferAttachment.DepthAttachment
                ? InternalFormat.DepthComponent24
                : InternalFormat.Rgba8;
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(
            RenderbufferTarget.Renderbuffer,
            (uint)samples,
            format,
            (uint)size.Width,
            (uint)size.Height
        );
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer,
            place,
            RenderbufferTarget.Renderbuffer,
            buffer
        );
        return buffer;
    }

    protected override void Delete()
    {
        Gl.DeleteFramebuffer(Framebuffer);
        Gl.DeleteRenderbuffer(color);
        Gl.DeleteRenderbuffer(depth);
        Gl.DeleteFramebuffer(resolved);
        Gl.DeleteRenderbuffer(resolvedColor);
    }
}
