using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Darodo.Engine;

/// <summary>Feeds the platform's keyboard, mouse and pad events to the game.</summary>
/// <param name="toScreen">Maps a point in the window to the game's screen.</param>
sealed unsafe class SdlInput(Func<Vector2, Vector2> toScreen)
{
    public void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP:
                Feed(SdlKeys.Of(e.key.scancode), e.key.down);
                break;
            case SDL_EVENT_KEYMAP_CHANGED:
                InputFeed.UseLayout(SdlKeys.PrintedOn);
                break;
            case SDL_EVENT_TEXT_INPUT:
                InputFeed.Type(e.text.GetText() ?? "");
                break;
            case SDL_EVENT_MOUSE_MOTION:
                InputFeed.MovePointer(toScreen(new(e.motion.x, e.motion.y)));
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP:
                InputFeed.MovePointer(toScreen(new(e.button.x, e.button.y)));
                Feed(SdlKeys.Of(e.button.Button), e.button.down);
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                InputFeed.TurnWheel(e.wheel.y);
                break;
            case SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EVENT_GAMEPAD_BUTTON_UP:
                Feed(SdlKeys.Of(e.gbutton.Button), e.gbutton.down);
                break;
            case SDL_EVENT_GAMEPAD_AXIS_MOTION:
                MoveAxis((PadAxis)e.gaxis.axis, Math.Max(e.gaxis.value / (float)short.MaxValue, -1));
                break;
            case SDL_EVENT_GAMEPAD_ADDED:
                SDL_OpenGamepad(e.gdevice.which);
                break;
            case SDL_EVENT_GAMEPAD_REMOVED:
                SDL_CloseGamepad(SDL_GetGamepadFromID(e.gdevice.which));
                InputFeed.ReleaseAll();
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EVENT_WINDOW_FOCUS_GAINED:
                InputFeed.SetFocus(e.Type == SDL_EVENT_WINDOW_FOCUS_GAINED);
                break;
        }
    }

    static void Feed(Key key, bool down)
    {
        if (key == Key.None)
            return;
        if (down)
            InputFeed.Press(key);
        else
            InputFeed.Release(key);
    }

    // The platform's sticks are positive downwards.
    static void MoveAxis(PadAxis axis, float value) =>
        InputFeed.MovePadAxis(axis, axis is PadAxis.LeftY or PadAxis.RightY ? -value : value);
}
