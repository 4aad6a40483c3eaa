namespace Darodo.Menus;

/// <summary>A captioned progress bar whose thumb pulses while it grows.</summary>
public sealed class GrowingBar : Component
{
    const float Tolerance = 1e-5f;

    public Label caption = null!;
    public TweenProgress fill = null!;
    public AlphaTween thumb = null!;
    public Label gain = null!;
    public string sound = "bar_fill";

    public void Show(bool shown, float value)
    {
        Node.Active = shown;
        fill.value = value;
    }

    public void Run(float from, float to)
    {
        (fill.from, fill.to) = (from, to);
        fill.Restart();
        if (from >= to)
            return;
        thumb.Enabled = true;
        UiSounds.Play(sound);
    }

    /// <summary>Runs from empty if the bar is shown and ended elsewhere, and tells whether it does.</summary>
    public bool RunAgainTo(float value)
    {
        if (!Node.Active || MathF.Abs(fill.to - value) < Tolerance)
            return false;
        Run(0, value);
        return true;
    }

    public void ShowGain(int amount) => gain.Text = $"+{amount}";

    public void RestThumb()
    {
        thumb.Enabled = false;
        thumb.Value = 1;
    }
}
