/*
 * Moves the line of events, the current city picture and an incoming one together with a
 * horizontal drag. At the release Swiper calls Swiped or SwipeFailed, which set the target of a
 * spring; OnFrame moves towards it, and Rest either settles the new city or leaves the old one in
 * place. While the spring or the manager's own animation runs, presses and wheel steps are
 * refused.
 */
namespace Darodo.Menus;

/// <summary>Drags the line of events and the city behind it, and goes one city on or back at a swipe.</summary>
public sealed class EventsSwiper : Swiper
{
    /// <summary>
    /// Design units per screen pixel: a design height of 720 on a screen 1440 high would turn a
    /// drag of 100 pixels into 50 units.
    /// </summary>
    const float scrCoef = (float)WidgetRoot.DesignHeight / Screen.Height;
    const float SpringRate = 20;
    const float RestingSquare = 0.2f;

    public EventsManagerGrouped eventsManager = null!;

    /// <summary>How much of a drag is followed towards a side that cannot be reached.</summary>
    public float unswipableCoef = 0.25f;

    float currentPos;
    float target;
    float incomingSide;
    bool isMovingBySpring;

    /// <summary>The line is sliding by itself.</summary>
    bool isAnimating;

    CityManager Backdrop => eventsManager.cityManager;

    bool IsBusy => isMovingBySpring || isAnimating;

    bool IsTowardsPrevious => totalDelta.X > 0;

    bool CanFollow => IsTowardsPrevious ? eventsManager.CanDisplaceLeft() : eventsManager.CanDisplaceRight();

    City Incoming => IsTowardsPrevious ? eventsManager.GetPCity() : eventsManager.GetNCity();

    public void AnimationStarted() => isAnimating = true;

    public void AnimationEnded() => isAnimating = false;

    public void UpdPosition(float x)
    {
        currentPos = x;
        eventsManager.line_container.LocalPosition = Backdrop.s_city.Node.LocalPosition = new(x, 0, 0);
        Backdrop.s_city2.Node.LocalPosition = new(x + incomingSide, 0, 0);
    }

    protected override void Press(Vector2 pos)
    {
        if (!IsBusy)
            base.Press(pos);
    }

    protected override void Move(Vector2 pos)
    {
        base.Move(pos);
        // A drag to the right uncovers the previous city, so its picture waits one screen to the
        // left and travels with the line.
        incomingSide = IsTowardsPrevious ? -MapLayout.screenW : MapLayout.screenW;
        Backdrop.s_city2.Node.Active = CanFollow;
        Backdrop.s_city2.SpriteName = CityManager.GetCitySprite(Incoming);
        // With the default coefficient, a drag worth 100 units moves the line by 25 when there is
        // no city on that side.
        UpdPosition(totalDelta.X * scrCoef * (CanFollow ? 1 : unswipableCoef));
    }

    protected override void Swiped()
    {
        // Sets the target to 0, which stands if that side cannot be reached. Otherwise the line
        // goes on by a full screen: a previous city waiting at -screenW needs a target of +screenW
        // to arrive at 0.
        SwipeFailed();
        if (!CanFollow)
            return;
        target = -incomingSide;
        if (IsTowardsPrevious)
            eventsManager.PageDecr();
        else
            eventsManager.PageInc();
    }

    protected override void SwipeFailed()
    {
        isMovingBySpring = true;
        target = 0;
    }

    protected override void Wheel(int step)
    {
        if (!IsBusy && !IsMouseDown() && (step < 0 || eventsManager.CanDisplaceRight()))
            eventsManager.DisplaceClicked(left: step < 0);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!isMovingBySpring)
            return;
        // At a frame of 0.02 seconds the share is 20 * 0.02 = 0.4, so a distance of 100 shrinks to
        // 60. Below about 0.45 units, whose square is 0.2, the line is put to rest.
        float error = currentPos - target;
        // A share above 1 would overshoot by more each frame, and never come to rest.
        if (error * error >= RestingSquare)
            UpdPosition(currentPos - error * MathF.Min(1, SpringRate * Clock.Delta));
        else
            Rest();
    }

    protected override void OnEnabled()
    {
        // The manager may be in the middle of an animation already, whose start event would have
        // been missed.
        isAnimating = eventsManager.isAnimating;
        eventsManager.animationStarted += AnimationStarted;
        eventsManager.animationEnded += AnimationEnded;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        eventsManager.animationStarted -= AnimationStarted;
        eventsManager.animationEnded -= AnimationEnded;
        isMovingBySpring = false;
        if (currentPos != 0)
            UpdPosition(0);
    }

    void Rest()
    {
        isMovingBySpring = false;
        UpdPosition(0);
        Backdrop.s_city2.Node.Active = false;
        if (target == 0)
            return;
        // Set before TweenEnded_F, which redraws currentCity on the main picture and hides the
        // second one, as at the end of a slide.
        Backdrop.currentCity = Incoming;
        Backdrop.TweenEnded_F(CityManager.TransitionType.TranslateLeft);
        eventsManager.TweenComplete();
    }
}
