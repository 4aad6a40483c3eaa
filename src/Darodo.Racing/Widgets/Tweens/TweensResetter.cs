namespace Darodo.Racing;

/// <summary>Plays a fade and a scaling from their start whenever it is enabled.</summary>
public sealed class TweensResetter : Component
{
    public AlphaTween ta_tweener = null!;
    public ScaleTween ts_tweener = null!;

    protected override void OnEnabled()
    {
        ta_tweener.Restart();
        ts_tweener.Restart();
    }
}
