namespace Darodo.Menus;

/// <summary>A strip that fades out to change what it shows, and fades in again unless it is to stay hidden.</summary>
public abstract class FadingInfo : Component
{
    public enum State
    {
        Shown,
        Fading,
        Unfading,
        Faded,
    }

    /// <summary>Hides the strip when played forward. Its end calls <see cref="FadeFinished"/>.</summary>
    public AlphaTween ta_info = null!;

    protected bool mustShow = true;

    public State state { get; private set; }

    public abstract void SetData();

    public void FadeFinished()
    {
        if (state != State.Fading)
            state = State.Shown;
        else if (mustShow)
            FadeIn();
        else
        {
            SetData();
            state = State.Faded;
        }
    }

    protected void Refresh(bool changed)
    {
        if (state == State.Faded && mustShow)
            FadeIn();
        else if (changed && state is State.Shown or State.Unfading)
        {
            ta_info.Restart();
            state = State.Fading;
        }
    }

    void FadeIn()
    {
        SetData();
        ta_info.Rewind();
        state = State.Unfading;
    }
}
