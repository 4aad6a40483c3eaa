namespace Darodo.Racing;

/// <summary>Shifts the four layers of the title screen, each by its own share, as the device is tilted.</summary>
public sealed class TitlescreenParallax : Component
{
    public float maxAmount = 0.04f; // world units
    public Node sSky = null!;
    public Node sBlds = null!;
    public Node sFore = null!;
    public Node sStreet = null!;

    float amount;
    (Node Node, Vector3 Home, float Share)[] layers = [];

    protected override void OnStart() =>
        layers = [
            (sSky, sSky.Position, -0.35f),
            (sBlds, sBlds.Position, 0.2f),
            (sFore, sFore.Position, 1),
            (sStreet, sStreet.Position, 0.7f),
        ];

    protected override void OnFrame()
    {
        amount = Parallax.Follow(amount, Maths.Clamp(Handheld.Acceleration.X * 1.6f, -1.2f, 1.02f));
        foreach (var (node, home, share) in layers)
            node.Position = home + Vector3.UnitX * (share * maxAmount * amount);
    }
}
