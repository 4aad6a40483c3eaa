namespace Darodo.Engine;

/// <summary>The shape of a <see cref="Light"/>.</summary>
public enum LightKind
{
    /// <summary>Parallel rays along the node's forward axis.</summary>
    Sun,
    Point,
    Spot,
}
