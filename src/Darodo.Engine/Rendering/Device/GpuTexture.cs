/*
 * Keeps a texture's pixels, mipmaps and sampling on the graphics card in step with its Texture.
 * Bind and FramebufferOf share one path: bind the handle, allocate or send the changes, then
 * update the sampling. The private steps act on whatever texture is bound to the active unit, so
 * they rely on that first bind. IsNewerThanPixels marks content that memory does not hold, and
 * ReadBack clears it.
 */
using Silk.NET.OpenGL;

namespace Darodo.Engine;

/// <summary>A texture on the graphics card, with a framebuffer once it has been drawn to.</summary>
sealed unsafe class GpuTexture(GraphicsDevice device) : GpuResource(device)
{
    const TextureTarget Flat = TextureTarget.Texture2D;

    readonly uint handle = device.Gl.GenTexture();
    uint framebuffer,
        depthBuffer;
    bool mipmapsStale = true;
    (TextureFilter, TextureWrap, int Anisotropy, int SkippedMipmaps)? sampling;

    public bool IsNewerThanPixels { get; private set; }

    /// <summary>Binds the texture to the active unit, and uploads whatever has changed.</summary>
    public static GpuTexture Bind(GraphicsDevice device, Texture texture) =>
        Bind(device, texture, asTarget: false);

    /// <summary>The framebuffer that draws into the texture, which counts as changed from now on.</summary>
    public static uint FramebufferOf(GraphicsDevice device, Texture texture)
    {
        var gpu = Bind(device, texture, asTarget: true);
        if (gpu.framebuffer == 0)
            gpu.MakeFramebuffer(texture);
        // Once drawn to, the texture is more than a copy of memory. Left in Copies, its picture
        // would be lost at the next FreeCopies.
        device.Copies.Remove(gpu);
        gpu.IsNewerThanPixels = gpu.mipmapsStale = true;
        return gpu.framebuffer;
    }

    static GpuTexture Bind(GraphicsDevice device, Texture texture, bool asTarget)
    {
        // True also when the old copy was freed or belongs to another device.
        bool isNew = texture.Gpu?.BelongsTo(device) != true;
        var gpu = isNew ? texture.Gpu = new GpuTexture(device) : texture.Gpu!;
        device.Gl.BindTexture(Flat, gpu.handle);
        // Allocate sends the whole picture, so changed rows matter only to a texture already
        // there. Rows 2 to 5 of one 256 wide are 3 rows, starting at byte 2 * 256 * 4 = 2048.
        if (isNew)
            gpu.Allocate(texture, asTarget);
        else if (texture.ChangedRows is var (first, end) && first < end)
            gpu.Upload(0, first, texture.Width, end - first, texture.Storage.AsSpan(first * texture.Width * 4));
        // Patches go on top of the rows or the fresh allocation. Each bitmap is disposed once
        // sent, so the list must be dropped afterwards.
        if (texture.Patches is { } patches)
            foreach (var (x, y, bitmap) in patches)
                using (bitmap)
                    gpu.Upload(x, y, bitmap.Width, bitmap.Height, bitmap.GetPixelSpan());
        // An empty range, for which first < end is false.
        texture.ChangedRows = (int.MaxValue, 0);
        texture.Patches = null;
        // Comes after the uploads, because they make the mipmaps stale.
        gpu.UpdateSampling(texture);
        return gpu;
    }

    public void ReadBack(Span<byte> into)
    {
        // Reads the texture bound to the active unit, so Bind must come just before. The span
        // needs room for 4 bytes a pixel.
        Gl.GetTexImage<byte>(Flat, 0, PixelFormat.Rgba, PixelType.UnsignedByte, into);
        IsNewerThanPixels = false;
    }

    protected override void Delete()
    {
        Gl.DeleteFramebuffer(framebuffer);
        Gl.DeleteRenderbuffer(depthBuffer);
        Gl.DeleteTexture(handle);
    }

    void Allocate(Texture texture, bool asTarget)
    {
        // What nobody has written starts out transparent. Patches need no such start: only they are ever shown.
        bool isBlank = !texture.HasPixels && texture.Patches is null;
        using var blank = isBlank && !asTarget ? Bitmaps.Blank(texture.Width, texture.Height) : null;
        // An empty span pins as a null pointer, and TexImage2D then reserves the memory without
        // filling it. That serves patches, and targets that are cleared below.
        fixed (
            byte* pixels =
                texture.HasPixels ? texture.Storage
                : blank is null ? []
                : blank.GetPixelSpan()
        )
            Gl.TexImage2D(
                Flat,
                0,
                InternalFormat.Rgba,
                (uint)texture.Width,
                (uint)texture.Height,
                0,
                PixelFormat.Rgba,
                PixelType.UnsignedByte,
                pixels
            );
        if (isBlank && asTarget)
        {
            // Leaves the new framebuffer bound, so the clear lands in this texture. FramebufferOf
            // then finds it made and does not make a second.
            MakeFramebuffer(texture);
            Gl.ClearBuffer(BufferKind.Color, 0, [0f, 0, 0, 0]);
        }
        // With the pixels given up, the card holds the only picture, so it counts as newer and
        // stays out of Copies. A texture that keeps its pixels can be freed and sent again.
        if (texture.IsOnlyDrawn)
        {
            texture.GiveUpPixels();
            IsNewerThanPixels = true;
        }
        else if (texture.HasPixels)
            Device.Copies.Add(this, null);
    }

    void Upload(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        Gl.TexSubImage2D(
            Flat,
            0,
            x,
            y,
            (uint)width,
            (uint)height,
            PixelFormat.Rgba,
            PixelType.UnsignedByte,
            pixels
        );
        // Only the full-size level was written; the smaller ones still show the old picture.
        mipmapsStale = true;
    }

    void UpdateSampling(Texture texture)
    {
        bool mipmapped = texture.Filter == TextureFilter.Mipmapped;
        if (mipmapped && mipmapsStale)
        {
            // Mipmaps are built from the base level, which skipping may have raised. It goes back
            // to 0 here, and forgetting the sampling below makes sure the wanted level is set
            // again.
            Gl.TexParameter(Flat, TextureParameterName.TextureBaseLevel, 0);
            // Some drivers draw them, each in a batch, and wait wherever a batch not used since has drawn to what is shown.
            // With nothing else under way, they take the batches that the next frame uses again.
            Gl.Finish();
            Gl.GenerateMipmap(Flat);
            mipmapsStale = false;
            sampling = null;
        }
        // The logarithm caps the skip at a level that exists: a texture 4 wide skips at most 2,
        // even when the quality asks for 3.
        int skipped = mipmapped ? Math.Min(Device.Polish.Quality.SkippedMipmaps, int.Log2(texture.Width)) : 0;
        var wanted = (
            texture.Filter,
            texture.Wrap,
            Anisotropy: mipmapped ? Device.Polish.Anisotropy : 1,
            skipped
        );
        // Quality settings are part of the comparison, so a change reaches each texture the next
        // time it is bound.
        if (sampling == wanted)
            return;
        sampling = wanted;

        // OpenGL allows no mipmap filter for enlarging, so a mipmapped texture uses Linear there.
        var enlarging = texture.Filter == TextureFilter.Nearest ? GLEnum.Nearest : GLEnum.Linear;
        var shrinking = mipmapped ? Device.Polish.MipmapFilter : enlarging;
        var wrap = texture.Wrap switch
        {
            TextureWrap.Repeat => GLEnum.Repeat,
            TextureWrap.Clamp => GLEnum.ClampToEdge,
            _ => GLEnum.MirroredRepeat,
        };
        Gl.TexParameter(Flat, TextureParameterName.TextureMagFilter, (int)enlarging);
        Gl.TexParameter(Flat, TextureParameterName.TextureMinFilter, (int)shrinking);
        Gl.TexParameter(Flat, TextureParameterName.TextureWrapS, (int)wrap);
        Gl.TexParameter(Flat, TextureParameterName.TextureWrapT, (int)wrap);
        Gl.TexParameter(Flat, TextureParameterName.TextureBaseLevel, skipped);
        if (Device.Polish.MaxAnisotropy > 1)
            Gl.TexParameter(Flat, TextureParameterName.TextureMaxAnisotropy, (float)wanted.Anisotropy);
    }

    void MakeFramebuffer(Texture texture)
    {
        // Stays bound on return, and the depth buffer attached below relies on it. Callers bind
        // their own framebuffer afterwards.
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer = Gl.GenFramebuffer());
        Gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer,
            FramebufferAttachment.ColorAttachment0,
            Flat,
            handle,
            0
        );
        depthBuffer = SmoothCanvas.Attach(
            Gl,
            FramebufferAttachment.DepthAttachment,
            (texture.Width, texture.Height),
            samples: 0
        );
    }
}
