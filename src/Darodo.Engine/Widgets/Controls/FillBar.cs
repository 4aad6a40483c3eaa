namespace Darodo.Engine;

/// <summary>A progress bar: shows a value from 0 to 1 as the fill amount of a sprite.</summary>
public class FillBar : Component
{
    public Sprite? Foreground { get; set; }

    /// <summary>Kept at the end of the filled part.</summary>
    public Node? Thumb { get; set; }

    /// <summary>Run when the value changes, by code or by the player.</summary>
    public Callbacks Changed { get; } = [];

    public float Value
    {
        get;
        set
        {
            float before = field;
            field = float.IsNaN(value) ? 0 : Maths.Saturate(value);
            Show();
            if (field != before)
                Changed.Run();
        }
    }

    protected override void OnLateFrame() => Show();

    private protected virtual void Show()
    {
        if (Foreground is null)
            return;
        Foreground.FillAmount = Value;
        if (Thumb?.Parent is { } space)
            Thumb.LocalPosition = new(Foreground.AreaIn(space).At(new(Value, 0.5f)), 0);
    }
}
