namespace Darodo.Engine;

/// <summary>Takes pictures outside the run of frames. Where there is no window it opens one off screen.</summary>
public static class Snapshot
{
    const int Oversampling = 2;

    /// <summary>The current world as a player would see it now, through all its cameras.</summary>
    /// <param name="polished">With smooth edges and glow as on a graphics card, even when drawn in software.</param>
    public static Texture OfWorld(int width = 1280, int height = 720, bool polished = false)
    {
        using var loan = SdlWindow.Borrow();
        var device = loan.Device;
        var picture = Texture.RenderTarget(width, height);
        bool wasPolished = device.Polish.IsOn;
        device.Polish.IsOn |= polished;
        try
        {
            RenderWorld.Current.DrawFrame(device, picture);
        }
        finally
        {
            device.Polish.IsOn = wasPolished;
        }
        byte[] pixels = picture.Pixels;
        for (int alpha = 3; alpha < pixels.Length; alpha += 4)
            pixels[alpha] = byte.MaxValue;
        return new Texture(width, height, pixels);
    }

    /// <summary>The world through one camera alone, at the size of the game's screen.</summary>
    public static Texture OfCamera(Camera camera)
    {
        List<Camera> others = [.. Camera.All.Where(other => other != camera)];
        others.ForEach(other => other.Enabled = false);
        try
        {
            return OfWorld(Screen.Width, Screen.Height);
        }
        finally
        {
            others.ForEach(other => other.Enabled = true);
        }
    }

    /// <summary>Writes <see cref="OfWorld"/> as a PNG file.</summary>
    public static void SaveWorld(string path, int width = 1280, int height = 720, bool polished = false) =>
        OfWorld(width, height, polished).SavePng(path);

    /// <summary>
    /// A smooth-edged picture of one tree, under its own lights, on the camera's background (which may be clear).
    /// The tree and the camera may be dormant or inactive, and can be destroyed straight away. The drawing itself
    /// waits until the texture is shown or read, so a game that is not drawn pays next to nothing.
    /// </summary>
    /// <param name="smooth">Without, it is drawn at its own size: for a picture that will be reduced anyway.</param>
    public static Texture OfTree(
        Node root,
        Camera camera,
        int width,
        int height,
        Lighting? lighting = null,
        bool smooth = true
    )
    {
        int scale = smooth ? Oversampling : 1;
        var components = Renderer.Showing(root).ToList();
        var view = new CameraView(camera, (float)width / height);
        var list = new DrawList();
        list.Begin(
            view,
            new FrameValues(view, lighting ?? new Lighting(), [.. components.OfType<Light>()]),
            new Rect(0, 0, width * scale, height * scale),
            CameraClear.ColorAndDepth,
            camera.Background
        );
        foreach (var renderer in components.OfType<Renderer>())
            renderer.SubmitIfSeen(list);
        list.Freeze();
        return new Texture(width, height)
        {
            Name = root.Name,
            Wrap = TextureWrap.Clamp,
            Undeveloped = list,
        };
    }

    /// <summary>Brings a texture's pixels in memory up to date with what was drawn, or is still to be drawn, into it.</summary>
    internal static void Fetch(Texture texture)
    {
        using var loan = SdlWindow.Borrow();
        if (texture.Undeveloped is null)
            loan.Device.ReadBack(texture, texture.Storage);
        while (!Develop(texture)) { }
    }

    /// <summary>Draws some more of a texture that is still to be drawn. True once it is done.</summary>
    internal static bool Develop(Texture texture)
    {
        if (texture.Undeveloped is not { } list)
            return true;
        using var loan = SdlWindow.Borrow();
        var drawn = list.Target ??= Texture.RenderTarget((int)list.Viewport.Width, (int)list.Viewport.Height);
        if (!list.IsDrawn)
        {
            list.IsDrawn = loan.Device.DrawSome(list, drawn);
            return false; // read in the next step, by when the graphics card has caught up
        }
        texture.Undeveloped = null;
        if (drawn.Width == texture.Width)
            loan.Device.ReadBack(drawn, texture.Storage);
        else
        {
            Bitmaps.HalveAndStraighten(drawn.Pixels, texture.Storage, texture.Width, texture.Height);
            texture.BleedEdges();
        }
        drawn.Gpu?.Free();
        return true;
    }
}
