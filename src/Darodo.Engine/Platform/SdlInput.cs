/*
 * Handle takes one platform event at a time, translates it with SdlKeys or toScreen, and passes it
 * to InputFeed. All pads count as one, so a pad event only prompts a fresh look at every connected
 * pad. Events of other types are ignored.
 */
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
                // The pointer moves first, so that the click counts where it happened and not
                // where the last motion ended.
                InputFeed.MovePointer(toScreen(new(e.button.x, e.button.y)));
                Feed(SdlKeys.Of(e.button.Button), e.button.down);
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                InputFeed.TurnWheel(e.wheel.y);
                break;
            case SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EVENT_GAMEPAD_BUTTON_UP:
                // Letting go on one pad releases the key only if no other pad holds the same
                // button.
                Feed(SdlKeys.Of(e.gbutton.Button), e.gbutton.down || IsHeldOnAnyPad(e.gbutton.Button));
                break;
            case SDL_EVENT_GAMEPAD_AXIS_MOTION:
                // The cast keeps the platform's number, so PadAxis must number its axes in the
                // same way. The event's own value is not used, as another pad may be pushed
                // further.
                MoveAxis((PadAxis)e.gaxis.axis, Furthest(e.gaxis.Axis));
                break;
            case SDL_EVENT_GAMEPAD_ADDED:
                // The platform sends buttons and axes only for pads that have been opened.
                SDL_OpenGamepad(e.gdevice.which);
                break;
            case SDL_EVENT_GAMEPAD_REMOVED:
                SDL_CloseGamepad(SDL_GetGamepadFromID(e.gdevice.which));
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EVENT_WINDOW_FOCUS_GAINED:
                InputFeed.SetFocus(e.Type == SDL_EVENT_WINDOW_FOCUS_GAINED);
                break;
        }
    }

    static void Feed(Key key, bool down)
    {
        // Keys without a counterpart end here.
        if (key == Key.None)
            return;
        if (down)
            InputFeed.Press(key);
        else
            InputFeed.Release(key);
    }

    // The pads are read as one, so what one of them lets go of, another may still hold.
    static bool IsHeldOnAnyPad(SDL_GamepadButton button)
    {
        using var pads = SDL_GetGamepads();
        // If the list could not be had, pads is null, the comparison is false and the loop is
        // skipped.
        for (int i = 0; i < pads?.Count; i++)
            if (SDL_GetGamepadButton(SDL_GetGamepadFromID(pads[i]), button))
                return true;
        return false;
    }

    /// <summary>
    /// Gives the value furthest from rest, with its sign: of 0.3 and -0.8 it is -0.8. Without pads
    /// it is 0.
    /// </summary>
    static float Furthest(SDL_GamepadAxis axis)
    {
        float furthest = 0;
        using var pads = SDL_GetGamepads();
        for (int i = 0; i < pads?.Count; i++)
        {
            // The range is lopsided: -32768 / 32767 falls just below -1, which is why the result
            // is held at -1.
            float value = SDL_GetGamepadAxis(SDL_GetGamepadFromID(pads[i]), axis) / (float)short.MaxValue;
            if (MathF.Abs(value) > MathF.Abs(furthest))
                furthest = MathF.Max(value, -1);
        }
        return furthest;
    }

    // The platform's sticks are positive downwards.
    static void MoveAxis(PadAxis axis, float value) =>
        InputFeed.MovePadAxis(axis, axis is PadAxis.LeftY or PadAxis.RightY ? -value : value);
}
