namespace Darodo.Racing;

/// <summary>The pieces that fly together into a projectile as it leaves.</summary>
public sealed class PartsSummon : Component
{
    public List<Node> parts = [];

    public void ActivateSummon()
    {
        foreach (var part in parts)
            part.Require<PartOscillation>().isActive = true;
    }
}
