namespace Darodo.Spare;

/// <summary>Leaves a projected shadow only to the player's car, and only while shadows are switched on.</summary>
public sealed class optimizeShadow : DistanceOptimiser
{
    const float Reach = 45;

    protected override void OnStart()
    {
        if (GlobalClass.Instance.getShadows() == 0 || Node.Parent?.Layer != Layers.Player)
            Node.Destroy();
        else
            DestroyNow(); // at once: one test from a far camera would leave the shadow off for good
    }

    protected override void OnFrame()
    {
        if (IsDue() && Depth != 0)
            SwitchTo(Depth > 0 && Range < Reach);
    }

    protected override void Show(bool shown) => Node.Get<Projector>()?.Enabled = shown;
}
