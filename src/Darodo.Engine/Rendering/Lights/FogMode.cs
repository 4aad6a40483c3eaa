namespace Darodo.Engine;

/// <summary>How fog thickens with distance.</summary>
public enum FogMode
{
    Linear = 1,
    Exponential,
    ExponentialSquared,
}
