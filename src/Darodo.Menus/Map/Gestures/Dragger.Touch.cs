/*
 * Follows one finger by its id and ignores others until it lifts. delta is cleared first, or a
 * frame without a move would repeat the last one.
 */
namespace Darodo.Menus;

public abstract partial class Dragger
{
    const int NoTouch = -1;

    int activeTouch = NoTouch;

    void FollowTouches()
    {
        delta = default;
        for (int i = 0; i < Handheld.Touches.Count; i++)
            Follow(Handheld.Touches[i]);
    }

    void Follow(Touch touch)
    {
        if (touch.Stage == TouchStage.Began && activeTouch == NoTouch && Reaches(touch.Position))
        {
            Press(touch.Position);
            // An override may refuse the press, as EventsSwiper does while busy; that finger is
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
