using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>Draws with the OpenGL 3.3 context that is current on the calling thread.</summary>
public sealed class GraphicsDevice
{
    internal static readonly TimeSpan LongestStep = TimeSpan.FromMilliseconds(20);

    const int MostBatches = 12; // making mipmaps takes one for each level

    static readonly string[] SoftwareNames =
    [
        "llvmpipe",
        "softpipe",
        "swiftshader",
        "software",
        "basic render",
    ];

    readonly ListPainter painter;
    readonly BloomPass bloom;
    readonly Texture elsewhere = Texture.RenderTarget(1, 1);
    readonly int maxSamples;
    SmoothCanvas? smooth;
    uint output,
        canvas; // where the frame ends up, and where it is drawn meanwhile
    (int Width, int Height) frameSize;
    nint lastStep; // a fence
    bool isInFrame;

    public GraphicsDevice(Func<string, nint> findFunction)
    {
        Gl = GL.GetApi(findFunction);
        Name = Gl.GetStringS(StringName.Renderer);
        Vendor = Gl.GetStringS(StringName.Vendor);
        IsSoftware = SoftwareNames.Any(name => Name.Contains(name, StringComparison.OrdinalIgnoreCase));
        Polished = !IsSoftware;
        maxSamples = Gl.GetInteger((GetPName)GLEnum.MaxSamples);
        // Software samples so slowly with it that even a polished picture is better off without.
        if (!IsSoftware && Gl.IsExtensionPresent("GL_EXT_texture_filter_anisotropic"))
            MaxAnisotropy = (int)Gl.GetFloat((GetPName)GLEnum.MaxTextureMaxAnisotropy);
        painter = new ListPainter(this);
        bloom = new BloomPass(this, painter);
    }

    public string Name { get; }

    public string Vendor { get; }
    public bool IsSoftware { get; }

    /// <summary>Whether <see cref="Engine.Quality"/> is heeded; off in software, where each extra doubles the frame time.</summary>
    public bool Polished { get; set; }

    /// <summary>The window's size in real pixels. Whoever owns the window keeps it up to date.</summary>
    public (int Width, int Height) PixelSize { get; set; } = (Screen.Width, Screen.Height);

    /// <summary>Of the latest frame.</summary>
    public int Triangles { get; private set; }

    /// <summary>Of the latest frame.</summary>
    public int DrawCalls { get; private set; }

    internal GL Gl { get; }
    internal Quality Quality { get; private set; } = new();
    internal int MaxAnisotropy { get; } = 1;
    internal int Anisotropy => Polished ? Math.Min(Quality.Anisotropy, MaxAnisotropy) : 1;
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

    /// <summary>
    /// Has a software driver start on what it has been given, once it is done with the step before. Otherwise it would
    /// store every triangle of the frame before it filled in the first.
    /// </summary>
    internal void EndStep()
    {
        if (!IsSoftware)
            return;
        if (lastStep != 0)
        {
            Gl.ClientWaitSync(lastStep, SyncObjectMask.Bit, ulong.MaxValue);
            Gl.DeleteSync(lastStep);
        }
        lastStep = Gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        Gl.Flush();
    }

    /// <summary>
    /// A software driver empties a batch only to use it again, and takes a spare one only while the others are busy.
    /// So this has it wipe the window faster than it can keep up with, unless a frame is half drawn there.
    /// </summary>
    internal void EmptyBatches()
    {
        if (!IsSoftware || isInFrame)
            return;
        DrawTo(0);
        for (int i = 0; i < MostBatches; i++)
        {
            painter.Clear(
                new Rect(0, 0, PixelSize.Width, PixelSize.Height),
                CameraClear.ColorAndDepth,
                Color.Black
            );
            Gl.Flush();
        }
        Finish();
    }

    /// <summary>Frees the target last drawn to, which a software driver holds on to until it has drawn elsewhere.</summary>
    internal void FreeTarget(Texture target)
    {
        target.Gpu?.Free();
        if (!IsSoftware)
            return;
        DrawTo(GpuTexture.FramebufferOf(this, elsewhere));
        painter.Clear(new Rect(0, 0, 1, 1), CameraClear.ColorAndDepth, Color.Black);
        Finish();
    }

    /// <summary>Has the material's shader and textures ready on the graphics card.</summary>
    internal void Send(Material material)
    {
        DevelopPictures(material);
        painter.Send(material);
    }

    /// <summary>Draws one triangle in a corner of what the next frame will cover.</summary>
    internal void Rehearse(Mesh mesh, Material material, bool hasLamps)
    {
        DrawTo(canvas);
        painter.Rehearse(mesh, material, hasLamps);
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
        (Quality, Triangles, DrawCalls, isInFrame) = (quality, 0, 0, true);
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
        painter.Paint(list);
        if (glow > 0 && target == null && Polished && Quality.Bloom)
            bloom.Apply(canvas, frameSize, glow);
    }

    /// <summary>Draws some of a list that is to take several frames. True once all is drawn.</summary>
    internal bool DrawSome(DrawList list, Texture target)
    {
        if (GpuTexture.MakeRoom(this, target))
            return false;
        if (list.Drawn == 0)
            for (int i = 0; i < list.Count; i++)
                DevelopPictures(list[i].Material);
        DrawTo(GpuTexture.FramebufferOf(this, target));
        return painter.PaintSome(list, LongestStep);
    }

    internal void EndFrame()
    {
        if (canvas != output)
            Copy(output == 0 ? smooth!.Resolved() : canvas, output, frameSize);
        DrawTo(0);
        isInFrame = false;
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

    internal void Count(int triangles) => (Triangles, DrawCalls) = (Triangles + triangles, DrawCalls + 1);

    static void DevelopPictures(Material material)
    {
        foreach (var slot in material.Declared)
            if (slot?.Texture is { Undeveloped: not null } picture)
                Snapshot.Fetch(picture);
    }

    uint? SmoothFramebuffer()
    {
        int samples = Polished ? Math.Min(Quality.Samples, maxSamples) : 0;
        if (smooth != null && (smooth.Size != frameSize || smooth.Samples != samples))
        {
            smooth.Free();
            smooth = null;
        }
        return samples > 0 ? (smooth ??= new SmoothCanvas(this, frameSize, samples)).Framebuffer : null;
    }
}
