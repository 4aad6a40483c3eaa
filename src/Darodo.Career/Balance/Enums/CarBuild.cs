namespace Darodo.Career;

/// <summary>What a car is good at.</summary>
public enum CarBuild
{
    Fast,
    Balanced,
    Heavy,

    /// <summary>Balanced, and a little better in everything.</summary>
    Tuned,
}
