using SDL;
using static SDL.SDL3;

namespace Darodo.Engine;

/// <summary>The process's one window with its OpenGL context, on a display or off screen.</summary>
public sealed unsafe partial class SdlWindow : IDisposable
{
    static SdlWindow? open;

    readonly SDL_GLContextState* context;

    SdlWindow(string title, Func<WindowPlace> place, SDL_WindowFlags flags)
    {
        if (open != null)
            throw new InvalidOperationException("A window is open already.");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new StartFailure($"No display could be opened ({SDL_GetError()}).");

        AskForOpenGl33();
        Place = place();
        if (Place.IsMaximised)
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        if (Place.IsFullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        Handle = SDL_CreateWindow(title, Place.Width, Place.Height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        context = Handle == null ? null : SDL_GL_CreateContext(Handle);
        // Without a driver Windows hands out OpenGL 1.1, which lacks this function of 3.3, and reports no error.
        if (context == null || SDL_GL_GetProcAddress("glGenSamplers") == 0)
        {
            string reason = context == null ? $" ({SDL_GetError()})" : "";
            Dispose();
            throw new StartFailure(
                $"The game needs OpenGL 3.3, which the graphics driver does not offer{reason}."
            );
        }
        Device = new GraphicsDevice(name => SDL_GL_GetProcAddress(name)) { PixelSize = PixelSize };
        open = this;
    }

    /// <summary>Raised when the context is gone, and with it whatever was kept on the graphics card alone.</summary>
    internal static event Action? Closed;

    /// <summary>Set it as <see cref="RenderWorld.Device"/> to have frames drawn here.</summary>
    public GraphicsDevice Device { get; }

    public (int Width, int Height) PixelSize
    {
        get
        {
            int width,
                height;
            SDL_GetWindowSizeInPixels(Handle, &width, &height);
            return (width, height);
        }
    }

    /// <summary>As it was when the last frame was shown.</summary>
    public WindowPlace Place { get; private set; }

    internal SDL_Window* Handle { get; }

    /// <param name="size">If it is set, the window opens just so; if not, as it was last left.</param>
    /// <param name="home">The folder that remembers how that was.</param>
    /// <exception cref="StartFailure"/>
    public static SdlWindow Open(string title, (int Width, int Height)? size, string home)
    {
        var window = new SdlWindow(
            title,
            () => size is { } given ? new(given.Width, given.Height) : WindowPlace.Fit(WindowPlace.Load(home)),
            SDL_WindowFlags.SDL_WINDOW_HIDDEN
                | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
                | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
        );
        // Set once the window shows, the least size would shrink a maximised one.
        SDL_SetWindowMinimumSize(window.Handle, WindowPlace.LeastWidth, WindowPlace.LeastHeight);
        SDL_ShowWindow(window.Handle);
        SDL_SyncWindow(window.Handle); // or it may flash up small before it fills the screen
        window.Device.PixelSize = window.PixelSize;
        SDL_GL_SetSwapInterval(1);
        return window;
    }

    /// <summary>Opens a window that nobody sees. On Linux it needs no display.</summary>
    /// <exception cref="StartFailure"/>
    public static SdlWindow OpenOffScreen(int width = 1280, int height = 720)
    {
        if (OperatingSystem.IsLinux())
            SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen", SDL_HintPriority.SDL_HINT_OVERRIDE);
        return new SdlWindow("", () => new(width, height), SDL_WindowFlags.SDL_WINDOW_HIDDEN);
    }

    /// <summary>Shows a message in a window of its own, and waits until it is closed. Without a display it does nothing.</summary>
    public static void ShowError(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);

    /// <summary>Shows the frame just drawn, and has the next one drawn at the window's present size.</summary>
    public void Present()
    {
        SDL_GL_SwapWindow(Handle);
        Device.PixelSize = PixelSize;
        NotePlace();
    }

    public void Dispose()
    {
        if (context != null)
            SDL_GL_DestroyContext(context);
        if (Handle != null)
            SDL_DestroyWindow(Handle);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        open = null;
        Closed?.Invoke();
    }

    /// <summary>Lends the calling thread the open window's context, opening a window off screen if there is none.</summary>
    internal static Loan Borrow()
    {
        bool wasCurrent = open != null && SDL_GL_GetCurrentContext() == open.context;
        var window = open ?? OpenOffScreen();
        if (!wasCurrent && !SDL_GL_MakeCurrent(window.Handle, window.context))
            throw new InvalidOperationException($"Another thread is drawing ({SDL_GetError()}).");
        return new Loan(window, wasCurrent);
    }

    void NotePlace()
    {
        var flags = SDL_GetWindowFlags(Handle);
        Place = Place with
        {
            IsMaximised = flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED),
            IsFullScreen = flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN),
        };
        int width,
            height;
        if (Place is { IsMaximised: false, IsFullScreen: false } && SDL_GetWindowSize(Handle, &width, &height))
            Place = Place with { Width = width, Height = height };
    }

    static void AskForOpenGl33()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(
            SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK,
            (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE
        );
        SDL_GL_SetAttribute(
            SDL_GLAttr.SDL_GL_CONTEXT_FLAGS,
            (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG
        );
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
    }

    /// <summary>Lets go of the context at its end, since the next picture may be asked for on another thread.</summary>
    internal readonly struct Loan(SdlWindow window, bool wasCurrent) : IDisposable
    {
        public GraphicsDevice Device => window.Device;

        public void Dispose()
        {
            if (!wasCurrent)
                SDL_GL_MakeCurrent(window.Handle, null);
        }
    }
}
