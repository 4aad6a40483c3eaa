namespace Darodo.Racing;

/// <summary>Moves the fill amount of the sprite on its node.</summary>
public sealed class TweenSpriteFill : LinearTween<float>
{
    Sprite s_sprite => field ??= Node.Require<Sprite>();

    public override float value
    {
        get => s_sprite.FillAmount;
        set => s_sprite.FillAmount = value;
    }

    public override void OnUpdate(float factor, bool isFinished) => value = Maths.Lerp(from, to, factor);
}
