namespace Darodo.Engine;

/// <summary>Scrolls the clipping <see cref="Engine.Panel"/> of its node. Drags and the wheel reach it through any hit box below it.</summary>
public sealed class ScrollView : Component
{
    const float WheelStep = 260;
    const float WheelRate = 16;
    const float ReturnStrength = 13;
    const float OvershootGrip = 0.4f;
    const float RestingSpeed = 12;

    Vector2 draggedThisFrame;
    Vector2 velocity;

    public Panel Panel => field ??= Node.Require<Panel>();
    public Axis Axis { get; set; }

    /// <summary>Room kept between the content's ends and the panel's.</summary>
    public float Margin { get; set; }

    /// <summary>Whether the content springs back when it is pulled past its ends.</summary>
    public bool Bounded { get; set; } = true;

    /// <summary>Where content that is shorter than the panel rests: 0 at the start, 0.5 in the middle.</summary>
    public float RestingShare { get; set; }

    /// <summary>The speed of the content, in world units a second.</summary>
    public Vector3 Momentum
    {
        get => Vector3.TransformNormal(new(velocity, 0), Node.WorldMatrix);
        set => velocity = (Node.DirectionToLocal(value) / Node.WorldScale).AsVector2() * Direction;
    }

    /// <summary>The content coasts as far as its momentum would carry it in this many tenths of a second.</summary>
    public float CoastTenths { get; set; } = 3;

    /// <summary>Notches of the wheel that are still to be scrolled; positive goes towards the start.</summary>
    public float PendingScroll { get; set; }
    public ScrollBar? Bar { get; set; }
    public bool IsDragging { get; private set; }

    /// <summary>Run when the player lets go, and when a turn of the wheel has played out.</summary>
    public Callbacks DragFinished { get; } = [];

    /// <summary>The way the content moves to show more of its start.</summary>
    Vector2 Backwards => Axis == Axis.Horizontal ? Vector2.UnitX : -Vector2.UnitY;
    Vector2 Direction => Vector2.Abs(Backwards);

    public void ScrollToStart() => ScrollTo(0);

    /// <summary>Jumps to a place from 0 (the start) to 1 (the end).</summary>
    public void ScrollTo(float share)
    {
        Stop();
        var (scrolled, range) = Extent();
        Panel.Scroll(Backwards * (scrolled - range * (range > 0 ? share : RestingShare)));
        Node.Get<PanelSpring>()?.Target = Node.LocalPosition; // or enabling the spring would undo the jump
    }

    /// <summary>Springs the content so that one world point comes to another, as far as the axis and the content's ends allow.</summary>
    public PanelSpring Bring(Vector3 point, Vector3 destination, float strength, Action? finished = null)
    {
        var distance = (Node.PointToLocal(destination) - Node.PointToLocal(point)).AsVector2() * Direction;
        return SpringBy(distance + Backwards * Overshoot(distance), strength, finished);
    }

    /// <summary>Ends momentum, wheel and spring.</summary>
    public void Stop()
    {
        velocity = default;
        PendingScroll = 0;
        Node.Get<PanelSpring>()?.Enabled = false;
    }

    /// <summary>What happens when the player lets go: the content returns within its bounds.</summary>
    public void Release()
    {
        IsDragging = false;
        ReturnWithinBounds();
        DragFinished.Run();
    }

    internal void Drag(Vector2 distance)
    {
        if (!IsDragging)
            Stop();
        IsDragging = true;
        bool pullsFurtherOut = Overshoot() * Vector2.Dot(distance, Backwards) < 0;
        distance *= Direction * (pullsFurtherOut ? OvershootGrip : 1);
        draggedThisFrame += distance;
        Panel.Scroll(distance);
    }

    protected override void OnDisabled()
    {
        IsDragging = false;
        velocity = default;
    }

    protected override void OnFrame()
    {
        if (IsDragging && Clock.RealDelta > 0)
            velocity = Vector2.Lerp(velocity, draggedThisFrame / Clock.RealDelta, 0.4f);
        else if (PendingScroll != 0)
            FollowWheel();
        else if (velocity != default)
            Coast();
        draggedThisFrame = default;
        if (Bar is not null)
            KeepInStep(Bar);
    }

    void FollowWheel()
    {
        float pending = PendingScroll;
        float notches =
            MathF.Abs(pending) < 0.05f ? pending : pending * (1 - MathF.Exp(-WheelRate * Clock.RealDelta));
        Stop();
        PendingScroll = pending - notches;
        Panel.Scroll(Backwards * notches * WheelStep);
        Panel.Scroll(Backwards * Overshoot());
        if (PendingScroll == 0)
            DragFinished.Run();
    }

    void Coast()
    {
        Panel.Scroll(velocity * Clock.RealDelta);
        velocity *= MathF.Exp(-Clock.RealDelta / (CoastTenths * 0.1f));
        if (velocity.Length() < RestingSpeed)
            velocity = default;
        ReturnWithinBounds();
    }

    void KeepInStep(ScrollBar bar)
    {
        if (Pointer.Pressed == bar.Node)
            ScrollTo(bar.Value);
        var (scrolled, range) = Extent();
        float view = Panel.Size[(int)Axis];
        bar.VisibleShare = range > 1 ? view / (view + range) : 1;
        bar.Value = range > 1 ? scrolled / range : 0;
    }

    void ReturnWithinBounds()
    {
        if (Overshoot() is not 0 and var overshoot)
            SpringBy(Backwards * overshoot, ReturnStrength, null);
    }

    PanelSpring SpringBy(Vector2 distance, float strength, Action? finished)
    {
        Stop();
        return PanelSpring.Start(
            Panel,
            Node.LocalPosition + new Vector3(distance, 0) * Node.LocalScale,
            strength,
            finished
        );
    }

    /// <summary>How far the view is past the end of the content, or (negative) before its start, once that has moved.</summary>
    float Overshoot(Vector2 moved = default)
    {
        if (!Bounded)
            return 0;
        var (scrolled, range) = Extent();
        scrolled -= Vector2.Dot(moved, Backwards);
        float overshoot = scrolled - (range > 0 ? Maths.Clamp(scrolled, 0, range) : range * RestingShare);
        return MathF.Abs(overshoot) < 0.01f ? 0 : overshoot;
    }

    /// <summary>How far the view is from the content's start, and how much longer than the view the content is.</summary>
    (float Scrolled, float Range) Extent()
    {
        var view = Panel.Area;
        if (WidgetBounds.OfChildren(Node, Node) is not { } content)
            return (Vector2.Dot(Panel.Offset, Backwards), 0);
        float scrolled = Axis == Axis.Horizontal ? view.Left - content.Left : content.Top - view.Top;
        return (scrolled + Margin, (content.Size - view.Size)[(int)Axis] + 2 * Margin);
    }
}
