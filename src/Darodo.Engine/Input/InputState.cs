/*
 * Turns queued input into the state that Keyboard, Mouse, Pad and Handheld read. InputFeed puts
 * changes into pending; BeginFrame clears what lasts one frame, then runs them in the order in
 * which they came. Held keys, the pointer and unfinished touches carry over from frame to frame.
 */
namespace Darodo.Engine;

/// <summary>This frame's input, which changes only between frames.</summary>
sealed class InputState : WorldSystem
{
    public readonly Queue<Action<InputState>> pending = [];
    public readonly HashSet<Key> held = [];
    public readonly HashSet<Key> pressed = [];
    public readonly HashSet<Key> released = [];
    public readonly List<KeyEvent> events = [];
    public readonly List<Touch> touches = [];
    /// <summary>
    /// Indexed by the enum's value, so PadAxis must count up from 0 without gaps.
    /// </summary>
    public readonly float[] padAxes = new float[Enum.GetValues<PadAxis>().Length];

    /// <summary>For the next frame. Sticks move too often to be queued.</summary>
    public readonly float[] comingPadAxes = new float[Enum.GetValues<PadAxis>().Length];
    public Vector2 pointer = new(-1, -1);
    public Vector2 pointerDelta;
    public float wheel;
    public string typed = "";
    public bool wantsText;
    public Func<Key, string?> printed = static _ => null;
    public bool focused = true;
    public bool leftWindow;
    public Vector3 acceleration = new(0, 0, -1);

    public static InputState Current => World.Current.Get<InputState>();

    /// <summary>
    /// GuiSurface.BeginFrame reads the mouse button, and would see last frame's state if it ran
    /// before this system.
    /// </summary>
    public override int Order => int.MinValue;

    public override void BeginFrame()
    {
        pressed.Clear();
        released.Clear();
        events.Clear();
        pointerDelta = default;
        wheel = 0;
        typed = "";
        wantsText = false;
        leftWindow = false;
        // Finished touches go first, or the loop below would make them stationary and they would
        // stay.
        touches.RemoveAll(static touch => touch.Stage is TouchStage.Ended or TouchStage.Cancelled);
        for (int i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Stage = TouchStage.Stationary, Delta = default };

        comingPadAxes.CopyTo(padAxes);
        while (pending.TryDequeue(out var change))
            change(this);
    }

    public void SetKey(Key key, bool down)
    {
        // False when a held key goes down again, which is logged as a repeat, or when a key that
        // is not held is released, which is ignored.
        bool changed = down ? held.Add(key) : held.Remove(key);
        if (changed)
            (down ? pressed : released).Add(key);
        if (changed || down)
            events.Add(new(key, down, pointer, Repeat: !changed));
    }

    /// <summary>Hides a press from whatever reads the keys later in this frame.</summary>
    public void Withhold(Key key)
    {
        // The held set is left alone, so Keyboard.Held stays true for a key that is still down.
        pressed.Remove(key);
        events.RemoveAll(change => change.Key == key && change.Down);
    }

    public void SetTouch(Touch touch)
    {
        int known = touches.FindIndex(each => each.Finger == touch.Finger);
        if (known < 0)
            touches.Add(touch);
        else
            touches[known] = touch with { Delta = touch.Position - touches[known].Position };
    }
}
