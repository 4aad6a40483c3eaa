/*
 * Plugs virtual SDL game pads in and out and checks what the game reads from them. PlugIn and Use
 * change a pad and then call Pump, which hands the waiting SDL events to SdlInput and runs a frame
 * so that Read sees the result. The pad subsystem is started by the constructor and shut down in
 * Dispose.
 */
using SDL;
using static SDL.SDL3;

namespace Darodo.Engine.Tests;

public sealed unsafe class GamePadTests : EngineTest
{
    public GamePadTests()
    {
        // Lets pad events arrive although no window has the focus.
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
        Assert.True(SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD));
    }

    static (float Steering, bool Fires) Read => (NamedInput.Axis("JoyAxis0"), Keyboard.Held(Pad.West));

    public override void Dispose()
    {
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
        base.Dispose();
    }

    [Fact]
    public void A_pad_plugged_in_while_playing_steers_and_lets_go_of_its_own_when_pulled_out()
    {
        var (first, second) = (PlugIn(), PlugIn());
        InputFeed.Press(Key.S);
        Use(first, steering: short.MinValue, fires: true);
        Assert.Equal((-1f, true), Read);

        // A deflection of 99 out of 32767 does not displace the full one of the first pad.
        Use(second, steering: 99, fires: true);
        Assert.Equal((-1f, true), Read);
        SDL_DetachVirtualJoystick(first);
        Pump();
        // The second pad still holds the button, so only the steering of the first one is let go.
        Assert.Equal((0f, true), Read);

        SDL_DetachVirtualJoystick(second);
        Pump();
        Assert.Equal((0f, false), Read);
        Assert.True(Keyboard.Held(Key.S));
    }

    SDL_JoystickID PlugIn()
    {
        var description = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc),
            type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            naxes = 6,
            nbuttons = 15,
        };
        var id = SDL_AttachVirtualJoystick(&description);
        Pump();
        return id;
    }

    void Use(SDL_JoystickID pad, short steering, bool fires)
    {
        // SDL finds only joysticks that are already open, so the Pump in PlugIn must have handled
        // the pad's arrival first.
        var stick = SDL_GetJoystickFromID(pad);
        SDL_SetJoystickVirtualAxis(stick, 0, steering);
        SDL_SetJoystickVirtualButton(stick, (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST, fires);
        Pump();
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
