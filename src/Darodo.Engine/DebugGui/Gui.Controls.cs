/*
 * Draws controls that keep no value of their own: each call asks Touch about the pointer, draws,
 * and returns the value, which the caller must store and pass in next time. Changed is only ever
 * raised here, so a caller who wants to know about its own controls clears it first. The text
 * field alone leaves state between calls, in the Surface's focus and edit buffer.
 */
namespace Darodo.Engine;

public static partial class Gui
{
    const float TickSize = 14;
    const float KnobWidth = 10;

    static readonly Color Rail = Color.Hex(0x7f93ad);
    static readonly GuiStyle OneLine = new() { Alignment = Pivot.Left, Wraps = false };

    public static bool Button(Rect area, string caption, bool lit = false)
    {
        var touch = Touch(area, caption);
        Fill(area, Well);
        Fill(
            Inset(area, 1),
            (lit ? Accent : Face).Shaded(
                touch.Held ? 0.7f
                : touch.Hovered ? 1.25f
                : 1
            )
        );
        Label(area, caption, GuiStyle.Centred);
        Changed |= touch.Clicked;
        return touch.Clicked;
    }

    public static bool Toggle(Rect area, bool value, string caption)
    {
        // Exclusive or flips the value on a click and leaves it as it is otherwise.
        value = Note(value, value ^ Touch(area, caption).Clicked);
        var tick = new Rect(area.X, area.Centre.Y - TickSize / 2, TickSize, TickSize);
        Fill(tick, Color.Grey);
        Fill(Inset(tick, 1), Well);
        if (value)
            Fill(Inset(tick, 3), Accent);
        Label(Rect.Between(area.Min with { X = tick.Max.X + 5 }, area.Max), caption, OneLine);
        return value;
    }

    /// <summary>A grid of buttons of which one is lit. Gives the index of that one.</summary>
    public static int Choice(Rect area, int chosen, IReadOnlyList<string> captions, int columns)
    {
        columns = Math.Max(columns, 1);
        // The row count is rounded up: 7 captions in 3 columns need (7 + 2) / 3 = 3 rows. At least
        // one column is needed, or this would divide by zero.
        var cell = area.Size / new Vector2(columns, (captions.Count + columns - 1) / columns);
        // Kept apart from chosen, so that the lit button stays the same throughout this draw; a
        // new choice lights up on the next call.
        int next = chosen;
        for (int i = 0; i < captions.Count; i++)
            if (
                Button(
                    Inset(new(area.X + i % columns * cell.X, area.Y + i / columns * cell.Y, cell.X, cell.Y), 1),
                    captions[i],
                    lit: i == chosen
                )
            )
                next = i;
        return next;
    }

    /// <param name="name">Not shown; it lets a test find the slider in <see cref="Controls"/>.</param>
    public static float Slider(
        Rect area,
        float value,
        float left,
        float right,
        string name = "",
        bool enabled = true
    )
    {
        // The knob's centre stops half a knob short of either edge: in an area 100 wide it travels
        // from 5 to 95.
        var (start, end) = (area.X + KnobWidth / 2, area.Max.X - KnobWidth / 2);
        if (Touch(area, name).Held && enabled)
            value = Note(value, Maths.Lerp(left, right, Maths.Unlerp(start, end, LocalPointer.X)));
        Fill(area with { Y = area.Centre.Y - 2, Height = 4 }, Rail);
        Fill(
            new(
                Maths.Lerp(start, end, Maths.Unlerp(left, right, value)) - KnobWidth / 2,
                area.Centre.Y - TickSize / 2,
                KnobWidth,
                TickSize
            ),
            enabled ? Accent : Color.Grey
        );
        return value;
    }

    /// <summary>While it has the focus the field keeps its own text, so a caller may parse and reformat it every frame.</summary>
    /// <param name="name">Not shown; it lets a test find the field in <see cref="Controls"/>.</param>
    public static string TextField(Rect area, string text, int maxLength = int.MaxValue, string name = "")
    {
        var touch = Touch(area, name);
        // The caller's text is taken over only at the press; holding the button on would otherwise
        // keep resetting the buffer.
        if (touch.Held && Mouse.Pressed)
        {
            Surface.focused = touch.Id;
            Surface.editBuffer = text;
        }
        bool focused = Surface.focused == touch.Id;
        if (focused)
            text = Surface.editBuffer = Note(Surface.editBuffer, Keyboard.Edit(Surface.editBuffer, maxLength));
        // The local flag stays true, so this call still returns the edited text; the caller's own
        // text shows again from the next call.
        if (focused && Keyboard.Pressed(Key.Return))
            Surface.focused = -1;

        Fill(area, focused ? Accent : Face);
        Fill(Inset(area, 1), Well);
        Group(
            Inset(area, 1),
            () => Label(new(3, 0, area.Width, area.Height - 2), focused ? text + "|" : text, OneLine)
        );
        return text;
    }

    /// <summary>
    /// Accumulates, so an unchanged control does not wipe out the change of an earlier one. The
    /// value before must not be null.
    /// </summary>
    static T Note<T>(T before, T after)
        where T : IEquatable<T>
    {
        Changed |= !before.Equals(after);
        return after;
    }

    /// <summary>
    /// The margin comes off every side, so 1 makes the area 2 narrower and 2 lower.
    /// </summary>
    static Rect Inset(Rect area, float margin) =>
        Rect.Between(area.Min + new Vector2(margin), area.Max - new Vector2(margin));
}
