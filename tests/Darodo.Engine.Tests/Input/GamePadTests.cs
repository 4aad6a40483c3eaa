using SDL;
using static SDL.SDL3;

namespace Darodo.Engine.Tests;

public sealed unsafe class GamePadTests : EngineTest
{
    [Fact]
    public void A_pad_plugged_in_while_playing_steers_and_lets_go_when_pulled_out()
    {
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
        Assert.True(SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD));
        var description = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc),
            type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            naxes = 6,
            nbuttons = 15,
        };
        var id = SDL_AttachVirtualJoystick(&description);
        Pump();

        var stick = SDL_GetJoystickFromID(id);
        SDL_SetJoystickVirtualAxis(stick, 0, short.MinValue);
        SDL_SetJoystickVirtualButton(stick, (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST, true);
        Pump();
        Assert.Equal((-1f, true), (NamedInput.Axis("JoyAxis0"), Keyboard.Held(Key.JoystickButton2)));

        SDL_DetachVirtualJoystick(id);
        Pump();
        Assert.Equal((0f, false), (NamedInput.Axis("JoyAxis0"), Keyboard.AnyHeld));
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    void Pump()
    {
        var input = new SdlInput(point => point);
        SDL_Event e;
        while (SDL_PollEvent(&e))
            input.Handle(e);
        World.RunFrame();
    }
}
