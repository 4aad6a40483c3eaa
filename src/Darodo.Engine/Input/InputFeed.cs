namespace Darodo.Engine;

/// <summary>Where input comes in, from the window or from a test. The game sees it from the next frame on.</summary>
public static class InputFeed
{
    public static void Press(Key key) => Later(input => input.SetKey(key, down: true));

    public static void Release(Key key) => Later(input => input.SetKey(key, down: false));

    public static void Tap(Key key)
    {
        Press(key);
        Release(key);
    }

    /// <summary>The window has lost the focus, and will not hear of any release, or has got it back.</summary>
    public static void SetFocus(bool focused)
    {
        if (!focused)
            ReleaseAll();
        Later(input =>
        {
            input.focused = focused;
            input.leftWindow |= !focused;
        });
    }

    /// <summary>Lets go of everything.</summary>
    public static void ReleaseAll()
    {
        Array.Clear(InputState.Current.comingPadAxes);
        Later(input =>
        {
            foreach (var key in input.held.ToArray())
                input.SetKey(key, down: false);
        });
    }

    /// <summary>Tells what each key has printed on it, at first and whenever the player changes the layout.</summary>
    public static void UseLayout(Func<Key, string?> printed)
    {
        InputState.Current.printed = printed;
        Keyboard.AnnounceLayout();
    }

    public static void MovePointer(Vector2 position) =>
        Later(input =>
        {
            input.pointerDelta += position - input.pointer;
            input.pointer = position;
        });

    public static void TurnWheel(float notches) => Later(input => input.wheel += notches);

    public static void Type(string text) => Later(input => input.typed += text);

    public static void MovePadAxis(PadAxis axis, float value) =>
        InputState.Current.comingPadAxes[(int)axis] = value;

    /// <summary>The finger stays, stationary, until it is fed as ended or cancelled.</summary>
    public static void Touch(int finger, TouchStage stage, Vector2 position) =>
        Later(input => input.SetTouch(new(finger, stage, position)));

    public static void Tilt(Vector3 acceleration) => Later(input => input.acceleration = acceleration);

    static void Later(Action<InputState> change) => InputState.Current.pending.Enqueue(change);
}
