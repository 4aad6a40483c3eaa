/*
 * Checks how raw key and stick input becomes what a frame can read. Input fed in between frames
 * takes effect at the next RunFrame, so each test feeds first, runs a frame and then asks.
 */
namespace Darodo.Engine.Tests;

public sealed class InputTests : EngineTest
{
    [Fact]
    public void A_tap_within_one_frame_is_not_lost()
    {
        InputFeed.Tap(Key.Q);
        World.RunFrame();
        Assert.Equal(
            (true, true, true),
            (Keyboard.Pressed(Key.Q), Keyboard.Held(Key.Q), Keyboard.Released(Key.Q))
        );

        World.RunFrame();
        Assert.False(Keyboard.AnyHeld);
    }

    [Fact]
    public void Auto_repeat_edits_text_but_is_no_new_press()
    {
        // The second Press comes without a Release, as auto-repeat does: it deletes the "b" but
        // does not count as pressed.
        for (int i = 0; i < 2; i++)
        {
            InputFeed.Press(Key.Backspace);
            World.RunFrame();
        }
        Assert.Equal((false, "a"), (Keyboard.Pressed(Key.Backspace), Keyboard.Edit("ab", maxLength: 9)));
    }

    /// <summary>
    /// A deflection of 0.1 is too small to count and reads as 0.
    /// </summary>
    [Theory]
    [InlineData(0.1f, Key.None, 0)]
    [InlineData(-1, Key.None, -1)]
    [InlineData(-1, Key.Right, 1)]
    public void The_steering_axis_takes_the_arrows_before_the_stick(float stick, Key key, float expected)
    {
        InputFeed.MovePadAxis(PadAxis.LeftX, stick);
        if (key != Key.None)
            InputFeed.Press(key);
        World.RunFrame();
        Assert.Equal(expected, NamedInput.Axis("JoyAxis0"));
    }
}
