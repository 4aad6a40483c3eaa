/*
 * Collects coloured line segments in world space and draws them through Gui once a frame. Each
 * shape comes down to Line, which stores a stroke with the time at which it runs out. In
 * AfterLateFrame the IDrawsGuides components add theirs, and only then are the strokes projected
 * through the main camera; BeginFrame drops those whose time is up. The strokes and the switch
 * belong to the current World.
 */
namespace Darodo.Engine;

/// <summary>Lines in the world for the developer's eyes, drawn over the main camera's picture.</summary>
public sealed class Guides : WorldSystem
{
    const int CircleSides = 24;
    const int BehindEverything = 100;

    readonly List<Stroke> strokes = [];
    readonly List<IDrawsGuides> drawers = [];
    bool shown;

    public readonly record struct Stroke(Vector3 From, Vector3 To, Color Color, float Until);

    /// <summary>While this is off, nothing is kept.</summary>
    public static bool Shown
    {
        get => Current.shown;
        set => Current.shown = value;
    }

    public static IReadOnlyList<Stroke> Strokes => Current.strokes;

    static Guides Current => World.Current.Get<Guides>();

    /// <param name="seconds">0 shows it in this frame only.</param>
    public static void Line(Vector3 from, Vector3 to, Color color, float seconds = 0)
    {
        if (Shown)
            Current.strokes.Add(new(from, to, color, Clock.RealNow + seconds));
    }

    public static void Ray(Vector3 from, Vector3 reach, Color color, float seconds = 0) =>
        Line(from, from + reach, color, seconds);

    public static void Loop(ReadOnlySpan<Vector3> corners, Color color)
    {
        for (int i = 0; i < corners.Length; i++)
            Line(corners[i], corners[(i + 1) % corners.Length], color);
    }

    /// <summary>The edges of the unit cube round the origin, as the matrix places it.</summary>
    public static void Box(Matrix4x4 place, Color color)
    {
        // The three low bits pick the corner, one each for x, y and z: 5 is binary 101, so (1, 0,
        // 1), or (0.5, -0.5, 0.5) once centred.
        Vector3 Corner(int bits) =>
            Vector3.Transform(new Vector3(bits & 1, bits >> 1 & 1, bits >> 2) - new Vector3(0.5f), place);

        // Starting only from the end whose axis bit is clear gives each of the 12 edges once: 5
        // goes to 7 along y, but 7 goes nowhere.
        for (int corner = 0; corner < 8; corner++)
        for (int axis = 1; axis < 8; axis *= 2)
            if ((corner & axis) == 0)
                Line(Corner(corner), Corner(corner | axis), color);
    }

    public static void Ball(Vector3 centre, float radius, Color color)
    {
        Circle(centre, Direction.Right * radius, Direction.Up * radius, color);
        Circle(centre, Direction.Up * radius, Direction.Forward * radius, color);
        Circle(centre, Direction.Forward * radius, Direction.Right * radius, color);
    }

    /// <summary>
    /// A stroke of 0 seconds has Until equal to the time it was added, so it goes here even if the
    /// clock has not moved.
    /// </summary>
    public override void BeginFrame() => strokes.RemoveAll(static stroke => stroke.Until <= Clock.RealNow);

    public override void SceneUnloaded() => strokes.Clear();

    public override void AfterLateFrame()
    {
        if (!shown)
            return;
        foreach (var root in World.Current.Roots)
        {
            drawers.Clear();
            root.CollectBelow(drawers);
            drawers.ForEach(static drawer => drawer.DrawGuides());
        }
        if (Camera.Main is not { } camera)
            return;
        // Puts the strokes under marks of lesser depth outside the windows. It is set back below,
        // or later GUI calls would inherit it.
        Gui.Depth = BehindEverything;
        foreach (var stroke in strokes)
            Project(stroke, camera);
        Gui.Depth = 0;
    }

    static void Circle(Vector3 centre, Vector3 across, Vector3 along, Color color)
    {
        Span<Vector3> corners = stackalloc Vector3[CircleSides];
        for (int i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / CircleSides);
            corners[i] = centre + across * cos + along * sin;
        }
        Loop(corners, color);
    }

    // The part behind the camera is cut off, or it would appear mirrored.
    static void Project(Stroke stroke, Camera camera)
    {
        float Depth(Vector3 point) =>
            Vector3.Dot(point - camera.Node.Position, camera.Node.Forward) - camera.Near;
        Vector2 OnScreen(Vector3 point) =>
            camera.WorldToScreen(point) is var at ? new(at.X, Screen.Height - at.Y) : default;

        var (first, second) = (Depth(stroke.From), Depth(stroke.To));
        if (first <= 0 && second <= 0)
            return;
        // Depths are counted from the near plane, so the cut is where they pass 0: -1 and 3 give a
        // quarter of the way. It is used only when one end is behind that plane.
        var cut = Maths.Lerp(stroke.From, stroke.To, Maths.Unlerp(first, second, 0));
        Gui.Line(OnScreen(first < 0 ? cut : stroke.From), OnScreen(second < 0 ? cut : stroke.To), stroke.Color);
    }
}
