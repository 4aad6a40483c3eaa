/*
 * Keeps a fixed set of labels, made in OnCreated, and moves texts and timers through them instead
 * of creating lines. AddMessage puts the new text at index 0, and Age derives each label's
 * visibility and alpha from its timer.
 */
namespace Darodo.Racing;

/// <summary>A stack of short lines that fade, the newest at the bottom.</summary>
public sealed class PopupTexts : Component
{
    const float LineHeight = 44;

    public int nMaxMessages = 8;
    public float nTimeOn = 2;
    public float nFadeTime = 1;
    public Node tContainer = null!;
    public Template messaegPrefab = null!;

    Label[] messages = [];

    /// <summary>Seconds until each line is gone, its fade included.</summary>
    float[] timers = [];

    public void AddMessage(string message)
    {
        if (messages.Length == 0)
        {
            TqDebug.LogError("Null BUG.");
            return;
        }
        // Runs from the last line down, so each is copied before it is overwritten. The oldest
        // text drops out.
        for (int i = messages.Length - 1; i > 0; i--)
            (messages[i].Text, timers[i]) = (messages[i - 1].Text, timers[i - 1]);
        (messages[0].Text, timers[0]) = (message, nTimeOn + nFadeTime);
        // Passing 0 seconds shows the new state at once without using up any time.
        Age(0);
    }

    protected override void OnCreated()
    {
        messages = new Label[nMaxMessages];
        timers = new float[nMaxMessages];
        for (int i = 0; i < nMaxMessages; i++)
        {
            var line = messaegPrefab.Instantiate(tContainer);
            line.LocalPosition = new(0, LineHeight * i, 0);
            line.LocalScale = new(0.9f, 0.9f, 1);
            messages[i] = line.Require<Label>();
        }
        Age(0);
    }

    protected override void OnFrame() => Age(Clock.Delta);

    void Age(float seconds)
    {
        for (int i = 0; i < messages.Length; i++)
        {
            timers[i] = MathF.Max(timers[i] - seconds, 0);
            messages[i].Enabled = timers[i] > 0;
            // With the defaults a timer starts at 3, stays opaque down to 1 and then fades: 0.5
            // seconds left give an alpha of 0.5.
            messages[i].Alpha = Maths.Saturate(timers[i] / nFadeTime);
        }
    }
}
