using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>Draws with the OpenGL 3.3 context that is current on the calling thread.</summary>
public sealed class GraphicsDevice
{
    internal static readonly TimeSpan LongestStep = TimeSpan.FromMilliseconds(20);

    readonly ListPainter painter;
    readonly BloomPass bloom;
    SmoothCanvas? smooth;
    uint output,
        canvas; // where the frame ends up, and where it is drawn meanwhile
    (int Width, int Height) frameSize;

    public GraphicsDevice(Func<string, nint> findFunction)
    {
        Gl = GL.GetApi(findFunction);
        Name = Gl.GetStringS(StringName.Renderer);
        Vendor = Gl.GetStringS(StringName.Vendor);
        Polish = new Polish(Gl);
        painter = new ListPainter(this);
        bloom = new BloomPass(this, painter);
    }

    public string Name { get; }
    public string Vendor { get; }

    /// <summary>Whether <see cref="Quality"/> is heeded.</summary>
    public bool IsPolished => Polish.IsOn;

    /// <summary>The window's size in real pixels. Whoever owns the window keeps it up to date.</summary>
    public (int Width, int Height) PixelSize { get; set; } = (Screen.Width, Screen.Height);

    /// <summary>Of the latest frame.</summary>
    public int Triangles { get; private set; }

    /// <summary>Of the latest frame.</summary>
    public int DrawCalls { get; private set; }

    internal GL Gl { get; }
    internal Polish Polish { get; }
    internal ConcurrentQueue<GpuResource> Abandoned { get; } = new();

    /// <summary>What is only a copy of data in memory, and goes up again by itself when next drawn.</summary>
    internal ConditionalWeakTable<GpuResource, object?> Copies { get; } = [];

    /// <summary>The largest centred rectangle of the screen's shape that fits a window of this size.</summary>
    public static Rect Letterbox(int width, int height)
    {
        float scale = MathF.Min((float)width / Screen.Width, (float)height / Screen.Height);
        var (fitWidth, fitHeight) = (Maths.Round(Screen.Width * scale), Maths.Round(Screen.Height * scale));
        return new Rect((width - fitWidth) / 2, (height - fitHeight) / 2, fitWidth, fitHeight);
    }

    /// <summary>Waits until all that was asked for has been drawn; for measuring.</summary>
    public void Finish() => Gl.Finish();

    /// <summary>Has the material's shader and textures ready on the graphics card.</summary>
    internal void Send(Material material)
    {
        DevelopPictures(material);
        painter.Use(material);
    }

    /// <summary>Draws one triangle in a corner of what the next frame will cover.</summary>
    internal void Rehearse(Mesh mesh, Material material)
    {
        DrawTo(canvas);
        painter.Rehearse(mesh, material);
    }

    internal void FreeAbandoned()
    {
        while (Abandoned.TryDequeue(out var resource))
            resource.Free();
    }

    internal void FreeCopies()
    {
        foreach (var (copy, _) in Copies)
            copy.Free();
        Copies.Clear();
    }

    internal void BeginFrame(Texture? target, Quality quality)
    {
        FreeAbandoned();
        Polish.Quality = quality;
        Triangles = 0;
        DrawCalls = 0;
        frameSize =
            target == null
                ? (Math.Max(1, PixelSize.Width), Math.Max(1, PixelSize.Height))
                : (target.Width, target.Height);
        output = target == null ? 0 : GpuTexture.FramebufferOf(this, target);
        canvas = SmoothFramebuffer() ?? output;
        DrawTo(canvas);
        painter.Clear(
            new Rect(0, 0, frameSize.Width, frameSize.Height),
            CameraClear.ColorAndDepth,
            Color.Black
        );
    }

    /// <summary>The frame's pixels under a viewport given in fractions of the screen.</summary>
    internal Rect PixelsOf(Rect viewport)
    {
        var screen = Letterbox(frameSize.Width, frameSize.Height);
        return Rect.Between(
            Vector2.Round(screen.Min + viewport.Min * screen.Size),
            Vector2.Round(screen.Min + viewport.Max * screen.Size)
        );
    }

    /// <summary>Draws a list into a texture, or else into the frame that was begun.</summary>
    internal void Draw(DrawList list, Texture? target, float glow = 0)
    {
        // Pictures draw lists of their own, which cannot be done in the middle of this one.
        for (int i = 0; i < list.Count; i++)
            DevelopPictures(list[i].Material);
        DrawTo(target == null ? canvas : GpuTexture.FramebufferOf(this, target));
        painter.Paint(list, TimeSpan.MaxValue);
        if (glow > 0 && target == null && Polish.Bloom)
            bloom.Apply(canvas, frameSize, glow);
    }

    /// <summary>Draws some of a list that is to take several frames. True once all is drawn.</summary>
    internal bool DrawSome(DrawList list, Texture target)
    {
        if (list.Drawn == 0)
            for (int i = 0; i < list.Count; i++)
                DevelopPictures(list[i].Material);
        DrawTo(GpuTexture.FramebufferOf(this, target));
        return painter.Paint(list, LongestStep);
    }

    internal void EndFrame()
    {
        if (canvas != output)
            Copy(output == 0 ? smooth!.Resolved() : canvas, output, frameSize);
        DrawTo(0);
        if (Gl.GetError() is not GLEnum.NoError and var fault)
            Log.Error($"The graphics driver refused something in this frame: {fault}.");
    }

    internal void ReadBack(Texture texture, Span<byte> into) => GpuTexture.Bind(this, texture).ReadBack(into);

    internal void DrawTo(uint framebuffer) => Gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);

    internal void Copy(uint from, uint to, (int Width, int Height) size)
    {
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        Gl.BlitFramebuffer(
            0,
            0,
            size.Width,
            size.Height,
            0,
            0,
            size.Width,
            size.Height,
            ClearBufferMask.ColorBufferBit,
            BlitFramebufferFilter.Nearest
        );
    }

    internal void Count(int triangles)
    {
        Triangles += triangles;
        DrawCalls++;
    }

    static void DevelopPictures(Material material)
    {
        foreach (var slot in material.Declared)
            if (slot?.Texture is { Undeveloped: not null } picture)
                Snapshot.Fetch(picture);
    }

    uint? SmoothFramebuffer()
    {
        int samples = Polish.Samples;
        if (smooth != null && (smooth.Size != frameSize || smooth.Samples != samples))
        {
            smooth.Free();
            smooth = null;
        }
        return samples > 0 ? (smooth ??= new SmoothCanvas(this, frameSize, samples)).Framebuffer : null;
    }
}
