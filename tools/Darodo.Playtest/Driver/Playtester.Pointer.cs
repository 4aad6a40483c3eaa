/*
 * Turns names, captions, nodes and screen points into pointer input, and tells what can be seen or
 * clicked. Clicks on a control go through ClickWhenAt, which waits for a steady point and then
 * hands it to the click on a bare point. Input takes effect as frames run, so each gesture runs
 * frames itself.
 */
namespace Darodo.Playtest;

public sealed partial class Playtester
{
    public static Vector2 ScreenCentre => new(Screen.Width / 2f, Screen.Height / 2f);

    /// <summary>What can be clicked now, each as its name and caption.</summary>
    public IEnumerable<string> Buttons() =>
        WidgetProbe
            .Clickable()
            .Select(node =>
                WidgetProbe.CaptionOf(node) is { Length: > 0 } caption
                    ? $"{node.Name} \"{caption}\""
                    : node.Name
            );

    /// <summary>
    /// Looks once, without waiting for the control to come to rest.
    /// </summary>
    public bool CanClick(string nameOrCaption) => PointOf(nameOrCaption) is not null;

    /// <summary>Whether an active node has this name, or a visible label this text.</summary>
    public bool Sees(string nameOrText) =>
        Find.Named(nameOrText) is not null
        || WidgetProbe
            .ShownLabels()
            .Any(label => label.Layout.PlainText.Equals(nameOrText, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Being seen is enough here; the control may still be covered or moving.
    /// </summary>
    public void Until(string nameOrText, float seconds = DefaultPatience) =>
        Until(() => Sees(nameOrText), $"\"{nameOrText}\"", seconds);

    /// <summary>Waits until a click would really reach the control, and clicks it.</summary>
    public void Click(string nameOrCaption, float seconds = DefaultPatience) =>
        ClickWhenAt(() => PointOf(nameOrCaption), nameOrCaption, seconds);

    /// <inheritdoc cref="Click(string, float)"/>
    public void Click(Node control, float seconds = DefaultPatience) =>
        ClickWhenAt(() => WidgetProbe.ClickPoint(control), control.Path, seconds);

    public void Click(Vector2 point)
    {
        InputFeed.MovePointer(point);
        Press(Key.MouseLeft);
    }

    public void Drag(Vector2 from, Vector2 to, float seconds = 0.3f)
    {
        InputFeed.MovePointer(from);
        InputFeed.Press(Key.MouseLeft);
        // The game gets a frame with the button down at the start, before the pointer moves.
        Frame();
        // At 60 frames a second, 0.3 s makes 18 steps. At least one is kept, so the division below
        // is never by zero and the pointer reaches the end.
        int frames = Math.Max(1, Maths.Round(seconds / World.FrameTime));
        for (int frame = 1; frame <= frames; frame++)
        {
            InputFeed.MovePointer(Maths.Lerp(from, to, (float)frame / frames));
            Frame();
        }
        InputFeed.Release(Key.MouseLeft);
        Frame();
    }

    public void Wheel(Vector2 point, float notches)
    {
        InputFeed.MovePointer(point);
        InputFeed.TurnWheel(notches);
        Frame();
    }

    static Vector2? PointOf(string nameOrCaption) =>
        WidgetProbe.FindControl(nameOrCaption) is { } control ? WidgetProbe.ClickPoint(control) : null;

    void ClickWhenAt(Func<Vector2?> locate, string what, float seconds)
    {
        // Like a person, wait for a sliding or growing button to come to rest.
        Vector2? point = null;
        // Compares with the point from the previous call, so the first call always fails. A jump
        // from x 100 to 140 fails, 140 to 141 passes, and a control that vanishes starts the
        // comparison over.
        bool IsAtRest()
        {
            var before = point;
            point = locate();
            return before is { } was && point is { } now && Vector2.Distance(was, now) < 2;
        }

        Until(IsAtRest, $"\"{what}\" to be clickable", seconds);
        // The point can't be null here, since the last call of IsAtRest has just matched it.
        Click(point!.Value);
    }
}
