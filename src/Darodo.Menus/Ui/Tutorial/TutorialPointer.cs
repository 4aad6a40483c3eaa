namespace Darodo.Menus;

/// <summary>Keeps its node over a button of the screen below, which shows through a hole in the tutorial's shade.</summary>
public sealed class TutorialPointer : Component
{
    const int Rim = 12;

    /// <summary>Looks for the button while there is none in sight.</summary>
    public Func<Node?>? locate;

    /// <summary>Hidden while the button is not in sight, so that a player is never shut in.</summary>
    public Node shade = null!;

    /// <summary>Kept beside the hole, and on the screen.</summary>
    public Widget caption = null!;

    /// <summary>Between caption and hole; it points down.</summary>
    public Node arrow = null!;

    /// <summary>For a button whose price stands above it.</summary>
    public bool pointsFromLeft;

    public Node? Target
    {
        get => field.IfAlive();
        set;
    }

    Widget Hole => field ??= Node.Require<Widget>();

    /// <summary>Does what a click on the real button does.</summary>
    public void PressTarget()
    {
        if (Target is { } button)
            Pointer.Click(button.GetBelow<HitBox>()?.Node ?? button);
    }

    protected override void OnEnabled() => OnLateFrame();

    protected override void OnLateFrame()
    {
        if (Target is not { ActiveInTree: true })
            Target = locate?.Invoke() ?? Target;
        var button = Target is { ActiveInTree: true } ? Target.GetBelow<Widget>() : null;
        shade.Active = button is not null;
        if (button?.AreaIn(Node.Parent!) is { } area)
        {
            // Whole units from the screen's corner, or the shade's four pieces would not meet.
            var corner = new Vector2(WidgetRoot.DesignWidth, WidgetRoot.DesignHeight) / -2;
            var low = corner + Vector2.Round(area.Min - corner) - new Vector2(Rim);
            Hole.Size = Vector2.Round(area.Size) + new Vector2(2 * Rim);
            Node.LocalPosition = new(low + Hole.Size / 2, 0);
        }
        PlaceCaption();
    }

    void PlaceCaption()
    {
        const float ArrowRoom = 170,
            ScreenMargin = 48;
        Vector2 centre = new(Node.LocalPosition.X, Node.LocalPosition.Y);
        var side = pointsFromLeft ? -Vector2.UnitX : new(0, centre.Y > 0 ? -1 : 1);
        var edge = centre + side * Hole.Size / 2;
        var reach =
            (new Vector2(WidgetRoot.DesignWidth, WidgetRoot.DesignHeight) - caption.Size) / 2
            - new Vector2(ScreenMargin);
        arrow.LocalPosition = new(edge + side * ArrowRoom / 2, 0);
        arrow.LocalEuler = new(0, 0, MathF.Atan2(-side.X, side.Y) * Maths.RadiansToDegrees);
        var beside = edge + side * (new Vector2(ArrowRoom) + caption.Size / 2);
        caption.Node.LocalPosition = new(Vector2.Clamp(beside, -reach, reach), 0);
    }
}
