namespace Darodo.Engine;

/// <summary>What the debug GUI keeps between frames, and the marks it has made in this one.</summary>
sealed class GuiSurface : WorldSystem
{
    /// <summary>Where controls are being placed: from their own pixels to the screen's, origin top left.</summary>
    public readonly record struct Place(Matrix3x2 ToScreen, Rect Clip, int Window, int Depth = 0);

    /// <summary>A text, an image, or else a plain rectangle.</summary>
    public readonly record struct Mark(
        Place Place,
        Rect Area,
        Color Color,
        Texture? Image = null,
        string? Text = null,
        GuiStyle? Style = null
    );

    public static readonly Place WholeScreen = new(
        Matrix3x2.Identity,
        new(0, 0, Screen.Width, Screen.Height),
        -1
    );

    static readonly Matrix4x4 FlipY = Matrix4x4.CreateScale(1, -1, 1);

    public readonly List<Mark> marks = [];
    public readonly List<(string Caption, Vector2 Point)> controls = [];
    public readonly List<Rect> windows = [];
    public readonly List<Rect> looseControls = []; // those outside every window
    public Place place = WholeScreen;
    public bool changed;
    public int windowUnderPointer = -1;

    // A control is known from frame to frame by its turn among this frame's controls.
    public int controlCount;
    public int grabbed = -1;
    public int focused = -1;
    public string editBuffer = "";

    readonly List<Rect> covered = [];
    readonly QuadBatch batch = new();
    readonly TextLayout layout = new();

    public GuiSurface() => RenderWorld.Current.Overlay += Paint;

    public static Vector2 Pointer => Mouse.Position with { Y = Screen.Height - Mouse.Position.Y };

    /// <summary>Whether a window or control lay over this point of the mouse's screen in the last frame.</summary>
    public bool Covers(Vector2 point)
    {
        foreach (var area in covered)
            if (area.Contains(point with { Y = Screen.Height - point.Y }))
                return true;
        return false;
    }

    public override void Draw()
    {
        covered.Clear();
        covered.AddRange(windows);
        covered.AddRange(looseControls);
    }

    public override void BeginFrame()
    {
        windowUnderPointer = windows.FindLastIndex(static window => window.Contains(Pointer));
        looseControls.Clear();
        marks.Clear();
        controls.Clear();
        windows.Clear();
        place = WholeScreen;
        changed = false;
        controlCount = 0;
        if (Mouse.Pressed)
            grabbed = focused = -1;
        else if (!Mouse.Held && !Mouse.Released)
            grabbed = -1;
    }

    // The batcher's y points up, so everything is mirrored on its way in and mirrored back when drawn.
    static Edges Mirrored(Rect area) => new(area.X, -area.Max.Y, area.Max.X, -area.Y);

    void Paint(DrawList list)
    {
        if (marks.Count == 0)
            return;
        batch.Begin(list.Viewport.Height / Screen.Height);
        foreach (
            var mark in marks.OrderBy(mark => mark.Place.Window).ThenByDescending(mark => mark.Place.Depth)
        )
            Paint(mark);
        batch.Submit(list, FlipY);
    }

    void Paint(Mark mark)
    {
        batch.Transform = FlipY * new Matrix4x4(mark.Place.ToScreen) * FlipY;
        batch.Clip = Mirrored(mark.Place.Clip);
        var area = Mirrored(mark.Area);
        if (mark is { Text: { } text, Style: { } style })
        {
            layout.Arrange(
                text,
                style.Font,
                style.FontSize,
                style.Wraps ? mark.Area.Width : float.PositiveInfinity,
                markup: false
            );
            area = Mirrored(Rect.Between(mark.Area.Min + style.Offset, mark.Area.Max + style.Offset));
            batch.AddText(layout, area, style.Alignment.Share(), mark.Color);
        }
        else if (mark.Image is { } image)
            batch.Add(new SheetRegion { Page = image, Uvs = new(0, 0, 1, 1) }, area, mark.Color);
        else
            batch.AddSolid(area, mark.Color);
    }
}
