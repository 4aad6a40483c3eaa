namespace Darodo.Menus;

/// <summary>Follows one finger, or the mouse, through a press, its moves and its release. Positions are in screen pixels.</summary>
public abstract partial class Dragger : Component
{
    protected Vector2 pressPos;
    protected Vector2 delta;
    protected Vector2 totalDelta;

    Vector2 prevPos;
    bool isMouseDown;

    public bool IsMouseDown() => isMouseDown;

    protected virtual void Press(Vector2 pos)
    {
        pressPos = pos;
        prevPos = pos;
        delta = default;
        isMouseDown = true;
    }

    protected virtual void Move(Vector2 pos)
    {
        delta = pos - prevPos;
        totalDelta = pos - pressPos;
        prevPos = pos;
    }

    protected virtual void Release(Vector2 pos)
    {
        totalDelta = pos - pressPos;
        isMouseDown = false;
    }

    /// <param name="step">1 for a notch towards the player, -1 for one away.</param>
    protected virtual void Wheel(int step) { }

    protected override void OnFrame()
    {
        if (GlobalClass.Instance.DeviceIsMobile())
            FollowTouches();
        else
            FollowMouse();
    }

    protected override void OnDisabled()
    {
        isMouseDown = false;
        activeTouch = NoTouch;
    }

    // Not through a popup, nor from a control of the screen round about.
    bool Reaches(Vector2 pos) => Pointer.Pick(pos) is not { } control || control.IsWithin(Node);

    void FollowMouse()
    {
        if (Mouse.Pressed && Reaches(Mouse.Position))
            Press(Mouse.Position);
        if (isMouseDown)
            Move(Mouse.Position);
        if (isMouseDown && !Mouse.Held)
            Release(Mouse.Position);
        if (Mouse.Wheel != 0 && Reaches(Mouse.Position))
            Wheel(-Math.Sign(Mouse.Wheel));
    }
}
