/*
 * Drives a world from a desktop window. The constructor wires up key layout, pointer mapping,
 * render device and game pads; Run then repeats one cycle until the world asks to quit: drain
 * events, run a frame, present it, carry out what the app asked for, and wait for the next slot.
 * While the window is minimised, the cycle shrinks to handling events, and the world runs no
 * frames.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Darodo.Engine;

/// <summary>Runs a world in a window, in real time, until one of them ends.</summary>
public sealed unsafe class WindowLoop
{
    const double NanosecondsPerSecond = 1e9;
    const int MinimisedPollMilliseconds = 200;

    readonly SdlWindow window;
    readonly World world;
    readonly SdlInput input;
    bool minimised;
    (bool PointerVisible, bool KeepScreenOn)? applied;
    /// <summary>
    /// In SDL ticks. It starts at zero, so the first frame is not held back.
    /// </summary>
    ulong nextFrameAt;

    public WindowLoop(SdlWindow window, World world)
    {
        this.window = window;
        this.world = world;
        input = new(ToScreen);
        InputFeed.UseLayout(SdlKeys.PrintedOn);
        world.Get<RenderWorld>().Device = window.Device;
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD))
            Log.Warning($"Game pads will not work: {SDL_GetError()}");
    }

    /// <summary>Given to the window once it is ready.</summary>
    public Task<Texture>? Icon { get; set; }

    void SetIcon(Texture icon)
    {
        // A copy, because the flip below reorders the bytes in place and the texture must keep its
        // own order.
        byte[] pixels = [.. icon.Pixels];
        fixed (byte* start = pixels)
        {
            // The surface borrows the pinned bytes, so it must be destroyed before the fixed block
            // ends. ABGR8888 names a packed number, whose bytes lie as R, G, B, A on a
            // little-endian machine.
            var surface = SDL_CreateSurfaceFrom(
                icon.Width,
                icon.Height,
                SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888,
                (nint)start,
                icon.Width * 4
            );
            SDL_FlipSurface(surface, SDL_FlipMode.SDL_FLIP_VERTICAL);
            SDL_SetWindowIcon(window.Handle, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void Run()
    {
        ulong lastFrameAt = SDL_GetTicksNS();
        while (!world.QuitRequested)
        {
            HandleEvents();
            if (minimised)
            {
                // Given null, SDL leaves the event in its queue for HandleEvents. The timeout lets
                // the loop look at QuitRequested again even when no event comes.
                SDL_WaitEventTimeout(null, MinimisedPollMilliseconds);
                continue;
            }
            ulong now = SDL_GetTicksNS();
            world.RunFrame((float)((now - lastFrameAt) / NanosecondsPerSecond));
            lastFrameAt = now;
            window.Present();
            SwitchTextInput(InputState.Current.wantsText);
            CarryOutWishes(App.Current);
            KeepPace(App.Current.FrameRate);
        }
        world.AnnounceQuit();
    }

    void HandleEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            switch (e.Type)
            {
                case SDL_EVENT_QUIT:
                    world.RequestQuit();
                    break;
                case SDL_EVENT_WINDOW_MINIMIZED or SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED:
                    SetMinimised(e.Type == SDL_EVENT_WINDOW_MINIMIZED);
                    break;
                // A held key sends repeats, which would flip the mode back and forth; they are
                // swallowed here and do not reach the game's input.
                case SDL_EVENT_KEY_DOWN when IsFullScreenKey(e.key):
                    if (!e.key.repeat)
                        SDL_SetWindowFullscreen(
                            window.Handle,
                            !SDL_GetWindowFlags(window.Handle).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)
                        );
                    break;
                default:
                    input.Handle(e);
                    break;
            }
        }
    }

    static bool IsFullScreenKey(in SDL_KeyboardEvent key) =>
        key.scancode == SDL_Scancode.SDL_SCANCODE_F11
        || (key.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    void SetMinimised(bool value)
    {
        // Maximising or restoring a window that was not minimised also lands here, and must not
        // announce a pause change.
        if (minimised == value)
            return;
        minimised = value;
        InputFeed.SetFocus(!value);
        world.AnnouncePause(value);
    }

    Vector2 ToScreen(Vector2 point)
    {
        var (width, height) = window.PixelSize;
        var pixel = point * SDL_GetWindowPixelDensity(window.Handle);
        var picture = GraphicsDevice.Letterbox(width, height);
        // SDL counts y downwards, the screen upwards. With a height of 600 and a picture from y
        // 100, 400 tall, a pixel at y 100 becomes 500, then 400 / 400 = 1: the top edge of the
        // screen. Points on the bars fall outside the screen's range.
        return (pixel with { Y = height - pixel.Y } - picture.Min)
            / picture.Size
            * new Vector2(Screen.Width, Screen.Height);
    }

    // While it is on, a held steering key opens the system's accent menu or input method.
    void SwitchTextInput(bool on)
    {
        if (on != SDL_TextInputActive(window.Handle))
            _ = on ? SDL_StartTextInput(window.Handle) : SDL_StopTextInput(window.Handle);
    }

    void CarryOutWishes(App app)
    {
        if (Icon is { IsCompleted: true })
        {
            SetIcon(Icon.Result);
            // Cleared so that the icon is set once, not every frame.
            Icon = null;
        }
        while (app.LinksToOpen.TryDequeue(out var link))
            if (!SDL_OpenURL(link.AbsoluteUri))
                Log.Warning($"Could not open {link}: {SDL_GetError()}");

        // Null at first, so the first call always applies both settings; later ones reach SDL only
        // after a change.
        if (applied == (app.PointerVisible, app.KeepScreenOn))
            return;
        applied = (app.PointerVisible, app.KeepScreenOn);
        _ = app.PointerVisible ? SDL_ShowCursor() : SDL_HideCursor();
        _ = app.KeepScreenOn ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    }

    // Keeping to a timetable, not to a gap after each frame, leaves a 60 Hz monitor to set the pace by itself.
    void KeepPace(int frameRate)
    {
        ulong now = SDL_GetTicksNS();
        // At 60 frames a second the step is 16.7 ms. A slot at 100 ms is followed by one at 116.7,
        // however long the frame took; if it is already 130, the slot becomes 130 and the lost
        // time is not made up. The maximum also keeps the unsigned subtraction below from
        // wrapping.
        nextFrameAt = Math.Max(nextFrameAt + (ulong)(NanosecondsPerSecond / frameRate), now);
        SDL_DelayPrecise(nextFrameAt - now);
    }
}
