namespace Darodo.Racing;

/// <summary>Shows progress as the fill amount of the sprite on its node.</summary>
public sealed class ProgressBar : Component
{
    Sprite s_progress => field ??= Node.Require<Sprite>();

    public float progress
    {
        get;
        set => s_progress.FillAmount = field = Maths.Saturate(value);
    }
}
