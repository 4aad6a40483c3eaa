namespace Darodo.Engine;

/// <summary>Plays tweens from their start each time its node becomes active.</summary>
public sealed class TweenRestarter(params Tween[] tweens) : Component
{
    protected override void OnEnabled()
    {
        foreach (var tween in tweens)
            tween.Restart();
    }
}
