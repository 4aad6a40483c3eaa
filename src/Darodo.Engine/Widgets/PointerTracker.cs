/*
 * Replays the frame's left button events in order, each at the position where it happened, and
 * then moves on to the current mouse position. Every move first finds the hovered node and then
 * drags the pressed one. The pressed node is kept from press to release, and hover news is held
 * back around it meanwhile. Components learn of everything through Tell, which isolates their
 * exceptions.
 */
namespace Darodo.Engine;

/// <summary>Turns the mouse into hovers, presses, clicks and drags.</summary>
sealed class PointerTracker(WidgetSystem widgets)
{
    const float DragThreshold = 14; // screen pixels
    const float DoubleClickSeconds = 0.35f;

    Node? lastClicked;
    float lastClickTime;
    ScrollView? draggedView;

    public Node? Hovered { get; private set; }
    public Node? Pressed { get; private set; }
    public Vector2 Position { get; private set; }
    public Vector2 PressPosition { get; private set; }
    public bool IsDragging { get; private set; }

    /// <summary>
    /// Leaves the double click memory alone, so clicks told from elsewhere never count towards a
    /// pair. The 0 is only there to fill the value that Tell needs.
    /// </summary>
    public static void TellClick(Node node) => Tell(node, 0, static (component, _) => component.OnClicked());

    public void Update()
    {
        var events = Keyboard.Events;
        for (int i = 0; i < events.Count; i++)
        {
            if (events[i] is not { Key: Key.MouseLeft, Repeat: false } change)
                continue;
            // Moving first makes Hovered match the event's own position, on which both Press and
            // Release rely.
            MoveTo(change.Pointer);
            if (change.Down)
                Press();
            else
                Release();
        }
        MoveTo(Mouse.Position);
        if (Mouse.Wheel != 0 && Hovered?.GetAbove<ScrollView>() is { IsRunning: true, IsDragging: false } view)
            view.PendingScroll += Mouse.Wheel;
    }

    void MoveTo(Vector2 position)
    {
        var before = Position;
        Position = position;
        Hover(
            position.X < 0 || World.Current.Get<GuiSurface>().Covers(position) ? null : widgets.Pick(position)
        );
        if (Pressed is not { ActiveInTree: true } || position == before)
            return;
        if (!IsDragging && Vector2.Distance(position, PressPosition) > DragThreshold)
        {
            IsDragging = true;
            // With a slider pressed no view is dragged along, so a scroll bar does not also pull
            // the content.
            draggedView = Pressed.Get<Slider>() is null ? Pressed.GetAbove<ScrollView>() : null;
            // The first drag covers the whole way since the press: from 100, a move to 110 does
            // nothing, and one to 116 drags from 100 to 116.
            before = PressPosition;
        }
        // A slider follows from the first pixel; everything else only once this is clearly no click.
        if (IsDragging || Pressed.Get<Slider>() is not null)
            Drag(before, position);
    }

    void Hover(Node? node)
    {
        if (node == Hovered)
            return;
        (var left, Hovered) = (Hovered, node);
        // The pressed node is not told when the pointer leaves it, and no node is told of being
        // entered during a press; Release tells the one then under the pointer.
        if (left != Pressed)
            Tell(left, false, static (component, over) => component.OnHovered(over));
        if (Pressed is null)
            Tell(node, true, static (component, over) => component.OnHovered(over));
    }

    void Press()
    {
        Pressed = Hovered;
        PressPosition = Position;
        IsDragging = false;
        Tell(Pressed, true, static (component, down) => component.OnPressed(down));
    }

    void Drag(Vector2 from, Vector2 to)
    {
        Tell(Pressed, to - from, static (component, distance) => component.OnDragged(distance));
        // The view needs the distance in its own space. If either point cannot be projected the
        // difference is null and the view stays put.
        if (
            draggedView is { IsRunning: true } view
            && view.Node.GetAbove<WidgetRoot>() is { } root
            && root.FromScreen(to, view.Node) - root.FromScreen(from, view.Node) is { } distance
        )
            view.Drag(distance);
    }

    void Release()
    {
        var released = Pressed;
        draggedView.IfAlive()?.Release();
        // A node hidden while held must still hear that the button is up, or it would stay
        // pressed.
        Tell(released, false, static (component, down) => component.OnPressed(down), evenIfHidden: true);
        if (!IsDragging && released is not null && released == Hovered)
            Click(released);
        // Cleared only after the callbacks, which may still ask for the pressed node.
        Pressed = null;
        draggedView = null;
        IsDragging = false;
        if (Hovered != released)
            Tell(Hovered, true, static (component, over) => component.OnHovered(over));
    }

    void Click(Node node)
    {
        // A second click empties the memory, so a third begins a new pair: clicks at 0, 0.2 and
        // 0.4 seconds make one double click, at 0.2.
        bool isSecond = node == lastClicked && Clock.RealNow - lastClickTime < DoubleClickSeconds;
        (lastClicked, lastClickTime) = (isSecond ? null : node, Clock.RealNow);
        TellClick(node);
        if (isSecond)
            Tell(node, 0, static (component, _) => component.OnDoubleClicked());
    }

    /// <summary>All components hear of it, even if the first one hides the node.</summary>
    static void Tell<T>(Node? node, T value, Action<Component, T> callback, bool evenIfHidden = false)
    {
        if (!node.IsAlive() || !(node.ActiveInTree || evenIfHidden))
            return;
        var listeners = Scratch<Component>.Rent();
        // Iterates over a copy, as a callback may add or remove components.
        listeners.AddRange(node.Components);
        foreach (var component in listeners)
        {
            try
            {
                if (component.IsAlive())
                    callback(component, value);
            }
            catch (Exception exception)
            {
                Log.Error(exception, component);
            }
        }
        Scratch<Component>.Return(listeners);
    }
}
