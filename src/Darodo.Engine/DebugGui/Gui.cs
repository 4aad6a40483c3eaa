namespace Darodo.Engine;

/// <summary>
/// The immediate-mode interface of the developer windows, for use in <c>OnDebugGui</c>, which runs once a frame.
/// Rectangles are in screen pixels from the top left of the enclosing window, group or scroll view.
/// </summary>
public static partial class Gui
{
    const float TitleHeight = 20;
    const float BarWidth = 12;
    const float PixelsPerNotch = 40;

    static readonly Color Backing = Color.Hex(0x101a28, 0.92f);
    static readonly Color Face = Color.Hex(0x2c4260);
    static readonly Color Well = Color.Hex(0x070c14);
    static readonly Color Accent = Color.Hex(0x2aa9d2);

    /// <summary>Set by any control whose value the user changed. Clear it before the controls to be watched.</summary>
    public static bool Changed
    {
        get => Surface.changed;
        set => Surface.changed = value;
    }

    /// <summary>Applies to what follows, hit tests included, until it is set again or the frame ends.</summary>
    public static Matrix3x2 Matrix
    {
        get => Surface.place.ToScreen;
        set => Surface.place = Surface.place with { ToScreen = value };
    }

    /// <summary>Deeper marks are drawn first. It lasts as <see cref="Matrix"/> does.</summary>
    public static int Depth
    {
        get => Surface.place.Depth;
        set => Surface.place = Surface.place with { Depth = value };
    }

    /// <summary>A text field has the focus, so keys are not short cuts.</summary>
    public static bool IsTyping => Surface.focused >= 0;

    /// <summary>This frame's controls, each with a point for <see cref="InputFeed.MovePointer"/>.</summary>
    public static IReadOnlyList<(string Caption, Vector2 Point)> Controls => Surface.controls;

    /// <summary>This frame's texts, in the order in which they were written.</summary>
    public static IEnumerable<string> Texts => Surface.marks.Select(mark => mark.Text).OfType<string>();

    static GuiSurface Surface => World.Current.Get<GuiSurface>();

    static Vector2 LocalPointer =>
        Matrix3x2.Invert(Matrix, out var toLocal) ? Vector2.Transform(GuiSurface.Pointer, toLocal) : default;

    public static void Label(Rect area, string text, GuiStyle? style = null) =>
        Surface.marks.Add(new(Surface.place, area, (style ??= GuiStyle.Plain).Color, Text: text, Style: style));

    public static void Fill(Rect area, Color color) => Surface.marks.Add(new(Surface.place, area, color));

    public static void Line(Vector2 from, Vector2 to, Color color, float width = 2)
    {
        var outer = Matrix;
        var run = to - from;
        Matrix =
            Matrix3x2.CreateRotation(MathF.Atan2(run.Y, run.X)) * Matrix3x2.CreateTranslation(from) * outer;
        Fill(new(0, -width / 2, run.Length(), width), color);
        Matrix = outer;
    }

    /// <summary>The image must be opaque or premultiplied.</summary>
    public static void Image(Rect area, Texture image, Color? tint = null) =>
        Surface.marks.Add(new(Surface.place, area, tint ?? Color.White, image));

    public static void Box(Rect area, string title = "")
    {
        Fill(area, Backing);
        Label(area with { Height = MathF.Min(area.Height, TitleHeight) }, title, GuiStyle.Centred);
    }

    /// <summary>Clips the contents to the area, and makes its corner their origin.</summary>
    public static void Group(Rect area, Action contents) =>
        Within(area, default, Surface.place.Window, contents);

    /// <summary>Lies over everything drawn outside windows, and over earlier windows. Gives its place after any dragging.</summary>
    public static Rect Window(
        Rect area,
        string title,
        Action contents,
        bool draggable = false,
        float opacity = 1
    )
    {
        var whole = area with { X = 0, Y = 0 };
        Vector2 moved = default;
        Surface.windows.Add(OnScreen(area));
        Within(
            area,
            default,
            Surface.windows.Count - 1,
            () =>
            {
                Fill(whole, Backing.WithAlpha(Backing.A * opacity));
                Fill(whole with { Height = TitleHeight }, Face);
                Label(whole with { Height = TitleHeight }, title, GuiStyle.Centred);
                contents();
                // Last, so that a press on any of the contents is theirs.
                if (draggable && Touch(whole, title).Held && !Mouse.Pressed)
                    moved = Mouse.Delta * new Vector2(1 / Matrix.M11, -1 / Matrix.M22);
            }
        );
        return area with { X = area.X + moved.X, Y = area.Y + moved.Y };
    }

    /// <summary>Shows part of something taller than the area. Gives the new offset from its top.</summary>
    public static float ScrollView(Rect area, float offset, float contentHeight, Action contents)
    {
        float range = MathF.Max(0, contentHeight - area.Height);
        if (IsUnderPointer(area))
            offset -= Mouse.Wheel * PixelsPerNotch;
        if (range > 0)
        {
            var bar = area with { X = area.Max.X - BarWidth, Width = BarWidth };
            float thumb = area.Height * area.Height / contentHeight;
            if (Touch(bar, "").Held)
                offset = range * Maths.Unlerp(bar.Y + thumb / 2, bar.Max.Y - thumb / 2, LocalPointer.Y);
            Fill(bar, Well);
            Fill(
                bar with
                {
                    Y = bar.Y + (area.Height - thumb) * Maths.Saturate(offset / range),
                    Height = thumb,
                },
                Accent
            );
            area.Width -= BarWidth;
        }
        offset = Maths.Clamp(offset, 0, range);
        Within(area, new(0, offset), Surface.place.Window, contents);
        return offset;
    }

    static void Within(Rect area, Vector2 scroll, int window, Action contents)
    {
        var outer = Surface.place;
        Surface.place = new(
            Matrix3x2.CreateTranslation(area.Min - scroll) * outer.ToScreen,
            OnScreen(area).Intersection(outer.Clip),
            window
        );
        try
        {
            contents();
        }
        finally
        {
            Surface.place = outer;
        }
    }

    static Rect OnScreen(Rect area) =>
        Rect.Between(Vector2.Transform(area.Min, Matrix), Vector2.Transform(area.Max, Matrix));

    static bool IsUnderPointer(Rect area) =>
        Surface.windowUnderPointer == Surface.place.Window
        && Surface.place.Clip.Contains(GuiSurface.Pointer)
        && area.Contains(LocalPointer);

    /// <summary>Registers a control, and tells what the pointer is doing to it.</summary>
    static (int Id, bool Hovered, bool Held, bool Clicked) Touch(Rect area, string caption)
    {
        int id = Surface.controlCount++;
        var centre = Vector2.Transform(area.Centre, Matrix);
        Surface.controls.Add((caption, centre with { Y = Screen.Height - centre.Y }));
        if (Surface.place.Window < 0)
            Surface.looseControls.Add(OnScreen(area));

        bool hovered = IsUnderPointer(area);
        if (hovered && Mouse.Pressed && Surface.grabbed < 0)
            Surface.grabbed = id;
        bool held = Surface.grabbed == id;
        return (id, hovered, held, held && hovered && Mouse.Released);
    }
}
