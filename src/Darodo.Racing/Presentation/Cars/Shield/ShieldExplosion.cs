namespace Darodo.Racing;

/// <summary>The burst of a shield that has been used up.</summary>
public sealed partial class ShieldExplosion : Component
{
    public const string Motion = "Shield_Explosion";

    public Node animationPrefab = null!;

    ClipPlayer? expAnimation;

    public void Play()
    {
        expAnimation?.Enabled = true;
        expAnimation?.Play(Motion);
    }

    protected override void OnCreated() => expAnimation = animationPrefab.Get<ClipPlayer>();
}
