namespace Darodo.Menus;

/// <summary>Decides at the release whether a drag was a swipe.</summary>
public abstract class Swiper : Dragger
{
    public float distToBeSwipe = 20; // pixels

    protected abstract void Swiped();

    protected abstract void SwipeFailed();

    protected override void Release(Vector2 pos)
    {
        base.Release(pos);
        if (MathF.Abs(totalDelta.X) >= distToBeSwipe)
            Swiped();
        else
            SwipeFailed();
    }
}
