namespace Darodo.Racing;

/// <summary>Moves the value of the progress bar on its node.</summary>
public sealed class TweenProgress : LinearTween<float>
{
    FillBar pb_bar => field ??= Node.Require<FillBar>();

    public override float value
    {
        get => pb_bar.Value;
        set => pb_bar.Value = value;
    }

    public override void OnUpdate(float factor, bool isFinished) => value = Maths.Lerp(from, to, factor);
}
