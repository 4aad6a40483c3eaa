/*
 * Pure lookups from the platform's codes to Key, one for each kind of device, and a way back from
 * a Key to the character on the player's keyboard. PrintedOn searches through the scancode lookup
 * itself, so a key added there is found by both.
 */
using SDL;
using static SDL.SDL_GamepadButton;
using static SDL.SDL_Scancode;

namespace Darodo.Engine;

/// <summary>Translates the platform's keys and buttons into ours; <see cref="Key.None"/> for those we have no use for.</summary>
static class SdlKeys
{
    /// <summary>
    /// Scancodes name places on the keyboard, not letters, so a Key stays put when the layout
    /// changes. The ranges are mapped by offset and need Key to list its members in the same
    /// unbroken order: SDL_SCANCODE_D is 3 after A and becomes Key.A + 3. Zero has its own line
    /// because the platform puts it after 9.
    /// </summary>
    public static Key Of(SDL_Scancode code) =>
        code switch
        {
            >= SDL_SCANCODE_A and <= SDL_SCANCODE_Z => Key.A + (code - SDL_SCANCODE_A),
            >= SDL_SCANCODE_1 and <= SDL_SCANCODE_9 => Key.Digit1 + (code - SDL_SCANCODE_1),
            >= SDL_SCANCODE_KP_1 and <= SDL_SCANCODE_KP_9 => Key.Keypad1 + (code - SDL_SCANCODE_KP_1),
            >= SDL_SCANCODE_F1 and <= SDL_SCANCODE_F12 => Key.F1 + (code - SDL_SCANCODE_F1),
            SDL_SCANCODE_0 => Key.Digit0,
            SDL_SCANCODE_KP_0 => Key.Keypad0,
            SDL_SCANCODE_KP_PERIOD => Key.KeypadPeriod,
            SDL_SCANCODE_KP_DIVIDE => Key.KeypadDivide,
            SDL_SCANCODE_KP_MULTIPLY => Key.KeypadMultiply,
            SDL_SCANCODE_KP_MINUS => Key.KeypadMinus,
            SDL_SCANCODE_KP_PLUS => Key.KeypadPlus,
            SDL_SCANCODE_KP_ENTER => Key.KeypadEnter,
            SDL_SCANCODE_BACKSPACE => Key.Backspace,
            SDL_SCANCODE_TAB => Key.Tab,
            SDL_SCANCODE_RETURN => Key.Return,
            SDL_SCANCODE_ESCAPE => Key.Escape,
            SDL_SCANCODE_SPACE => Key.Space,
            SDL_SCANCODE_APOSTROPHE => Key.Quote,
            SDL_SCANCODE_COMMA => Key.Comma,
            SDL_SCANCODE_MINUS => Key.Minus,
            SDL_SCANCODE_PERIOD => Key.Period,
            SDL_SCANCODE_SLASH => Key.Slash,
            SDL_SCANCODE_SEMICOLON => Key.Semicolon,
            SDL_SCANCODE_EQUALS => Key.Equals,
            SDL_SCANCODE_LEFTBRACKET => Key.LeftBracket,
            SDL_SCANCODE_BACKSLASH => Key.Backslash,
            SDL_SCANCODE_RIGHTBRACKET => Key.RightBracket,
            SDL_SCANCODE_GRAVE => Key.Backquote,
            SDL_SCANCODE_DELETE => Key.Delete,
            SDL_SCANCODE_UP => Key.Up,
            SDL_SCANCODE_DOWN => Key.Down,
            SDL_SCANCODE_RIGHT => Key.Right,
            SDL_SCANCODE_LEFT => Key.Left,
            SDL_SCANCODE_INSERT => Key.Insert,
            SDL_SCANCODE_HOME => Key.Home,
            SDL_SCANCODE_END => Key.End,
            SDL_SCANCODE_PAGEUP => Key.PageUp,
            SDL_SCANCODE_PAGEDOWN => Key.PageDown,
            SDL_SCANCODE_CAPSLOCK => Key.CapsLock,
            SDL_SCANCODE_RSHIFT => Key.RightShift,
            SDL_SCANCODE_LSHIFT => Key.LeftShift,
            SDL_SCANCODE_RCTRL => Key.RightControl,
            SDL_SCANCODE_LCTRL => Key.LeftControl,
            SDL_SCANCODE_RALT => Key.RightAlt,
            SDL_SCANCODE_LALT => Key.LeftAlt,
            _ => Key.None,
        };

    /// <inheritdoc cref="Keyboard.PrintedOn"/>
    public static string? PrintedOn(Key key)
    {
        // The platform sets one of these two bits in the codes of keys that stand for no
        // character, such as F1 or the arrows.
        const uint WithoutCharacter = 0x6000_0000;
        // Runs the lookup backwards by trying each scancode. A key that is not on the keyboard,
        // such as a mouse button, matches none and leaves the default, the unknown scancode, which
        // has no character and so ends as null.
        var place = Array.Find(Enum.GetValues<SDL_Scancode>(), code => Of(code) == key);
        uint character = (uint)SDL3.SDL_GetKeyFromScancode(place, SDL_Keymod.SDL_KMOD_NONE, true);
        // Space and the control codes below it, such as Tab and Return, have nothing to print, and
        // neither has 127, which is Delete. On a German layout Key.Y gives 'z' and so "Z", the
        // label the player sees in that place.
        return key != Key.None && (character & WithoutCharacter) == 0 && character is > ' ' and not 127
            ? char.ConvertFromUtf32((int)character).ToUpperInvariant()
            : null;
    }

    /// <summary>
    /// Further buttons, such as those on the side of a mouse, give None, which SdlInput drops.
    /// </summary>
    public static Key Of(SDLButton button) =>
        button switch
        {
            SDLButton.SDL_BUTTON_LEFT => Key.MouseLeft,
            SDLButton.SDL_BUTTON_RIGHT => Key.MouseRight,
            SDLButton.SDL_BUTTON_MIDDLE => Key.MouseMiddle,
            _ => Key.None,
        };

    /// <summary>
    /// The four face buttons go by place, whatever is printed on them: South is the lowest on any
    /// make of pad. Buttons not listed give None.
    /// </summary>
    public static Key Of(SDL_GamepadButton button) =>
        button switch
        {
            SDL_GAMEPAD_BUTTON_SOUTH => Pad.South,
            SDL_GAMEPAD_BUTTON_EAST => Pad.East,
            SDL_GAMEPAD_BUTTON_WEST => Pad.West,
            SDL_GAMEPAD_BUTTON_NORTH => Pad.North,
            SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => Pad.LeftShoulder,
            SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => Pad.RightShoulder,
            SDL_GAMEPAD_BUTTON_BACK => Pad.Back,
            SDL_GAMEPAD_BUTTON_START => Pad.Start,
            SDL_GAMEPAD_BUTTON_LEFT_STICK => Pad.LeftStickClick,
            SDL_GAMEPAD_BUTTON_RIGHT_STICK => Pad.RightStickClick,
            SDL_GAMEPAD_BUTTON_DPAD_UP => Pad.Up,
            SDL_GAMEPAD_BUTTON_DPAD_DOWN => Pad.Down,
            SDL_GAMEPAD_BUTTON_DPAD_LEFT => Pad.Left,
            SDL_GAMEPAD_BUTTON_DPAD_RIGHT => Pad.Right,
            _ => Key.None,
        };
}
