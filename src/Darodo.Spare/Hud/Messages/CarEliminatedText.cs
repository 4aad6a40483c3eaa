/*
 * Show fades the banner in and starts the countdown, OnFrame fades it out when the time is up, and
 * Faded then switches the node off.
 */
namespace Darodo.Spare;

/// <summary>A banner with a car's name that fades in and out.</summary>
public sealed class CarEliminatedText : Component
{
    public float timeToShow = 2;
    public AlphaTween tweenAlpha1 = null!;
    public AlphaTween tweenAlpha2 = null!;

    float currentTime;
    bool isShowing;

    public Label lCarname => field ??= Node.Child("l_carname")!.Require<Label>();

    public void Show(string carname)
    {
        lCarname.Text = carname;
        currentTime = timeToShow;
        // An earlier fade-out may still be waiting for its end, and its callback would hide the
        // new banner once that has faded in.
        tweenAlpha1.Finished.Remove(Faded);
        Node.Active = true;
        Fade(shown: true);
    }

    protected override void OnFrame()
    {
        // The countdown stands still during the fade-out, as isShowing is false by then.
        if (!isShowing || (currentTime -= Clock.Delta) > 0)
            return;
        Fade(shown: false);
        tweenAlpha1.Finished.Add(Faded);
    }

    void Fade(bool shown)
    {
        isShowing = shown;
        tweenAlpha1.Play(shown);
        tweenAlpha2.Play(shown);
    }

    void Faded() => tweenAlpha1.Enabled = tweenAlpha2.Enabled = Node.Active = false;
}
