/*
 * Turns touches on a mobile device, or the mouse elsewhere, into calls to Press, Move and Release,
 * which subclasses can override. The base versions keep the positions and isMouseDown, which the
 * frame loop relies on. A press has to pass Reaches, but a drag once begun goes on over any
 * control.
 */
namespace Darodo.Game;

/// <summary>Follows one finger, or the mouse, through a press, its moves and its release. Positions are in screen pixels.</summary>
public abstract class Dragger : Component
{
    const int NoTouch = -1;

    protected Vector2 pressPos;
    protected Vector2 delta;
    protected Vector2 totalDelta;

    int activeTouch = NoTouch;
    Vector2 prevPos;
    bool isMouseDown;

    public bool IsMouseDown() => isMouseDown;

    protected virtual void Press(Vector2 pos) =>
        (pressPos, prevPos, delta, isMouseDown) = (pos, pos, default, true);

    /// <summary>
    /// The right side is worked out first, so delta uses the old prevPos: pressed at x 100, then
    /// moved to 110 and 125, it ends with delta 15 and totalDelta 25.
    /// </summary>
    protected virtual void Move(Vector2 pos) =>
        (delta, totalDelta, prevPos) = (pos - prevPos, pos - pressPos, pos);

    protected virtual void Release(Vector2 pos) => (totalDelta, isMouseDown) = (pos - pressPos, false);

    /// <param name="step">1 for a notch towards the player, -1 for one away.</param>
    protected virtual void Wheel(int step) { }

    protected override void OnFrame()
    {
        if (GlobalClass.Instance.DeviceIsMobile())
            FollowTouches();
        else
            FollowMouse();
    }

    /// <summary>
    /// A drag cut short here gets no Release, and a finger still down is ignored until it begins a
    /// new touch.
    /// </summary>
    protected override void OnDisabled() => (isMouseDown, activeTouch) = (false, NoTouch);

    // Not through a popup, nor from a control of the screen round about.
    bool Reaches(Vector2 pos) => Pointer.Pick(pos) is not { } control || control.IsWithin(Node);

    void FollowMouse()
    {
        if (Mouse.Pressed && Reaches(Mouse.Position))
            Press(Mouse.Position);
        // Runs on the frame of the release too, so the last movement is counted before Release.
        if (isMouseDown)
            Move(Mouse.Position);
        if (isMouseDown && !Mouse.Held)
            Release(Mouse.Position);
        if (Mouse.Wheel != 0 && Reaches(Mouse.Position))
            Wheel(-Math.Sign(Mouse.Wheel));
    }

    void FollowTouches()
    {
        // A resting finger causes no Move, so without this the delta of an earlier frame would
        // linger.
        delta = default;
        for (int i = 0; i < Handheld.Touches.Count; i++)
            Follow(Handheld.Touches[i]);
    }

    void Follow(Touch touch)
    {
        if (touch.Stage == TouchStage.Began && activeTouch == NoTouch && Reaches(touch.Position))
        {
            Press(touch.Position);
            // An override of Press can refuse the drag by leaving isMouseDown false; the finger is
            // then not followed.
            activeTouch = isMouseDown ? touch.Finger : NoTouch;
        }
        else if (touch.Finger == activeTouch && touch.Stage == TouchStage.Moved)
            Move(touch.Position);
        else if (touch.Finger == activeTouch && touch.Stage == TouchStage.Ended)
        {
            activeTouch = NoTouch;
            Release(touch.Position);
        }
    }
}
